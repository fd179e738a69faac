/** Learning systems of any address may host the app. They get figures of progress, never anything secret. */
export const postToHostingPage = (message: unknown): void => window.parent.postMessage(message, '*');

/** Closes the window that the app runs in, whichever of them the learning system has opened for it. */
export const closeHostedPage = (): void => {
  const attempts = [
    () => window.close(),
    () => window.parent.close(),
    () => (window.parent as Window & { readonly window?: Window }).window?.close(),
  ];
  for (const attempt of attempts) {
    try {
      attempt();
    } catch {
      // A browser lets a page close only what scripts have opened.
    }
  }
};
