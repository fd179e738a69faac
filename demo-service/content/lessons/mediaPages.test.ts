/** @jest-environment node */

import type { Lesson } from '../../../src/core/model/records/lessons';
import { getFilesToDownloadInSingleLesson } from '../../../src/core/offline/mediaCollectors';
import { writeFor } from '../authored';
import { mediaPageLessons } from './mediaPages';

// Runs the real lessons through the real collector, so it covers both the page fields and the way
// they are read.
it('has films and podcasts that phones keep for times without a line', () => {
  const lessons = writeFor({ language: 'en', start: 0 }, mediaPageLessons) as readonly Lesson[];
  const files = lessons.flatMap((lesson) => getFilesToDownloadInSingleLesson(lesson));
  // Keeps the last part of each address and lets through names ending in .mp3 or .mp4, so other
  // collected files don't affect the result.
  const names = files
    .map(({ fileUrl }) => fileUrl.split('/').at(-1))
    .filter((name) => /\.mp[34]$/.test(name ?? ''));
  // Compares order as well as content, so moving the podcast lesson before the film lesson would
  // fail. The chapter sound soft-chords.mp3 would pass the filter too; its absence here means the
  // collector must not return it.
  expect(names).toEqual(['washing-hands.mp4', 'washing-hands-described.mp4', 'calm-on-the-phone.mp3']);
});
