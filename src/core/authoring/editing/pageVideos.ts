/*
 * Edits the `video` list of a page, which holds the video and, where there is one, its audio
 * description. Apart from `updateNotionVideoUrl`, which rewrites the page in one step, the
 * operations read the list with `getVideos`, build a new one and store it with `setVideos`. The
 * video is taken to be the first entry, while the description is found by its subtype. A
 * description needs a video beside it, so the video has to be set first.
 */
import type { Id } from '@/core/model/records/common';
import { VIDEO_METADATA_SUBTYPE } from '@/design-system/media/mediaTypes';
import type { AuthoredSubtitles, AuthoredVideo, AuthoredVideoMetaData } from '../mediaRecords';
import type { AuthoredLesson } from '../records';
import { changePage } from './changes';
import { editOperation } from './lessonChanges';
import { changeItem, removeFromList } from './lists';
import { withoutFields } from './paths';
import { getNotion } from './places';

// The video of a page. Another one beside it tells in words what is seen: the audio description.

type PageIndex = number | undefined;
/**
 * Adds what a caller may know of a Vimeo video to the metadata; `selectMetaData` moves these two
 * fields into `vimeoMetaData`.
 */
type MetaData = AuthoredVideoMetaData & { readonly channelId?: string; readonly isPlayerUrl?: boolean };

interface VideoPlace {
  readonly lesson: AuthoredLesson;
  readonly notionIndex: number;
  readonly contentPageIndex?: PageIndex;
}

/**
 * A missing page and a page without videos both give an empty list, so callers needn't tell them
 * apart.
 */
const getVideos = ({ lesson, notionIndex, contentPageIndex }: VideoPlace): readonly AuthoredVideo[] =>
  getNotion(lesson, notionIndex, contentPageIndex)?.video ?? [];

const setVideos = (
  { lesson, notionIndex, contentPageIndex }: VideoPlace,
  video: readonly AuthoredVideo[],
): AuthoredLesson => changePage(lesson, notionIndex, contentPageIndex, (page) => ({ ...page, video }));

const hasSubtitles = ({ subtitles, subtitleEnabled, subtitleGenerationStatus }: MetaData): boolean =>
  Boolean(subtitles || subtitleEnabled || subtitleGenerationStatus);

/**
 * Returns an object to be spread into the video. With nothing to store it is empty, so the video
 * gets no `videoMetaData` key.
 */
const selectMetaData = (
  type: string,
  videoUrl: string,
  given: MetaData,
): Pick<AuthoredVideo, 'videoMetaData'> => {
  const { channelId, isPlayerUrl, subtitles, subtitleEnabled, subtitleGenerationStatus } = given;
  // This case comes first and returns at once: subtitles given for a Vimeo video are not stored. A
  // missing `isPlayerUrl` becomes false.
  if (type === 'vimeo') {
    const vimeoMetaData = { videoUrl, channelId, isPlayerUrl: Boolean(isPlayerUrl) };
    return { videoMetaData: { vimeoMetaData } };
  }
  return hasSubtitles(given)
    ? { videoMetaData: { subtitles, subtitleEnabled, subtitleGenerationStatus } }
    : {};
};

/**
 * A new video replaces the whole list, so the audio description of the former one goes with it,
 * and the picture of the page is dropped. Without a value the list is emptied and the picture
 * stays.
 */
export const updateNotionVideoUrl = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    _mediaId: Id | undefined,
    value: string | undefined,
    contentPageIndex: PageIndex,
    type: string,
    coverImageUrl?: string,
    videoMetaData: MetaData = {},
  ) =>
    changePage(lesson, notionIndex, contentPageIndex, (page) =>
      value
        ? {
            ...withoutFields(page, ['icons']),
            video: [{ type, value, coverImageUrl, _mediaId, ...selectMetaData(type, value, videoMetaData) }],
          }
        : { ...page, video: [] },
    ),
);

/**
 * Merges one level deep: { subtitles: 'x' } with { duration: 5 } keeps both. A field passed as
 * undefined still overwrites, which is how subtitles are cleared.
 */
