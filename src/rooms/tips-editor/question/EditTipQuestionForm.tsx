/*
 * Lets the author choose between the two kinds of question and write its title and answers. The
 * question comes in as a prop and each edit leaves as a whole new one through onChange, so the
 * owner holds the state. Choosing a kind clears the answers, and changing the answers goes through
 * withChoices, which may turn 'simple' into 'multiple' or back. For 'no-question' the two chips
 * are all that is drawn, and neither is selected.
 */
import { StyleSheet, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { hasCorrectChoice } from '@/core/model/quiz/draftQuestion';
import type { DraftQuestion } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { Chip } from '@/design-system/forms/Chip';
import { FormLabel } from '@/design-system/forms/FormLabel';
import { useTranslate } from '@/i18n/useTranslate';
import { ChangeQuestionChoices } from './ChangeQuestionChoices';
import { ChangeQuestionTitle } from './ChangeQuestionTitle';
import { getShownChoices, isTrueFalse, withChoices } from './tipQuestion';

interface EditTipQuestionFormProps {
  readonly question: DraftQuestion;
  readonly onChange: (question: DraftQuestion) => void;
}

/** The type of a question, what it asks, and its answers. */
export const EditTipQuestionForm = ({ question: given, onChange }: EditTipQuestionFormProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // A question without a type is treated as 'simple'. The owner learns of that type with the next
  // edit, since each onChange spreads this object and not the one given.
  const question: DraftQuestion = { ...given, type: given.type ?? 'simple' };
  // Pressing the kind that is already chosen must not wipe the answers. A 'multiple' question
  // counts as 'simple' here: neither is true/false, so false !== false does nothing, while
  // pressing 'truefalse' sets the type and empties the choices. The title stays. 'no-question' is
  // tested apart, as 'simple' would otherwise look chosen already.
  const choose = (type: 'simple' | 'truefalse'): void => {
    if (isTrueFalse(question) !== (type === 'truefalse') || question.type === 'no-question')
      onChange({ ...question, type, choices: undefined });
  };
  // Holds back the error on an untouched form. The rows from getShownChoices don't count, because
  // they are not part of the question until one of them is changed.
  const isBegun = Boolean(question.title || question.choices);
  return (
    <View style={styles.form}>
      <View>
        <FormLabel isRequired label={t('global-user:createQuestion.questionTypeLabel')} />
        <View style={styles.types}>
          {(['simple', 'truefalse'] as const).map((type) => (
            <Chip
              key={type}
              variant="client"
              color={mainColor}
              isSelected={question.type !== 'no-question' && isTrueFalse(question) === (type === 'truefalse')}
              onPress={() => choose(type)}
            >
              {t(`global-user:createQuestion.questionType.${type}`)}
            </Chip>
          ))}
        </View>
      </View>
      {question.type !== 'no-question' && (
        <>
          <ChangeQuestionTitle
            title={question.title}
            onChange={(title) => onChange({ ...question, title })}
          />
          <ChangeQuestionChoices
            type={question.type}
            choices={getShownChoices(question)}
            onChange={(choices) => onChange(withChoices(question, choices))}
            error={
              isBegun && !hasCorrectChoice(question)
                ? t('global-user:createQuestion.notEnoughGoodChoice')
                : undefined
            }
            mainColor={mainColor}
          />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  form: { gap: 20 },
  types: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
});
