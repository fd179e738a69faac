import { Pressable, StyleSheet, View } from 'react-native';
import { CaretDownIcon } from '@/design-system/icons/general/CaretDownIcon';
import { CaretUpIcon } from '@/design-system/icons/general/CaretUpIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface StepButtonsProps {
  /** What is moved. */
  readonly label: string;
  readonly isFirst: boolean;
  readonly isLast: boolean;
  readonly onStep: (by: 1 | -1) => void;
}

const STEPS = [
  { by: -1, Icon: CaretUpIcon, name: 'moveItemUp' },
  { by: 1, Icon: CaretDownIcon, name: 'moveItemDown' },
] as const;

/**
 * Bring a row to its place without dragging it. At the end of the list they stay buttons: one that is turned off loses the
 * focus, and the next Enter would confirm the answer.
 */
export const StepButtons = ({ label, isFirst, isLast, onStep }: StepButtonsProps) => {
  const t = useTranslate();
  return (
    <View style={styles.column}>
      {STEPS.map(({ by, Icon, name }) => {
        const isAtEnd = by < 0 ? isFirst : isLast;
        return (
          <Pressable
            key={name}
            role="button"
            aria-label={`${t(`global-user:lesson.chapter.quizz.order.${name}`)}: ${label}`}
            onPress={() => onStep(by)}
            style={({ pressed }) => [styles.button, pressed && styles.pressed]}
          >
            <Icon size={20} color={isAtEnd ? Look.color.line : Look.color.hint} />
          </Pressable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  column: { marginVertical: -8, marginEnd: -12 },
  button: {
    width: 44,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.chip,
  },
  pressed: { backgroundColor: Look.color.softLine },
});
