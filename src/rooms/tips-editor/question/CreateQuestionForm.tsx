/*
 * Draws the title and the answers of a draft question with a button to hand it in. Each edit goes
 * up through onChange as a new question object and comes back as a prop, so nothing is stored
 * here. On every render a trimmed version is made beside the draft: the fields show the draft,
 * while the button is enabled by the trimmed one and hands that over.
 */
import { StyleSheet, View } from 'react-native';
import { isQuestionValid } from '@/core/authoring/lessons/validators';
import { getMainColor } from '@/core/context/design/designSelectors';
import { hasCorrectChoice } from '@/core/model/quiz/draftQuestion';
import type { DraftQuestion } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { useTranslate } from '@/i18n/useTranslate';
import { ChangeQuestionChoices } from './ChangeQuestionChoices';
import { ChangeQuestionTitle } from './ChangeQuestionTitle';
import { withTrimmedTexts } from './tipQuestion';

interface CreateQuestionFormProps {
  readonly question: DraftQuestion;
  readonly onChange: (question: DraftQuestion) => void;
  /** The question belongs to a lesson: without one it can't be handed in. */
  readonly hasRelatedLesson: boolean;
  readonly onValidate: (finished: DraftQuestion) => void;
}

/** Writes a whole question. Its owner keeps what is written. */
export const CreateQuestionForm = ({
  question,
  onChange,
  hasRelatedLesson,
  onValidate,
}: CreateQuestionFormProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Trimming the question that the fields show would take away a space as soon as it is typed
  // between two words. So a title " Why? " stays as it is in the field, while the check and
  // onValidate get "Why?".
  const finished = withTrimmedTexts(question);
  return (
    <View style={styles.form}>
      <ChangeQuestionTitle title={question.title} onChange={(title) => onChange({ ...question, title })} />
      <ChangeQuestionChoices
        type={question.type}
        choices={question.choices}
        onChange={(choices) => onChange({ ...question, choices })}
        error={hasCorrectChoice(question) ? undefined : t('global-user:createQuestion.notEnoughGoodChoice')}
        mainColor={mainColor}
      />
      <APPLabelButtonDWQ
        variant="primary-default"
        size="large"
        color={mainColor}
        label={t('global-user:createQuestion.validate')}
        isDisabled={!hasRelatedLesson || !isQuestionValid(finished)}
        onPress={() => onValidate(finished)}
        containerStyle={styles.wide}
        style={styles.wide}
      />
    </View>
  );
};

const styles = StyleSheet.create({ form: { width: '100%', gap: 24 }, wide: { width: '100%' } });
