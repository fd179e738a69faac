import { lazy, type ReactElement, Suspense, useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import type { AppCreationParams } from '@/core/context/build/types';
import { allowRotation } from '@/core/context/screenSizes';
import { initApiClient } from '@/core/store/request/apiClient';
import type { AppStore } from '@/core/store/store';
import { insist } from '@/helpers/insist';
import { keepLight } from '@/platform/appearance';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { takeKeptFonts } from '@/platform/fonts';
import { lockToPortrait } from '@/platform/orientation';
import { getPagePath } from '@/platform/pageAddress/pageAddress';
import { watchWayBack } from '@/platform/wayBack/wayBack';
import { BootLoader } from './BootLoader';
import { bootApp } from './bootApp';

watchWayBack();

const fetchContent = () => insist(() => import('./AppContent'));
const AppContent = lazy(fetchContent);

// The condition stands here as it is, so that the bundler leaves the page out of what customers get.
const ControlsPage =
  process.env.NODE_ENV !== 'production' || process.env.EXPO_PUBLIC_CONTROLS_PAGE
    ? lazy(() => import('@/shell/catalogue/ControlsPage'))
    : undefined;

interface MainAppProps {
  readonly parameters: AppCreationParams;
  readonly onBooted?: () => void;
}

/** Shows the loader until the boot has come to its end, then the app. A failed boot is reported. */
const MainApp = ({ parameters, onBooted }: MainAppProps) => {
  const [store, setStore] = useState<AppStore>();

  useEffect(() => {
    // It comes while the device is read.
    void fetchContent();
    const boot = bootApp(parameters).subscribe({
      next: (bootedStore) => {
        setStore(bootedStore);
        onBooted?.();
      },
      error: (error: unknown) => captureException(error),
    });
    return () => boot.unsubscribe();
  }, [parameters, onBooted]);

  const loader = <BootLoader loaderColor={parameters.loaderColor} />;
  if (!store) return loader;
  const Screen = ControlsPage && getPagePath() === '/controls' ? ControlsPage : AppContent;
  return (
    <Provider store={store}>
      <Suspense fallback={loader}>
        <Screen />
      </Suspense>
    </Provider>
  );
};

/** Builds the root component of one organisation's app. */
export const buildMainAppComponent = (parameters: AppCreationParams, onBooted?: () => void) => {
  if (!allowRotation()) {
    lockToPortrait().catch(() => {
      // A device that cannot be locked turns as its user likes.
    });
  }
  keepLight();
  takeKeptFonts();
  initApiClient(parameters);
  return (): ReactElement => <MainApp parameters={parameters} onBooted={onBooted} />;
};
