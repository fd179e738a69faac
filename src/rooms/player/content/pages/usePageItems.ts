/*
 * Keeps the place in a row of items and tells the surrounding page whether the last one was
 * reached.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { ContentPageProps } from '../contentPageProps';

type ItemCallbacks = Pick<ContentPageProps, 'onAllContentSeen' | 'onNavigateNextInnerContent'>;

/** A page with several items to go through: Next shows the next one, until all were seen. */
export const usePageItems = (count: number, callbacks: ItemCallbacks) => {
  const [position, setPosition] = useState(0);
  const [furthest, setFurthest] = useState(0);
  // Going back from item 3 to item 1 leaves this at 3, so what was seen stays seen.
  if (position > furthest) setFurthest(position);
  // Positions count from 0: of 3 items the last is 2. A single item is seen at once.
  const isAllSeen = furthest >= count - 1;

  const register = useEffectEvent(() =>
    callbacks.onNavigateNextInnerContent(() => setPosition((current) => Math.min(count - 1, current + 1))),
  );
  useEffect(() => register(), []);

  const report = useEffectEvent((isSeen: boolean) => callbacks.onAllContentSeen(isSeen));
  useEffect(() => report(isAllSeen), [isAllSeen]);

  return { position, setPosition };
};
