import type { PlayerFact } from './types';

/** In ms. Phones tell late, and also of what the app has just asked for: only what lasts so long is worth a word. */
const SETTLING = 250;
/** In ms. A player that says nothing for so long and has not done what it was asked for won't, as during a call. */
const PATIENCE = 10_000;
/** In seconds. A player that stops so near the end has reached it, whatever it says. */
const END = 0.25;

interface Doing {
  readonly isPlaying: boolean;
  /** For data. */
  readonly isWaiting: boolean;
}

interface Standing extends Doing {
  readonly currentTime: number;
  readonly duration: number;
}

const isAtEnd = ({ currentTime, duration }: Standing): boolean =>
  duration > 0 && currentTime >= duration - END;

/**
 * Tells when somebody else has started or stopped a player. That can only be once it has done what the app asked for:
 * before, it is late, because a slow line or a busy phone makes it wait.
 */
export const watchOrders = (getStanding: () => Standing, tell: (fact: PlayerFact) => void) => {
  let isAsked = false;
  let isDone = true;
  let heardAt = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const compare = ({ isPlaying, isWaiting }: Doing): void => {
    if (isPlaying === isAsked && !(isAsked && isWaiting)) isDone = true;
  };
  const look = (): void => {
    timer = undefined;
    const standing = getStanding();
    compare(standing);
    const { isPlaying, isWaiting } = standing;
    if (isPlaying === isAsked || isWaiting) return;
    const hasEnded = isAsked && isAtEnd(standing);
    if (!isDone && !hasEnded && Date.now() - heardAt < PATIENCE) {
      if (isAsked) tell({ kind: 'waiting' });
      timer = setTimeout(look, SETTLING);
      return;
    }
    isAsked = isPlaying;
    isDone = true;
    if (isPlaying) tell({ kind: 'started' });
    else tell({ kind: hasEnded ? 'ended' : 'stopped' });
  };
  const stop = (): void => {
    clearTimeout(timer);
    timer = undefined;
  };
  const order = (isToPlay: boolean): void => {
    isAsked = isToPlay;
    isDone = false;
    heardAt = Date.now();
    stop();
    timer = setTimeout(look, SETTLING);
  };
  return {
    isAsked: () => isAsked,
    /** To be called before each order: some players tell of it at once. */
    notePlay: () => order(true),
    notePause: () => order(false),
    noteWind: () => order(isAsked),
    /** The player has said something about itself. */
    noteWord: (doing: Doing) => {
      heardAt = Date.now();
      compare(doing);
      if (doing.isPlaying !== isAsked) timer ??= setTimeout(look, SETTLING);
    },
    noteEnd: () => {
      isAsked = false;
      isDone = true;
    },
    stop,
  };
};
