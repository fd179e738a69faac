import { readOwnFile } from '@/platform/ownFiles/ownFiles.web';
import { isOwnFile } from '@/platform/ownFiles/types';
import type { Player, PlayerFact } from './types';

/** In ms, between two reports of the time. Browsers report four times a second at most, and some less often. */
const TICK = 200;

/** Plays with an element of the page, which need not be seen. */
export const createElementPlayer = (
  element: HTMLMediaElement,
  tellFact: (fact: PlayerFact) => void,
): Player => {
  let isAsked = false;
  let wanted = '';
  let objectAddress: string | undefined;
  const listening = new AbortController();
  const tell = (fact: PlayerFact): void => {
    if (!listening.signal.aborted) tellFact(fact);
  };
  const listen = (name: string, react: () => void): void =>
    element.addEventListener(name, react, { signal: listening.signal });
  const tellTime = (): void => tell({ kind: 'time', time: element.currentTime });

  listen('loadedmetadata', () => {
    const size =
      element instanceof HTMLVideoElement
        ? { width: element.videoWidth, height: element.videoHeight }
        : undefined;
    tell({ kind: 'loaded', duration: element.duration, size });
  });
  listen('seeked', tellTime);
  listen('waiting', () => tell({ kind: 'waiting' }));
  listen('playing', () => tell({ kind: 'playing' }));
  listen('play', () => {
    if (isAsked || element.paused) return;
    isAsked = true;
    tell({ kind: 'started' });
  });
  listen('pause', () => {
    if (!isAsked || !element.paused || element.ended) return;
    isAsked = false;
    tell({ kind: 'stopped' });
  });
  listen('ended', () => {
    isAsked = false;
    tell({ kind: 'ended' });
  });
  listen('error', () => tell({ kind: 'failed' }));
  listen('enterpictureinpicture', () => tell({ kind: 'floating', isFloating: true }));
  listen('leavepictureinpicture', () => tell({ kind: 'floating', isFloating: false }));
  const clock = setInterval(() => {
    if (!element.paused) tellTime();
  }, TICK);

  const release = (): void => {
    if (objectAddress) URL.revokeObjectURL(objectAddress);
    objectAddress = undefined;
  };
  const load = (address: string): void => {
    element.src = address;
    element.load();
  };
  const openOwnFile = async (address: string): Promise<void> => {
    const file = await readOwnFile(address).catch(() => undefined);
    if (wanted !== address || listening.signal.aborted) return;
    if (!file) {
      tell({ kind: 'failed' });
      return;
    }
    objectAddress = URL.createObjectURL(file);
    load(objectAddress);
  };
  return {
    open: (address) => {
      release();
      wanted = address;
      if (isOwnFile(address)) void openOwnFile(address);
      else load(address);
    },
    play: () => {
      isAsked = true;
      element.play().catch((error: Error) => {
        // Many browsers start nothing before the user has pressed something. Files that fail say so by themselves.
        if (error.name !== 'NotAllowedError') return;
        isAsked = false;
        tell({ kind: 'stopped' });
      });
    },
    pause: () => {
      isAsked = false;
      element.pause();
    },
    wind: (time) => {
      element.currentTime = time;
    },
    setMuted: (isMuted) => {
      element.muted = isMuted;
    },
    setSpeed: (speed) => {
      // Another file would begin at the usual one.
      element.defaultPlaybackRate = speed;
      element.playbackRate = speed;
    },
    close: () => {
      listening.abort();
      clearInterval(clock);
      element.pause();
      // So the browser stops fetching.
      element.removeAttribute('src');
      element.load();
      release();
    },
  };
};
