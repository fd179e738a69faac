import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useLineReturn } from '@/common/page/useLineReturn';
import type { Ms } from '@/core/model/records/common';
import { hasLine } from '@/core/store/request/line';
import type { Player } from '@/platform/video/types';
import { useMediaSource } from './useMediaSource';

/** A copy on the device needs no line: what troubled its player may have passed. */
const REST: Ms = 2000;

type Trouble = 'left' | 'line' | 'copy' | undefined;

interface OpenFileOptions {
  readonly player: Player | undefined;
  readonly url: string;
  /** Phones take the means to play away from an app that is left: that is no fault of the file. */
  readonly isInFront: boolean;
}

/**
 * Opens a file in a player. What fails is opened again when the line is back; with a line its next source takes its place,
 * in the same player.
 */
export const useOpenFile = ({ player, url, isInFront }: OpenFileOptions) => {
  const media = useMediaSource(url);
  const { opening, source } = media;
  const current = useRef(opening);
  const [loaded, setLoaded] = useState<{ readonly opening: object }>();
  const [trouble, setTrouble] = useState<Trouble>();

  useEffect(() => {
    current.current = opening;
    if (player && source) player.open(source);
  }, [player, opening, source]);

  const retry = (): void => {
    setTrouble(undefined);
    media.retry();
  };
  const tryAgain = useEffectEvent(retry);
  useLineReturn(trouble === 'line', retry);
  const isResting = trouble === 'copy';
  useEffect(() => {
    if (!isResting) return undefined;
    const timer = setTimeout(() => tryAgain(), REST);
    return () => clearTimeout(timer);
  }, [isResting]);
  const hasReturned = trouble === 'left' && isInFront;
  useEffect(() => {
    if (hasReturned) tryAgain();
  }, [hasReturned]);

  const noteFailed = async (): Promise<void> => {
    setLoaded(undefined);
    if (!isInFront) {
      setTrouble('left');
      return;
    }
    const isLineThere = await hasLine();
    if (current.current !== opening) return;
    if (isLineThere) media.noteFailed();
    else setTrouble(source === url ? 'line' : 'copy');
  };
  return {
    /** Another one each time that a file has loaded: it stands at its beginning then. */
    loaded: loaded?.opening === opening ? loaded : undefined,
    noteLoaded: () => {
      setLoaded({ opening });
      media.noteLoaded();
    },
    noteFailed,
    isWaitingForLine: trouble === 'line',
    /** There is a line, and nothing that could be played. */
    isLost: Boolean(url) && !source,
    retry,
  };
};
