import { useEffect, useEffectEvent } from 'react';
import { changeIsUsingMedia } from '@/core/context/appContextActions';
import { useAppDispatch } from '@/core/store/hooks';

interface Voice {
  readonly giveWay: () => void;
}

/** All that plays. */
const voices = new Set<Voice>();

export const isAnythingHeard = (): boolean => voices.size > 0;

/**
 * One plays at a time: whoever starts makes the others give way. While anything plays nobody counts as idle, and the
 * sound behind a chapter is silent.
 */
export const useVoice = (isPlaying: boolean, onGiveWay: () => void): void => {
  const dispatch = useAppDispatch();
  const giveWay = useEffectEvent(onGiveWay);
  useEffect(() => {
    if (!isPlaying) return undefined;
    const voice: Voice = { giveWay: () => giveWay() };
    for (const other of voices) other.giveWay();
    voices.add(voice);
    dispatch(changeIsUsingMedia(true));
    return () => {
      voices.delete(voice);
      dispatch(changeIsUsingMedia(voices.size > 0));
    };
  }, [dispatch, isPlaying]);
};
