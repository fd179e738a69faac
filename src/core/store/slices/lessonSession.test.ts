import type { LessonSession } from '@/core/model/records/tracks';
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
});
