/*
 * Draws one question by looking up its type in questionViews, with UpdateNotice in place of a type
 * that has no entry there. The view sits in an animated box whose style comes from useEntrance,
 * and the entrance starts over when the question's _id changes. Around it, QuestionAreaContext
 * hands down the box's ref, whether the answer was judged and whether it is right, so that the
 * title and the feedback can read these without props.
 */
import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, type ViewInstance } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { easings } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { QuestionAreaContext } from './questionArea';
import type { QuestionComponentProps } from './questionProps';
import { questionViews } from './questionViews';
import { UpdateNotice } from './UpdateNotice';

/**
 * Milliseconds: the fade ends 50 before the slide, so the last of the movement is seen at full
 * opacity.
 */
const SLIDE = 250;
const FADE = 200;
const DISTANCE = 24;

/** A new question slides in: from below on a large screen, from the side on a small one. */
const useEntrance = (questionId: string) => {
  const isPreview = useAppSelector(isPreviewEnvironment);
  const isLarge = useAppSelector(isLargeScreen);
  // 1 is the full distance away and 0 is in place. A preview begins at its end state and doesn't
  // move.
  const offset = useAnimationValue(isPreview ? 0 : 1);
  const opacity = useAnimationValue(isPreview ? 1 : 0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each question has an entrance of its own.
  useEffect(() => {
    // The values outlive the question they last moved, so they go back to the start here.
    // Otherwise the next question would find them at their end and appear without an entrance.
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
    // Stops a running entrance before the next one resets the same two values, and on unmount.
    return () => entrance.stop();
  }, [offset, opacity, questionId, isPreview]);

  // One value serves both directions: at 0.5 the question is 12 points off its place, at 0 it has
  // arrived.
  const distance = offset.interpolate({
    inputRange: [0, 1],
    outputRange: [0, DISTANCE],
  });
  return { opacity, transform: [isLarge ? { translateY: distance } : { translateX: distance }] };
};

/** The question itself, drawn by its type. */
export const QuestionContent = (props: QuestionComponentProps) => {
  const { question, isRight, isFeedbackVisible: isJudged } = props;
  const view = useRef<ViewInstance>(null);
  const entrance = useEntrance(question._id);
  // The service may know more types than this version of the app.
  const QuestionView = Object.hasOwn(questionViews, question.type) ? questionViews[question.type] : undefined;
  return (
    <QuestionAreaContext value={{ view, isJudged, isRight }}>
      <Animated.View ref={view} style={[styles.content, entrance]}>
        {QuestionView ? <QuestionView {...props} /> : <UpdateNotice />}
      </Animated.View>
    </QuestionAreaContext>
  );
};

const styles = StyleSheet.create({ content: { flex: 1 } });
