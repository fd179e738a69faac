import { useEffect, useEffectEvent, useState } from 'react';
import type { Tip } from '@/core/model/records/tips';
import { getTipNotionLectureTime } from '@/core/model/tip/getters';

/**
 * After a film the learner has the time to read what is written under it, then the next page comes by itself. Who plays
 * the film again or turns the page is not interrupted.
 */
export const useReadingTime = (tip: Tip, isOnFilm: boolean, goOn: () => void) => {
  const [isReading, setIsReading] = useState(false);
  const duration = getTipNotionLectureTime(tip) * 1000;
  const finish = useEffectEvent(() => {
    setIsReading(false);
    goOn();
  });
  useEffect(() => {
    if (!isReading) return undefined;
    if (!isOnFilm) {
      setIsReading(false);
      return undefined;
    }
    const timer = setTimeout(() => finish(), duration);
    return () => clearTimeout(timer);
  }, [isReading, isOnFilm, duration]);
  return { startReading: () => setIsReading(true), stopReading: () => setIsReading(false) };
};
