/*
 * Puts the explanation, and whatever the caller places above it, into a coloured box that slides
 * up on a trigger. The colour comes from the verdict in QuestionAreaContext and not from a prop,
 * so the box has to be drawn below that provider to show the verdict of the question around it.
 */
import { type ReactNode, use } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { CAPSULE_MEDIUM_QUESTION_WIDTH } from '@/common/page/capsuleLayout';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { DelayedSlideUpView } from './DelayedSlideUpView';
import { QuestionAreaContext } from './questionArea';

interface QuestionFeedbackProps {
  readonly trigger: boolean;
  readonly explanation?: string;
  /** Above the explanation. */
  readonly children?: ReactNode;
  /**
   * Goes to the outer area, not to the coloured box, which keeps a width limit of its own.
   */
  readonly style?: StyleProp<ViewStyle>;
}

const { background, border } = Tokens.color;

/** Why the answer is right or wrong: the one sentence that the learner came for. */
export const QuestionFeedback = ({ trigger, explanation, children, style }: QuestionFeedbackProps) => {
  const { isRight } = use(QuestionAreaContext);
  // Undefined means that there is no verdict, which is not the same as wrong: true gives success,
  // false gives danger, and undefined stays neutral. A plain truth test would paint an unjudged
  // answer as an error.
  const tone = isRight === undefined ? 'neutral' : isRight ? 'success' : 'danger';
  return (
    <View style={[styles.area, style]}>
      <DelayedSlideUpView
        trigger={trigger}
        style={[
          styles.box,
          { borderColor: border[tone].tertiary, backgroundColor: background[tone].default },
        ]}
      >
        {children}
        {explanation ? <MDRenderNative text={explanation} fontSize={Look.type.text.fontSize} /> : null}
      </DelayedSlideUpView>
    </View>
  );
};

const styles = StyleSheet.create({
  area: { width: '100%', alignItems: 'center' },
  box: {
    width: '100%',
    maxWidth: CAPSULE_MEDIUM_QUESTION_WIDTH,
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: Look.corner.field,
  },
});
