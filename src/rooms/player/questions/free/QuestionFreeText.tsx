/*
 * Asks for an answer in words, in a field of several lines. It has no state of its own: each
 * change goes up as a single text result and comes back down as the value shown.
 */
import { StyleSheet } from 'react-native';
import { isAnswerValueValidFreeText } from '@/core/model/answers/textAnswers';
import { useTranslate } from '@/i18n/useTranslate';
import { areChoicesDisabled, type QuestionComponentProps } from '../questionProps';
import { AnswerField } from './AnswerField';
import { QuestionBaseFreeContent } from './QuestionBaseFreeContent';

/**
 * Clearing the field still reports one result, with an empty text, where the number field reports
 * none.
 */
export const QuestionFreeText = (props: QuestionComponentProps) => {
  const t = useTranslate();
  const { question, quizz, answerResults, onAnswerResultsChange } = props;
  const value = answerResults[0]?.value;
  // A question whose time ran out holds -1, which nobody typed.
  const text = typeof value === 'string' ? value : '';
  // Without a setup for free text there are no corrections to list.
  return (
    <QuestionBaseFreeContent
      props={props}
      value={text}
      isAnswerValid={isAnswerValueValidFreeText(question.freeText, text)}
      corrections={(question.freeText?.acceptedAnswers ?? []).map(({ value }) => value)}
    >
      <AnswerField
        question={question}
        value={text}
        onChangeText={(typed) => onAnswerResultsChange([{ type: 'text', value: typed }])}
        multiline
        editable={!areChoicesDisabled(props)}
        placeholder={t('global-user:lesson.chapter.quizz.freeText.placeholder')}
        style={[styles.field, { height: quizz?.type === 'survey' ? 110 : 88 }]}
      />
    </QuestionBaseFreeContent>
  );
};

/**
 * Android would otherwise centre the text in the height of the field.
 */
const styles = StyleSheet.create({ field: { textAlignVertical: 'top' } });
