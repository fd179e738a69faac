/*
 * Picks the component for a question from a table keyed by its type, hands it the props unchanged,
 * and slides it in from the right. A type that is not in the table gets the update notice instead.
 * The entrance runs once per mount, so a caller that wants it for each question must give each one
 * a new key.
 */
import { type ComponentType, useEffect } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { isPreviewEnvironment } from '@/app/context/appParamsSelectors';
import { easings } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useAppSelector } from '@/store/hooks';
import { QuestionChoices } from './choice/QuestionChoices';
import type { QuestionComponentProps } from './questionProps';
import { QuestionTrueFalse } from './true-false/QuestionTrueFalse';
import { UpdateNotice } from './UpdateNotice';

/**
 * Simple and multiple share a component, which reads the type again to tell them apart.
 */
const components: Readonly<Record<string, ComponentType<QuestionComponentProps>>> = {
  truefalse: QuestionTrueFalse,
  simple: QuestionChoices,
  multiple: QuestionChoices,
};

const ENTRANCE = 320;

/** The question itself, by its type. A new one slides in. */
export const QuestionContent = (props: QuestionComponentProps) => {
  const isPreview = useAppSelector(isPreviewEnvironment);
  // A preview starts at the end position, so its first frame already shows the question in place.
  // The timing below then runs from 1 to 1 and moves nothing.
  const progress = useAnimationValue(isPreview ? 1 : 0);
  useEffect(() => {
    const entrance = Animated.timing(progress, {
      toValue: 1,
      duration: ENTRANCE,
      easing: easings.snapEase,
      useNativeDriver: canUseNativeDriver,
    });
    entrance.start();
    return () => entrance.stop();
  }, [progress]);

  // The capital letter matters: JSX takes a lowercase name for a built-in element. The lookup can
  // give undefined despite the declared type, hence the check when rendering.
  const QuestionOfType = components[props.question.type];
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [80, 0] });
  return (
    <Animated.View style={[styles.content, { opacity: progress, transform: [{ translateX }] }]}>
      {QuestionOfType ? <QuestionOfType {...props} /> : <UpdateNotice />}
    </Animated.View>
  );
};

const styles = StyleSheet.create({ content: { flex: 1 } });
