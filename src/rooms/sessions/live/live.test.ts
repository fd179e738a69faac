/*
 * Checks which view presenters and learners get for a session's status, and how the presenter's
 * remote control lists and rates its steps. The small builders at the top make sessions with just
 * the fields that a case needs. The later tests run the step functions on one lesson of a single
 * page with a single question.
 */
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonSession } from '@/core/model/records/tracks';
import { chooseLiveView } from './liveView';
import {
  getCurrentStepIndex,
  getStepCount,
  getStepState,
  getStepTag,
  listRemoteSteps,
} from './remote/remoteSteps';

/**
 * Fields given by a case are spread last and replace the default ids.
 */
const session = (fields: Partial<LessonSession>): LessonSession => ({ _id: 'S', _lessonId: 'L', ...fields });
/**
 * Sets the presenter's and the clients' screen to the same status. Further status data, such as a
 * pause or the current question, is spread after them, and the cast allows for the fields left
 * out.
 */
const at = (presenterScreen: string, more: object = {}) =>
  session({
    statusData: { presenterScreen, clientScreen: presenterScreen, ...more } as LessonSession['statusData'],
  });
/**
 * The _userId equals the 'me' that the table's test passes as userId, so this registration counts
 * as that learner's signature.
 */
const signed = { registrationData: [{ _id: 'me', _userId: 'me', isSigned: true }] };

// Columns are the case's name, the session, the presenter's view and the learner's view. The
// paused case has the status 'finished' and still expects 'wait', which pins down that a break is
// looked at first. For 'vote' both views are undefined, as chooseLiveView has no case for it.
it.each([
  ['nothing has begun', session({}), 'wait', 'wait'],
  ['there is a break, even at the end', at('finished', { paused: true }), 'wait', 'wait'],
  ['a question is asked', at('question'), 'question', 'question'],
  ['signatures are asked for', at('signature'), 'signature-list', 'user-signature'],
  ['the learner has signed', { ...at('signature'), ...signed }, 'signature-list', 'finish'],
  ['the presenter signs', at('signature-validation'), 'presenter-signature', 'finish'],
  ['a later version asks for something', at('vote'), undefined, undefined],
])('shows presenters and learners their part when %s', (_when, current, presenter, learner) => {
  // No lessonActive is passed, so the signed case rests on registrationData alone.
  const view = (isPresenter: boolean) => chooseLiveView({ session: current, isPresenter, userId: 'me' });
  expect(view(true)).toBe(presenter);
  expect(view(false)).toBe(learner);
});

describe('the presenter’s steps', () => {
  const question = { _id: 'Q', type: 'simple', title: 'Which **one**?' };
  // The cast through unknown lets a few fields stand for a whole lesson.
  const lesson = {
    _id: 'L',
    chapters: [{ _id: 'C', type: 'standard', name: 'Page', quizz: { questions: [question] } }],
  } as unknown as DecoratedLesson;
  // Both options add to the list of steps: with them the lesson has four, without them one, as the
  // first test shows.
  const options = { liveOptions: { playAllContents: true }, isSignedSession: true };

  it('are the pages, the questions and the signatures', () => {
    const current = { ...at('signature'), ...options };
    const steps = listRemoteSteps(lesson, current);
    expect(steps.map(({ type }) => type)).toEqual([
      'contentPage',
      'question',
      'user-signature',
      'presenter-signature',
    ]);
    // Counted from zero: the page is 0, the question 1, and the status 'signature' points to the
    // learners' signatures at 2.
    expect(getCurrentStepIndex(steps, lesson, current)).toBe(2);
    // The same lesson without playing all contents and without signatures.
    expect(listRemoteSteps(lesson, session({}))).toHaveLength(1);
  });

  it('tell how far the one on the screens has come, and how many have answered', () => {
    // The results of question Q are on the screens, and 9 of its 12 participants have answered.
    const current = {
      ...at('result', { _currentChapterId: 'C', _currentQuestionId: 'Q' }),
      ...options,
      resultData: { answerStats: [{ _questionId: 'Q', nbParticipants: 12, nbAnswers: 9 }] },
    };
    const steps = listRemoteSteps(lesson, current);
    // Only the question is 'done': the page stays 'idle' even though its chapter is the current
    // one.
    expect(steps.map((step) => getStepState(step, current))).toEqual(['idle', 'done', 'idle', 'idle']);
    const [, asked] = steps;
    // Narrows the type, since an array element may be undefined; it also fails with a clear
    // message if the list is too short.
    if (!asked) throw new Error('no question');
    expect(getStepTag(asked, current)).toBe('global-user:live.result');
    expect(getStepCount(asked, current)).toMatchObject({ current: 9, maximum: 12 });
  });
});
