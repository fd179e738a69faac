/*
 * Lays out one toggle button per item inside a form field and passes each press straight on to the
 * owner.
 */
import { StyleSheet, View } from 'react-native';
import { FormField, type FormFieldTexts } from '@/design-system/forms/FormField';
import { Tokens } from '@/design-system/tokens/tokens';
import { RecurrenceButton, type RecurrenceItem } from './RecurrenceButton';

/**
 * `isDisabled` is left out because the buttons have no disabled state to show. The `id` of each
 * item serves as its React key and must be unique in the list.
 */
interface RecurrenceSelectorProps<Item extends RecurrenceItem> extends Omit<FormFieldTexts, 'isDisabled'> {
  readonly items: readonly Item[];
  readonly onPress: (item: Item) => void;
}

/** Small buttons in a row, each on or off, as the days of a week. The owner flips `isActive`. */
export const RecurrenceSelector = <Item extends RecurrenceItem>({
  items,
  onPress,
  ...fieldProps
}: RecurrenceSelectorProps<Item>) => (
  <FormField {...fieldProps}>
    <View style={styles.row}>
      {items.map((item, index) => (
        <RecurrenceButton key={item.id} item={item} onPress={onPress} style={index > 0 && styles.next} />
      ))}
    </View>
  </FormField>
);

/**
 * `next` goes on each button but the first, so the gaps lie between the buttons only.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  next: { marginStart: Tokens.spacing.xs },
});
