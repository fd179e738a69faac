import { defaultErrorToast } from '@/design-system/toasts/toasts';
import type { UserRecord } from '@/model/records/people';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { useAppDispatch } from '@/store/hooks';
import type { RequestThunk } from '@/store/request/requestAction';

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
