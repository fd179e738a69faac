import { type ReactNode, useEffect } from 'react';
import { mustPickParentMember } from '@/config/memberConfig';
import { hidePortal, PORTALS, showPortal } from '@/modals/portals/portals';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** A user of several organisations says first which one to work for. */
export const AppMemberSelectionGate = ({ children }: { readonly children: ReactNode }) => {
  const dispatch = useAppDispatch();
  const mustPick = useAppSelector(mustPickParentMember);

  useEffect(() => {
    const hide = () => dispatch(hidePortal(PORTALS.APP_MEMBER_SELECTION));
    if (mustPick) dispatch(showPortal(PORTALS.APP_MEMBER_SELECTION, { onClose: hide }));
    else hide();
  }, [mustPick, dispatch]);

  return mustPick ? null : children;
};
