/*
 * Checks the edit operations of access, belongings and validation by the lesson they produce.
 * Thunks run through the edit helper, while functions that return a lesson directly are called as
 * they are. The cases concentrate on what an edit keeps, clears or derives beside the field it is
 * named after.
 */
import { edit, lessonWith } from '../testing/edit';
import { updateLessonVisibilityMode, updateVisibilityCompletion } from './lessonAccess';
import {
  setNewRankOnLesson,
  updateLessonBarCodes,
  updateLessonCategories,
  updateLessonSubTrack,
  updateMediaTags,
  updateSources,
} from './lessonBelongings';
import { updateValidationParams } from './lessonSettings';

/**
 * The threshold of 0.5 differs from the 0.8 given below, so the result shows whether it was
 * overwritten or left alone.
 */
const lesson = { _id: 'lesson', validationThreshold: 0.5 };

it('begins each way of being seen without lessons to complete first', () => {
  // Two lessons are set first, as the emptied list further down would prove nothing if it had been
  // empty from the start.
  const after = edit(updateVisibilityCompletion(lesson, ['a', 'b'])) ?? {};
  expect(after.visibilityCondition?.completion?.capsules).toEqual([{ _id: 'a' }, { _id: 'b' }]);
  expect(edit(updateLessonVisibilityMode(after, 'completion'))).toMatchObject({
    visibilityMode: 'completion',
    visibilityCondition: { completion: { capsules: [] } },
  });
});

// Only the notions type copies its threshold of 0.8 to the lesson; the score type leaves 0.5 in
// place.
it.each([
  ['notions-success-with-threshold', 0.8],
  ['score-success-with-threshold', 0.5],
] as const)('validating by %s sets the older threshold to %d', (type, validationThreshold) => {
  expect(edit(updateValidationParams(lesson, { type, threshold: 0.8 }))).toMatchObject({
    validationThreshold,
  });
});

it('keeps the codes of other kinds', () => {
  const barcodes = [
    { barCodeType: 'barcode' as const, value: 'OLD' },
    { barCodeType: 'qr' as const, value: 'QR' },
  ];
  // OLD gives way to NEW, and the qr code moves to the front because kept codes precede the given
  // ones.
  const given = [{ barCodeType: 'barcode' as const, value: 'NEW' }];
  expect(edit(updateLessonBarCodes({ ...lesson, barcodes }, given))?.barcodes).toEqual([
    barcodes[1],
    given[0],
  ]);
});

it('stores an empty list where none is given', () => {
  expect(edit(updateLessonCategories(lesson, null))?.categories).toEqual([]);
});

it('opens a lesson to the track whose sub-track it joins, and keeps its rank there', () => {
  // The lesson has a rank in the track but no _accessingTrackIds, so the edit must add the track
  // there and merge the sub-track into the existing entry.
  const ranked = { ...lesson, _trackOrganization: [{ _trackId: 'track', rank: 3 }] };
  expect(edit(updateLessonSubTrack(ranked, { _id: 'track' }, { _id: 'sub' }))).toMatchObject({
    _accessingTrackIds: ['track'],
    _trackOrganization: [{ _trackId: 'track', rank: 3, _subTrackId: 'sub' }],
  });
});

it('ranks a lesson in a track or among all', () => {
  expect(setNewRankOnLesson(lesson, { _id: 'track' }, 'sub', 2)._trackOrganization).toEqual([
    { _trackId: 'track', _subTrackId: 'sub', rank: 2 },
  ]);
  expect(setNewRankOnLesson(lesson, null, null, 2)).toEqual({ ...lesson, rank: 2 });
});

it('names the kinds and the sources of its chapters once each', () => {
  // The repeated 'video' and the null cover both duplicates and missing values. In the sources,
  // the lesson's own 'video' is dropped as a duplicate and 'own' comes last.
  const types = ['video', 'standard', null, 'video'];
  const chapters = types.map((type) => ({ type, source: type ?? undefined }));
  expect(updateMediaTags(lessonWith(...chapters)).mediaTags).toEqual(['video', 'standard']);
  expect(updateSources({ ...lessonWith(...chapters), source: ['own', 'video'] }).source).toEqual([
    'video',
    'standard',
    'own',
  ]);
});
