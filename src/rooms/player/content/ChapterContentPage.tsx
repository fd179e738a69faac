/*
 * Picks the component that draws a content page by the page's type and wraps it in an entrance
 * that slides and fades. One animated value, running from 0 to 1, drives both the opacity and the
 * sideways shift. A missing page, or a type without a viewer, shows UpdateNotice inside the same
 * moving frame.
 */
import { useEffect } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import type { Page } from '@/core/model/chapter/contentPages';
import { useAppSelector } from '@/core/store/hooks';
import { easings } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { UpdateNotice } from '@/rooms/player/questions/UpdateNotice';
import type { ContentPageProps } from './contentPageProps';
import { pageViewers } from './pageViewers';

interface ChapterContentPageProps extends Omit<ContentPageProps, 'contentPage'> {
  readonly contentPage?: Page;
  readonly isMovingForward: boolean;
}

const SLIDE = 350;

/** The viewer of a page's type. It slides in from where the learner is heading. */
export const ChapterContentPage = ({ contentPage, isMovingForward, ...props }: ChapterContentPageProps) => {
  const { width } = useWindowDimensions();
  const isPreview = useAppSelector(isPreviewEnvironment);
  // A preview starts at the end value, so the page stands in place at full opacity from the first
  // render.
  const progress = useAnimationValue(isPreview ? 1 : 0);

  useEffect(() => {
    const entrance = timing(progress, {
      toValue: 1,
      duration: SLIDE,
      easing: easings.snapEase,
      useNativeDriver: canUseNativeDriver,
    });
    entrance.start();
    return () => entrance.stop();
  }, [progress]);

  const Viewer = pageViewers[contentPage?.type ?? ''];
  // On a width of 400 a step forward starts at 100 and a step back at -100. When progress is 0.5,
  // the shift is 50 or -50.
  const from = (isMovingForward ? 0.25 : -0.25) * width;
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [from, 0] });
  return (
    <Animated.View style={[styles.page, { opacity: progress, transform: [{ translateX }] }]}>
      {Viewer && contentPage ? <Viewer contentPage={contentPage} {...props} /> : <UpdateNotice />}
    </Animated.View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
