import { type ComponentType, type PropsWithChildren, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { toggleCgusDisplay } from '@/app/context/appContextActions';
import { getCurrentOwnerMemberId } from '@/app/context/appContextSelectors';
import { Cgu } from '@/auth/terms/Cgu';
import { AccountValidation } from '@/auth/validation/AccountValidation';
import {
  doesUserNeedAccountValidation,
  hasBypassValidationIntegrationType,
} from '@/auth/validation/accountValidationSelectors';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { isUserLogged } from '@/model/user/users';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { AppState } from '@/store/state/AppState';
import { ConfirmModal, DeletionModal } from './dialogs/BaseConfirmModal';
import { AppMemberSelectionWithProps } from './organisation/AppMemberSelection';
import { canShowChooseDeviceTypePortal, canShowTosPortal, getCurrentPortal } from './portals/modalSelectors';
import { PORTALS } from './portals/portals';
import {
  CheckIdentityModal,
  ChooseDeviceTypeModal,
  NeedLoginModal,
} from './shared-device/SharedDeviceModals';

const portalComponents: Readonly<Record<string, ComponentType>> = {
  [PORTALS.APP_MEMBER_SELECTION]: AppMemberSelectionWithProps,
  [PORTALS.CONFIRM_MODAL]: ConfirmModal,
  [PORTALS.DELETION_MODAL]: DeletionModal,
};

const areTermsDue = (state: AppState): boolean =>
  !hasBypassValidationIntegrationType(state) &&
  canShowTosPortal(state) &&
  Boolean(getCurrentOwnerMemberId(state));

const mustValidateAccount = (state: AppState): boolean =>
  doesUserNeedAccountValidation(state) && isUserLogged(state);

/** Nothing behind it can be reached until it is gone. */
const WholeWindow = ({ children }: PropsWithChildren) => {
  const page = useRef<View>(null);
  useDialogLayer(page, undefined);
  return (
    <View ref={page} tabIndex={-1} role="dialog" aria-modal style={styles.page}>
      {children}
    </View>
  );
};

/** Terms to accept, an account to prove, or terms to read again: each takes the whole window. */
const useAccountPage = () => {
  const dispatch = useAppDispatch();
  const areDue = useAppSelector(areTermsDue);
  const needsValidation = useAppSelector(mustValidateAccount);
  const isReading = useAppSelector(({ appContext }) => appContext.displayCgus);
  if (areDue || needsValidation)
    return <AccountValidation needsCGUValidation={areDue} needsAccountValidation={needsValidation} />;
  return isReading ? (
    <Cgu readonly cguAreAccepted onCguRefused={() => dispatch(toggleCgusDisplay())} />
  ) : null;
};

/** Shows one modal over the whole app: what the device asks first, then what screens raised. */
export default function GlobalModalHost() {
  const { showNeedLoginModal, showIdentityCheckModal } = useAppSelector((state) => state.appContextNatif);
  const mustChooseDeviceType = useAppSelector(canShowChooseDeviceTypePortal);
  const accountPage = useAccountPage();
  const portal = useAppSelector(getCurrentPortal);

  if (showNeedLoginModal) return <NeedLoginModal />;
  if (showIdentityCheckModal) return <CheckIdentityModal />;
  if (mustChooseDeviceType) return <ChooseDeviceTypeModal />;
  if (accountPage) return <WholeWindow>{accountPage}</WholeWindow>;
  const Modal = portal && portalComponents[portal.type];
  return Modal ? <Modal {...portal.props} /> : null;
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, zIndex: 10, backgroundColor: 'white' },
});
