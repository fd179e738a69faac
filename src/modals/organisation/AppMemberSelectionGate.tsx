import { type ReactNode, useEffect, useRef } from 'react';
import { goToUrl } from '@/app/navigation/navigationService';
import { mustPickParentMember } from '@/config/memberConfig';
import { hidePortal, PORTALS, showPortal } from '@/modals/portals/portals';
import { getPageAddress } from '@/platform/pageAddress/pageAddress';
import { onNextFrame } from '@/platform/scheduler/scheduler';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** A user of several organisations says first which one to work for, and is then where they wanted to go. */
export const AppMemberSelectionGate = ({ children }: { readonly children: ReactNode }) => {
  const dispatch = useAppDispatch();
  const mustPick = useAppSelector(mustPickParentMember);
  const wantedAddress = useRef<string>(undefined);

  useEffect(() => {
    const hide = () => dispatch(hidePortal(PORTALS.APP_MEMBER_SELECTION));
    if (mustPick) {
      wantedAddress.current = getPageAddress();
      dispatch(showPortal(PORTALS.APP_MEMBER_SELECTION, { onClose: hide }));
      return;
    }
    hide();
    // The screens were not there meanwhile, and forgot which of them an address had asked for.
    const address = wantedAddress.current;
    wantedAddress.current = undefined;
    if (address?.includes('/logged/')) onNextFrame(() => goToUrl(address));
  }, [mustPick, dispatch]);

  return mustPick ? null : children;
};
