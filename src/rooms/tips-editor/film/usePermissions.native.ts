/*
 * Starts one permission check when the calling component mounts and returns false until access is
 * granted, either by the check itself or through the modal's onValidate.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { checkPermissions } from '@/common/dialogs/permissions/askPermissions';
import { goBack } from '@/common/navigation/navigationService';
import { showPermissionModal } from '@/core/context/appContextActions';
import { useAppDispatch } from '@/core/store/hooks';
import type { Permission } from '@/platform/permissions/types';

/** Asks for what a page can't do without. Who refuses goes back. */
export const usePermissions = (permissions: readonly Permission[]): boolean => {
  const dispatch = useAppDispatch();
  const [isGranted, setIsGranted] = useState(false);
  // An effect event may be called from the effect below without being one of its dependencies, so
  // the check runs on mount and not on each render.
  const check = useEffectEvent(() =>
    checkPermissions(permissions).subscribe({
      next: (permissionsStatus) => {
        if (permissionsStatus === 'granted') setIsGranted(true);
        else
          dispatch(
            showPermissionModal({
              permissions,
              permissionsStatus,
              onValidate: () => setIsGranted(true),
              onCancel: () => goBack(),
            }),
          );
      },
      error: () => {},
    }),
  );
  useEffect(() => {
    // Unsubscribing on unmount keeps a late status from opening the modal over another page.
    const request = check();
    return () => request.unsubscribe();
  }, []);
  return isGranted;
};
