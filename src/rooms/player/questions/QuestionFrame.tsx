import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CAPSULE_SIMPLE_QUESTION_WIDTH } from '@/common/page/capsuleLayout';
import { InstructionAnswerAnimation } from './InstructionAnswerAnimation';
import { QuestionBaseContent } from './QuestionBaseContent';
import { QuestionFeedback } from './QuestionFeedback';
import { QuestionInstruction } from './QuestionInstruction';
import type { QuestionComponentProps } from './questionProps';

interface QuestionFrameProps {
  readonly props: QuestionComponentProps;
  readonly isNeutral?: boolean;
  /** What the learner answered, in words: it takes the place of the instruction once the answer was judged. */
  readonly answerLine: ReactNode;
  /** The right answers, above the explanation. */
  readonly corrections?: ReactNode;
  /** The learner types here. */
  readonly useKeyboard?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

/** What the questions that are answered in one place have in common: a line above it, and the explanation below. */
export const QuestionFrame = ({
  props,
  isNeutral = false,
  answerLine,
  corrections,
  useKeyboard,
  style,
  children,
}: QuestionFrameProps) => {
  const { question, quizz, isFeedbackVisible = false, isLive, isOnlooker } = props;
  const [wasJudged, setWasJudged] = useState(isFeedbackVisible);
  if (isFeedbackVisible && !wasJudged) setWasJudged(true);
  const hasFeedback = isFeedbackVisible && Boolean(corrections || question.explanation);
  return (
    <QuestionBaseContent
      question={question}
      quizz={quizz}
      isLive={isLive}
      triggerScrollToEnd={hasFeedback}
      useKeyboard={useKeyboard}
    >
      <View style={[styles.block, style]}>
        <InstructionAnswerAnimation
          trigger={wasJudged}
          instruction={<QuestionInstruction question={question} isNeutral={isNeutral} />}
          answer={isOnlooker ? null : answerLine}
          style={styles.line}
        />
        {children}
        {hasFeedback && (
          <QuestionFeedback trigger explanation={question.explanation} style={styles.feedback}>
            {corrections}
          </QuestionFeedback>
        )}
      </View>
    </QuestionBaseContent>
  );
};

const styles = StyleSheet.create({
  block: { width: '100%', alignItems: 'center', gap: 20 },
  line: { minHeight: 24 },
  // In one column with the answers.
  feedback: { maxWidth: CAPSULE_SIMPLE_QUESTION_WIDTH },
});
