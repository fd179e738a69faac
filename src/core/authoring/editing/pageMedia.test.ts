/*
 * Checks the edits of pictures, videos, sound, packaged courses, web pages and interactive content
 * on lessons of one chapter. The tests build a lesson with `lessonWith`, run an operation through
 * `editChapter` or `edit`, and compare the chapter or the lesson that comes out. The shared
 * fixtures can be reused because the operations return new records instead of altering the given
 * ones.
 */
import type { AppDispatch } from '@/core/store/types';
import { edit, editChapter, lessonWith } from '../testing/edit';
import { updateChapterContentUrl, updateNotionH5PData } from './foreignContents';
import {
  updateScormContentInLocale,
  updateScormDevicePermissionAsked,
  updateScormMaxScore,
} from './packagedCourses';
import { updateNotionAudioSubtitles, updatePodcastCoverImage } from './pageAudio';
import { removeChapterImage, updateImageAndCredit } from './pageImages';
import {
  deleteNotionAudioDescriptionVideo,
  updateNotionAudioDescriptionVideoUrl,
  updateNotionVideoUrl,
} from './pageVideos';

const icons = [{ url: 'picture' }];
/**
 * The subtype is what marks this entry as the audio description; its place behind the other video
 * plays no part in finding it.
 */
const described = { value: 'told', videoMetaData: { subType: 'audio-description' } };
const withVideo = lessonWith({ _id: 'c', video: [{ value: 'seen' }, described] });
const place = { lesson: withVideo, notionIndex: 0 };

it('shows a picture or a video', () => {
  // The whole chapter is compared, so a `video` left behind would fail the test.
  expect(editChapter(updateImageAndCredit(withVideo, 0, 0, icons, 'Me'))).toEqual({
    _id: 'c',
    icons,
    iconCredits: 'Me',
  });
  const withPicture = lessonWith({ _id: 'c', icons });
  // `coverImageUrl` is undefined in the stored video, which `toEqual` treats like a missing key.
  expect(editChapter(updateNotionVideoUrl(withPicture, 0, 'media', 'new', 0, 'file'))).toEqual({
    _id: 'c',
    video: [{ type: 'file', value: 'new', _mediaId: 'media' }],
  });
});

it('keeps one audio description beside a video, and none without', () => {
  const describe = (lesson = withVideo) =>
    updateNotionAudioDescriptionVideoUrl({ lesson, notionIndex: 0, videoUrl: 'new' });
  // The description 'told' is replaced at its own position and the video 'seen' stays first. A
  // list of three would mean that it had been added instead.
  expect(editChapter(describe())?.video?.map(({ value }) => value)).toEqual(['seen', 'new']);
  // Without a video the operation returns undefined, and `edit` passes on that there is no change.
  expect(edit(describe(lessonWith({ _id: 'c' })))).toBeUndefined();
  expect(editChapter(deleteNotionAudioDescriptionVideo(place))?.video).toEqual([{ value: 'seen' }]);
});

it('removes a picture once, when somebody waits for it', () => {
  const dispatch = jest.fn();
  const removal = removeChapterImage(withVideo, 0)(dispatch as unknown as AppDispatch, jest.fn());
  // This must be checked before subscribing: it shows that calling the thunk alone doesn't
  // dispatch.
  expect(dispatch).not.toHaveBeenCalled();
  const next = jest.fn();
  removal.subscribe(next);
  expect(dispatch).toHaveBeenCalledTimes(1);
  expect(next).toHaveBeenCalledWith(undefined);
});

it('changes the sound track and makes no empty one', () => {
  const audio = [{ value: 'sound', audioMetaData: { subtitles: 'x' } }];
  const lesson = lessonWith({ _id: 'c', audio });
  // With no subtitle values given, the whole `audioMetaData` goes and the sound itself stays.
  expect(editChapter(updateNotionAudioSubtitles({ lesson, notionIndex: 0 }))?.audio).toEqual([
    { value: 'sound' },
  ]);
  const silent = lessonWith({ _id: 'c' });
  // The empty track that the change yields isn't stored, so the chapter gets no `audio` at all.
  expect(editChapter(updateNotionAudioSubtitles({ lesson: silent, notionIndex: 0 }))).toEqual({ _id: 'c' });
  // A cover image gives the track a first field, which is enough for the track to be made without
  // a sound.
  expect(editChapter(updatePodcastCoverImage(silent, 0, 0, icons))?.audio).toEqual([{ coverImages: icons }]);
});

it('begins the package of a language with the settings of the one for all', () => {
  const lesson = lessonWith({ _id: 'c', scormContent: { url: 'u', showControls: true } });
  const change = { lesson, notionIndex: 0, scormLocale: 'fr', file: { url: 'fr' }, type: 'package' };
  // `url` and `showControls` come from the general course, `file` and `type` from the change.
  const value = { url: 'u', showControls: true, file: { url: 'fr' }, type: 'package' };
  expect(editChapter(updateScormContentInLocale(change))?.scormContent_i18n).toEqual([{ lang: 'fr', value }]);
});

it('asks for a permission and no longer', () => {
  const ask = (lesson: typeof withVideo) =>
    edit(updateScormDevicePermissionAsked({ lesson, notionIndex: 0, permissionKey: 'camera' })) ?? {};
  // The second call works on the result of the first, since the operation adds or removes
  // depending on what the list holds. The emptied list stays as [].
  const asked = ask(withVideo);
  expect(asked.chapters?.[0]?.scormContent?.devicePermissionsToAsk).toEqual(['camera']);
  expect(ask(asked).chapters?.[0]?.scormContent?.devicePermissionsToAsk).toEqual([]);
});

// The middle row shows that digits at the start are enough; the last one that text without a
// number gives undefined and not NaN.
it.each([
  ['80', 80],
  ['80 points', 80],
  ['none', undefined],
])('reads the greatest score from "%s"', (maxScore, expected) => {
  expect(editChapter(updateScormMaxScore({ ...place, maxScore }))?.scormContent?.scormMaxScore).toBe(
    expected,
  );
});

it('takes a web page with what is known of its site', () => {
  // With no facts given about the site, it is stored as not secure and as allowed in a frame.
  expect(
    editChapter(updateChapterContentUrl(withVideo, 0, 0, 'https://site.test'))?.webContentMetadata,
  ).toEqual({ isSecure: false, xframeOptionsAllowed: true });
  // `edit` is used in place of `editChapter` because `useExternalResults` lands on the lesson,
  // while `isSecure` lands on the chapter.
  const known = edit(
    updateChapterContentUrl(withVideo, 0, 0, 'https://site.test', {
      isSecure: true,
      useExternalResults: true,
    }),
  );
  expect(known).toMatchObject({
    useExternalResults: true,
    chapters: [{ webContentMetadata: { isSecure: true } }],
  });
});

it('stores interactive content for one language in place of its former one', () => {
  const lesson = lessonWith({
    _id: 'c',
    h5pData_i18n: [
      { lang: 'fr', value: {} },
      { lang: 'de', value: {} },
    ],
  });
  const data = { contentId: 'new' };
  // 'fr' keeps its first position and 'de' is untouched, so the entry is exchanged in place and
  // not removed and added again.
  expect(
    editChapter(updateNotionH5PData({ lesson, notionIndex: 0, data, lang: 'fr' }))?.h5pData_i18n,
  ).toEqual([
    { lang: 'fr', value: data },
    { lang: 'de', value: {} },
  ]);
});
