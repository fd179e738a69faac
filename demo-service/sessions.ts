/*
 * Keeps the sessions of lessons up to date: who is registered, how far the presenter has come and
 * what people have answered. Functions here don't alter a session but build a changed copy, and
 * `saveSession` keeps it and sends the written form to the room. A presenter's new status and a
 * saved attempt both lead there. On the way both call `finishAttended`, which replaces attempts in
 * the shared progress list itself.
 */
import type { Answer } from '../src/core/model/records/progress';
import type { LessonSession } from '../src/core/model/records/tracks';
import { findPerson } from './accounts';
import type { Person } from './content/people';
import type { Data, Progress } from './data';
import { findLesson } from './lessons';
import { showPersonById } from './people';
import { rank } from './rules/rankings';
import { isRight } from './rules/scoring';

type Registration = NonNullable<LessonSession['registrations']>[number];
type StatusData = NonNullable<LessonSession['statusData']>;

export const getSessions = (data: Data): readonly LessonSession[] =>
  data.getKept('session') as readonly unknown[] as readonly LessonSession[];

export const findSession = (data: Data, sessionId: unknown): LessonSession | undefined =>
  getSessions(data).find(({ _id }) => _id === sessionId);

/** Who is in a session's room, and the way to them. */
interface SessionRooms {
  readonly countLearners: (sessionId: string) => number;
  readonly sendSession: (session: LessonSession) => void;
}

interface Context {
  readonly data: Data;
  readonly events: SessionRooms;
}

/** The session as the app reads it: with its people, and with those who are in the room now. */
export const writeSession = ({ data, events }: Context, session: LessonSession): LessonSession => {
  // A registration whose person isn't found stays in `registrations` without a user, but is left
  // out of `registrationData`.
  const registrations = (session.registrations ?? []).map((registration) => ({
    ...registration,
    user: showPersonById(data, registration._userId),
  }));
  // Results kept with the session go before freshly worked out ones. `users` comes last, so that
  // the present number in the room replaces a kept one.
  return {
    ...session,
    presentersData: (session.presenters ?? []).flatMap((personId) => showPersonById(data, personId) ?? []),
    registrations,
    registrationData: registrations.flatMap(({ user, isSigned = false }) =>
      user ? [{ ...user, isSigned }] : [],
    ),
    resultData: {
      ...(session.resultData ?? workOutResults(data, session)),
      users: events.countLearners(session._id),
    },
  };
};

export const saveSession = (context: Context, session: LessonSession): LessonSession => {
  // The session is kept as it was passed in, before `writeSession` adds the people, so each later
  // reading looks them up again.
  context.data.keep('session', session._id, { ...session });
  const written = writeSession(context, session);
  context.events.sendSession(written);
  return written;
};

export const isPresenter = ({ presenters = [] }: LessonSession, { _id }: Person): boolean =>
  presenters.includes(_id);

export const getRegistration = (
  { registrations = [] }: LessonSession,
  personId: string,
): Registration | undefined => registrations.find(({ _userId }) => _userId === personId);

/**
 * Returns a copy of the session. Without `changes` the person's registration is removed; otherwise
 * it is merged, or added at the end if there was none.
 */
export const changeRegistration = (
  session: LessonSession,
  personId: string,
  changes: Partial<Registration> | undefined,
): LessonSession => {
  const registrations = session.registrations ?? [];
  if (!changes)
    return { ...session, registrations: registrations.filter(({ _userId }) => _userId !== personId) };
  const known = getRegistration(session, personId);
  // `_userId` comes last, so changes can't hand the registration to somebody else.
  const changed = { ...known, ...changes, _userId: personId };
  return {
    ...session,
    registrations: known
      ? registrations.map((registration) => (registration === known ? changed : registration))
      : [...registrations, changed],
  };
};

/**
 * Answers of the entry quiz come first and win if both lists hold the same question.
 */
const getAnswer = (
  { entryQuizzAnswers = [], answers = [] }: Progress,
  questionId: string,
): Answer | undefined =>
  [...entryQuizzAnswers, ...answers].find(({ _questionId }) => _questionId === questionId);

const countValues = (answers: readonly { readonly answer: Answer; readonly userId: string }[]) => {
  // Sets count a person once for each value. If one person chose 1 and 2 and another chose 2,
  // value 1 has `nb` 1 and value 2 has `nb` 2.
  const people = new Map<string | number, Set<string>>();
  for (const { answer, userId } of answers)
    for (const { value } of answer.results) people.set(value, (people.get(value) ?? new Set()).add(userId));
  return [...people].map(([val, userIds]) => ({ val, nb: userIds.size, userIds: [...userIds] }));
};

