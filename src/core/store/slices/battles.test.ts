/*
 * Checks that a record played here is neither lost nor kept too long when answers of the service
 * cross it. Actions run through the real reducer, from its own initial state.
 */
import type { LessonActive } from '@/core/model/records/progress';
import type { Battle } from '@/core/model/records/tracks';
import { makeAnswer } from '@/core/model/testing/makers';
import {
  FETCH_BATTLES,
  FINISH_BATTLE_ACTIVE_LESSON,
  SEND_UPDATE_BATTLE,
  UPDATE_BATTLE_ACTIVE_LESSON,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { AppAction } from '@/core/store/types';
import { battles as reduce } from './battles';

/**
 * The minute goes behind a fixed 0, so it has to be a single digit: 3 gives 10:03.
 */
const makeBattle = (minute: number, clientId = 'B'): Battle => ({
  clientId,
  _lessonId: 'lesson',
  lastUpdate: `2026-01-01T10:0${minute}:00.000Z`,
  users: [],
});
const record: LessonActive = { clientId: 'R', _userId: 'me', _lessonId: 'lesson', battleId: 'B' };
/**
 * The undefined start makes the reducer take its default state on the first action.
 */
const run = (...actions: readonly AppAction[]) => actions.reduce(reduce, undefined as never);
const confirm = (minute: number, sent: LessonActive | undefined = record): AppAction => ({
  type: resolve(SEND_UPDATE_BATTLE),
  payload: makeBattle(minute),
  originalData: sent,
});
// The answer is stamped 100, and the end, having no timestamp, gets the current time. Confirming
// the record stamped 100 therefore finds a newer one waiting and must keep its achieved.
it('keeps the end of a battle until it was sent itself', () => {
  const answer = { type: UPDATE_BATTLE_ACTIVE_LESSON, payload: record, timestamp: 100 };
  const end = { type: FINISH_BATTLE_ACTIVE_LESSON, payload: { ...record, achieved: 100 } };
  const sent = run(answer).battleActiveLessonUpdates.get('B');
  const { battleActiveLessonUpdates } = run(answer, end, confirm(1, sent));
  expect(battleActiveLessonUpdates.get('B')?.achieved).toBe(100);
});

// The fetched record holds both answers and is achieved, so the single answer waiting here adds
// nothing and must go.
it('leaves a battle as it was judged when an answer comes that waited', () => {
  const answers = [makeAnswer('one'), makeAnswer('two')];
  const lessonActive = { ...record, answers, achieved: 100 };
  const battle = { ...makeBattle(3), users: [{ _userId: 'me', lessonActive }] };
  const play = { type: UPDATE_BATTLE_ACTIVE_LESSON, payload: { ...record, answers: [makeAnswer('one')] } };
  const state = run(play, { type: resolve(FETCH_BATTLES), payload: { results: [battle] } });
  expect(state.battleActiveLessonUpdates.isEmpty()).toBe(true);
});
