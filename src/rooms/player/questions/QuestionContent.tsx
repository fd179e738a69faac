import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { getWindowDimensions, isLargeScreen } from '@/core/context/appContextSelectors';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { easings } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import type { QuestionComponentProps } from './questionProps';
import { questionViews } from './questionViews';
import { UpdateNotice } from './UpdateNotice';

const SLIDE = 700;
const FADE = 600;

/** A new question slides in: from below on a large screen, from the side on a small one. */
const useEntrance = (questionId: string) => {
  const isPreview = useAppSelector(isPreviewEnvironment);
  const isLarge = useAppSelector(isLargeScreen);
  const currentWindow = useAppSelector(getWindowDimensions);
  const [window] = useState(currentWindow);
  const offset = useAnimationValue(isPreview ? 0 : 1);
  const opacity = useAnimationValue(isPreview ? 1 : 0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each question has an entrance of its own.
  useEffect(() => {
    offset.setValue(isPreview ? 0 : 1);
    opacity.setValue(isPreview ? 1 : 0);
    if (isPreview) return undefined;
    const move = (value: Animated.Value, toValue: number, duration: number) =>
      timing(value, {
        toValue,
        duration,
        easing: easings.easeInOut,
        useNativeDriver: canUseNativeDriver,
      });
    const entrance = Animated.parallel([move(offset, 0, SLIDE), move(opacity, 1, FADE)]);
    entrance.start();
    return () => entrance.stop();
  }, [offset, opacity, questionId, isPreview]);

  const distance = offset.interpolate({
    inputRange: [0, 1],
    outputRange: [0, isLarge ? window.height : window.width],
  });
  return { opacity, transform: [isLarge ? { translateY: distance } : { translateX: distance }] };
};

/** The question itself, drawn by its type. */
export const QuestionContent = (props: QuestionComponentProps) => {
  const { question } = props;
  const entrance = useEntrance(question._id);
  // The service may know more types than this version of the app.
  const View = Object.hasOwn(questionViews, question.type) ? questionViews[question.type] : undefined;
  return (
    <Animated.View style={[styles.content, entrance]}>
      {View ? <View {...props} /> : <UpdateNotice />}
    </Animated.View>
  );
};

const styles = StyleSheet.create({ content: { flex: 1 } });
