/**
 * Takes the browser's bars away, where it lets a page do that. Its own way out of that, mostly the Escape key, is heard by
 * nobody else. The function given brings the bars back.
 */
export const takeWholeScreen = (onLeave: () => void): (() => void) => {
  const follow = (): void => {
    if (!document.fullscreenElement) onLeave();
  };
  document.documentElement.requestFullscreen?.().then(
    () => document.addEventListener('fullscreenchange', follow),
    () => {},
  );
  return () => {
    document.removeEventListener('fullscreenchange', follow);
    if (document.fullscreenElement) document.exitFullscreen().catch(() => {});
  };
};
