import { type ReactNode, useEffect, useRef } from 'react';
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { goToUrl } from '@/common/navigation/navigationService';
import { mustPickParentMember } from '@/core/context/configuration/memberConfig';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getPageAddress } from '@/platform/pageAddress/pageAddress';
import { onNextFrame } from '@/platform/scheduler/scheduler';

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
    if (address?.includes('/logged/')) onNextFrame(() => dispatch(goToUrl(address)));
  }, [mustPick, dispatch]);

  return mustPick ? null : children;
};
