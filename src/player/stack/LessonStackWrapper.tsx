/*
 * Opens the lesson, runs its timer and holds back the screens until there are chapters to show.
 */
import type { ReactNode } from 'react';
import { useLessonTimer } from '@/player/guards/useLessonTimer';
import { LessonLoadingScreen } from './LessonLoadingScreen';
import { useLessonScreenProps } from './lessonContext';
import { useLessonOpening } from './useLessonOpening';

/** Lies around every screen of an open lesson. */
export const LessonStackWrapper = ({ children }: { readonly children: ReactNode }) => {
  const props = useLessonScreenProps();
  const { lesson, lessonActive } = props;
  // Both hooks stand before the choice below: they must run at each render, also while the loading
  // screen is shown.
  useLessonOpening(props);
  useLessonTimer(lesson, lessonActive);
  return lesson?.chapters?.length ? children : <LessonLoadingScreen title={lesson?.title} />;
};
