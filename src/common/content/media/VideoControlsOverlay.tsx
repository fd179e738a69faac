/*
 * Draws the controls, the words and the waiting sign over a film, and decides when the controls
 * show. They show while `isAsked` holds or the film has ended. Presses, focus, the mouse and the
 * film's own starts and stops set `isAsked` or give a new `wait`, and the timer that follows from
 * `wait` takes `isAsked` back. The film's state comes in from outside; what is kept here concerns
 * the controls alone.
 */
import { useEffect, useState } from 'react';
import { Animated, type PointerEvent, Pressable, StyleSheet, View } from 'react-native';
import type { Ms } from '@/core/model/records/common';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { ArrowClockwiseIcon } from '@/design-system/icons/general/ArrowClockwiseIcon';
import { ArrowCounterClockwiseIcon } from '@/design-system/icons/general/ArrowCounterClockwiseIcon';
import { PauseIcon } from '@/design-system/icons/general/PauseIcon';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { SpeakerHighIcon } from '@/design-system/icons/general/SpeakerHighIcon';
import { SpeakerNoneIcon } from '@/design-system/icons/general/SpeakerNoneIcon';
import { Control } from './FilmControl';
import { type FilmControlsProps, FilmProgress } from './FilmProgress';
import { SubtitleViewer } from './SubtitleViewer';

const FADE = 200;
/**
 * It also tells `followMouse` a move from a leave, so it must differ from the delay after leaving.
 */
const HIDE_DELAY = 2000;
const HIDE_DELAY_AFTER_LEAVING = 500;

interface VideoControlsOverlayProps extends FilmControlsProps {
  /** In WebVTT. */
  readonly subtitles?: string;
}

/** Lies over a film. The controls leave the picture free until somebody asks for them; the words can always be read. */
export const VideoControlsOverlay = ({ subtitles, ...controls }: VideoControlsOverlayProps) => {
  const { film } = controls;
  const { isPlaying, isEnded, isMuted, isBuffering } = film;
  // A film that already plays starts with a free picture, one that stands still with its controls.
  const [isAsked, setIsAsked] = useState(!isPlaying);
  /** Until the controls go by themselves. Each touch gives a new one: the wait begins anew. */
  const [wait, setWait] = useState<{ readonly delay: Ms }>();
  // A film that stands still gets no wait, which also ends a running one: its controls stay. A new
  // object counts as a change even with the same delay, so the effect below runs again.
  const touch = (): void => setWait(isPlaying ? { delay: HIDE_DELAY } : undefined);

  // Covers starts and stops that come from elsewhere than these buttons too. A stop brings the
  // controls and keeps them; a start lets them go after two seconds.
  useEffect(() => {
    if (!isPlaying) setIsAsked(true);
    setWait(isPlaying ? { delay: HIDE_DELAY } : undefined);
  }, [isPlaying]);
  // The cleanup drops the earlier timer, so the latest touch counts: touched at 0 and at 1500 ms,
  // the controls go at 3500.
  useEffect(() => {
    if (!wait) return undefined;
    const timer = setTimeout(() => setIsAsked(false), wait.delay);
    return () => clearTimeout(timer);
  }, [wait]);

  const press = (): void => {
    setIsAsked(!isAsked);
    touch();
  };
  /** A mouse that rests looks at the picture, also at one that stands still. */
  const followMouse =
    (delay: Ms) =>
    ({ nativeEvent }: PointerEvent): void => {
      // A finger sends pointer events too. Its move could show the controls just before its press
      // turns them off again.
      if (nativeEvent.pointerType !== 'mouse') return;
      // Leaving brings nothing up, it just shortens the wait to half a second.
      if (delay === HIDE_DELAY) setIsAsked(true);
      setWait({ delay });
    };
  // `touch` still sees `isPlaying` from before the press. When the press starts the film it
  // therefore sets no wait; the effect on `isPlaying` does so once the film plays.
  const after = (run: () => void) => () => {
    touch();
    run();
  };
  // Hidden controls stay within reach of the keyboard and of screen readers.
  const isShown = isAsked || isEnded;
  const opacity = useAnimationValue(isShown ? 1 : 0);
  // A change in the middle of a fade stops that fade first, so two of them don't move the same
  // value.
  useEffect(() => {
    const fade = timing(opacity, {
      toValue: isShown ? 1 : 0,
      duration: FADE,
      useNativeDriver: canUseNativeDriver,
    });
    fade.start();
    return () => fade.stop();
  }, [opacity, isShown]);
  // The end is asked for first, so a film at its end offers the restart whatever `isPlaying` says.
  const getMain = () => {
    if (isEnded) return { Icon: ArrowCounterClockwiseIcon, label: 'videoRestart' };
    return isPlaying ? { Icon: PauseIcon, label: 'videoPause' } : { Icon: PlayIcon, label: 'videoPlay' };
  };
  // The order is the stacking: the layer that takes presses lies lowest, the controls above it,
  // then the words and the waiting sign, which both let presses through.
  return (
    <View
      onPointerMove={followMouse(HIDE_DELAY)}
      onPointerLeave={followMouse(HIDE_DELAY_AFTER_LEAVING)}
      style={styles.layer}
    >
      <Pressable accessible={false} tabIndex={-1} onPress={press} style={styles.layer} />
      <Animated.View
        onFocus={() => {
          // Hidden controls are still mounted, so the keyboard can land on one that nobody sees.
          // Focus brings them up and begins the wait anew.
          setIsAsked(true);
          touch();
        }}
        style={[styles.layer, styles.controls, isShown ? styles.shown : styles.hidden, { opacity }]}
      >
        <View style={[styles.layer, styles.shade]} />
        <View style={styles.sound}>
          <Control
            Icon={isMuted ? SpeakerNoneIcon : SpeakerHighIcon}
            label={isMuted ? 'videoTurnOnSound' : 'videoTurnOffSound'}
            size={24}
            onPress={after(film.toggleMute)}
          />
        </View>
        <View style={styles.centre}>
          {!isEnded && (
            <Control
              Icon={ArrowCounterClockwiseIcon}
              label="videoBackward"
              size={30}
              text="10"
              onPress={after(film.moveBackward)}
            />
          )}
          {/* One button throughout, so that it keeps the focus, and the film its keys. */}
          <Control
            {...getMain()}
            size={60}
            isCovered={isBuffering}
            onPress={after(isEnded ? film.replay : film.togglePlayPause)}
          />
          {!isEnded && (
            <Control
              Icon={ArrowClockwiseIcon}
              label="videoForward"
              size={30}
              text="10"
              onPress={after(film.moveForward)}
            />
          )}
        </View>
        <FilmProgress {...controls} onTouch={touch} />
      </Animated.View>
      {subtitles && controls.isSubtitled && (
        <SubtitleViewer subtitles={subtitles} time={film.time / 1000} isAmongControls={isShown} />
      )}
      {isBuffering && <ActivityIndicator size={35} color="white" style={[styles.layer, styles.buffering]} />}
    </View>
  );
};

/**
 * With `box-none` a press between the buttons falls through to the layer beneath and hides the
 * controls. With `none` a press on an invisible button does too, and shows them instead of working
 * the film.
 */
const styles = StyleSheet.create({
  layer: StyleSheet.absoluteFill,
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.4)', pointerEvents: 'none' },
  controls: { alignItems: 'center', justifyContent: 'center' },
  shown: { pointerEvents: 'box-none' },
  hidden: { pointerEvents: 'none' },
  sound: { position: 'absolute', top: 4, end: 4 },
  centre: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  buffering: { pointerEvents: 'none' },
});
