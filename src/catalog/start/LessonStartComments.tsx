/*
 * Renders the comments of one lesson, but only when the settings allow comments and the lesson's
 * forum is active. Otherwise it gives null, and the LessonComments element, whose module comes
 * through a dynamic import, is not created.
 */
import { lazyScreen } from '@/app/navigation/lazyScreen';
import { areCommentsAllowed } from '@/config/socialLearning';
import { isForumActive } from '@/model/lesson/getters';
import type { DecoratedLesson } from '@/model/lesson/types';
import type { LessonCommentsProps } from '@/social/discussions/lesson/LessonComments';
import { useAppSelector } from '@/store/hooks';

/** The page opens without it. */
const LessonComments = lazyScreen<LessonCommentsProps>(
  () => import('@/social/discussions/lesson/LessonComments'),
  () => null,
);

/** The way to what learners say about a lesson. */
export const LessonStartComments = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const areAllowed = useAppSelector(areCommentsAllowed);
  return areAllowed && isForumActive(lesson) ? <LessonComments lessonId={lesson._id} /> : null;
};
