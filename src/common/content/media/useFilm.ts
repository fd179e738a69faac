/*
 * Joins `useMedia` to the platform's video player, and lets it play in front while both the film's
 * place and its screen can be seen.
 */
import type { Ms } from '@/core/model/records/common';
import { createVideoPlayer } from '@/platform/video/videoPlayer';
import type { MediaPart } from './mediaParts';
import { useIsSeen } from './useIsSeen';
import { type MediaEvents, useMedia } from './useMedia';

interface FilmOptions extends MediaEvents {
  readonly id?: string;
  readonly getParts: (fileDuration: Ms) => readonly MediaPart[];
  readonly autoplay?: boolean;
  /** Of its place on the screen. */
  readonly isVisible?: boolean;
  readonly isPausedByLeaving?: boolean;
  readonly requestedTime?: Ms;
}

/** A film plays while somebody can see it. */
export const useFilm = ({ isVisible = true, ...options }: FilmOptions) => {
  // `isVisible` is taken out above and counts as true when left out; the other options go on
  // unchanged.
  const isSeen = useIsSeen();
  return useMedia({
    ...options,
    createPlayer: createVideoPlayer,
    isInFront: isVisible && isSeen,
  });
};

export type Film = ReturnType<typeof useFilm>;
