import { Pressable, StyleSheet, View } from 'react-native';
import { CalendarBlankIcon } from '@/design-system/icons/general/CalendarBlankIcon';
import { MomentInput } from '@/design-system/inputs/MomentInput';
import { Look } from '@/design-system/tokens/look';
import { useFetchedSheet } from '@/rooms/auth/useFetchedSheet';
import type { BirthDateInputProps } from './birthDate';

const isTouched = (): boolean => window.matchMedia('(pointer: coarse)').matches;

/**
 * Typed, or chosen from a calendar that begins with the year: the browser's own opens on today, a life away. Ours lies over
 * the button of the other one, and for fingers over the whole field.
 */
export const BirthDateInput = (props: BirthDateInputProps) => {
  const { Sheet, open, close } = useFetchedSheet(() => import('./BirthDateCalendar'));
  const { value, onChange, accessibilityLabel } = props;
  return (
    <View>
      <MomentInput {...props} maxDate={new Date()} />
      <Pressable
        // Keys and screen readers have the field itself.
        aria-hidden
        tabIndex={-1}
        onPress={() => open()}
        style={[styles.opener, isTouched() && styles.wholeField]}
      >
        <View style={styles.icon}>
          <CalendarBlankIcon size={20} color={Look.color.text} />
        </View>
      </Pressable>
      {Sheet && <Sheet {...{ value, onChange, accessibilityLabel }} onClose={close} />}
    </View>
  );
};

const styles = StyleSheet.create({
  opener: { position: 'absolute', top: 2, bottom: 2, end: 2, alignItems: 'flex-end' },
  wholeField: { start: 2 },
  icon: {
    width: 44,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.chip,
    backgroundColor: 'white',
  },
});
