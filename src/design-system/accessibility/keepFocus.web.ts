/** An element that is moved in the page loses the focus. Call the result when it stands in its new place. */
export const keepFocus = (): (() => void) => {
  const focused = document.activeElement;
  return () => {
    if (focused instanceof HTMLElement) focused.focus();
  };
};
