/*
 * Lays a film's picture, the caller's children and the controls over each other, either in place
 * or over the whole screen. The film with its player comes from outside; the one state kept here
 * is whether it fills the screen. Depending on how the film fares, the top layer is the controls,
 * a spinner or a notice.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { VideoPicture } from '@/platform/video/VideoPicture';
import { MediaNotice } from './MediaNotice';
import type { Film } from './useFilm';
import { VideoControlsOverlay } from './VideoControlsOverlay';
import { WholeScreen } from './WholeScreen';
import { getWindingKeys } from './windingKeys';

interface FilmViewProps {
  readonly film: Film;
  readonly title: string;
  readonly fit?: 'contain' | 'cover';
  /** Until it plays, in browsers. */
  readonly poster?: string;
  /** In WebVTT. */
  readonly subtitles?: string;
  readonly isSubtitled?: boolean;
  readonly onToggleSubtitles?: () => void;
  /** Offers to fill the screen, and to play faster: for films that people learn from. */
  readonly isLarge?: boolean;
  readonly hasControls?: boolean;
  /** Between the film and its controls. */
  readonly children?: ReactNode;
}

/** A film with what lies over it, as large as its place. The same player goes on when it fills the screen. */
export const FilmView = ({
  film,
  title,
  fit,
  poster,
  subtitles,
  isSubtitled = false,
  onToggleSubtitles,
  isLarge = false,
  hasControls = true,
  children,
}: FilmViewProps) => {
  const [isWhole, setIsWhole] = useState(false);
  // Rules out controls and spinner, so that the notice with its way out stands alone.
  const isStuck = film.isLost || film.isWaitingForLine;
  // Later layers lie over earlier ones. With controls the spinner shows just until the film has
  // opened; without them it also shows while the film buffers.
  const content = (
    <>
      {film.player && (
        <VideoPicture
          player={film.player}
          fit={isWhole ? 'contain' : fit}
          poster={poster}
          accessibilityLabel={title}
          style={styles.picture}
        />
      )}
      {film.hasOpened && children}
      {film.hasOpened && hasControls && !isStuck && (
        <VideoControlsOverlay
          film={film}
          subtitles={subtitles}
          isSubtitled={isSubtitled}
          isWhole={isWhole}
          onToggleSubtitles={subtitles ? onToggleSubtitles : undefined}
          onToggleWhole={isLarge ? () => setIsWhole(!isWhole) : undefined}
        />
      )}
      {!isStuck && (!film.hasOpened || (!hasControls && film.isBuffering)) && (
        <ActivityIndicator size={35} color="white" style={styles.waiting} />
      )}
      {isStuck && <MediaNotice media={film} />}
    </>
  );
  const keys = getWindingKeys(film);
  if (!isWhole)
    return (
      <View {...keys} style={styles.film}>
        {content}
      </View>
    );
  // The content moves to another place in the tree, so React mounts it anew and state inside the
  // children or the controls starts over. What must last belongs in the film or above this view.
  return (
    <GlobalPortal>
      <WholeScreen title={title} keys={keys} onClose={() => setIsWhole(false)}>
        {content}
      </WholeScreen>
    </GlobalPortal>
  );
};

/**
 * The spinner lets touches through to what lies beneath it.
 */
const styles = StyleSheet.create({
  film: { width: '100%', height: '100%', overflow: 'hidden', backgroundColor: 'black' },
  picture: { width: '100%', height: '100%' },
  waiting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
