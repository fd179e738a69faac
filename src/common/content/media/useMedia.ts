import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Ms } from '@/core/model/records/common';
import type { CreatePlayer, Player, PlayerFact } from '@/platform/video/types';
import { findPartIndex, isStill, type MediaPart, toFileTime, toWholeTime } from './mediaParts';
import { useOpenFile } from './useOpenFile';
import { isAnythingHeard, useVoice } from './useVoice';
import { useWish } from './useWish';

/** Between two ticks while a picture stands still. */
export const TICK: Ms = 200;
const JUMP: Ms = 10_000;
/** A report this far from where it was sent to is an old one. */
const TOLERANCE: Ms = 500;
const PATIENCE: Ms = 1500;
/** Most files follow one another sooner: a sign that flashes up at every cut would disturb. */
const USUAL_LOADING: Ms = 1000;

export interface MediaEvents {
  readonly onChange?: (time: Ms) => void;
  readonly onEnd?: () => void;
  readonly onPlay?: () => void;
  readonly onPause?: () => void;
  /** There is a line, and all the same it can't be played. */
  readonly onLost?: () => void;
}

interface MediaOptions<Kind extends Player> extends MediaEvents {
  /** Whose wishes these are: a page or tip. They are kept for whoever comes back. */
  readonly id?: string;
  readonly createPlayer: CreatePlayer<Kind>;
  /** What the lock screen calls it. */
  readonly title?: string;
  readonly getParts: (fileDuration: Ms) => readonly MediaPart[];
  readonly autoplay?: boolean;
  /** It plays only while this holds, and then goes on by itself. */
  readonly isInFront: boolean;
  /** Once left, it waits to be played again. */
  readonly isPausedByLeaving?: boolean;
  /** A change goes there. */
  readonly requestedTime?: Ms;
  /** It plays whenever nothing else does. */
  readonly isBehind?: boolean;
}

interface Awaited {
  readonly fileTime: Ms;
  readonly since: number;
}

/**
 * Plays a film or sound as it is wished, on a single clock, whatever files and still pictures it is made of. The player
 * below knows nothing of that: it is told again what to do with each file.
 */
