/*
 * Decides whether the shown page or question gets access to its comments, and loads the comment
 * component only when it is rendered. The settings, the lesson's forum and the learner's answers
 * must all agree; otherwise nothing is drawn.
 */
import { isPreviewEnvironment } from '@/app/context/appParamsSelectors';
import { lazyScreen } from '@/app/navigation/lazyScreen';
import { areCommentsAllowed } from '@/config/socialLearning';
import { type ActivityListEntry, getActivityLabelToDisplay } from '@/learner-api/display/activityLists';
import { hasQuestionBeenAnswered } from '@/model/answers/questionAnswers';
import { getLessonChapters, isForumActive } from '@/model/lesson/getters';
import type { DecoratedLesson } from '@/model/lesson/types';
import { isAchieved } from '@/model/progress/scoring';
import type { LessonActive } from '@/model/records/progress';
import type { ActivityCommentsProps } from '@/social/discussions/lesson/ActivityComments';
import { useAppSelector } from '@/store/hooks';

/** The lesson goes on without it: it comes when it is there. */
const ActivityComments = lazyScreen<ActivityCommentsProps>(
  () => import('@/social/discussions/lesson/ActivityComments'),
  () => null,
);

/**
 * Translates an entry's content type into the kind the comments expect. It is indexed directly, so
 * a new content type needs a line here.
 */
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

/** Leads to what learners say about the page or question that is shown. */
export const CommentButton = (props: CommentButtonProps) => {
  const { lesson, chapterIndex, entry, isLarge } = props;
  const areAllowed = useAppSelector(areCommentsAllowed);
  const isPreview = useAppSelector(isPreviewEnvironment);
  // An index beyond the chapters gives undefined, which hides the button.
  const chapterId = getLessonChapters(lesson)[chapterIndex]?._id;
  // The entry is checked before canBeRead, which reads its fields. An unanswered question in an
  // unfinished lesson yields nothing, and answering it or achieving the lesson opens it.
  // Evaluations and diagnostics stay closed even then, while other content pages are open from the
  // start.
  if (!entry || !chapterId || !areAllowed || !isForumActive(lesson) || !canBeRead(props, entry)) return null;
  if (isPreview && !isLarge) return null;
  // The key mounts the comments anew for each entry, so state from one question doesn't stay for
  // the next.
  return (
    <ActivityComments
      key={entry._id}
      lessonId={lesson._id}
      chapterId={chapterId}
      activityId={entry._id}
      activityKind={KINDS[entry.contentType]}
      activityName={getActivityLabelToDisplay(entry)}
      isLarge={isLarge}
    />
  );
};
