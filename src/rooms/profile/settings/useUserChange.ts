import type { Observable } from 'rxjs';
import { useAppDispatch } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { captureException } from '@/platform/crashReporting/crashReporting';

/** The switch has moved already when the request leaves: only a refusal is worth a word, and takes it back. */
export const useUserChange = () => {
  const dispatch = useAppDispatch();
  return (change: Thunk<Observable<unknown>>): void => {
    dispatch(change).subscribe({
      error: (failure) => {
        captureException(failure);
        defaultErrorToast();
      },
    });
  };
};