export const useMedia = <Kind extends Player>({
  id,
  createPlayer,
  title,
  getParts,
  autoplay = false,
  isInFront,
  isPausedByLeaving = false,
  requestedTime = 0,
  isBehind = false,
  ...events
}: MediaOptions<Kind>) => {
  const [player, setPlayer] = useState<Kind>();
  const awaited = useRef<Awaited>(undefined);
  /** What the player said last of its place, since it began to wait or was sent elsewhere. */
  const reported = useRef<Ms>(undefined);
  const [isPlaying, wishPlaying] = useWish(id, 'isPlaying', autoplay);
  const [time, wishTime] = useWish(id, 'time', requestedTime);
  const [isMuted, wishMuted] = useWish(id, 'isMuted', false);
  const [speed, wishSpeed] = useWish(id, 'speed', 1);
  const [fileDuration, setFileDuration] = useState(0);
  const [ratio, setRatio] = useState<number>();
  const [isWaiting, setIsWaiting] = useState(false);
  const [isFloating, setIsFloating] = useState(false);
  const [hasOpened, setHasOpened] = useState(false);
  const [isLate, setIsLate] = useState(false);

  const parts = getParts(fileDuration);
  const index = findPartIndex(parts, time);
  const part = parts[index];
  const duration = parts.at(-1)?.end ?? 0;
  const isEnded = duration > 0 && time >= duration;
  const standsStill = Boolean(part && duration > 0 && isStill(part));
  const mayPlay = isInFront || isFloating;

  const file = useOpenFile({ player, url: part?.url ?? '', isInFront: mayPlay });
  const { loaded } = file;
  const isHeard = isPlaying && mayPlay && !isEnded && !file.isLost && !file.isWaitingForLine;
  const isRunning = isHeard && Boolean(loaded);

  const seek = (to: Ms): void => {
    const target = parts[findPartIndex(parts, to)];
    if (!loaded || !target || target.url !== part?.url) return;
    const fileTime = toFileTime(target, to);
    awaited.current = { fileTime, since: Date.now() };
    reported.current = undefined;
    player?.wind(fileTime / 1000);
  };
  const end = (): void => {
    // Whoever comes back begins anew.
    wishTime(duration, 0);
    wishPlaying(false);
    events.onEnd?.();
  };
  const moveTo = (to: Ms): void => {
    wishTime(to);
    events.onChange?.(to);
    if (duration && to >= duration) end();
  };
  const goTo = (to: Ms): void => {
    // Until it has loaded nobody knows where it ends.
    const reached = Math.max(0, duration ? Math.min(to, duration) : to);
    seek(reached);
    moveTo(reached);
  };
  const play = (): void => {
    if (isEnded) goTo(0);
    wishPlaying(true);
    events.onPlay?.();
  };
  const pause = (): void => {
    wishPlaying(false);
    events.onPause?.();
  };
  const giveWay = (): void => {
    if (isPlaying) pause();
  };
  useVoice(isHeard && !isBehind, giveWay);

  const wasInFront = useRef(mayPlay);
  const leave = useEffectEvent(() => {
    if (isPausedByLeaving) giveWay();
  });
  useEffect(() => {
    if (wasInFront.current && !mayPlay) leave();
    wasInFront.current = mayPlay;
  }, [mayPlay]);

  /** It was so before the player went to where it was sent. */
  const isOld = (fileTime: Ms): boolean => {
    const { current } = awaited;
    return (
      current !== undefined &&
      Math.abs(fileTime - current.fileTime) > TOLERANCE &&
      Date.now() - current.since < PATIENCE
    );
  };
  const report = (fileTime: Ms): void => {
    if (!part || standsStill || !isRunning || isOld(fileTime)) return;
    awaited.current = undefined;
    // Many players tell the time while they wait, too: only one that moves on has something to play.
    if (reported.current !== undefined && fileTime > reported.current) setIsWaiting(false);
    reported.current = fileTime;
    moveTo(toWholeTime(part, fileTime));
  };
  const hear = useEffectEvent((fact: PlayerFact) => {
    switch (fact.kind) {
      case 'loaded':
        setFileDuration(Number.isFinite(fact.duration) ? fact.duration * 1000 : 0);
        if (fact.size?.width && fact.size.height) setRatio(fact.size.width / fact.size.height);
        setHasOpened(true);
        setIsWaiting(false);
        file.noteLoaded();
        break;
      case 'time':
        report(fact.time * 1000);
        break;
      case 'waiting':
      case 'playing':
        reported.current = undefined;
        setIsWaiting(fact.kind === 'waiting');
        break;
      case 'started':
        if (mayPlay && !standsStill) play();
        else player?.pause();
        break;
      case 'stopped':
        if (isRunning && !standsStill) pause();
        break;
      case 'ended':
        if (!isRunning || !part || standsStill || isOld(part.to)) break;
        // A length that is not known can't be reached.
        if (duration) moveTo(part.end);
        else end();
        break;
      case 'failed':
        void file.noteFailed();
        break;
      case 'floating':
        setIsFloating(fact.isFloating);
        break;
      default:
    }
  });
  const startPlayer = useEffectEvent(() => createPlayer((fact) => hear(fact), title));
  useEffect(() => {
    const created = startPlayer();
    setPlayer(created);
    return () => created.close();
  }, []);

  // Wherever it stands, a file that has just loaded is at its own beginning.
  const enterFile = useEffectEvent(() => {
    player?.setMuted(isMuted);
    player?.setSpeed(speed);
    // Browsers take the still picture away as soon as something is looked for.
    if (part && toFileTime(part, time) > 0) seek(time);
  });
  useEffect(() => {
    if (loaded) enterFile();
  }, [loaded]);
  useEffect(() => player?.setMuted(isMuted), [player, isMuted]);
  useEffect(() => player?.setSpeed(speed), [player, speed]);

  const shouldPlay = isRunning && !standsStill;
  // Phones take the sound from whoever was before: a film that starts in this very moment would stop.
  const playInTurn = useEffectEvent(() => {
    if (!isBehind || !isAnythingHeard()) player?.play();
  });
  // The next part may lie elsewhere in the file, which stands still if it was played to its end.
  const enterPart = useEffectEvent(() => {
    const previous = parts[index - 1];
    const goesOn = previous && part && previous.url === part.url && previous.to === part.from;
    if (!part || (goesOn && !isStill(part) && time === part.start)) return;
    seek(time);
    if (shouldPlay) playInTurn();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each part anew, and for one that is being trimmed.
  useEffect(() => enterPart(), [index, part?.from]);

  useEffect(() => {
    if (shouldPlay) playInTurn();
    else player?.pause();
  }, [player, shouldPlay]);

  const tick = useEffectEvent(() => moveTo(Math.min(time + TICK, part?.end ?? 0)));
  const isTicking = isRunning && standsStill;
  useEffect(() => {
    if (!isTicking) return undefined;
    const timer = setInterval(() => tick(), TICK);
    return () => clearInterval(timer);
  }, [isTicking]);

  const follow = useEffectEvent((requested: Ms) => {
    if (requested !== time) goTo(requested);
  });
  const request = useRef(requestedTime);
  useEffect(() => {
    if (request.current !== requestedTime) follow(requestedTime);
    request.current = requestedTime;
  }, [requestedTime]);

  // Texts and controls stay between two files.
  const isBetweenFiles = hasOpened && !loaded;
  useEffect(() => {
    if (!isBetweenFiles) return undefined;
    const timer = setTimeout(() => setIsLate(true), USUAL_LOADING);
    return () => {
      clearTimeout(timer);
      setIsLate(false);
    };
  }, [isBetweenFiles]);

  const isLost = file.isLost || !part;
  const tellLost = useEffectEvent(() => events.onLost?.());
  useEffect(() => {
    if (isLost) tellLost();
  }, [isLost]);

  return {
    /** Absent for the moment in which it is made. */
    player,
    part,
    time,
    duration,
    /** Width to height, once it is known. */
    ratio,
    isPlaying,
    isMuted,
    speed,
    isEnded,
    /** It has loaded once: the file of the next part may still be on its way. */
    hasOpened,
    /** It is to play, and nothing comes. */
    isBuffering: isLate || (isRunning && !standsStill && isWaiting) || (isHeard && !hasOpened),
    isWaitingForLine: file.isWaitingForLine,
    isLost,
    retry: file.retry,
    goTo,
    pause,
    replay: play,
    togglePlayPause: isPlaying ? pause : play,
    stop: () => {
      giveWay();
      goTo(0);
    },
    toggleMute: () => wishMuted(!isMuted),
    setSpeed: wishSpeed,
    moveForward: () => goTo(time + JUMP),
    moveBackward: () => goTo(time - JUMP),
  };
};

export type Media = Omit<ReturnType<typeof useMedia>, 'player'>;
