import type { LessonActive } from '@/core/model/records/progress';
import type { Battle } from '@/core/model/records/tracks';
import {
  FETCH_BATTLE,
  FETCH_BATTLES,
  FINISH_BATTLE_ACTIVE_LESSON,
  SEND_UPDATE_BATTLE,
  UPDATE_BATTLE_ACTIVE_LESSON,
} from '@/core/store/actions/generalActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { AppAction } from '@/core/store/types';
import { battles as reduce } from './battles';

const makeBattle = (minute: number, clientId = 'B'): Battle => ({
  clientId,
  _lessonId: 'lesson',
  lastUpdate: `2026-01-01T10:0${minute}:00.000Z`,
  users: [],
});
const record: LessonActive = { clientId: 'R', _userId: 'me', _lessonId: 'lesson', battleId: 'B' };
const run = (...actions: readonly AppAction[]) => actions.reduce(reduce, undefined as never);
const confirm = (minute: number, sent: LessonActive | undefined = record): AppAction => ({
  type: resolve(SEND_UPDATE_BATTLE),
  payload: makeBattle(minute),
  originalData: sent,
});
const fetched = (battle: Battle): AppAction => ({ type: resolve(FETCH_BATTLE), payload: battle });
const listing: AppAction = { type: FETCH_BATTLES };
const listed = (...results: readonly Battle[]): AppAction => ({
  type: resolve(FETCH_BATTLES),
  payload: { results },
});

it('does not lose what was played while an older answer was on its way', () => {
  const played = confirm(5);
  expect(run(played, fetched(makeBattle(4))).battles.get('B')).toEqual(makeBattle(5));
  expect(run(played, fetched(makeBattle(6))).battles.get('B')).toEqual(makeBattle(6));
  expect(run(listing, played, listed(makeBattle(6, 'other'))).battles.has('B')).toBe(true);
});

it('keeps a battle that began while two lists were under way', () => {
  const other = makeBattle(1, 'other');
  expect(run(listing, listing, confirm(5), listed(other), listed(other)).battles.has('B')).toBe(true);
  expect(run(listing, confirm(5), listing, listed(other)).battles.has('B')).toBe(true);
});

it('forgets a battle that the service no longer lists, however new it is', () => {
  expect(run(confirm(5), listing, listed(makeBattle(4, 'other'))).battles.toObject()).toEqual({
    other: makeBattle(4, 'other'),
  });
  expect(run(confirm(5), listing, listed()).battles.isEmpty()).toBe(true);
});

it('keeps the end of a battle until it was sent itself', () => {
  const answer = { type: UPDATE_BATTLE_ACTIVE_LESSON, payload: record, timestamp: 100 };
  const end = { type: FINISH_BATTLE_ACTIVE_LESSON, payload: { ...record, achieved: 100 } };
  const sent = run(answer).battleActiveLessonUpdates.get('B');
  const { battleActiveLessonUpdates } = run(answer, end, confirm(1, sent));
  expect(battleActiveLessonUpdates.get('B')?.achieved).toBe(100);
});
