/*
 * Edits the sound of a page with its cover image and subtitles, and stores whether its media must
 * be viewed the first time. Changes to the track pass through `changeTrack`, which hands over the
 * first entry of `audio`, or an empty track where there is none, and puts the result back before
 * the others. Removal works on the list and the viewing flag belongs to the page, so these two
 * bypass it.
 */
import type { Id, Images } from '@/core/model/records/common';
import type { AuthoredAudio, AuthoredSubtitles } from '../mediaRecords';
import type { AuthoredLesson } from '../records';
import { changeOrMakePage, changePage } from './changes';
import { editOperation } from './lessonChanges';
import { removeFromList } from './lists';
import { withoutFields } from './paths';

// The sound track of a page: the first entry of its `audio`.

type PageIndex = number | undefined;

const changeTrack = (
  lesson: AuthoredLesson,
  notionIndex: number,
  contentPageIndex: PageIndex,
  change: (track: AuthoredAudio) => AuthoredAudio,
): AuthoredLesson =>
  changePage(lesson, notionIndex, contentPageIndex, (page) => {
    // The default covers a missing list as well as an empty one. Entries behind the first are
    // carried along untouched.
    const [track = {}, ...others] = page.audio ?? [];
    const changed = change(track);
    // A track without anything would play silence.
    return Object.keys(changed).length ? { ...page, audio: [changed, ...others] } : page;
  });

/**
 * A `duration` or `_mediaId` left out becomes undefined, so those of the former sound don't
 * linger. Cover image and subtitles stay with the track.
 */
export const updateChapterContentAudio = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    contentPageIndex: PageIndex,
    value: string,
    duration?: number,
    _mediaId?: Id,
  ) =>
    changeTrack(lesson, notionIndex, contentPageIndex, (track) => ({ ...track, value, duration, _mediaId })),
);

export const removeChapterContentAudio = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, contentPageIndex?: PageIndex) =>
    changePage(lesson, notionIndex, contentPageIndex, (page) => ({
      ...page,
      audio: removeFromList(page.audio ?? [], 0),
    })),
);

export const updatePodcastCoverImage = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, contentPageIndex: number, coverImages: Images) =>
    changeTrack(lesson, notionIndex, contentPageIndex, (track) => ({ ...track, coverImages })),
);

/**
 * The old `audioMetaData` is taken off first and comes back only if one of the three subtitle
 * values is truthy. So { value: 'sound', audioMetaData: { subtitles: 'x' } } without new subtitles
 * becomes { value: 'sound' }. Otherwise the three are replaced together and other metadata is
 * kept. The media id changes only when one is given.
 */
export const updateNotionAudioSubtitles = editOperation(
  ({
    lesson,
    notionIndex,
    contentPageIndex,
    subtitles,
    subtitleEnabled,
    subtitleGenerationStatus,
    mediaId,
  }: AuthoredSubtitles & {
    readonly lesson: AuthoredLesson;
    readonly notionIndex: number;
    readonly contentPageIndex?: PageIndex;
    readonly mediaId?: Id;
  }) =>
    changeTrack(lesson, notionIndex, contentPageIndex, (track) => ({
      ...withoutFields(track, ['audioMetaData']),
      ...((subtitles || subtitleEnabled || subtitleGenerationStatus) && {
        audioMetaData: { ...track.audioMetaData, subtitles, subtitleEnabled, subtitleGenerationStatus },
      }),
      ...(mediaId && { _mediaId: mediaId }),
    })),
);

export const updateNotionMustViewFirstTime = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    contentPageIndex: PageIndex,
    mustViewMediaContentFirstTime: boolean,
  ) =>
    changeOrMakePage(lesson, notionIndex, contentPageIndex, (page) => ({
      ...page,
      mustViewMediaContentFirstTime,
    })),
);
