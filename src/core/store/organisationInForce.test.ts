/*
 * Replays short action histories through the real root reducer, without a store or requests, and
 * checks the state that comes out. The small builders make sign-ins, choices and answers whose ids
 * all derive from an organisation's name, so one name is enough to predict the configuration, the
 * design and its baseline.
 */
import { mustPickParentMember } from '@/core/context/configuration/memberConfig';
import { getDesign } from '@/core/context/design/designSelectors';
import {
  CHANGE_OWNER_MEMBER_ID,
  FETCH_ALL_DESIGNS,
  FETCH_REVISION_QUESTIONS,
  LOGIN,
  LOGOUT,
} from './actions/generalActionTypes';
import { FETCH_USER_CONFIG } from './actions/memberActionTypes';
import { buildReducers } from './reducers';
import { resolve } from './request/suffixes';
import type { AppState } from './state/AppState';
import type { AppAction } from './types';

/**
 * The fold starts from undefined, so the first action also makes the initial state. It needs at
 * least one action: an empty list would return undefined in spite of the cast.
 */
const run = (...actions: readonly AppAction[]): AppState =>
  actions.reduce<AppState | undefined>(buildReducers(), undefined) as AppState;

const signIn = { type: resolve(LOGIN), payload: { _id: 'tia', token: 'token' } };
const choose = (_ownerMemberId: string) => ({ type: CHANGE_OWNER_MEMBER_ID, _ownerMemberId });
/**
 * Names the organisation itself, so the second sign-in below needs no new choice to expect
 * 'company'.
 */
const signOut = { type: LOGOUT, _ownerMemberId: 'company' };
/**
 * Both answers give an organisation the same id, 'care' becoming 'care config', so the expected
 * selectedDesign doesn't depend on which list supplied it.
 */
const answer = (...names: readonly string[]) => ({
  allConfigs: names.map((name) => ({ _id: `${name} config`, _memberId: name, design: { baseline: name } })),
});
const configs = (...names: readonly string[]) => ({
  type: resolve(FETCH_USER_CONFIG),
  payload: answer(...names),
});
const designs = (...names: readonly string[]) => ({
  type: resolve(FETCH_ALL_DESIGNS),
  payload: answer(...names),
});
const both = [configs('company', 'care'), designs('company', 'care')] as const;

// The third row has only the designs, so the match must come from them while the configurations
// are absent.
it.each([
  ['at the first sign-in', [choose('company'), signIn, ...both], 'company'],
  ['at the second one', [choose('company'), signIn, ...both, signOut, signIn, ...both], 'company'],
  ['while half of the answers is there', [choose('company'), signIn, both[1]], 'company'],
  ['after a choice', [choose('company'), signIn, ...both, choose('care')], 'care'],
  ['where a link names it first', [choose('care'), signIn, ...both, choose('company')], 'company'],
])('shows the look of the organisation whose contents it shows %s', (_case, actions, name) => {
  const state = run(...actions);
  expect(getDesign(state).baseline).toBe(name);
  expect(state.appContext).toMatchObject({ selectedConfigId: name, selectedDesign: `${name} config` });
  expect(mustPickParentMember(state)).toBe(false);
});

it.each([
  ['has left the one in force', [choose('company'), signIn, ...both, configs('care', 'other')]],
  ["never belonged to the build's", [choose('company'), signIn, configs('care')]],
])('asks for another organisation whoever %s', (_case, actions) => {
  expect(mustPickParentMember(run(...actions))).toBe(true);
  // 'care' is in the last answer of both rows, so choosing it settles the question.
  expect(mustPickParentMember(run(...actions, choose('care')))).toBe(false);
});

it('leaves the records of an organisation there, and the person signed in', () => {
  const questions = { type: resolve(FETCH_REVISION_QUESTIONS), payload: [{ _id: 'question' }] };
  // The questions arrive under 'company'; the choice must come after them to show that it empties
  // them.
  const state = run(choose('company'), signIn, questions, choose('care'));
  expect(state.revisions.questions.size).toBe(0);
  expect(state.userProfile.token).toBe('token');
});
