/*
 * Shows a lesson's discussion on its start page when both the app's settings and the lesson itself
 * permit it, with the component behind a dynamic import.
 */
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { areCommentsAllowed } from '@/core/context/configuration/socialLearning';
import { isForumActive } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import type { LessonCommentsProps } from '@/rooms/social/discussions/lesson/LessonComments';

/** The page opens without it. */
const LessonComments = lazyExtra<LessonCommentsProps>(
  () => import('@/rooms/social/discussions/lesson/LessonComments'),
);

/** The way to what learners say about a lesson. */
export const LessonStartComments = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const areAllowed = useAppSelector(areCommentsAllowed);
  // Both checks must pass: one comes from the store, the other from the lesson. The discussion
  // receives only the lesson's id.
  return areAllowed && isForumActive(lesson) ? <LessonComments lessonId={lesson._id} /> : null;
};
