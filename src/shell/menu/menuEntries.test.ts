/*
 * Checks which entries the menu gives for a configuration and a user, and what a custom entry does
 * when pressed. The helper applies isShown the way the side menu does, so the expectations list
 * what a user would see, in order.
 */
import { OrderedMap } from 'immutable';
import type { MenuItemConfig } from '@/core/context/configuration/menuItems';
import type { Design, MemberConfig } from '@/core/model/records/organisation';
import { makeState } from '@/core/model/testing/makers';
import type { AppState } from '@/core/store/state/AppState';
import type { AppAction, AppDispatch } from '@/core/store/types';
import { getMenuEntries } from './menuEntries';

/** Names of the entries that a user sees. */
const list = (
  items: readonly MenuItemConfig[] | undefined,
  state: AppState,
): readonly (string | undefined)[] =>
  getMenuEntries(items)
    .filter(({ isShown }) => !isShown || isShown(state))
    .map(({ name, label }) => label ?? name);

/**
 * The slices are spread last, so a slice named memberDesign would replace the design given first.
 */
const withDesign = (design: Design, slices: Parameters<typeof makeState>[0] = {}) =>
  makeState({
    memberDesign: {
      allDesigns: OrderedMap<string, MemberConfig>([['look', { _id: 'look', _memberId: 'shop', design }]]),
    },
    ...slices,
  });

/**
 * These have no isShown check, so no design or role takes them away. Settings and Scanner have
 * none either, but stand at the end of the default menu.
 */
const ALWAYS = ['AppHomePage', 'Profile', 'Notifications', 'BattleList'];

it('has a default menu, whose entries follow what the organisation and the user may do', () => {
  const learner = withDesign({ rankingDisabled: true, suggestQuizzDisabled: true });
  // An exact match, order included; it also relies on the test page not being registered.
  expect(list(undefined, learner)).toEqual([...ALWAYS, 'Settings', 'Scanner']);
  // An empty configuration means the same as none.
  expect(list([], learner)).toEqual(list(undefined, learner));

  const manager = withDesign({ displayLessonAuthor: true }, {
    manager: { userGroups: OrderedMap({ group: { _id: 'group' } }) },
    coaching: { coachesGroups: OrderedMap({ group: { _id: 'group' } }) },
  } as never);
  // Only these three have to be there; order and further entries don't matter here.
  expect(list(undefined, manager)).toEqual(
    expect.arrayContaining(['TeamManagement', 'Coaching', 'AuthorList']),
  );
});

it('follows the menu of the organisation, without what is hidden or unknown', () => {
  // Logout has no entry in the menu, and hidden: false counts as shown.
  const items = [
    { name: 'Settings' },
    { name: 'Logout' },
    { name: 'main', hidden: true },
    { name: 'custom', label: 'Our shop', link: 'https://example.org' },
    { name: 'custom', label: 'Old shop', link: 'https://example.org', hidden: true },
    { name: 'ChatBot', hidden: false },
  ];
  expect(list(items, withDesign({}))).toEqual(['Settings', 'Our shop', 'ChatBot']);
});

it('opens an address that was written without its beginning', () => {
  const hrefs: unknown[] = [];
  const state = makeState({ userProfile: { token: 'session' } });
  const dispatch = (action: unknown): unknown =>
    typeof action === 'function' ? action(dispatch, () => state) : hrefs.push((action as AppAction).href);
  // Without _blank the press goes through the store, where the stub can catch the address.
  const [entry] = getMenuEntries([{ name: 'custom', link: 'www.example.org/menu' }]);
  entry?.onPress?.(dispatch as AppDispatch);
  expect(hrefs).toEqual(['https://www.example.org/menu']);
});
