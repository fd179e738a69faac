/*
 * Runs a share from 0 to 1 on animation frames, measured by the clock so that slow frames do not
 * make it longer; with reduced motion it starts at 1 and schedules nothing.
 */
import { useEffect, useState } from 'react';
import { isMotionReduced } from '@/platform/reducedMotion/reducedMotion';

const DURATION = 900;

/**
 * Fast at first, then slower: halfway through the time the share is already 1 - 0.5 ** 3 = 0.875.
 */
const slowDown = (share: number): number => 1 - (1 - share) ** 3;

/** Plays a result: goes from 0 to 1 while the learner looks at it. */
export const useCountUp = (delay = 0): number => {
  const [share, setShare] = useState(() => (isMotionReduced() ? 1 : 0));
  useEffect(() => {
    if (isMotionReduced()) return undefined;
    const start = Date.now() + delay;
    // Each step stores its new request here, so the cleanup cancels the pending one.
    let frame = requestAnimationFrame(function step() {
      const elapsed = Math.min(1, Math.max(0, (Date.now() - start) / DURATION));
      setShare(slowDown(elapsed));
      if (elapsed < 1) frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [delay]);
  return share;
};
