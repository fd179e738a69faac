import { RootNavigator } from '@/app/RootNavigator';
import { DesignSystemProvider } from '@/design-system/provider/DesignSystemProvider';
import { CoverableScreens } from '@/modals/CoverableScreens';
import { GlobalModalHost } from '@/modals/GlobalModalHost';

/** The screens, and over them what concerns the whole app. */
export default function AppContent() {
  return (
    <DesignSystemProvider>
      <CoverableScreens>
        <RootNavigator />
      </CoverableScreens>
      <GlobalModalHost />
    </DesignSystemProvider>
  );
}
