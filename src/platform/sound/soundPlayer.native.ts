import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { createLastingLook, isAtEnd } from '@/platform/video/lasting.native';
import type { CreatePlayer, PlayerFact } from '@/platform/video/types';

/** In ms, between two reports of the time. */
const TICK = 200;

/** People listen with the ringer off, and go on when the screen is dark. */
const listen = (): void => {
  setAudioModeAsync({
    playsInSilentMode: true,
    shouldPlayInBackground: true,
    interruptionMode: 'doNotMix',
    allowsRecording: false,
    shouldRouteThroughEarpiece: false,
  }).catch(() => {});
};

/** Only a sound with a title is announced to the lock screen, which Android wants of what plays on in the dark. */
export const createSoundPlayer: CreatePlayer = (tellFact, title) => {
  const player = createAudioPlayer(null, {
    updateInterval: TICK,
    // The library knows of its own players only: it would end the phone's whole sound, and any film with it.
    keepAudioSessionActive: true,
  });
  listen();
  let isClosed = false;
  let isAsked = false;
  let isLoaded = false;
  /** Nothing that a broken player says counts until it gets another file. */
  let isBroken = false;
  const tell = (fact: PlayerFact): void => {
    if (!isClosed && !isBroken) tellFact(fact);
  };
  const look = createLastingLook(() => {
    if (isClosed || isBroken) return;
    const { playing, isBuffering } = player.currentStatus;
    if (playing === isAsked || isBuffering) return;
    if (playing) tell({ kind: 'started' });
    else tell({ kind: isAtEnd(player) ? 'ended' : 'stopped' });
    isAsked = playing;
  });
  player.addListener('playbackStatusUpdate', (status) => {
    if (status.error) {
      tell({ kind: 'failed' });
      isBroken = true;
      return;
    }
    if (status.isLoaded && !isLoaded && (status.duration || status.isLive)) {
      isLoaded = true;
      tell({ kind: 'loaded', duration: status.duration });
    }
    if (!isLoaded) return;
    tell({ kind: 'time', time: status.currentTime });
    if (status.didJustFinish) {
      isAsked = false;
      tell({ kind: 'ended' });
    } else if (status.isBuffering) tell({ kind: 'waiting' });
    else if (status.playing && isAsked) tell({ kind: 'playing' });
    if (status.playing !== isAsked) look.note();
  });

  const whileOpen =
    <Values extends readonly unknown[]>(act: (...values: Values) => void) =>
    (...values: Values): void => {
      if (!isClosed) act(...values);
    };
  return {
    open: whileOpen((address: string) => {
      isBroken = false;
      isLoaded = false;
      player.replace({ uri: address });
    }),
    play: whileOpen(() => {
      isAsked = true;
      if (title)
        player.setActiveForLockScreen(true, { title }, { showSeekBackward: true, showSeekForward: true });
      player.play();
      look.noteOrder();
    }),
    pause: whileOpen(() => {
      isAsked = false;
      player.pause();
      look.noteOrder();
    }),
    wind: whileOpen((time: number) => {
      player.seekTo(time).catch(() => {});
    }),
    setMuted: whileOpen((isMuted: boolean) => {
      player.muted = isMuted;
    }),
    setSpeed: whileOpen((speed: number) => {
      player.setPlaybackRate(speed);
    }),
    close: whileOpen(() => {
      isClosed = true;
      look.stop();
      player.pause();
      player.release();
    }),
  };
};