const withMetaData = (video: AuthoredVideo, fields: AuthoredVideoMetaData): AuthoredVideo => ({
  ...video,
  videoMetaData: { ...video.videoMetaData, ...fields },
});

export const updateNotionVideoDuration = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, contentPageIndex: PageIndex, duration: number) => {
    // The same place serves for reading and writing, so the changed list returns to the page it
    // came from.
    const place = { lesson, notionIndex, contentPageIndex };
    return setVideos(
      place,
      changeItem(getVideos(place), 0, (video) => withMetaData(video, { duration })),
    );
  },
);

/**
 * The three subtitle values are replaced together, so one that is left out is cleared. Duration
 * and subtype stay, and the media id changes only when one is given.
 */
export const updateNotionVideoSubtitles = editOperation(
  ({
    subtitles,
    subtitleEnabled,
    subtitleGenerationStatus,
    mediaId,
    ...place
  }: VideoPlace & AuthoredSubtitles & { readonly mediaId?: Id }) =>
    setVideos(
      place,
      changeItem(getVideos(place), 0, (video) => ({
        ...withMetaData(video, { subtitles, subtitleEnabled, subtitleGenerationStatus }),
        ...(mediaId && { _mediaId: mediaId }),
      })),
    ),
);

/**
 * Finds the first video marked as a description, or gives -1. Callers must test for that before
 * using the result as a position.
 */
export const getAudioDecriptionIndexFromVideoList = (videos: readonly AuthoredVideo[] = []): number =>
  videos.findIndex(
    ({ videoMetaData }) => videoMetaData?.subType === VIDEO_METADATA_SUBTYPE.AUDIO_DESCRIPTION,
  );

export const updateNotionAudioDescriptionVideoUrl = editOperation(
  ({
    type,
    videoId,
    videoUrl,
    coverImageUrl = null,
    videoMetaData = {},
    ...place
  }: VideoPlace & {
    readonly type?: string;
    readonly videoId?: Id;
    readonly videoUrl?: string;
    readonly coverImageUrl?: string | null;
    readonly videoMetaData?: AuthoredVideoMetaData;
  }): AuthoredLesson | undefined => {
    const videos = getVideos(place);
    // Undefined stands for no change. A description can't be stored alone, since the first entry
    // would then be taken for the video itself.
    if (!videoUrl || !videos.length) return undefined;
    // The subtype is merged last, so metadata from the caller can't replace it. Without it the
    // entry would not be found again and the next call would add a second description.
    const description = withMetaData(
      { type, value: videoUrl, coverImageUrl, _mediaId: videoId, videoMetaData },
      { subType: VIDEO_METADATA_SUBTYPE.AUDIO_DESCRIPTION },
    );
    const index = getAudioDecriptionIndexFromVideoList(videos);
    // From 'seen' and 'told' with a new description 'new' comes 'seen', 'new'. The old entry is
    // replaced whole, so its duration and media id don't carry over.
    return setVideos(
      place,
      index < 0 ? [...videos, description] : changeItem(videos, index, () => description),
    );
  },
);

export const deleteNotionAudioDescriptionVideo = editOperation((place: VideoPlace) => {
  const videos = getVideos(place);
  const index = getAudioDecriptionIndexFromVideoList(videos);
  // Position -1 must not reach the removal; the lesson is handed back as it is.
  return index < 0 ? place.lesson : setVideos(place, removeFromList(videos, index));
});

/**
 * Sets the duration of the description, where `updateNotionVideoDuration` sets that of the first
 * video. With no description there is no change.
 */
export const updateNotionVideoAudioDuration = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    contentPageIndex: PageIndex,
    duration: number,
  ): AuthoredLesson | undefined => {
    const place = { lesson, notionIndex, contentPageIndex };
    const videos = getVideos(place);
    const index = getAudioDecriptionIndexFromVideoList(videos);
    return index < 0
      ? undefined
      : setVideos(
          place,
          changeItem(videos, index, (video) => withMetaData(video, { duration })),
        );
  },
);
