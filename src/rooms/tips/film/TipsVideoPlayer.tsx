import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { RawVideoPlayer } from '@/common/content/media/RawVideoPlayer';
import { isAppActive } from '@/core/context/appContextSelectors';
import type { Ms } from '@/core/model/records/common';
import type { Tip, TipOverlay } from '@/core/model/records/tips';
import { getTipTitle, getTipVideoOverlays } from '@/core/model/tip/getters';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { RatioView } from '@/design-system/layout/RatioView';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { FilmControlsBar } from './FilmControlsBar';
import { TipsVideoOverlays } from './TipsVideoOverlays';
import { type FilmEvents, useFilm } from './useFilm';
import { VideoControlsOverlay } from './VideoControlsOverlay';

export interface TipsVideoPlayerHandle {
  readonly pause: () => void;
}

interface TipsVideoPlayerProps extends FilmEvents {
  readonly ref?: Ref<TipsVideoPlayerHandle>;
  readonly tip: Tip;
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
  autoplay = false,
  isFocused = true,
  requestedTime,
  overlays = getTipVideoOverlays(tip),
  hasControlsBelow = false,
  children,
  ...events
}: TipsVideoPlayerProps) => {
  const t = useTranslate();
  const isScreenFocused = useIsFocused();
  const isInFront = useAppSelector(isAppActive);
  const film = useFilm({
    tip,
    autoplay,
    isFocused: isFocused && isScreenFocused && isInFront,
    requestedTime,
    ...events,
  });
  useImperativeHandle(ref, () => ({
    pause: () => {
      if (film.isPlaying) film.togglePlayPause();
    },
  }));
  if (!film.url) return null;
  const picture = (
    <RatioView ratio={1} style={styles.film}>
      {film.hasFailed ? (
        <View role="alert" style={styles.cover}>
          <Text style={styles.failure}>{t('global-user:lesson.externalContent.errorMessage')}</Text>
          <APPLabelButtonDWQ
            size="medium"
            variant="secondary-default"
            label={t('global-user:retry')}
            onPress={film.retry}
          />
        </View>
      ) : (
        <>
          <RawVideoPlayer
            key={film.url}
            source={{ uri: film.url }}
            accessibilityLabel={getTipTitle(tip)}
            {...film.videoProps}
            style={styles.player}
          />
          {hasControlsBelow && (
            <Pressable
              accessible={false}
              tabIndex={-1}
              onPress={film.togglePlayPause}
              style={StyleSheet.absoluteFill}
            />
          )}
          {film.hasOpened && <TipsVideoOverlays overlays={overlays} time={film.time} />}
          {children}
          {film.hasOpened && !hasControlsBelow && <VideoControlsOverlay film={film} />}
          {(!film.hasOpened || (hasControlsBelow && film.isBuffering)) && (
            <ActivityIndicator size={35} color="white" style={styles.cover} />
          )}
        </>
      )}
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

const styles = StyleSheet.create({
  film: { backgroundColor: 'black' },
  player: { width: '100%', height: '100%' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    pointerEvents: 'box-none',
  },
  failure: { ...Look.type.text, textAlign: 'center', color: 'white' },
});
