import { makeRecord } from '@/core/model/testing/makers';
import { updateScormContent } from './scormTracking';

it('keeps what a packaged course reports, page by page', () => {
  const scored = updateScormContent(makeRecord(), 'page', 'score.scaled', 0.8);
  const located = updateScormContent(scored, 'page', 'lesson_location', 'slide-3');
  const other = updateScormContent(located, 'other', 'completion', 'completed');
  expect(other.scormTrackings).toEqual([
    { _chapterId: 'page', score: { scaled: 0.8 }, lesson_location: 'slide-3' },
    { _chapterId: 'other', completion: 'completed' },
  ]);
});

it('adds to lists, and replaces everything else', () => {
  const first = updateScormContent(makeRecord(), 'page', 'interactions', ['one']);
  const second = updateScormContent(first, 'page', 'interactions', 'two');
  expect(second.scormTrackings?.[0]?.interactions).toEqual(['one', 'two']);
  expect(updateScormContent(second, 'page', 'success', 'passed').scormTrackings?.[0]?.success).toBe('passed');
});
