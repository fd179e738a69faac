/** Those that stay in the app have no address, and a browser presses none of them by itself. */
const LINK_WITHOUT_ADDRESS = '[role="link"]:not(a[href])';

/** Browsers press those of their own with the space bar, and none of ours. */
const SPACE_PRESSES = ['checkbox', 'radio', 'switch', 'tab', 'option']
  .map((role) => `[role="${role}"]`)
  .join();

const GROUPS = { '[role="radio"]': '[role="radiogroup"]', '[role="tab"]': '[role="tablist"]' };

/** What an arrow leads to, in a group that is read from left to right. */
const STEPS: Readonly<Record<string, number>> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

const SIDEWAYS: ReadonlySet<string> = new Set(['ArrowLeft', 'ArrowRight']);

const findNeighbour = (element: HTMLElement, key: string): HTMLElement | undefined => {
  const step = STEPS[key];
  const kind = Object.entries(GROUPS).find(([member]) => element.matches(member));
  const group = kind && element.closest<HTMLElement>(kind[1]);
  if (!step || !group) return undefined;
  const members = [...group.querySelectorAll<HTMLElement>(kind[0])].filter(
    (member) => !member.matches(':disabled, [aria-disabled="true"]'),
  );
  const isMirrored = SIDEWAYS.has(key) && getComputedStyle(group).direction === 'rtl';
  const index = members.indexOf(element) + (isMirrored ? -step : step);
  return members.at(index % members.length);
};

const onKeyDown = (event: KeyboardEvent): void => {
  const { target, key } = event;
  if (!(target instanceof HTMLElement) || event.isComposing || event.ctrlKey || event.metaKey || event.altKey)
    return;
  if (key === 'Enter' && !event.repeat && target.matches(LINK_WITHOUT_ADDRESS)) {
    event.preventDefault();
    target.click();
    return;
  }
  if (key === ' ' && target.matches(SPACE_PRESSES)) {
    // Else the page scrolls, and a lesson takes the key for its own.
    event.preventDefault();
    event.stopPropagation();
    if (!event.repeat) target.click();
    return;
  }
  const neighbour = findNeighbour(target, key);
  if (!neighbour) return;
  event.preventDefault();
  // In a lesson an arrow that nobody took leads to the next page.
  event.stopPropagation();
  neighbour.focus();
};

/**
 * Browsers leave what the keyboard reaches where it is, if as much as a corner of it shows. A dialog, which only scripts
 * put the focus on, is still on its way in: to scroll there would move the whole app.
 */
const showWhole = ({ target }: FocusEvent): void => {
  if (target instanceof HTMLElement && target.tabIndex >= 0 && target.matches(':focus-visible'))
    target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
};

/** Gives the keys the meaning that people expect of a link, of choices, switches and tabs. */
export const handleRoleKeys = (): (() => void) => {
  document.addEventListener('keydown', onKeyDown, true);
  document.addEventListener('focusin', showWhole);
  return () => {
    document.removeEventListener('keydown', onKeyDown, true);
    document.removeEventListener('focusin', showWhole);
  };
};
