import { type ReactNode, type RefObject, use, useState } from 'react';
import {
  type LayoutChangeEvent,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {
  CAPSULE_CONTENT_WIDTH,
  FEEDBACK_SCROLL_BOTTOM_DELAY,
  getInnerHorizontalPaddings,
  getInnerVerticalPaddings,
} from '@/common/page/capsuleLayout';
import { KeyboardScrollView } from '@/common/page/KeyboardScrollView';
import { getWindowDimensions } from '@/core/context/appContextSelectors';
import type { Quizz, QuizzQuestion } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { QuestionTitle } from './QuestionTitle';
import { QuestionAreaContext } from './questionArea';
import { useScrollToEnd } from './useScrollToEnd';

interface QuestionBaseContentProps {
  readonly question: QuizzQuestion;
  readonly quizz?: Quizz;
  /** In a live session everybody knows what kind of quiz it is. */
  readonly isLive?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly contentWrapperStyle?: StyleProp<ViewStyle>;
  /** Brings what appeared at the end into view, once it is in its place. */
  readonly triggerScrollToEnd?: boolean;
  readonly scrollRef?: RefObject<ScrollViewInstance | null>;
  /** The learner types here. */
  readonly useKeyboard?: boolean;
  readonly onLayout?: (event: LayoutChangeEvent) => void;
  readonly onContentSizeChange?: (width: number, height: number) => void;
  readonly children: ReactNode;
}

/**
 * A question stands in the middle of its page. Once it is judged it stays where it was: what appears below it and in the
 * bar would push it up under the learner's eyes.
 */
const useSteadyPlace = (width: number) => {
  const { isJudged = false } = use(QuestionAreaContext);
  const [place, setPlace] = useState<{ readonly top: number; readonly width: number }>();
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
    if (!isJudged) setPlace({ top: layout.y, width });
  };
  // A window that was turned has another middle.
  const isHeld = isJudged && place?.width === width;
  return { onLayout, steady: isHeld && [styles.steady, { paddingTop: place.top }] };
};

/** The page of a question: its title, and what there is to answer. */
export const QuestionBaseContent = ({
  question,
  quizz,
  isLive = false,
  style,
  contentWrapperStyle,
  triggerScrollToEnd = false,
  scrollRef,
  useKeyboard = false,
  onLayout,
  onContentSizeChange,
  children,
}: QuestionBaseContentProps) => {
  const window = useAppSelector(getWindowDimensions);
  const ref = useScrollToEnd({
    trigger: triggerScrollToEnd,
    delay: FEEDBACK_SCROLL_BOTTOM_DELAY,
    ref: scrollRef,
  });
  const { onLayout: onPlaced, steady } = useSteadyPlace(window.width);
  const Scroll = useKeyboard ? KeyboardScrollView : ScrollView;
  return (
    <Scroll
      ref={ref}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      onLayout={onLayout}
      onContentSizeChange={onContentSizeChange}
      style={style}
      contentContainerStyle={[
        styles.page,
        {
          paddingHorizontal: getInnerHorizontalPaddings(window),
          paddingVertical: getInnerVerticalPaddings(window),
        },
        steady,
      ]}
    >
      <View onLayout={onPlaced} style={[styles.column, contentWrapperStyle]}>
        <QuestionTitle question={question} quizz={quizz} hideQuizzType={isLive} />
        {children}
      </View>
    </Scroll>
  );
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center' },
  // With less room at its end, most explanations are seen without scrolling.
  steady: { justifyContent: 'flex-start', paddingBottom: 16 },
  column: { width: '100%', maxWidth: CAPSULE_CONTENT_WIDTH, alignSelf: 'center', alignItems: 'center' },
});
