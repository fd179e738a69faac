/*
 * Checks how feed items become rows, what counts as seen, and which copy of a tip is shown. Items
 * are built by hand and given either straight to a selector or inside a made state, so no request
 * is involved.
 */
import { Map } from 'immutable';
import type { TimelineAction } from '@/core/model/records/social';
import type { Tip } from '@/core/model/records/tips';
import { makeState } from '@/core/model/testing/makers';
import { getFeedDataArray, getTipFromAction, hasSawAction, hasSawAllLastActions } from './selectors';

/**
 * `commonId` follows `_id` unless given, so two items are copies of each other just where a test
 * says so.
 */
const action = (_id: string, actionType: TimelineAction['actionType'], commonId = _id): TimelineAction => ({
  _id,
  actionType,
  commonId,
  createdAt: '2026-01-01T00:00:00.000Z',
});

it('shows each item once, and of rankings in a row the newest', () => {
  const actions = [
    action('a', 'auto-ranking'),
    action('b', 'auto-ranking'),
    action('c', 'activity-capsule-published', 'lesson'),
    action('d', 'auto-ranking'),
    action('e', 'activity-capsule-published', 'lesson'),
    action('f', 'activity-capsule-published', 'pinned'),
  ];
  // The pinned 'g' comes first and bars 'f', which shares its `commonId`. 'b' repeats 'a' and
  // goes; 'd' stays because the lesson 'c' stands between; 'e' is a second copy of that lesson.
  const rows = getFeedDataArray(actions, [action('g', 'activity-capsule-published', 'pinned')]);
  expect(rows.map(({ data }) => data._id)).toEqual(['g', 'a', 'c', 'd']);
});

it('knows what was seen', () => {
  expect([
    hasSawAction('b', 'a'),
    hasSawAction('a', 'b'),
    hasSawAction(undefined, 'a'),
    hasSawAction('a', undefined),
  ]).toEqual([true, false, false, true]);
});

it('marks news of the feeds that the user can see, and none where nothing was ever posted', () => {
  const hasNews = (feeds: Readonly<Record<string, readonly TimelineAction[]>>) =>
    !hasSawAllLastActions(makeState({ timelineActions: { actionsByFeed: Map(feeds) } }), 'owner');
  expect(hasNews({})).toBe(false);
  // An empty list has no first item, so its feed counts as seen.
  expect(hasNews({ mainFeed: [], group: [] })).toBe(false);
  expect(hasNews({ mainFeed: [action('a', 'auto-ranking')] })).toBe(true);
});

it('shows the copy that an item carries until the film of its tip is made', () => {
  const carried = { cid: 'tip', tipsType: 'tips' } as const;
  const find = (stored?: object) =>
    getTipFromAction(
      makeState({ tips: { tips: Map<string, Tip>(stored ? [['tip', { ...carried, ...stored }]] : []) } }),
      {
        ...action('a', 'activity-tips-published'),
        data: { tips: carried },
      },
    );
  // `toBe` asks for the very object that the item carries, not an equal one.
  expect(find()).toBe(carried);
  expect(find({})).toBe(carried);
  expect(find({ videoGenerationStatus: 'generated' })).toMatchObject({ videoGenerationStatus: 'generated' });
});
