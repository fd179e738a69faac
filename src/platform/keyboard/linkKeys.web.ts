const LINK_WITHOUT_ADDRESS = '[role="link"]:not(a[href])';

const onKeyDown = (event: KeyboardEvent): void => {
  const { target } = event;
  if (event.key !== 'Enter' || event.repeat || event.isComposing) return;
  if (!(target instanceof HTMLElement && target.matches(LINK_WITHOUT_ADDRESS))) return;
  event.preventDefault();
  target.click();
};

/** A browser presses only those links by itself that have an address: the ones that stay in the app have none. */
export const letEnterPressLinks = (): (() => void) => {
  document.addEventListener('keydown', onKeyDown, true);
  return () => document.removeEventListener('keydown', onKeyDown, true);
};
