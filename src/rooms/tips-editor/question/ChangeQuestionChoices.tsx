/*
 * Edits the answers of a question, either as a true or false pair or as a list of written choices
 * that can grow and shrink. It holds no state: an edit builds a new array and hands it to
 * onChange, and the result comes back as a prop. Written choices are told apart by their value,
 * true and false by their place in the array.
 */
import { StyleSheet, View } from 'react-native';
import type { DraftChoice, DraftQuestion } from '@/core/model/records/questions';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Radio } from '@/design-system/controls/Radio';
import { FormField } from '@/design-system/forms/FormField';
import { PlusIcon } from '@/design-system/icons/general/PlusIcon';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { QCMChoiceInput } from './QCMChoiceInput';

interface ChangeQuestionChoicesProps {
  readonly type: DraftQuestion['type'];
  readonly choices?: readonly DraftChoice[];
  /**
   * Gets the complete new list, never a single choice. The arrays and choices passed in are not
   * changed, which lets a parent compare them by reference.
   */
  readonly onChange: (choices: readonly DraftChoice[]) => void;
  readonly error?: string;
  readonly mainColor?: string;
}

/**
 * At this number the remove buttons are disabled, so with two choices left neither can be taken
 * away.
 */
const LEAST_CHOICES = 2;

/**
 * Relies on order: the choice at index 0 means true and the one at index 1 means false. Pressing
 * false sets good to false at index 0 and to true at index 1, so exactly one of the pair is right
 * after a press.
 */
const TrueFalseChoiceInput = ({
  choices,
  onChange,
}: {
  readonly choices: readonly DraftChoice[];
  readonly onChange: (choices: readonly DraftChoice[]) => void;
}) => {
  const t = useTranslate();
  return (
    <FormField isRequired label={t('global-user:tipsEdit.question.trueFalse.instruction')}>
      <View role="radiogroup" style={styles.list}>
        {(['true', 'false'] as const).map((answer, index) => (
          <Radio
            key={answer}
            size="large"
            label={t(`global-user:lesson.chapter.quizz.trueFalse.${answer}`)}
            checked={Boolean(choices[index]?.good)}
            onPress={() => onChange(choices.map((choice, place) => ({ ...choice, good: place === index })))}
          />
        ))}
      </View>
    </FormField>
  );
};

/** The answers of a question, and which of them are right. */
export const ChangeQuestionChoices = ({
  type,
  choices = [],
  onChange,
  error,
  mainColor = Tokens.color.icon.info.secondary,
}: ChangeQuestionChoicesProps) => {
  const t = useTranslate();
  // Nothing to edit yet, so no field is shown. This also keeps an empty list from the Math.max
  // below, which would return -Infinity and spoil the value of an added choice.
  if (!choices.length) return null;
  if (type === 'truefalse') return <TrueFalseChoiceInput choices={choices} onChange={onChange} />;

  // Swaps in the one choice with the same value, so values must be unique in the list; they serve
  // as React keys too. An added choice therefore gets the highest value plus one: 1, 2 and 4 are
  // followed by 5, where the count plus one would have repeated 4. Other choices keep their good
  // mark, so several answers can be right.
  const change = (changed: DraftChoice): void =>
    onChange(choices.map((choice) => (choice.value === changed.value ? changed : choice)));
  return (
    <FormField
      isRequired
      label={t('global-user:tipsEdit.question.qcmOrU.instruction')}
      helperTextLabel={t('global-user:tipsEdit.question.qcmOrU.helperText')}
      validationMessageLabel={error}
      validationMessageType="error"
    >
      <View style={styles.list}>
        {choices.map((choice) => (
          <QCMChoiceInput
            key={choice.value}
            choice={choice}
            isRemovalDisabled={choices.length <= LEAST_CHOICES}
            onGoodChange={(good) => change({ ...choice, good })}
            onNameChange={(name) => change({ ...choice, name })}
            onRemove={() => onChange(choices.filter(({ value }) => value !== choice.value))}
          />
        ))}
        <APPLabelButtonDWQ
          variant="secondary-default"
          size="medium"
          color={mainColor}
          LeadingIcon={PlusIcon}
          label={t('global-user:tipsEdit.question.qcmOrU.addChoice')}
          onPress={() =>
            onChange([...choices, { value: 1 + Math.max(...choices.map(({ value }) => value)) }])
          }
          containerStyle={styles.add}
        />
      </View>
    </FormField>
  );
};

const styles = StyleSheet.create({
  list: { gap: 10, paddingVertical: 8 },
  add: { alignSelf: 'flex-start' },
});
