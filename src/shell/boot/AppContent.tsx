import { DesignSystemProvider } from '@/design-system/provider/DesignSystemProvider';
import { CoverableScreens } from '@/shell/modals/CoverableScreens';
import { GlobalModalHost } from '@/shell/modals/GlobalModalHost';
import { RootNavigator } from '@/shell/RootNavigator';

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
