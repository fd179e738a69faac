import { beginRest } from './restTime';

/** What the page's own styles take out of reach meanwhile: lists can still be scrolled. */
const MARK = 'presses-rest';
const PRESS_KEYS: ReadonlySet<string> = new Set(['Enter', ' ']);
const TYPING = 'input, textarea, select, [contenteditable="true"]';

let end: ReturnType<typeof setTimeout> | undefined;

const drop = (event: Event): void => {
  event.preventDefault();
  event.stopPropagation();
};

const isTyping = ({ target }: Event): boolean => target instanceof Element && target.matches(TYPING);

/** Else the second press of a double click, which finds nothing to press, marks all the text of what has come. */
const dropMark = (event: MouseEvent): void => {
  if (event.detail > 1 && !isTyping(event)) event.preventDefault();
};

const dropKey = (event: KeyboardEvent): void => {
  if (PRESS_KEYS.has(event.key) && !isTyping(event)) drop(event);
};

const finish = (): void => {
  end = undefined;
  document.documentElement.classList.remove(MARK);
  removeEventListener('click', drop, true);
  removeEventListener('mousedown', dropMark, true);
  removeEventListener('keydown', dropKey, true);
};

/**
 * For a moment nothing takes a press. Call it when something new has come under the finger: the second press of a double
 * one was never meant for it.
 */
export const restPresses = (): void => {
  clearTimeout(end);
  end = setTimeout(finish, beginRest());
  document.documentElement.classList.add(MARK);
  addEventListener('click', drop, true);
  addEventListener('mousedown', dropMark, true);
  addEventListener('keydown', dropKey, true);
};
