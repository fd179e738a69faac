import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { FilmView } from '@/common/content/media/FilmView';
import { useFilm } from '@/common/content/media/useFilm';
import type { MediaEvents } from '@/common/content/media/useMedia';
import type { Ms } from '@/core/model/records/common';
import type { Tip, TipOverlay } from '@/core/model/records/tips';
import { getTipTitle, getTipVideoOverlays, getTipVideoUrl } from '@/core/model/tip/getters';
import { RatioView } from '@/design-system/layout/RatioView';
import { FilmControlsBar } from './FilmControlsBar';
import { getFilmParts } from './filmParts';
import { TipsVideoOverlays } from './TipsVideoOverlays';

export interface TipsVideoPlayerHandle {
  readonly pause: () => void;
}

interface TipsVideoPlayerProps extends MediaEvents {
  readonly ref?: Ref<TipsVideoPlayerHandle>;
  readonly tip: Tip;
  /** Whose wishes are kept. Editors begin anew each time. */
  readonly id?: string;
  readonly autoplay?: boolean;
  /** Plays only while this and its screen are in front. */
  readonly isFocused?: boolean;
  /** Where to begin; a change goes there. */
  readonly requestedTime?: Ms;
  /** Instead of the tip's own texts. */
  readonly overlays?: readonly TipOverlay[];
  /** For an editor: nothing lies over the picture, and a press on it plays or pauses. */
  readonly hasControlsBelow?: boolean;
  /** Between the film and its controls. */
  readonly children?: ReactNode;
}

/** The film of a tip, whether it is one file or put together from many, with the texts over it. */
export const TipsVideoPlayer = ({
  ref,
  tip,
  isFocused,
  overlays = getTipVideoOverlays(tip),
  hasControlsBelow = false,
  children,
  ...options
}: TipsVideoPlayerProps) => {
  const film = useFilm({
    ...options,
    getParts: (fileDuration) => getFilmParts(tip, fileDuration),
    isVisible: isFocused,
    // A film that is one file waits to be played again; one that is put together goes on where it was.
    isPausedByLeaving: Boolean(getTipVideoUrl(tip)),
  });
  useImperativeHandle(ref, () => ({
    pause: () => {
      if (film.isPlaying) film.pause();
    },
  }));
  if (!film.part) return null;
  const picture = (
    <RatioView ratio={1}>
      <FilmView
        film={film}
        title={getTipTitle(tip)}
        fit={film.part.isShownWhole ? 'contain' : 'cover'}
        hasControls={!hasControlsBelow}
      >
        {hasControlsBelow && (
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={film.togglePlayPause}
            style={StyleSheet.absoluteFill}
          />
        )}
        <TipsVideoOverlays overlays={overlays} time={film.time} />
        {children}
      </FilmView>
    </RatioView>
  );
  if (!hasControlsBelow) return picture;
  return (
    <View>
      {picture}
      <FilmControlsBar film={film} />
    </View>
  );
};
