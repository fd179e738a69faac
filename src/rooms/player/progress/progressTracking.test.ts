/*
 * Checks how marks are merged into a record, and that a mark without news gives back the same
 * object.
 */
import { makeChapter, makeRecord } from '@/core/model/testing/makers';
import { withViewedChapter, withViewedContentPage } from './progressTracking';

it('keeps the first start and the first end, and leaves what was viewed alone', () => {
  const started = withViewedContentPage(makeRecord(), 'page', { startTimeStamp: 1 });
  // Compares by identity, because the thunks skip their update when they get the same object back.
  expect(withViewedContentPage(started, 'page', { startTimeStamp: 2 })).toBe(started);

  // The start of 3 loses to the known 1, while viewed and the end are new and are added.
  const read = withViewedContentPage(started, 'page', { viewed: true, startTimeStamp: 3, endTimeStamp: 4 });
  expect(read.viewedContentPages).toEqual([
    { _contentPageId: 'page', viewed: true, startTimeStamp: 1, endTimeStamp: 4 },
  ]);
  expect(withViewedContentPage(read, 'page', { hasSeenMedia: true })).toBe(read);
});

it('marks a chapter beside others', () => {
  const { _id } = makeChapter();
  const record = withViewedChapter(makeRecord(), _id, { startTimeStamp: 1 });
  // An unknown id adds a second entry instead of changing the first.
  const both = withViewedChapter(record, 'other', { viewed: true });
  expect(both.viewedContent).toHaveLength(2);
});
