import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { CAPSULE_MEDIUM_QUESTION_WIDTH } from '@/common/page/capsuleLayout';
import { Look } from '@/design-system/tokens/look';
import { DelayedSlideUpView } from './DelayedSlideUpView';

interface QuestionFeedbackProps {
  readonly trigger: boolean;
  readonly explanation?: string;
  /** Above the explanation. */
  readonly children?: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}

/** Why the answer is right or wrong. */
export const QuestionFeedback = ({ trigger, explanation, children, style }: QuestionFeedbackProps) => (
  <View style={[styles.area, style]}>
    <DelayedSlideUpView trigger={trigger} style={styles.box}>
      {children}
      {explanation ? <MDRenderNative text={explanation} fontSize={15} /> : null}
    </DelayedSlideUpView>
  </View>
);

const styles = StyleSheet.create({
  area: { width: '100%', alignItems: 'center' },
  box: {
    width: '100%',
    maxWidth: CAPSULE_MEDIUM_QUESTION_WIDTH,
    padding: 16,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
  },
});
