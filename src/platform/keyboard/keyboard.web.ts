const TYPING = 'input, textarea, select, [contenteditable="true"]';
const PRESSABLE =
  'button, a[href], [role="button"], [role="link"], [role="radio"], [role="checkbox"], [role="tab"]';

const CHOICE = '[role="radio"], [role="checkbox"]';

/** The choice that was clicked last, as long as the keyboard has not moved on from it. */
let clickedChoice: Element | null = null;
let isWatching = false;

const watchClicks = (): void => {
  if (isWatching) return;
  isWatching = true;
  document.addEventListener(
    'pointerdown',
    ({ target }) => {
      clickedChoice = target instanceof Element ? target.closest(CHOICE) : null;
    },
    true,
  );
  document.addEventListener('focusin', ({ target }) => {
    if (target !== clickedChoice) clickedChoice = null;
  });
};

const isScrolled = (overflow: string): boolean => overflow === 'auto' || overflow === 'scroll';

/** A wide table or a long text that has the focus moves under these keys. */
const movesUnder = (key: string, element: Element): boolean => {
  if (!key.startsWith('Arrow') || element === document.body) return false;
  const { overflowX, overflowY } = getComputedStyle(element);
  return /Left|Right/.test(key)
    ? isScrolled(overflowX) && element.scrollWidth > element.clientWidth
    : isScrolled(overflowY) && element.scrollHeight > element.clientHeight;
};

/** Views are elements here. */
export const hasFocusWithin = (view: unknown): boolean =>
  view instanceof Element && view.contains(document.activeElement);

/** A field with one line, whose Enter means "go on". All other fields have their keys for themselves. */
const GOES_ON = 'input[data-enter-goes-on]';

/**
 * Calls `listener` for each key that nothing on the page takes for itself: a field takes all, and a button reached with
 * the keyboard takes Enter and Space. One that was only clicked does not hold them back.
 */
export const subscribeToKeys = (listener: (key: string) => void): (() => void) => {
  const onKeyDown = (event: KeyboardEvent): void => {
    if (
      event.defaultPrevented ||
      event.repeat ||
      event.ctrlKey ||
      event.metaKey ||
      event.altKey ||
      event.isComposing
    )
      return;
    const target = event.target instanceof Element ? event.target : undefined;
    // The page behind an open dialog hears nothing.
    if (target?.closest('[aria-modal="true"]')) return;
    if (target?.matches(TYPING)) return;
    if (target && movesUnder(event.key, target)) return;
    const isPress = event.key === 'Enter' || event.key === ' ';
    if (isPress && target?.matches(PRESSABLE) && target.matches(':focus-visible')) return;
    listener(event.key);
  };
  /** Enter goes on with what was clicked or typed. The choice itself would hear it first, and be taken back. */
  const goOnFromClick = (event: KeyboardEvent): void => {
    const isFromField = event.target instanceof Element && event.target.matches(GOES_ON);
    const isFromClick = clickedChoice !== null && event.target === clickedChoice;
    if (event.key !== 'Enter' || event.repeat || event.isComposing || !(isFromClick || isFromField)) return;
    event.preventDefault();
    event.stopPropagation();
    listener(event.key);
  };
  watchClicks();
  document.addEventListener('keydown', goOnFromClick, true);
  document.addEventListener('keydown', onKeyDown);
  return () => {
    document.removeEventListener('keydown', goOnFromClick, true);
    document.removeEventListener('keydown', onKeyDown);
  };
};
