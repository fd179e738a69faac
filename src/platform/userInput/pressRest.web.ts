const REST = 350;
/** What the page's own styles take out of reach meanwhile: lists can still be scrolled. */
const MARK = 'presses-rest';
const PRESS_KEYS: ReadonlySet<string> = new Set(['Enter', ' ']);
const TYPING = 'input, textarea, select, [contenteditable="true"]';

let end: ReturnType<typeof setTimeout> | undefined;

const drop = (event: Event): void => {
  event.preventDefault();
  event.stopPropagation();
};

const dropKey = (event: KeyboardEvent): void => {
  const isTyping = event.target instanceof Element && event.target.matches(TYPING);
  if (PRESS_KEYS.has(event.key) && !isTyping) drop(event);
};

const finish = (): void => {
  end = undefined;
  document.documentElement.classList.remove(MARK);
  removeEventListener('click', drop, true);
  removeEventListener('keydown', dropKey, true);
};

/**
 * For a moment nothing takes a press. Call it when something new has come under the finger: the second press of a double
 * one was never meant for it.
 */
export const restPresses = (): void => {
  clearTimeout(end);
  end = setTimeout(finish, REST);
  document.documentElement.classList.add(MARK);
  addEventListener('click', drop, true);
  addEventListener('keydown', dropKey, true);
};
