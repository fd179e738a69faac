/*
 * Stacks the layers of the running app. The modal host follows the screens and so lies above them;
 * the sign-out cover stands outside the failure boundary and survives a failure caught there.
 */
import { FailureBoundary } from '@/common/navigation/FailureBoundary';
import { SigningOutCover } from '@/common/session/SigningOutCover';
import { DesignSystemProvider } from '@/design-system/provider/DesignSystemProvider';
import { CoverableScreens } from '@/shell/modals/CoverableScreens';
import { GlobalModalHost } from '@/shell/modals/GlobalModalHost';
import { RootNavigator } from '@/shell/RootNavigator';

/** The screens, and over them what concerns the whole app. */
export default function AppContent() {
  return (
    <DesignSystemProvider>
      <FailureBoundary>
        <CoverableScreens>
          <RootNavigator />
        </CoverableScreens>
        <GlobalModalHost />
      </FailureBoundary>
      <SigningOutCover />
    </DesignSystemProvider>
  );
}
