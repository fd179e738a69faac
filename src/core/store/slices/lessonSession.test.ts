/*
 * Plays sequences of actions through the session reducer and looks at the sessions left at the
 * end. Both tests are about answers that overlap with newer knowledge. Starting from undefined
 * makes the reducer take its own initial state.
 */
import type { LessonSession } from '@/core/model/records/tracks';
import { FETCH_LESSON_SESSIONS_FOR_LESSON } from '@/core/store/actions/generalActionTypes';
import { FETCH_LESSON_SESSIONS, UPDATE_LESSON_SESSION } from '@/core/store/actions/memberActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { AppAction } from '@/core/store/types';
import { lessonSession as reduce } from './lessonSession';

it('keeps what has happened to sessions while their list was under way', () => {
  const session = (_id: string, title: string): LessonSession => ({ _id, _lessonId: 'lesson', title });
  const receive = (...payload: readonly LessonSession[]): AppAction => ({
    type: resolve(FETCH_LESSON_SESSIONS),
    payload,
  });
  const tell = (payload: LessonSession): AppAction => ({ type: UPDATE_LESSON_SESSION, payload });
  const start = { type: FETCH_LESSON_SESSIONS };

  // The second start comes before both local changes, so its answer can't know of them. Hence
  // 'live' is expected with its local title, while the untouched 'planned' takes the fetched one
  // and the unnamed 'gone' is absent.
  const { lessonSessions } = [
    start,
    receive(session('gone', 'first'), session('live', 'first'), session('planned', 'first')),
    start,
    tell(session('live', 'second step')),
    tell(session('joined by code', 'new')),
    receive(session('live', 'first step'), session('planned', 'moved')),
  ].reduce<ReturnType<typeof reduce>>(reduce, undefined as never);
  expect(lessonSessions.map(({ title }) => title).toObject()).toEqual({
    live: 'second step',
    'joined by code': 'new',
    planned: 'moved',
  });

  // Both requests start before the session is joined, so neither answer can name it, and it is
  // expected to outlast the two.
  const overlapping = [
    start,
    start,
    tell(session('joined by code', 'new')),
    receive(session('planned', 'first')),
    receive(session('planned', 'moved')),
  ].reduce<ReturnType<typeof reduce>>(reduce, undefined as never);
  expect([...overlapping.lessonSessions.keys()].sort()).toEqual(['joined by code', 'planned']);
});

it('follows the sessions of a lesson, but never back to an earlier step', () => {
  const atStep = (updateTime: string, title: string): LessonSession => ({
    _id: 'live',
    _lessonId: 'lesson',
    title,
    statusData: { updateTime },
  });
  const answer = (payload: LessonSession): AppAction => ({
    type: resolve(FETCH_LESSON_SESSIONS_FOR_LESSON),
    originalData: { lessonId: 'lesson' },
    payload: [payload],
  });
  // Each round replays the answers from the first up to its own, which shows the session after
  // every step. 12:00 at +02:00 is 10:00 UTC, a minute before the second answer, though as text it
  // sorts after it.
  const titles = [
    answer(atStep('2026-05-04T12:00:00+02:00', 'first')),
    answer(atStep('2026-05-04T10:01:00.000Z', 'second')),
    answer(atStep('2026-05-04T12:00:00+02:00', 'late')),
  ].map((action, index, all) =>
    [...all.slice(0, index), action]
      .reduce<ReturnType<typeof reduce>>(reduce, undefined as never)
      .lessonSessions.get('live'),
  );
  expect(titles.map((session) => session?.title)).toEqual(['first', 'second', 'second']);
});
