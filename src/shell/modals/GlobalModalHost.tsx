import { getCurrentPortal } from '@/common/dialogs/portals/modalSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { GLOBAL_MODALS, getCurrentModal } from './globalModals';

/** Shows one modal over the whole app: what the device asks first, then what screens raised. */
export const GlobalModalHost = () => {
  const name = useAppSelector(getCurrentModal);
  const portal = useAppSelector(getCurrentPortal);
  if (!name) return null;
  const Modal = GLOBAL_MODALS[name];
  return <Modal {...(portal?.type === name && portal.props)} />;
};
