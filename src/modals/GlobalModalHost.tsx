import { useEffect } from 'react';
import { isUserLogged } from '@/model/user/users';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import { useAppSelector } from '@/store/hooks';
import { GLOBAL_MODALS, getCurrentModal, preloadUrgentModals } from './globalModals';
import { getCurrentPortal } from './portals/modalSelectors';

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
