import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Ms } from '@/core/model/records/common';
import type { Tip } from '@/core/model/records/tips';
import { getTipVideoUrl } from '@/core/model/tip/getters';
import type { VideoHandle, VideoViewProps } from '@/platform/video/types';
import { findPartIndex, getFilmParts, isStill, toFileTime, toFilmTime } from './filmParts';

/** Between two reports of the progress, and between two ticks while a picture stands still. */
export const TICK = 200;
const JUMP = 10_000;
/** A report this far from where the film was sent to is an old one. */
const TOLERANCE = 500;
const PATIENCE = 1500;
/** Most files follow one another sooner: a sign that flashes up at every cut would disturb. */
const USUAL_LOADING = 1000;

export interface FilmEvents {
  readonly onChange?: (time: Ms) => void;
  readonly onEnd?: () => void;
  readonly onPlay?: () => void;
  readonly onPause?: () => void;
}

interface FilmOptions extends FilmEvents {
  readonly tip: Tip;
  readonly autoplay: boolean;
  /** Plays only while it is in front. */
  readonly isFocused: boolean;
  /** A change goes there. */
  readonly requestedTime?: Ms;
}

interface Awaited {
  readonly fileTime: Ms;
  readonly since: number;
}

/** Plays the parts of a tip's film as one: a single clock, whatever files and still pictures it is made of. */
export const useFilm = ({ tip, autoplay, isFocused, requestedTime = 0, ...events }: FilmOptions) => {
  const player = useRef<VideoHandle>(null);
  const awaited = useRef<Awaited>(undefined);
  const hasStarted = useRef(false);
  const [fileDuration, setFileDuration] = useState(0);
  const [time, setTime] = useState(requestedTime);
  const [isPlaying, setIsPlaying] = useState(autoplay);
  const [isMuted, setIsMuted] = useState(false);
  const [isBuffering, setIsBuffering] = useState(false);
  const [hasOpened, setHasOpened] = useState(false);
  const [isLate, setIsLate] = useState(false);
  const [loadedUrl, setLoadedUrl] = useState('');
  const [failedUrl, setFailedUrl] = useState('');

  const parts = getFilmParts(tip, fileDuration);
  const index = findPartIndex(parts, time);
  const part = parts[index];
  const duration = parts.at(-1)?.end ?? 0;
  const isEnded = duration > 0 && time >= duration;
  const isReady = Boolean(part) && loadedUrl === part?.url;
  const isRunning = isPlaying && isFocused && isReady && !isEnded;
  const standsStill = Boolean(part && duration > 0 && isStill(part));

  const seek = (to: Ms): void => {
    const target = parts[findPartIndex(parts, to)];
    if (!target || target.url !== loadedUrl) return;
    const fileTime = toFileTime(target, to);
    awaited.current = { fileTime, since: Date.now() };
    player.current?.seek(fileTime / 1000);
  };
  const moveTo = (to: Ms): void => {
    setTime(to);
    events.onChange?.(to);
    if (!duration || to < duration) return;
    setIsPlaying(false);
    events.onEnd?.();
  };
  const goTo = (to: Ms): void => {
    const reached = Math.min(Math.max(0, to), duration);
    seek(reached);
    moveTo(reached);
  };
  const play = (): void => {
    if (isEnded) goTo(0);
    hasStarted.current = false;
    setIsPlaying(true);
    events.onPlay?.();
  };
  const pause = (): void => {
    setIsPlaying(false);
    events.onPause?.();
  };

  // A film that is one file waits to be played again; one that is put together goes on where it was.
  const wasFocused = useRef(isFocused);
  const leave = useEffectEvent(() => {
    if (isPlaying && getTipVideoUrl(tip)) pause();
  });
  useEffect(() => {
    if (wasFocused.current && !isFocused) leave();
    wasFocused.current = isFocused;
  }, [isFocused]);

  // Wherever the film stands, a file that was just opened is at its own start.
  const enterFile = useEffectEvent(() => seek(time));
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each file anew.
  useEffect(() => enterFile(), [loadedUrl]);

  // Texts and controls stay meanwhile.
  const isBetweenFiles = hasOpened && !isReady;
  useEffect(() => {
    if (!isBetweenFiles) return undefined;
    const timer = setTimeout(() => setIsLate(true), USUAL_LOADING);
    return () => {
      clearTimeout(timer);
      setIsLate(false);
    };
  }, [isBetweenFiles]);

  // The next part may lie elsewhere in the file.
  const enterPart = useEffectEvent(() => {
    const previous = parts[index - 1];
    const goesOn = previous && part && previous.url === part.url && previous.to === part.from;
    if (part && !(goesOn && !isStill(part) && time === part.start)) seek(time);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each part anew, and for one that is being trimmed.
  useEffect(() => enterPart(), [index, part?.from]);

  const tick = useEffectEvent(() => moveTo(Math.min(time + TICK, part?.end ?? 0)));
  useEffect(() => {
    if (!isRunning || !standsStill) return undefined;
    const timer = setInterval(() => tick(), TICK);
    return () => clearInterval(timer);
  }, [isRunning, standsStill]);

  const follow = useEffectEvent((requested: Ms) => {
    if (requested !== time) goTo(requested);
  });
  useEffect(() => follow(requestedTime), [requestedTime]);

  const report = (fileTime: Ms): void => {
    if (!part || standsStill || !isRunning) return;
    const { current } = awaited;
    const isOld = current && Math.abs(fileTime - current.fileTime) > TOLERANCE;
    if (isOld && Date.now() - current.since < PATIENCE) return;
    awaited.current = undefined;
    setIsBuffering(false);
    moveTo(toFilmTime(part, fileTime));
  };

  const videoProps: Omit<VideoViewProps, 'source'> = {
    ref: player,
    paused: !isRunning || standsStill,
    muted: isMuted,
    resizeMode: part?.isShownWhole ? 'contain' : 'cover',
    progressUpdateInterval: TICK,
    onLoad: (video) => {
      if (!part) return;
      setFileDuration(video.duration * 1000);
      setLoadedUrl(part.url);
      setHasOpened(true);
    },
    onProgress: ({ currentTime }) => report(currentTime * 1000),
    onBuffer: (state) => setIsBuffering(state.isBuffering),
    onPlaybackStateChanged: (state) => {
      // A browser that starts no film by itself says so before anything has played.
      if (state.isPlaying) hasStarted.current = true;
      else if (!hasStarted.current && isRunning) setIsPlaying(false);
    },
    onEnd: () => {
      if (part && !standsStill && isRunning) moveTo(part.end);
    },
    onError: () => {
      if (!part) return;
      // A file that is opened again begins at its start: it has to be sent to the moment where it broke off.
      setLoadedUrl('');
      setFailedUrl(part.url);
    },
  };
  return {
    url: part?.url,
    videoProps,
    time,
    duration,
    isPlaying,
    isMuted,
    isEnded,
    /** It has shown a picture: the file of the next part may still be on its way. */
    hasOpened,
    isBuffering: isLate || (isBuffering && isRunning && !standsStill),
    hasFailed: Boolean(part) && failedUrl === part?.url,
    retry: () => setFailedUrl(''),
    goTo,
    togglePlayPause: isPlaying ? pause : play,
    stop: () => {
      if (isPlaying) pause();
      goTo(0);
    },
    toggleMute: () => setIsMuted(!isMuted),
    moveForward: () => goTo(time + JUMP),
    moveBackward: () => goTo(time - JUMP),
    replay: play,
  };
};

export type Film = ReturnType<typeof useFilm>;
