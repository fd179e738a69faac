let last: HTMLElement | undefined;

const note = ({ target }: FocusEvent): void => {
  // Only scripts put the focus on the others: titles of screens, dialogs, veils.
  const isControl = target instanceof HTMLElement && target.tabIndex >= 0;
  if (isControl && !target.closest('[aria-modal="true"]')) last = target;
};

/** People leave a control by pressing beside it. A page that is covered takes the focus away from its own. */
const forget = ({ target, relatedTarget }: FocusEvent): void => {
  const isTakenAway = target instanceof Element && (!target.isConnected || target.closest('[inert]'));
  if (!relatedTarget && !isTakenAway && document.hasFocus()) last = undefined;
};

document.addEventListener('focusin', note);
document.addEventListener('focusout', forget);

/** The control of the page that lost its focus without anybody's doing, because something covers it now. */
export const getLostFocus = (): HTMLElement | undefined => (last?.isConnected ? last : undefined);
