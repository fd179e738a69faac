import type { UserRecord } from '@/core/model/records/people';
import { useAppDispatch } from '@/core/store/hooks';
import type { RequestThunk } from '@/core/store/request/requestAction';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { captureException } from '@/platform/crashReporting/crashReporting';

/** The switch has moved already when the request leaves: only a failure is worth a word. */
export const useUserChange = () => {
  const dispatch = useAppDispatch();
  return (change: RequestThunk<UserRecord>): void => {
    dispatch(change).subscribe({
      error: (failure) => {
        captureException(failure);
        defaultErrorToast();
      },
    });
  };
};
