import type { ViewInstance } from 'react-native';
import { focusView } from '@/design-system/accessibility/screenReader';

const INTERVAL = 100;
/** The menu that led here has slid away by then, and what takes the focus by itself has it. */
const REST = 800;
/** A screen may have to be downloaded first, and its title with what it shows. */
const LONGEST_WAIT = 10_000;

const isSeen = (element: Element): boolean =>
  !element.closest('[inert]') && element.checkVisibility({ visibilityProperty: true });

/** The title of the screen on top. Dialogs have names of their own. */
const findTitle = (): HTMLElement | undefined =>
  [...document.querySelectorAll<HTMLElement>('h1')].find(
    (heading) => heading.textContent?.trim() && !heading.closest('[role=dialog]') && isSeen(heading),
  );

/** It went with the screen that was left. Whoever writes in a field, or is back at what they pressed, stays there. */
const isFocusLost = (): boolean => {
  const focused = document.activeElement;
  return !focused || focused === document.body || !isSeen(focused);
};

const focusTitle = (title: HTMLElement): void => {
  // It takes the focus so that it is read, not to be pressed.
  title.style.outline = 'none';
  focusView(title as unknown as ViewInstance);
};

const names = { screen: '', app: '' };

const namePage = (change: Partial<typeof names>): void => {
  Object.assign(names, change);
  // The sign-in is headed by the app's name.
  document.title = [...new Set([names.screen, names.app])].filter(Boolean).join(' – ');
};

export const nameApp = (app: string): void => namePage({ app });

let timer: ReturnType<typeof setInterval> | undefined;
/** Until somebody acts, a screen comes because the page was opened: the first Tab belongs to the page's beginning. */
let hasActed = false;
const noteAct = (): void => {
  hasActed = true;
};
for (const act of ['pointerdown', 'keydown'])
  document.addEventListener(act, noteAct, { capture: true, once: true });

/** Names the page after the screen that has come, and takes keyboard and screen reader to the screen's title. */
export const followScreenTitle = (): void => {
  const start = Date.now();
  clearInterval(timer);
  timer = setInterval(() => {
    const title = findTitle();
    const waited = Date.now() - start;
    if (title || waited > LONGEST_WAIT) namePage({ screen: title?.textContent?.trim() ?? '' });
    if (title && hasActed && isFocusLost()) focusTitle(title);
    if (waited > (title ? REST : LONGEST_WAIT)) clearInterval(timer);
  }, INTERVAL);
};
