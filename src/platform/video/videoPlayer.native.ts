import { createVideoPlayer as createPhonePlayer, type VideoPlayer as PhonePlayer } from 'expo-video';
import { getFileAddress } from '@/platform/ownFiles/ownFiles';
import { createLastingLook, isAtEnd } from './lasting.native';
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
  let isAsked = false;
  /** Nothing that a broken player says counts until it gets another file. */
  let isBroken = false;
  const tell = (fact: PlayerFact): void => {
    if (!isClosed && !isBroken) tellFact(fact);
  };
  const fail = (): void => {
    tell({ kind: 'failed' });
    isBroken = true;
  };
  const look = createLastingLook(() => {
    if (isClosed || isBroken) return;
    if (player.playing === isAsked || player.status === 'loading') return;
    if (player.playing) tell({ kind: 'started' });
    else tell({ kind: isAtEnd(player) ? 'ended' : 'stopped' });
    isAsked = player.playing;
  });

  player.addListener('sourceLoad', ({ duration, availableVideoTracks: [track] }) =>
    tell({ kind: 'loaded', duration, size: track?.size }),
  );
  player.addListener('statusChange', ({ status }) => {
    if (status === 'error') fail();
    else if (status === 'loading') tell({ kind: 'waiting' });
    else if (player.playing) tell({ kind: 'playing' });
    look.note();
  });
  player.addListener('playingChange', ({ isPlaying }) => {
    if (isPlaying && isAsked) tell({ kind: 'playing' });
    look.note();
  });
  player.addListener('timeUpdate', ({ currentTime }) => tell({ kind: 'time', time: currentTime }));
  player.addListener('playToEnd', () => {
    isAsked = false;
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
      isAsked = true;
      player.play();
      look.noteOrder();
    }),
    pause: whileOpen(() => {
      isAsked = false;
      player.pause();
      look.noteOrder();
    }),
    wind: whileOpen((time: number) => {
      player.currentTime = time;
    }),
    setMuted: whileOpen((isMuted: boolean) => {
      player.muted = isMuted;
    }),
    setSpeed: whileOpen((speed: number) => {
      player.playbackRate = speed;
    }),
    close: whileOpen(() => {
      isClosed = true;
      look.stop();
      player.pause();
      player.release();
    }),
  };
};
