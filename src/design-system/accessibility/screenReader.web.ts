import type { ViewInstance } from 'react-native';

let region: HTMLElement | undefined;
let forgetting: ReturnType<typeof setTimeout> | undefined;
/** What is said in the same moment: a question, and how long there is for it. Only the last of them would be read. */
const together: string[] = [];

/** After that it would only be found by whoever reads the page to its end, as if it were still so. */
const KEPT = 10_000;

const getRegion = (): HTMLElement => {
  if (region) return region;
  region = document.createElement('div');
  region.setAttribute('role', 'status');
  region.style.cssText =
    'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';
  document.body.append(region);
  return region;
};

/** Has a text read aloud, if a screen reader runs: it reads what changes in a status region. */
export const announce = (text: string): void => {
  const status = getRegion();
  together.push(text);
  if (together.length > 1) return;
  status.textContent = '';
  // The change has to be seen apart from the region's coming and from the same text before.
  setTimeout(() => {
    status.textContent = together.splice(0).join('. ');
  }, 50);
  clearTimeout(forgetting);
  forgetting = setTimeout(() => {
    status.textContent = '';
  }, KEPT);
};

/** Moves the keyboard focus to a view, which screen readers follow. */
export const focusView = (view: ViewInstance | null): void => {
  const element = view as unknown as HTMLElement | null;
  if (!element) return;
  // Whoever writes in a dialog goes on doing so, whatever comes below it.
  const dialog = document.activeElement?.closest('[aria-modal="true"]');
  if (dialog && !dialog.contains(element)) return;
  if (!element.hasAttribute('tabindex')) element.setAttribute('tabindex', '-1');
  element.focus();
};
