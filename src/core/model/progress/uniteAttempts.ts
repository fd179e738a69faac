import type { Answer, LessonActive, ScormTracking, TodoListTracking } from '../records/progress';
import { isSame } from '../uniting/isSame';
import { type ListRule, uniteLists } from '../uniting/uniteLists';
import { isFinished } from './achievement';

// An attempt goes on wherever its learner is. No copy of it takes back what another one knows.

interface Timed {
  readonly startTimeStamp: number;
  readonly endTimeStamp?: number;
}

/**
 * A change counts, but for one: a question that is still open takes no answer back that another device has given since.
 * What is asked once more was set aside before.
 */
const chooseChanged = (theirs: Partial<Timed>, changed: Partial<Timed>): Partial<Timed> =>
  theirs.endTimeStamp && !changed.endTimeStamp ? theirs : changed;

/** What came to its end counts before what only began; of two, the one that began first, as it was last changed. */
const chooseFirst = <Item extends Timed>(theirs: Item, mine: Item): Item => {
  const lead =
    Number(Boolean(mine.endTimeStamp)) - Number(Boolean(theirs.endTimeStamp)) ||
    theirs.startTimeStamp - mine.startTimeStamp ||
    (mine.endTimeStamp ?? 0) - (theirs.endTimeStamp ?? 0);
  return lead > 0 ? mine : theirs;
};

/** The app writes the time of all sittings in one way. */
const readSeconds = ({ total_time, session_time }: ScormTracking): number => {
  const [, hours = 0, minutes = 0, seconds = 0] =
    /^PT(?:(\d+)H)?(?:(\d+)M)?(?:([\d.]+)S)?$/.exec(total_time || session_time || '') ?? [];
  return Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds);
};

const ENDS: ReadonlySet<string | undefined> = new Set(['completed', 'passed', 'failed']);

const hasEnded = ({ completion, success }: ScormTracking): boolean =>
  ENDS.has(completion) || ENDS.has(success);

/** Nobody but the course can read its state: the one that has come further stays whole. */
const chooseCourse = (theirs: ScormTracking, mine: ScormTracking): ScormTracking => {
  const lead =
    Number(hasEnded(mine)) - Number(hasEnded(theirs)) ||
    (mine.progression ?? 0) - (theirs.progression ?? 0) ||
    readSeconds(mine) - readSeconds(theirs);
  return lead > 0 ? mine : theirs;
};

const chooseTasks = (theirs: TodoListTracking, mine: TodoListTracking): TodoListTracking => ({
  ...theirs,
  tasksTracking: uniteLists(theirs.tasksTracking, mine.tasksTracking, {
    keyOf: ({ guid }) => guid,
    choose: (one, other) => (one.done ? one : other),
  }),
});

const byQuestion: ListRule<Answer> = { keyOf: ({ _questionId }) => _questionId, choose: chooseFirst };

type Lists = Required<
  Pick<
    LessonActive,
    | 'answers'
    | 'entryQuizzAnswers'
    | 'evaluations'
    | 'viewedContent'
    | 'viewedContentPages'
    | 'scormTrackings'
    | 'todoListTrackings'
  >
>;

const LISTS: { readonly [Name in keyof Lists]: ListRule<Lists[Name][number]> } = {
  answers: byQuestion,
  entryQuizzAnswers: byQuestion,
  evaluations: { keyOf: ({ _quizzId }) => _quizzId, choose: chooseFirst },
  viewedContent: { keyOf: ({ _chapterId }) => _chapterId, choose: chooseFirst },
  viewedContentPages: {
    keyOf: ({ _contentPageId }) => _contentPageId,
    choose: (theirs, mine) => ({
      ...chooseFirst(theirs, mine),
      ...((theirs.hasSeenMedia || mine.hasSeenMedia) && { hasSeenMedia: true }),
    }),
  },
  scormTrackings: { keyOf: ({ _chapterId }) => _chapterId, choose: chooseCourse },
  todoListTrackings: {
    keyOf: ({ _chapterId, _contentPageId }) => `${_chapterId}/${_contentPageId}`,
    choose: chooseTasks,
  },
};

/** The same wrong answer can be given twice and costs a life each time, so its place among its like tells it too. */
const uniteArchives = (theirs: readonly Answer[] = [], mine: readonly Answer[] = []): readonly Answer[] => {
  const number = (answers: readonly Answer[]) => {
    const counts = new Map<string, number>();
    return answers.map((answer) => {
      const { _questionId, startTimeStamp, endTimeStamp, results } = answer;
      const text = JSON.stringify([_questionId, startTimeStamp, endTimeStamp, results]);
      const count = (counts.get(text) ?? 0) + 1;
      counts.set(text, count);
      return { key: `${count} ${text}`, answer };
    });
  };
  return uniteLists(number(theirs), number(mine), {
    keyOf: ({ key }) => key,
    choose: (known) => known,
  }).map(({ answer }) => answer);
};

/** An answer that was set aside whole, so that its question could come again, is no answer any more. */
const withoutArchived = (answers: readonly Answer[] = [], archived: readonly Answer[]): readonly Answer[] => {
  const nameOf = ({ _questionId, startTimeStamp, endTimeStamp }: Answer): string =>
    `${_questionId} ${startTimeStamp} ${endTimeStamp}`;
  const aside = new Set(archived.filter(({ endTimeStamp }) => endTimeStamp).map(nameOf));
  return answers.filter((answer) => !aside.has(nameOf(answer)));
};

