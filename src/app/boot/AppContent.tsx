import { lazy, Suspense } from 'react';
import { GlobalLoadingBar } from '@/app/page/GlobalLoadingBar';
import { RootNavigator } from '@/app/RootNavigator';
import { DesignSystemProvider } from '@/design-system/provider/DesignSystemProvider';
import { getCurrentPortal } from '@/modals/portals/modalSelectors';
import { isUserLogged } from '@/model/user/users';
import { useAppSelector } from '@/store/hooks';
import type { AppState } from '@/store/state/AppState';

const GlobalModalHost = lazy(() => import('@/modals/GlobalModalHost'));

const mayNeedModals = (state: AppState): boolean => isUserLogged(state) || getCurrentPortal(state) !== null;

/** The screens, and over them what concerns the whole app. */
export default function AppContent() {
  const hasModals = useAppSelector(mayNeedModals);
  return (
    <DesignSystemProvider>
      <RootNavigator />
      <GlobalLoadingBar />
      {hasModals && (
        <Suspense fallback={null}>
          <GlobalModalHost />
        </Suspense>
      )}
    </DesignSystemProvider>
  );
}
