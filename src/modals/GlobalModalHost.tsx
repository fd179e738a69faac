import type { ComponentType } from 'react';
import { useAppSelector } from '@/store/hooks';
import { ConfirmModal, DeletionModal } from './dialogs/BaseConfirmModal';
import { AppMemberSelectionWithProps } from './organisation/AppMemberSelection';
import { canShowChooseDeviceTypePortal, getCurrentPortal } from './portals/modalSelectors';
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

/** Shows one modal over the whole app: what the device asks first, then what screens raised. */
export default function GlobalModalHost() {
  const { showNeedLoginModal, showIdentityCheckModal } = useAppSelector((state) => state.appContextNatif);
  const mustChooseDeviceType = useAppSelector(canShowChooseDeviceTypePortal);
  const portal = useAppSelector(getCurrentPortal);

  if (showNeedLoginModal) return <NeedLoginModal />;
  if (showIdentityCheckModal) return <CheckIdentityModal />;
  if (mustChooseDeviceType) return <ChooseDeviceTypeModal />;
  const Modal = portal && portalComponents[portal.type];
  return Modal ? <Modal {...portal.props} /> : null;
}