const workOutResults = (data: Data, session: LessonSession): LessonSession['resultData'] => {
  const records = data.records.progress.filter(
    ({ _lessonSessionId, isArchived }) => _lessonSessionId === session._id && !isArchived,
  );
  const questions = (findLesson(session._lessonId)?.chapters ?? []).flatMap(({ entryQuizz, quizz }) => [
    ...(entryQuizz?.questions ?? []),
    ...(quizz?.questions ?? []),
  ]);
  // An attempt whose person isn't found is missing from the rankings but still counts in the
  // answer statistics below.
  const scored = records.flatMap(({ _userId, score = 0 }) => {
    const person = findPerson(data, _userId);
    return person ? [{ person, score }] : [];
  });
  return {
    rankings: rank(data, scored).map(({ _userId, userImg, ...entry }) => ({
      ...entry,
      userId: _userId,
      userImg,
      img: userImg,
    })),
    answerStats: questions.flatMap((question) => {
      const given = records.flatMap((record) => {
        const answer = getAnswer(record, question._id);
        return answer?.results.length ? [{ answer, userId: record._userId }] : [];
      });
      // A question that nobody has answered gets no entry, rather than one full of zeros.
      if (!given.length) return [];
      const right = given.filter(({ answer }) => isRight(question, answer.results)).length;
      // Participants are all attempts, with or without an answer: 5 attempts with 3 answers, 2 of
      // them right, give 5, 3, 2 and 1 incorrect.
      return [
        {
          _questionId: question._id,
          nbParticipants: records.length,
          nbAnswers: given.length,
          nbCorrectAnswers: right,
          nbIncorrectAnswers: given.length - right,
          values: countValues(given),
        },
      ];
    }),
  };
};

/**
 * A class without digital content leaves the app nothing to finish: it counts for whoever has signed, or taken part where nobody
 * signs, once the presenter has ended it.
 */
const finishAttended = (
  data: Data,
  { _id, _lessonId, isSignedSession, statusData, ...session }: LessonSession,
): void => {
  if (statusData?.presenterScreen !== 'finished' || findLesson(_lessonId)?.chapters.length) return;
  const { progress } = data.records;
  const hasSigned = (personId: string): boolean =>
    session.registrations?.some(({ _userId, isSigned }) => _userId === personId && isSigned) ?? false;
  // Replacing an item at its index keeps the list's length and order, so the loop can go on over
  // the same list.
  for (const [index, record] of progress.entries()) {
    const { _lessonSessionId, _userId, signature, achieved, nbLessonSuccess = 0 } = record;
    // Skipping finished attempts makes repeated calls harmless: `nbLessonSuccess` goes up once.
    if (_lessonSessionId !== _id || achieved === 100) continue;
    // Where people sign, a signature on the attempt or a signed registration is enough.
    if (isSignedSession && !signature?.signatureBase64 && !hasSigned(_userId)) continue;
    progress[index] = {
      ...record,
      achieved: 100,
      stats: { progressInPercent: 100, success: true, isPerfectScore: true },
      nbLessonSuccess: nbLessonSuccess + 1,
      lastDate: data.now(),
    };
  }
};

/** After each saved attempt in a session: its results, and who has signed. */
export const updateSessionResults = (context: Context, record: Progress): void => {
  // The attempt must already be in the progress list, because the results are worked out from
  // there and not from `record`.
  const session = findSession(context.data, record._lessonSessionId);
  if (!session) return;
  finishAttended(context.data, session);
  const isRegistered = Boolean(getRegistration(session, record._userId));
  // Without the check for a registration, `changeRegistration` would add one for anybody who
  // signs.
  const signed =
    record.signature?.signatureBase64 && isRegistered
      ? changeRegistration(session, record._userId, { isSigned: true })
      : session;
  saveSession(context, { ...signed, resultData: workOutResults(context.data, session) });
};

/** How far the presenter has come, in per cent. */
const getProgress = ({ _lessonId }: LessonSession, status: StatusData): number => {
  if (status.presenterScreen === 'finished') return 100;
  // Lists the steps chapter by chapter: entry questions, the chapter itself, its pages, then the
  // quiz questions.
  const steps = (findLesson(_lessonId)?.chapters ?? []).flatMap(
    ({ _id, contentPages, entryQuizz, quizz }) => [
      ...(entryQuizz?.questions ?? []).map((question) => question._id),
      _id,
      ...contentPages.map((page) => page._id),
      ...(quizz?.questions ?? []).map((question) => question._id),
    ],
  );
  // The most precise place wins: a question before a page, a page before a chapter.
  const current = status._currentQuestionId ?? status._currentContentPageId ?? status._currentChapterId;
  const position = steps.indexOf(current ?? '');
  // Counts the steps before the current one: the third of 8 gives 25, the last 88. An unknown
  // place gives 0, which also covers a lesson without steps.
  return position < 0 ? 0 : Math.round((position / steps.length) * 100);
};

export const changeStatus = (context: Context, sessionId: string, statusData: StatusData): void => {
  const session = findSession(context.data, sessionId);
  if (!session) return;
  const progress = getProgress(session, statusData);
  const now = context.data.now();
  // A presenter may end a session before its time.
  const hasEnded = progress === 100 && (session.endDate ?? now) >= now;
  // The order of the spread matters in `statusData`: a time sent by the caller replaces `now`,
  // while the progress worked out here replaces whatever was sent.
  const changed = {
    ...session,
    endDate: hasEnded ? now : session.endDate,
    statusData: { updateTime: now, ...statusData, progress },
  };
  // Takes the changed session, since the kept one doesn't yet say that the presenter has finished.
  finishAttended(context.data, changed);
  saveSession(context, changed);
};
