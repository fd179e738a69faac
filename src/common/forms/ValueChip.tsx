/*
 * Draws one selectable value of a field as a pressable chip, which keeps no choice of its own: the
 * parent says whether it is selected and reacts to the press. Single and multiple choice differ in
 * the role that is announced and in the mark. The mark appears only beside a description; a chip
 * with just a label shows its state by border and background.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { FieldValue } from '@/core/model/records/organisation';
import { capitalizeFirstLetter } from '@/design-system/dates/monthGrid';
import { palette } from '@/design-system/earlier/palette';
import { CheckboxMark } from '@/design-system/forms/CheckboxMark';
import { useHover } from '@/design-system/hooks/useHover';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';

/**
 * The chip only reports a press. Whether that adds, removes or replaces a value is up to the
 * parent, which answers with a new isSelected.
 */
interface ValueChipProps {
  readonly choice: FieldValue;
  readonly isSelected: boolean;
  readonly isMulti: boolean;
  readonly isDisabled?: boolean;
  readonly onPress: () => void;
}

/**
 * The ring stays when nothing is selected and only the dot comes and goes, so the label beside it
 * doesn't shift.
 */
const RadioMark = ({ isSelected }: { readonly isSelected: boolean }) => (
  <View style={styles.radio}>{isSelected && <View style={styles.dot} />}</View>
);

/** One of the values that a field offers. One that needs words of its own takes a whole line. */
export const ValueChip = ({ choice, isSelected, isMulti, isDisabled, onPress }: ValueChipProps) => {
  const { isHover, onMouseEnter, onMouseLeave } = useHover({ disableHover: isDisabled });
  // A missing label becomes empty text, which filter(Boolean) then leaves out of the spoken name,
  // so no stray comma is read.
  const { label = '', description } = choice;
  return (
    <Pressable
      role={isMulti ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      aria-label={[label, description].filter(Boolean).join(', ')}
      disabled={isDisabled}
      onPress={onPress}
      onHoverIn={onMouseEnter}
      onHoverOut={onMouseLeave}
      style={[
        styles.chip,
        getPressableStyle(isDisabled),
        description && styles.described,
        isHover && styles.hovered,
        isSelected && styles.selected,
        isDisabled && styles.disabled,
      ]}
    >
      <View style={styles.head}>
        {!!description &&
          (isMulti ? <CheckboxMark checked={isSelected} /> : <RadioMark {...{ isSelected }} />)}
        <Body type="medium-2" style={styles.label}>
          {capitalizeFirstLetter(label)}
        </Body>
      </View>
      {!!description && (
        <Body type="regular-2" color={Tokens.color.text.neutral.secondary}>
          {capitalizeFirstLetter(description)}
        </Body>
      )}
    </Pressable>
  );
};

/**
 * In the chip's style list later entries win, so a selected chip keeps its own background under
 * the pointer. The inset shadow thickens the selected border from 1 to 2 without changing the
 * chip's size. In the radio mark, 20 less two borders of 1.5 leaves 17, so the dot of 11 has 3
 * free on each side.
 */
const styles = StyleSheet.create({
  chip: {
    minWidth: Tokens.size.pressable,
    maxWidth: '100%',
    minHeight: Tokens.size.pressable,
    justifyContent: 'center',
    gap: Tokens.spacing.xs,
    paddingHorizontal: Tokens.spacing.md,
    paddingVertical: Tokens.spacing.xs,
    borderWidth: 1,
    borderColor: Tokens.color.border.field,
    borderRadius: Tokens.radius.sm,
    backgroundColor: 'white',
  },
  described: { width: '100%', padding: Tokens.spacing.md },
  hovered: { backgroundColor: Look.color.touched },
  selected: {
    borderColor: palette.darkBlue400,
    backgroundColor: palette.darkBlue100,
    boxShadow: `inset 0 0 0 1px ${palette.darkBlue400}`,
  },
  disabled: { opacity: 0.6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: Tokens.spacing.sm },
  label: { flexShrink: 1 },
  radio: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: palette.darkBlue500,
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
  },
  dot: { width: 11, height: 11, borderRadius: Look.corner.round, backgroundColor: palette.darkBlue500 },
});
