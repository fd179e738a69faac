import { lazyExtra } from '@/common/navigation/lazyScreen';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { areCommentsAllowed } from '@/core/context/configuration/socialLearning';
import { type ActivityListEntry, getActivityLabelToDisplay } from '@/core/learner-api/display/activityLists';
import { hasQuestionBeenAnswered } from '@/core/model/answers/questionAnswers';
import { getLessonChapters, isForumActive } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isAchieved } from '@/core/model/progress/scoring';
import type { LessonActive } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { getSpokenQuestion } from '@/rooms/player/questions/questionText';
import type { ActivityCommentsProps } from '@/rooms/social/discussions/lesson/ActivityComments';

/** The lesson goes on without it: it comes when it is there. */
const ActivityComments = lazyExtra<ActivityCommentsProps>(
  () => import('@/rooms/social/discussions/lesson/ActivityComments'),
);

const KINDS = { entryQuizz: 'entry-quizz', contentPage: 'content', quizz: 'end-quizz' } as const;

interface CommentButtonProps {
  readonly lesson: DecoratedLesson;
  readonly lessonActive?: LessonActive | null;
  readonly chapterIndex: number;
  readonly entry?: ActivityListEntry;
  readonly isLarge: boolean;
}

/** What others say about a question gives its answer away: it is for those who have answered. */
const canBeRead = ({ lesson, lessonActive }: CommentButtonProps, entry: ActivityListEntry): boolean =>
  entry.content?.type !== 'evaluation' &&
  entry.activity.type !== 'diagnostic' &&
  (entry.contentType === 'contentPage' ||
    isAchieved(lesson, lessonActive) ||
    hasQuestionBeenAnswered(lessonActive, entry._id));

/** A panel covers the question: its name has to say what the comments are about. */
const getName = (entry: ActivityListEntry): string =>
  entry.contentType === 'contentPage'
    ? getActivityLabelToDisplay(entry)
    : getSpokenQuestion(entry.activity as QuizzQuestion) || getActivityLabelToDisplay(entry);

/** Leads to what learners say about the page or question that is shown. */
export const CommentButton = (props: CommentButtonProps) => {
  const { lesson, chapterIndex, entry, isLarge } = props;
  const areAllowed = useAppSelector(areCommentsAllowed);
  const isPreview = useAppSelector(isPreviewEnvironment);
  const chapterId = getLessonChapters(lesson)[chapterIndex]?._id;
  if (!entry || !chapterId || !areAllowed || !isForumActive(lesson) || !canBeRead(props, entry)) return null;
  if (isPreview && !isLarge) return null;
  return (
    <ActivityComments
      key={entry._id}
      lessonId={lesson._id}
      chapterId={chapterId}
      activityId={entry._id}
      activityKind={KINDS[entry.contentType]}
      activityName={getName(entry)}
      isLarge={isLarge}
    />
  );
};
