import type { VideoTextTrack } from '@/platform/video/types';

/** Subtitles come as text: a player wants an address. */
export const createTextTracks = (
  subtitles: string | undefined,
  title: string,
  language: string,
): readonly VideoTextTrack[] =>
  subtitles ? [{ title, language, uri: `data:text/vtt;charset=utf-8,${encodeURIComponent(subtitles)}` }] : [];
