/*
 * Picks single facts out of a page's list of films and its list of pictures. Except for the search
 * for an audio description, the film readers look at the first film alone. All accept a missing or
 * empty list.
 */
import { VIDEO_METADATA_SUBTYPE } from '@/design-system/media/mediaTypes';
import type { AuthoredVideo } from '../mediaRecords';
import type { AuthoredImage, AuthoredImages } from '../records';

type Videos = readonly AuthoredVideo[] | null | undefined;
type Images = AuthoredImages | null | undefined;

/** Services that prepare a film for each device by themselves. */
const ENCODING_SERVICES: ReadonlySet<string | undefined> = new Set(['youtube', 'vimeo', 'libcast']);

const NO_VIDEO: AuthoredVideo = {};

/**
 * An empty value also falls through to videoUrl, not just a missing one.
 */
export const getNotionVideoUrl = (videos: Videos): string | undefined =>
  videos?.[0]?.value || videos?.[0]?.videoUrl;

export const getNotionAudioDescriptionVideo = (videos: Videos): AuthoredVideo =>
  videos?.find(({ videoMetaData }) => videoMetaData?.subType === VIDEO_METADATA_SUBTYPE.AUDIO_DESCRIPTION) ??
  NO_VIDEO;

/**
 * The service is enough by itself: a 'youtube' film counts as encoded without an encodedValue.
 */
export const isVideoEncoded = (videos: Videos): boolean =>
  ENCODING_SERVICES.has(videos?.[0]?.type) || Boolean(videos?.[0]?.encodedValue);

export const getNotionVideoType = (videos: Videos): string | undefined => videos?.[0]?.type;

/** It was filmed in the app, which keeps how it was cut. */
export const isTipsVideo = (videos: Videos): boolean => Boolean(videos?.[0]?.videoMetaData?.timeline?.[0]);

/**
 * If several pictures have the type, the first one wins.
 */
export const urlFromType = (images: Images, type: string): AuthoredImage | undefined =>
  images?.find((image) => image.type === type);

export const thumbnailImgUrl = (images: Images): AuthoredImage | undefined => urlFromType(images, 'tiny');
export const siteImgUrl = (images: Images): AuthoredImage | undefined => urlFromType(images, 'site');
