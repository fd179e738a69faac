/*
 * Runs the reducer for attempts at lessons through chains of actions, each starting from its own
 * initial state. A local change goes into a pending map with a growing time stamp, and the answer
 * to a send moves it to the confirmed map unless something newer waits. The tests follow that path
 * for lessons and sessions, then the cases where two attempts meet, and last the changes that must
 * leave the state untouched.
 */
import type { LessonActive } from '@/core/model/records/progress';
import {
  ARCHIVE_ACTIVE_LESSON,
  CREATE_ACTIVE_LESSON,
  FETCH_ACTIVE_LESSONS,
  RESET_ACTIVE_LESSON,
  SEND_ARCHIVE_LESSON,
  SEND_UPDATE_ACTIVE_LESSON,
  UPDATE_ACTIVE_LESSON,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { AppAction } from '@/core/store/types';
import { lessonsActive as reduce } from './lessonsActive';

const LESSON = 'lesson-1';
const makeRecord = (fields: Partial<LessonActive> = {}): LessonActive => ({
  clientId: 'attempt-1',
  _userId: 'alex',
  _lessonId: LESSON,
  answers: [],
  ...fields,
});
const update = (record: LessonActive, timestamp: number): AppAction => ({
  type: UPDATE_ACTIVE_LESSON,
  payload: record,
  timestamp,
});
/**
 * Creation always carries time 1, so later steps in a test can use small numbers.
 */
const create = (record: LessonActive): AppAction => ({ ...update(record, 1), type: CREATE_ACTIVE_LESSON });
/**
 * originalData is the record as it was sent. Its time stamp is what the reducer compares with the
 * pending one.
 */
const answered = (sent: LessonActive | undefined, answer: Partial<LessonActive> = {}): AppAction => ({
  type: resolve(SEND_UPDATE_ACTIVE_LESSON),
  payload: makeRecord({ _id: 'server-1', ...answer }),
  originalData: sent,
});
const run = (...actions: readonly AppAction[]) => actions.reduce(reduce, undefined as never);

// The stamp of the sent record is weighed against that of the pending one: only a higher pending
// stamp keeps the record waiting.
describe('confirmation of a sent record', () => {
  // Rebuilds the pending record as it stood when sent, with the stamp the reducer gave it.
  const sentAt = (timestamp: number) =>
    run(create(makeRecord()), update(makeRecord(), timestamp)).lessonsActiveTemp.get(LESSON);

  // The record is sent with stamp 100. A change at 200 is newer. A change at 10 gets the larger of
  // 10 and 100 + 1, thus 101, and still counts as newer although the clock went back.
  it.each([
    ['nothing changed since: only the answer remains', [], false],
    ['a change during the send stays pending', [update(makeRecord({ achieved: 50 }), 200)], true],
    ['also when the clock was set back meanwhile', [update(makeRecord({ achieved: 50 }), 10)], true],
  ])('%s', (_case, changes, isPending) => {
    const state = run(create(makeRecord()), update(makeRecord(), 100), ...changes, answered(sentAt(100)));

    expect(state.lessonsActive.get(LESSON)?._id).toBe('server-1');
    expect(state.lessonsActiveTemp.has(LESSON)).toBe(isPending);
  });

  it('files a record of a session under the session', () => {
    const record = makeRecord({ _lessonSessionId: 'session-1' });
    const pending = run(create(record));
    expect(pending.lessonsActiveTempSessions.get('session-1')?.clientId).toBe('attempt-1');

    // The answer has to carry the session's id as well, since the reducer finds the place from the
    // answer and not from what was sent.
    const confirmed = reduce(pending, answered(pending.lessonsActiveTempSessions.get('session-1'), record));
    expect(confirmed.lessonsActiveTempSessions.size).toBe(0);
    expect(confirmed.lessonsActiveSessions.has('session-1')).toBe(true);
  });
});

describe('attempts', () => {
  const left = (clientId: string, timestamp: number): AppAction => ({
    type: ARCHIVE_ACTIVE_LESSON,
    activeLesson: makeRecord({ clientId }),
    timestamp,
  });

  it('keeps both attempts that were left without a line, and removes the one that arrived', () => {
    // Both attempts belong to one lesson. The second takes the lesson's key, and the first moves
    // to 'lesson-1-attempt-1'.
    const state = run(left('attempt-1', 1), left('attempt-2', 2));
    expect(
      state.lessonsActiveArchiveTemp
        .map(({ clientId }) => clientId)
        .toList()
        .sort()
        .toArray(),
    ).toEqual(['attempt-1', 'attempt-2']);

    const sent = { type: resolve(SEND_ARCHIVE_LESSON), originalData: makeRecord({ clientId: 'attempt-1' }) };
    // Removal goes by clientId and not by key, so it also finds the attempt that was moved.
    const [remaining, ...others] = reduce(state, sent).lessonsActiveArchiveTemp.values();
    expect([remaining?.clientId, others]).toEqual(['attempt-2', []]);
  });

  it('does not let a fetched attempt inherit the end of the stored one', () => {
    const fetched = (record: LessonActive): AppAction => ({
      type: resolve(FETCH_ACTIVE_LESSONS),
      payload: { results: [record] },
    });
    const finished = makeRecord({ achieved: 100, lastDate: '2026-01-02' });

    // The second answer lacks 'achieved' and has the same date, so it is merged into the stored
    // record: 100 stays and the score is added. The third is a day older, and the cursor doesn't
    // go back for it.
    const sameAttempt = run(
      fetched(finished),
      fetched(makeRecord({ score: 5, lastDate: '2026-01-02' })),
      fetched(makeRecord({ _lessonId: 'lesson-2', lastDate: '2026-01-01' })),
    );
    expect(sameAttempt.lessonsActive.get(LESSON)).toMatchObject({ achieved: 100, score: 5 });
    expect(sameAttempt.since).toBe('2026-01-02');

    // Another clientId means another attempt, so its record is taken as it came and not merged
    // with the finished one.
    const otherAttempt = run(
      fetched(finished),
      fetched(makeRecord({ clientId: 'attempt-2', attemptNumber: 1 })),
    );
    expect(otherAttempt.lessonsActive.get(LESSON)?.achieved).toBeUndefined();
  });

  it('does not let an answer that was long on its way undo what was sent meanwhile', () => {
    const sent = { lastDate: '2026-01-01T10:00:05', clientId: 'attempt-2', attemptNumber: 1 };
    const late = (fields: Partial<LessonActive>): AppAction => ({
      type: resolve(FETCH_ACTIVE_LESSONS),
      payload: { results: [makeRecord({ lastDate: '2026-01-01T10:00:00', ...fields })] },
    });
    // Both late answers are five seconds older than the confirmed record. The first is of the same
    // attempt and is turned down by its date; the second is of another attempt, where the choice
    // between the two attempts decides.
    const state = run(
      create(makeRecord(sent)),
      answered(makeRecord({ updateTimeStamp: 1 }), sent),
      late({ clientId: 'attempt-2', attemptNumber: 1, score: 10 }),
      late({ clientId: 'attempt-1', achieved: 100 }),
    );
    expect(state.lessonsActive.get(LESSON)).toMatchObject(sent);
  });

  it('starts again with a clean record in both places', () => {
    const restarted = makeRecord({ clientId: 'attempt-2', attemptNumber: 1 });
    const state = run(create(makeRecord({ achieved: 100 })), {
      type: RESET_ACTIVE_LESSON,
      activeLesson: restarted,
      timestamp: 6,
    });
    // toEqual compares the whole record, so anything left of the old attempt would show. The stamp
    // is 6, the larger of 6 and 1 + 1.
    expect(state.lessonsActiveTemp.get(LESSON)).toEqual({ ...restarted, updateTimeStamp: 6 });
    expect(state.lessonsActive.get(LESSON)?.achieved).toBeUndefined();
  });
});

it('gives back the same state when nothing changes', () => {
  const state = run(create(makeRecord()));
  // toBe asks for the same object, not just an equal one, so that whoever compares states by
  // identity sees no change.
  expect(reduce(state, { type: 'SOMETHING_ELSE' })).toBe(state);
});

it('changes only an attempt of its own that still runs', () => {
  const answers = [{ _questionId: 'question', results: [], startTimeStamp: 1 }];
  const running = run(create(makeRecord()), update(makeRecord({ answers }), 2));
  expect(running.lessonsActiveTemp.get(LESSON)?.answers).toEqual(answers);

  // Nothing is stored for this lesson, so the update finds no attempt to change and puts nothing
  // among the pending ones.
  const looking = run(update(makeRecord({ _userId: 'zoe', clientId: 'attempt-of-zoe', answers }), 2));
  expect(looking.lessonsActiveTemp.size).toBe(0);
  const finished = run(create(makeRecord({ achieved: 100 })));
  expect(reduce(finished, update(makeRecord({ achieved: 100, answers }), 2))).toBe(finished);

  // A signature is the one thing a finished attempt still accepts. It is added to the stored
  // record, so the answers sent along with it are dropped and the list stays empty.
  const signature = { signatureBase64: 'drawn', _sessionId: 'session' };
  const signed = reduce(finished, update(makeRecord({ achieved: 100, answers, signature }), 2));
  expect(signed.lessonsActiveTemp.get(LESSON)).toMatchObject({ signature, answers: [] });
});
