/*
 * Polls for new feed items in a loop that lives as long as the screen is focused and some feed is
 * enabled.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { catchError, EMPTY, filter, repeat, switchMap, timer } from 'rxjs';
import { hasAnyFeedEnabled } from '@/core/context/configuration/socialLearning';
import { fetchGlobalNewTimelineActions } from '@/core/learner-api/feed/requests';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isServiceInTrouble } from '@/core/store/request/serviceTrouble';

const PAUSE = 15_000;

/** Brings what is new in the feeds from time to time while the screen is in front. */
export const useNewFeedActions = (): void => {
  const dispatch = useAppDispatch();
  const hasFeed = useAppSelector(hasAnyFeedEnabled);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!hasFeed || !isFocused) return undefined;
    // The first call comes after 15 s. Later ones start 30 s after the last has ended: the repeat
    // delay of 15 s, then the timer's own. A failure becomes an empty result inside switchMap,
    // because an error reaching repeat would end the loop.
    const subscription = timer(PAUSE)
      .pipe(
        filter(() => !isServiceInTrouble()),
        switchMap(() => dispatch(fetchGlobalNewTimelineActions()).pipe(catchError(() => EMPTY))),
        repeat({ delay: PAUSE }),
      )
      .subscribe();
    return () => subscription.unsubscribe();
  }, [dispatch, hasFeed, isFocused]);
};
