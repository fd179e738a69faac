/*
 * Plays short histories through the real root reducer and checks that a late answer does not undo
 * what changed after it was asked for. There is no store and no network: the order of the actions
 * is the only clock. A request carries a requestNumber, and its answer the same number as
 * readNumber, which ties the two together however far apart they stand. The sessions, the profile
 * and the replies in discussions are tried in turn.
 */
import type { LessonSession } from '@/core/model/records/tracks';
import {
  FETCH_USER_DISCUSSIONS,
  FETCH_USER_PROFILE,
  REMOVE_COMMENT,
  SEND_POST_NEW_COMMENT_IN_DISCUSSION,
} from '@/core/store/actions/generalActionTypes';
import {
  FETCH_LESSON_SESSIONS,
  UPDATE_LESSON_SESSION,
  UPDATE_USER_PROFILE,
} from '@/core/store/actions/memberActionTypes';
import { RESTORE_LATE } from '@/core/store/persistence/lateSlices';
import { buildReducers } from '@/core/store/reducers';
import type { AppState } from '@/core/store/state/AppState';
import type { StoredComment } from '@/core/store/state/social';
import type { AppAction } from '@/core/store/types';
import { resolve } from './suffixes';

/**
 * Every run has a reducer and a state of its own, so no case sees the numbers or records of
 * another. The 'start' action only brings out the initial state.
 */
const run = (...actions: readonly AppAction[]): AppState => {
  const reduce = buildReducers();
  return actions.reduce(reduce, reduce(undefined, { type: 'start' }));
};

const session = (_id: string, title: string): LessonSession => ({ _id, _lessonId: 'lesson', title });
const ask = (requestNumber: number, type = FETCH_LESSON_SESSIONS): AppAction => ({ type, requestNumber });
/**
 * The number is that of the request being answered, not the place of the answer: answer(1) after
 * ask(2) is still the answer to the first.
 */
const answer = (readNumber: number, ...payload: readonly LessonSession[]): AppAction => ({
  type: resolve(FETCH_LESSON_SESSIONS),
  payload,
  readNumber,
});
/**
 * Carries no number. Whether it is newer than an answer depends on its place before or after the
 * matching ask.
 */
const change = (payload: LessonSession): AppAction => ({ type: UPDATE_LESSON_SESSION, payload });

// In the first case 'live' and 'joined' change after ask(2), so the second answer neither sets
// 'live' back to 'old' nor drops 'joined'. 'planned' was left alone and becomes 'moved', and
// 'gone' is missing from the answer and goes. In the last case the copies read from the device do
// not count as a change, though they come after the request.
it.each<[string, readonly AppAction[], object]>([
  [
    'keeps what was changed or added since the list was asked for, and takes the rest',
    [
      ask(1),
      answer(1, session('gone', 'old'), session('live', 'old'), session('planned', 'old')),
      ask(2),
      change(session('live', 'gone on')),
      change(session('joined', 'new')),
      answer(2, session('live', 'old'), session('planned', 'moved')),
    ],
    { live: 'gone on', joined: 'new', planned: 'moved' },
  ],
  [
    'takes a list that was asked for after the change',
    [ask(1), change(session('live', 'mine')), ask(2), answer(1), answer(2, session('live', 'newest'))],
    { live: 'newest' },
  ],
  [
    'takes of two lists the one that was asked for last, whichever comes first',
    [ask(1), ask(2), answer(2, session('live', 'second')), answer(1, session('live', 'first'))],
    { live: 'second' },
  ],
  [
    'takes an answer that comes after older copies were read from the device',
    [
      ask(1),
      {
        type: RESTORE_LATE,
        payload: { lessonSession: { lessonSessions: { live: session('live', 'kept') } } },
      },
      answer(1, session('live', 'gone on')),
    ],
    { live: 'gone on' },
  ],
])('%s', (_case, actions, titles) => {
  const { lessonSessions } = run(...actions).lessonSession;
  // Compares the whole collection, so a session too many fails as well as a wrong title.
  expect(lessonSessions.map(({ title }) => title).toObject()).toEqual(titles);
});

// Here the protection goes by field: alias changed after request 1 and stays 'new', while points
// comes from the same answer as 5.
it('keeps a changed field of the profile, and takes the others', () => {
  const { userProfile } = run(
    ask(1, FETCH_USER_PROFILE),
    { type: UPDATE_USER_PROFILE, payload: { alias: 'new' } },
    { type: resolve(FETCH_USER_PROFILE), payload: { alias: 'old', points: 5 }, readNumber: 1 },
  );
  expect(userProfile).toMatchObject({ alias: 'new', points: 5, loading: false });
});

describe('replies of a list that comes late', () => {
  const reply = (_id: string): StoredComment => ({ _id, type: 'comment' });
  const list = (readNumber: number, ...comments: readonly StoredComment[]): AppAction => ({
    type: resolve(FETCH_USER_DISCUSSIONS),
    payload: [{ _id: 'talk', comments }],
    readNumber,
  });
  const askForReplies = (requestNumber: number) => ask(requestNumber, FETCH_USER_DISCUSSIONS);
  // The service's copy of the reply has the same _id but no toCreate, unlike the one that waited.
  const confirmation: AppAction = {
    type: resolve(SEND_POST_NEW_COMMENT_IN_DISCUSSION),
    payload: reply('mine'),
    originalData: { discussionId: 'talk' },
  };
  const deletion: AppAction = {
    type: REMOVE_COMMENT,
    originalData: { discussionId: 'talk', commentId: 'mine', item: reply('mine') },
  };

  // In both cases the second list was asked for before the change and knows nothing of it: it
  // lacks the reply just sent, or still brings the deleted one. The kept reply comes after those
  // of the list.
  it.each<[string, readonly AppAction[], readonly string[]]>([
    [
      'stand beside one that was sent meanwhile',
      [
        askForReplies(1),
        list(1, { ...reply('mine'), toCreate: true }),
        askForReplies(2),
        confirmation,
        list(2, reply('of another one')),
      ],
      ['of another one', 'mine'],
    ],
    [
      'leave out one that was deleted meanwhile',
      [
        askForReplies(1),
        list(1, reply('mine')),
        askForReplies(2),
        deletion,
        list(2, reply('mine'), reply('of another one')),
      ],
      ['of another one'],
    ],
  ])('%s', (_case, actions, ids) => {
    const { discussions } = run(...actions).comment;
    // The order of the ids counts here, and a reply that stood there twice would fail too.
    expect(discussions.get('talk')?.comments.map(({ _id }) => _id)).toEqual(ids);
  });
});
