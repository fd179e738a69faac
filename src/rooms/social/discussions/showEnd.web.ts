import type { ViewInstance } from 'react-native';

/** Clear of the edge, and of the round button that lies over the feed's corner. */
const ROOM = 24;
const ROUND_BUTTON = 88;

const scrolls = (element: Element): boolean => /auto|scroll/.test(getComputedStyle(element).overflowY);

/** Scrolls on until the lower end of a view is in sight. */
export const showEnd = (view: ViewInstance | null): void => {
  const element = view as unknown as HTMLElement | null;
  let list = element?.parentElement;
  while (list && !scrolls(list)) list = list.parentElement;
  if (!element || !list) return;
  const { bottom } = list.getBoundingClientRect();
  // Where the list goes down to the window's edge, the button may lie over it.
  const room = bottom >= window.innerHeight - ROOM ? ROUND_BUTTON : ROOM;
  list.scrollTop += Math.max(0, element.getBoundingClientRect().bottom + room - bottom);
};
