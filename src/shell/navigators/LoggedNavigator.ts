import { useEffect } from 'react';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { loadOtherTexts } from '@/core/language/initI18n';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import { subscribeToUserInput } from '@/platform/userInput/userInput';

/** All of the signed-in app is a download of its own: the login screen does not wait for it. */
export const LoggedNavigator = lazyScreen(async () => {
  const [screen] = await Promise.all([import('./DrawerLoggedNavigator'), loadOtherTexts()]);
  return screen;
});

/**
 * Fetches the other texts behind the first screen, and the signed-in app while somebody still types who they are, so that
 * home follows the sign-in at once.
 */
export const useLoggedNavigatorAhead = (): void => {
  useEffect(
    () =>
      afterInteractions(() => {
        loadOtherTexts().catch(() => {});
      }),
    [],
  );
  useEffect(() => {
    const stop = subscribeToUserInput(() => {
      stop();
      afterInteractions(() => {
        // What fails here is fetched again when it is shown.
        LoggedNavigator.preload().catch(() => {});
      });
    });
    return stop;
  }, []);
};
