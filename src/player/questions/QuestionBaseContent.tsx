/*
 * Lays out a question as a scrolling column that is centred while it is short. A component for one
 * type of question hands over its whole props and puts its answers in as children. When feedback
 * becomes visible, the instruction line gives way to the answer line, and an explanation, if there
 * is one, is mounted below and scrolled to.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getWindowDimensions } from '@/app/context/appContextSelectors';
import { MDRenderNative } from '@/player/rich-text/MDRenderNative';
import {
  CAPSULE_CONTENT_WIDTH,
  getInnerHorizontalPaddings,
  getInnerVerticalPaddings,
} from '@/player/stack/capsuleLayout';
import { useAppSelector } from '@/store/hooks';
import { DelayedSlideUpView } from './DelayedSlideUpView';
import { QuestionInstruction } from './QuestionInstruction';
import { QuestionTitle } from './QuestionTitle';
import type { QuestionComponentProps } from './questionProps';
import { useScrollToEnd } from './useScrollToEnd';

/**
 * DelayedSlideUpView waits 300 ms and rises for 450 ms by default, so it is done at 750 ms.
 * Scrolling at 700 ms starts when the explanation has nearly settled.
 */
const FEEDBACK_DELAY = 700;

interface QuestionBaseContentProps {
  readonly props: QuestionComponentProps;
  /** What the learner answered, said in words once it was judged. */
  readonly answerLine?: string;
  /**
   * Passed on to QuestionInstruction, where it picks another wording; the frame itself does not
   * change.
   */
  readonly isNeutral?: boolean;
  readonly children: ReactNode;
}

/** The frame of every question: title, what to do or what was answered, the question itself, its explanation. */
export const QuestionBaseContent = ({
  props,
  answerLine,
  isNeutral = false,
  children,
}: QuestionBaseContentProps) => {
  const { question, quizz, isFeedbackVisible = false, isLive = false, hideInstruction = false } = props;
  const window = useAppSelector(getWindowDimensions);
  // One flag both mounts the explanation and triggers the scroll. An empty explanation therefore
  // leaves neither a blank box nor a needless movement.
  const hasExplanation = isFeedbackVisible && Boolean(question.explanation);
  const scrollRef = useScrollToEnd({ trigger: hasExplanation, delay: FEEDBACK_DELAY });
  // With "handled", a tap on a choice counts while the keyboard is open, instead of being spent on
  // closing it. Before feedback the text is undefined, which makes QuestionInstruction fall back
  // to what to do.
  return (
    <ScrollView
      ref={scrollRef}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[
        styles.page,
        {
          paddingHorizontal: getInnerHorizontalPaddings(window),
          paddingVertical: getInnerVerticalPaddings(window),
        },
      ]}
    >
      <View style={styles.column}>
        <QuestionTitle question={question} quizz={quizz} hideQuizzType={isLive} />
        {!hideInstruction && (
          <QuestionInstruction
            question={question}
            isNeutral={isNeutral}
            text={isFeedbackVisible ? answerLine : undefined}
          />
        )}
        {children}
        {hasExplanation && (
          <DelayedSlideUpView>
            <View style={styles.explanation}>
              <MDRenderNative text={question.explanation} fontSize={15} />
            </View>
          </DelayedSlideUpView>
        )}
      </View>
    </ScrollView>
  );
};

/**
 * flexGrow lets the page fill the screen, so that a short question can be centred, and still grow
 * past it and scroll when the question is long.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center' },
  column: {
    width: '100%',
    maxWidth: CAPSULE_CONTENT_WIDTH,
    alignSelf: 'center',
    alignItems: 'center',
    gap: 20,
  },
  explanation: { padding: 16, borderRadius: 14, backgroundColor: '#f4f6f8' },
});
