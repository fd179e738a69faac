/*
 * Asks for a number and keeps two forms of it: the text as typed, held here, and the number,
 * reported to the parent. Each change is cleaned first, and both forms come from the cleaned text.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { isAnswerValueValidFreeNumber } from '@/core/model/answers/textAnswers';
import { useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { areChoicesDisabled, type QuestionComponentProps } from '../questionProps';
import { AnswerField } from './AnswerField';
import { QuestionBaseFreeContent } from './QuestionBaseFreeContent';
import { cleanNumberText, getAnsweredNumber, getNumberResults } from './typedNumber';

export const QuestionFreeNumber = (props: QuestionComponentProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const { question, answerResults, onAnswerResultsChange } = props;
  const { freeNumber } = question;
  // Undefined without an answer, and also for a stored -1, unless -1 is the right number.
  const answered = getAnsweredNumber(question, answerResults);
  // The number can't stand in for the text: "1." and "1" are both 1, so the point would vanish
  // while typing. The stored answer is read at mounting and not again.
  const [text, setText] = useState(answered?.toString() ?? '');

  // "1,5" shows as "1.5" and reports 1.5; "." leaves an empty field and no result.
  const change = (typed: string): void => {
    const cleaned = cleanNumberText(typed);
    setText(cleaned);
    onAnswerResultsChange(getNumberResults(cleaned));
  };
  return (
    <QuestionBaseFreeContent
      props={props}
      value={text}
      unitValue={freeNumber?.label}
      isAnswerValid={isAnswerValueValidFreeNumber(freeNumber, answered)}
      validationRange={freeNumber?.validationRange}
      corrections={freeNumber ? [String(freeNumber.value)] : []}
    >
      <AnswerField
        question={question}
        value={text}
        onChangeText={change}
        inputMode="decimal"
        editable={!areChoicesDisabled(props)}
        placeholder={t('global-user:lesson.chapter.quizz.freeNumber.placeholder')}
        style={[styles.field, isLarge && styles.largeField]}
      />
    </QuestionBaseFreeContent>
  );
};

const styles = StyleSheet.create({ field: { textAlign: 'center' }, largeField: { maxWidth: 275 } });
