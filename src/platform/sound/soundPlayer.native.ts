import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { watchOrders } from '@/platform/video/orderWatch.native';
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
  let isLoaded = false;
  /** Nothing that a broken player says counts until it gets another file. */
  let isBroken = false;
  const tell = (fact: PlayerFact): void => {
    if (!isClosed && !isBroken) tellFact(fact);
  };
  const orders = watchOrders(() => {
    const { playing, isBuffering, currentTime, duration } = player.currentStatus;
    return { isPlaying: playing, isWaiting: isBuffering, currentTime, duration };
  }, tell);
  player.addListener('playbackStatusUpdate', (status) => {
    if (isClosed || isBroken) return;
    if (status.error) {
      tell({ kind: 'failed' });
      isBroken = true;
      orders.stop();
      return;
    }
    if (status.isLoaded && !isLoaded && (status.duration || status.isLive)) {
      isLoaded = true;
      tell({ kind: 'loaded', duration: status.duration });
    }
    if (!isLoaded) return;
    tell({ kind: 'time', time: status.currentTime });
    if (status.didJustFinish) {
      orders.noteEnd();
      tell({ kind: 'ended' });
    } else if (status.isBuffering) tell({ kind: 'waiting' });
    else if (status.playing && orders.isAsked()) tell({ kind: 'playing' });
    orders.noteWord({ isPlaying: status.playing, isWaiting: status.isBuffering });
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
      orders.notePlay();
      if (title)
        player.setActiveForLockScreen(true, { title }, { showSeekBackward: true, showSeekForward: true });
      player.play();
    }),
    pause: whileOpen(() => {
      orders.notePause();
      player.pause();
    }),
    wind: whileOpen((time: number) => {
      orders.noteWind();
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
      orders.stop();
      player.pause();
      player.release();
    }),
  };
};