const getProgress = ({ stats }: LessonActive): number => stats?.progressInPercent ?? 0;

/** What was given on another device after the end counts no more: the right answers have been told. */
const addLateAnswers = (known: readonly Answer[] = [], late: readonly Answer[] = [], end: number) =>
  uniteLists(
    known,
    late.filter(({ results, endTimeStamp = 0 }) => results.length && endTimeStamp <= end),
    { keyOf: byQuestion.keyOf, choose: (one, other) => (one.results.length ? one : other) },
  );

/**
 * A live session ends with its presenter, and whichever device hears of it finishes the attempt, while a phone without a
 * line may still hold answers. They join the finished attempt.
 */
const uniteFinished = (finished: LessonActive, other: LessonActive, end = Number.POSITIVE_INFINITY) => {
  if (!finished._lessonSessionId) return finished;
  const united: LessonActive = {
    ...finished,
    answers: addLateAnswers(finished.answers, other.answers, end),
    entryQuizzAnswers: addLateAnswers(finished.entryQuizzAnswers, other.entryQuizzAnswers, end),
  };
  if (isSame(united, finished)) return finished;
  const isPassed = isFinished(other) && other.stats?.success;
  return isPassed ? { ...united, stats: { ...finished.stats, success: true } } : united;
};

/**
 * Two copies of one attempt put together: `theirs` is what the service has, `mine` what waits here. What was finished
 * stays as it was judged; the signature for its session may follow, and late answers of a session. Gives back `theirs` itself when nothing of `mine` is
 * new. A copy that was made from this very state (`isMadeFromTheirs`) changed what it says otherwise, and its word counts.
 */
export const uniteAttempts = (
  theirs: LessonActive,
  mine: LessonActive,
  isMadeFromTheirs = Boolean(mine.lastDate) && mine.lastDate === theirs.lastDate,
): LessonActive => {
  const signature = theirs.signature ?? mine.signature;
  const { _id, lastDate } = theirs;
  if (isFinished(theirs)) {
    const whole = uniteFinished(theirs, mine, lastDate ? Date.parse(lastDate) : undefined);
    return signature === whole.signature ? whole : { ...whole, signature };
  }
  if (isFinished(mine))
    return { ...uniteFinished(mine, theirs), _id, lastDate, ...(signature && { signature }) };

  const archivedAnswers = uniteArchives(theirs.archivedAnswers, mine.archivedAnswers);
  const archivedEntryQuizzAnswers = uniteArchives(
    theirs.archivedEntryQuizzAnswers,
    mine.archivedEntryQuizzAnswers,
  );
  const withoutSetAside = (record: LessonActive): LessonActive => ({
    ...record,
    answers: withoutArchived(record.answers, archivedAnswers),
    entryQuizzAnswers: withoutArchived(record.entryQuizzAnswers, archivedEntryQuizzAnswers),
  });
  const [known, own] = [withoutSetAside(theirs), withoutSetAside(mine)];
  const lists = Object.entries(LISTS).map(([name, rule]) => {
    const field = name as keyof Lists;
    const { keyOf, choose } = rule as ListRule<unknown>;
    const united = uniteLists<unknown>(known[field], own[field], {
      keyOf,
      choose: isMadeFromTheirs ? (chooseChanged as typeof choose) : choose,
    });
    return [field, united];
  });
  const united: LessonActive = {
    ...mine,
    ...theirs,
    ...(isMadeFromTheirs && mine),
    ...Object.fromEntries(lists),
    archivedAnswers,
    archivedEntryQuizzAnswers,
    ...(!isMadeFromTheirs && getProgress(mine) > getProgress(theirs) && { stats: mine.stats }),
    ...(signature && { signature }),
    _id,
    lastDate,
  };
  // When something was changed here says nothing of what was changed.
  const isKnown = isSame({ ...united, updateTimeStamp: theirs.updateTimeStamp }, theirs);
  return isKnown ? theirs : { ...united, updateTimeStamp: mine.updateTimeStamp };
};

const isBegun = ({ _id, answers = [], entryQuizzAnswers = [] }: LessonActive): boolean =>
  Boolean(_id) || [...answers, ...entryQuizzAnswers].some(({ results }) => results.length);

/**
 * Two attempts at one lesson, begun where nobody knew of the other. The later one goes on, else the one that is finished.
 * Of two that still run the service's takes over what was answered in both. The attempt that was `left` goes to the
 * earlier ones.
 */
export const chooseAttempt = (
  theirs: LessonActive,
  mine: LessonActive,
): { readonly current: LessonActive; readonly left?: LessonActive } => {
  const lead =
    (mine.attemptNumber ?? 0) - (theirs.attemptNumber ?? 0) ||
    Number(isFinished(mine)) - Number(isFinished(theirs));
  if (lead > 0) return { current: mine, left: theirs };
  const left = isBegun(mine) ? mine : undefined;
  if (lead < 0 || isFinished(theirs)) return { current: theirs, left };
  return { current: uniteAttempts(theirs, mine, false), left: mine._id ? mine : undefined };
};
