/*
 * Runs each lesson check on the smallest lesson that shows its rule, with text lengths on both
 * sides of a limit: a title of 60 characters passes and one of 61 is too long. The lessons leave
 * out all other fields, because each check reads only its own.
 */
import type { AuthoredLesson } from '../records';
import { LESSON_QUALITY } from './lessonChecks';

it.each<[keyof typeof LESSON_QUALITY, AuthoredLesson, string | undefined]>([
  ['title', {}, 'errors.lesson.title.empty'],
  ['title', { title: 'x'.repeat(60) }, undefined],
  ['title', { title: 'x'.repeat(61) }, 'errors.lesson.title.tooLong'],
  ['summary', { summary: 'x'.repeat(49) }, 'errors.lesson.summary.tooShort'],
  ['summary', { summary: 'x'.repeat(50) }, undefined],
  ['summary', { summary: 'x'.repeat(301) }, 'errors.lesson.summary.tooLong'],
  ['chapters', { registrationMode: 'none', chapters: [] }, 'errors.lesson.notEnoughChapters'],
  ['chapters', { registrationMode: 'session' }, undefined],
  ['category', { category: 'c', categories: [] }, undefined],
  ['category', {}, 'errors.lesson.category.empty'],
  ['_accessingTrackIds', { _accessingTrackIds: [] }, 'errors.lesson.accessingTrack.empty'],
  ['_accessingTrackIds', { _accessingCatalogTrackIds: ['t'] }, undefined],
  ['_accessingTrackIds', { _externalId: null }, undefined],
  ['chaptersToValidate', {}, 'errors.lesson.chaptersToValidate.empty'],
  ['chaptersToValidate', { validationParams: { _chapterIds: ['c'] } }, undefined],
])('the %s of %j: %s', (name, lesson, code) => {
  // A valid line has no code, so undefined in the table means that the lesson passes.
  expect(LESSON_QUALITY[name]({ lesson }).code).toBe(code);
});
