/*
 * Feeds small hand-made records to the collectors and compares what they list. In the table each
 * row is one page, wrapped in a chapter and collected for lesson 'l', with the addresses expected
 * from it. The second test looks at the order of whole lessons and at complete entries, extension
 * and priority included.
 */
import type { Chapter, Lesson } from '@/core/model/records/lessons';
import {
  getFilesToDownloadInConfigs,
  getFilesToDownloadInLessonChapters,
  getFilesToDownloadInLessons,
} from './mediaCollectors';

const addressesOf = (files: readonly { readonly fileUrl: string }[]) => files.map(({ fileUrl }) => fileUrl);
const generic = (value: string, subType?: string) => ({ type: 'generic', value, videoMetaData: { subType } });

// In the first row only 'a' is left: 'small' and 'original' are not collected from pages, and the
// last picture carries its PNG data in its own address.
it.each([
  [
    'pictures of the sizes that are shown',
    {
      icons: [
        { type: 'site', url: 'a' },
        { type: 'small', url: 'b' },
        { type: 'original', url: 'c' },
        { type: 'mobile', url: 'data:image/png;base64,x' },
      ],
    },
    ['a'],
  ],
  ['what a text shows or plays', { content: '![](a) [audio](b) [a link](c)' }, ['a', 'b']],
  [
    'a video and its description',
    { type: 'video', video: [generic('a'), generic('b', 'audio-description')] },
    ['a', 'b'],
  ],
  [
    'no part of a video from elsewhere',
    { type: 'video', video: [{ type: 'link', value: 'a' }, generic('b', 'audio-description')] },
    [],
  ],
  ['a podcast', { type: 'podcast', audio: [generic('a')] }, ['a']],
])('collects from a page: %s', (_case, page, expected) => {
  const chapter = { _id: 'c', contentPages: [page] } as unknown as Chapter;
  const files = getFilesToDownloadInLessonChapters('l', [chapter]);
  expect(addressesOf(files)).toEqual(expected);
  // This also holds for an empty list, so in the row that expects no files only the comparison
  // above tells something.
  expect(files.every(({ ids }) => ids[0] === 'l')).toBe(true);
});

it('collects lessons in the order of their changes, and the original size of a logo', () => {
  const makeLesson = (url: string, lastUpdate?: string): Lesson =>
    ({ _id: url, lastUpdate, images: [{ type: 'site', url }] }) as unknown as Lesson;
  // Given newest first, so the expected order can only come from sorting. The lesson without a
  // date counts as one of 1970 and leads.
  const lessons = [makeLesson('new', '2026-01-02'), makeLesson('old', '2026-01-01'), makeLesson('undated')];
  expect(addressesOf(getFilesToDownloadInLessons(lessons))).toEqual(['undated', 'old', 'new']);

  const design = {
    companyLogo: [{ type: 'original' as const, url: 'logo' }],
    backgroundImageUrl: 'background',
  };
  expect(getFilesToDownloadInConfigs([{ _id: 'o', design }])).toEqual([
    { fileUrl: 'logo', fileExtension: 'jpg', ids: ['o'], priority: true },
    { fileUrl: 'background', fileExtension: 'jpg', ids: ['o'], priority: true },
  ]);
});
