import { useEffect } from 'react';
import { getCurrentPortal } from '@/common/dialogs/portals/modalSelectors';
import { isUserLogged } from '@/core/model/user/users';
import { useAppSelector } from '@/core/store/hooks';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import { GLOBAL_MODALS, getCurrentModal, preloadUrgentModals } from './globalModals';

/** Shows one modal over the whole app: what the device asks first, then what screens raised. */
export const GlobalModalHost = () => {
  const name = useAppSelector(getCurrentModal);
  const portal = useAppSelector(getCurrentPortal);
  const isLogged = useAppSelector(isUserLogged);

  useEffect(() => (isLogged ? afterInteractions(preloadUrgentModals) : undefined), [isLogged]);

  if (!name) return null;
  const Modal = GLOBAL_MODALS[name];
  return <Modal {...(portal?.type === name && portal.props)} />;
};
