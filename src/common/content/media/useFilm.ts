import { useIsScreenCovered, useIsScreenInFront } from '@/common/page/screenInFront';
import { isAppLeft } from '@/core/context/appContextSelectors';
import type { Ms } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { createVideoPlayer } from '@/platform/video/videoPlayer';
import type { MediaPart } from './mediaParts';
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
  const isScreenInFront = useIsScreenInFront();
  const isCovered = useIsScreenCovered();
  // A phone that only shows its own controls for a moment still shows the film.
  const isLeft = useAppSelector(isAppLeft);
  return useMedia({
    ...options,
    createPlayer: createVideoPlayer,
    isInFront: isVisible && isScreenInFront && !isCovered && !isLeft,
  });
};

export type Film = ReturnType<typeof useFilm>;
