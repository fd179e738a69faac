/*
 * One row of a list of answers: a checkbox for whether it is right, a field for its text and a
 * button to remove it. The row holds no state; each of the three controls reports to its own
 * callback, and the new values arrive with the next choice prop.
 */
import { StyleSheet, View } from 'react-native';
import type { DraftChoice } from '@/core/model/records/questions';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { Checkbox } from '@/design-system/forms/Checkbox';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { TextInput } from '@/design-system/inputs/TextInput';
import { useTranslate } from '@/i18n/useTranslate';

interface QCMChoiceInputProps {
  /**
   * Both name and good may be missing in a draft; they are then shown as an empty text and an
   * unticked box.
   */
  readonly choice: DraftChoice;
  /**
   * Decided by the owner, since a row doesn't know how many others there are.
   */
  readonly isRemovalDisabled: boolean;
  readonly onGoodChange: (isGood: boolean) => void;
  readonly onNameChange: (name: string) => void;
  readonly onRemove: () => void;
}

/** One answer: is it right, and what does it say? */
export const QCMChoiceInput = ({
  choice: { name = '', good = false },
  isRemovalDisabled,
  onGoodChange,
  onNameChange,
  onRemove,
}: QCMChoiceInputProps) => {
  const t = useTranslate();
  // Also names the checkbox for screen readers as long as the answer has no text of its own.
  const placeholder = t('global-user:tipsEdit.question.qcmOrU.placeholder');
  return (
    <View style={styles.row}>
      <Checkbox
        size="large"
        checked={good}
        accessibilityLabel={name || placeholder}
        onPress={() => onGoodChange(!good)}
      />
      <TextInput
        placeholder={placeholder}
        accessibilityLabel={placeholder}
        value={name}
        onChange={onNameChange}
        containerStyle={styles.field}
      />
      <APPIconButtonDWQ
        variant="ghost-danger"
        size="small"
        Icon={TrashIcon}
        accessibilityLabel={t('global-user:delete')}
        isDisabled={isRemovalDisabled}
        onPress={onRemove}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { flex: 1 },
});
