import { useEffect, useState } from 'react';
import { catchError, EMPTY, filter, repeat, switchMap, timer } from 'rxjs';
import { isAppActive } from '@/core/context/appContextSelectors';
import { fetchEditTips } from '@/core/learner-api/tips-writing/requests';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isServiceInTrouble } from '@/core/store/request/serviceTrouble';

const PAUSE = 5000;

/** Another device may have gone on with the tip that is open, or still have its file. Tells when the service was asked. */
export const useNewestTip = ({ isFileElsewhere }: { readonly isFileElsewhere: boolean }): boolean => {
  const dispatch = useAppDispatch();
  const isActive = useAppSelector(isAppActive);
  const [wasAsked, setWasAsked] = useState(false);

  // At the start, and after the app was away.
  useEffect(() => {
    if (!isActive) return undefined;
    const end = (): void => setWasAsked(true);
    const request = dispatch(fetchEditTips()).subscribe({ complete: end, error: end });
    return () => request.unsubscribe();
  }, [dispatch, isActive]);

  useEffect(() => {
    if (!isActive || !isFileElsewhere) return undefined;
    const asking = timer(PAUSE)
      .pipe(
        filter(() => !isServiceInTrouble()),
        switchMap(() => dispatch(fetchEditTips()).pipe(catchError(() => EMPTY))),
        repeat(),
      )
      .subscribe();
    return () => asking.unsubscribe();
  }, [dispatch, isActive, isFileElsewhere]);
  return wasAsked;
};
