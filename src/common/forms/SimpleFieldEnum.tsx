/*
 * Draws the possible values of a field as chips and reports the next value when one is pressed.
 * The field type decides between a single value and a list; the component holds no selection
 * itself, so a chip changes only once the parent passes the new value.
 */
import { StyleSheet, View } from 'react-native';
import { FormField } from '@/design-system/forms/FormField';
import { Tokens } from '@/design-system/tokens/tokens';
import { type FieldProps, getFieldTexts } from './fieldProps';
import { FieldType } from './fieldRules';
import { ValueChip } from './ValueChip';

/** The chosen value, or a list of them in the order in which they were chosen. */
export const SimpleFieldEnum = ({ field, value, error, onChange }: FieldProps) => {
  const isMulti = field.type === FieldType.ENUM_MULTI;
  // A value that is not an array, such as one not yet set, counts as nothing chosen.
  const chosen: readonly unknown[] = isMulti && Array.isArray(value) ? value : [];
  const texts = getFieldTexts({ field, error });

  const isSelected = (item: string): boolean => (isMulti ? chosen.includes(item) : value === item);
  // With a and b chosen, pressing a gives b alone, and pressing it again gives b, a. The list is
  // always a new one, so the parent's value is not altered. In a single choice, pressing the
  // chosen value reports it again and does not clear it.
  const getNext = (item: string): unknown => {
    if (!isMulti) return item;
    return chosen.includes(item) ? chosen.filter((other) => other !== item) : [...chosen, item];
  };
  return (
    <FormField {...texts}>
      <View role={isMulti ? 'group' : 'radiogroup'} aria-label={texts.label} style={styles.chips}>
        {field.possibleValues?.map((choice) => (
          <ValueChip
            key={choice.value}
            choice={choice}
            isSelected={isSelected(choice.value)}
            isMulti={isMulti}
            isDisabled={field.readonly}
            onPress={() => onChange(getNext(choice.value))}
          />
        ))}
      </View>
    </FormField>
  );
};

const styles = StyleSheet.create({
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: Tokens.spacing.sm,
    marginVertical: Tokens.spacing.xs,
  },
});
