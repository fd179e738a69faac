import { lazyExtra } from '@/common/navigation/lazyScreen';
import type { LessonCommentsProps } from '@/rooms/social/discussions/lesson/LessonComments';

/** A word for the next learners. It is kept at once, and sent when there is a line. */
export const LessonEndPageComment = lazyExtra<LessonCommentsProps>(
  () => import('@/rooms/social/discussions/lesson/LessonCommentField'),
);
