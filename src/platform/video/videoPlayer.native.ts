/*
 * Drives an expo-video player and turns its events into facts for the app. Loading, time, failure
 * and the end are told directly, while starts and stops also go through watchOrders, which tells
 * the app's own orders from what others did. Two flags, closed and broken, silence both ways.
 */
import { createVideoPlayer as createPhonePlayer, type VideoPlayer as PhonePlayer } from 'expo-video';
import { getFileAddress } from '@/platform/ownFiles/ownFiles';
import { watchOrders } from './orderWatch.native';
import type { CreatePlayer, Player, PlayerFact } from './types';

/** In seconds, between two reports of the time. */
const TICK = 0.2;

export interface VideoPlayer extends Player {
  readonly phonePlayer: PhonePlayer;
}

export const createVideoPlayer: CreatePlayer<VideoPlayer> = (tellFact) => {
  const player = createPhonePlayer(null);
  player.timeUpdateEventInterval = TICK;
  let isClosed = false;
  /** Nothing that a broken player says counts until it gets another file. */
  let isBroken = false;
  const tell = (fact: PlayerFact): void => {
    if (!isClosed && !isBroken) tellFact(fact);
  };
  // Told before the flag is set, since `tell` would swallow it afterwards. A second failure of the
  // same file is therefore silent.
  const fail = (): void => {
    tell({ kind: 'failed' });
    isBroken = true;
    orders.stop();
  };
  const getDoing = () => ({ isPlaying: player.playing, isWaiting: player.status === 'loading' });
  const orders = watchOrders(
    () => ({ ...getDoing(), currentTime: player.currentTime, duration: player.duration }),
    tell,
  );
  // A word from a closed or broken player could set the timer again that `orders.stop` has just
  // cleared.
  const noteWord = (): void => {
    if (!isClosed && !isBroken) orders.noteWord(getDoing());
  };

  player.addListener('sourceLoad', ({ duration, availableVideoTracks: [track] }) =>
    tell({ kind: 'loaded', duration, size: track?.size }),
  );
  player.addListener('statusChange', ({ status }) => {
    if (status === 'error') fail();
    else if (status === 'loading') tell({ kind: 'waiting' });
    else if (player.playing) tell({ kind: 'playing' });
    noteWord();
  });
  player.addListener('playingChange', ({ isPlaying }) => {
    // A start that nobody here asked for is left to the watch, which tells it as 'started'.
    if (isPlaying && orders.isAsked()) tell({ kind: 'playing' });
    noteWord();
  });
  player.addListener('timeUpdate', ({ currentTime }) => tell({ kind: 'time', time: currentTime }));
  player.addListener('playToEnd', () => {
    // Comes first, so that the player's falling silent at its end matches what is asked and isn't
    // told as 'stopped' too.
    orders.noteEnd();
    tell({ kind: 'ended' });
  });

  const whileOpen =
    <Values extends readonly unknown[]>(act: (...values: Values) => void) =>
    (...values: Values): void => {
      if (!isClosed) act(...values);
    };
  return {
    phonePlayer: player,
    open: whileOpen((address: string) => {
      isBroken = false;
      player.replaceAsync(getFileAddress(address)).catch(() => {
        if (!isClosed) fail();
      });
    }),
    play: whileOpen(() => {
      orders.notePlay();
      player.play();
    }),
    pause: whileOpen(() => {
      orders.notePause();
      player.pause();
    }),
    wind: whileOpen((time: number) => {
      // Keeps the wish to play or pause but opens it anew, so a halt after the jump counts as
      // waiting.
      orders.noteWind();
      player.currentTime = time;
    }),
    setMuted: whileOpen((isMuted: boolean) => {
      player.muted = isMuted;
    }),
    setSpeed: whileOpen((speed: number) => {
      player.playbackRate = speed;
    }),
    close: whileOpen(() => {
      // Set before the rest, so that nothing the player says while it pauses is passed on. The
      // timer must go before the release, as its look reads the player.
      isClosed = true;
      orders.stop();
      player.pause();
      player.release();
    }),
  };
};
