import { useEffect, useState } from 'react';
import { catchError, debounceTime, EMPTY, Subject, switchMap } from 'rxjs';
import { fetchFeedOldTimelineActions } from '@/core/learner-api/feed/requests';
import { canFetchMoreOldFeedActions, isLoadingOldFeedActions } from '@/core/learner-api/feed/selectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { FeedId } from '@/core/store/state/social';

const PAUSE = 500;

interface Paging {
  readonly isLoading: boolean;
  readonly askForMore: () => void;
}

/** Brings older items when the reader comes near the end. After a failure the next scroll asks again. */
export const useFeedPaging = (feedId: FeedId, activeFeedId: FeedId): Paging => {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector((state) => isLoadingOldFeedActions(state, feedId));
  const hasMore = useAppSelector((state) => canFetchMoreOldFeedActions(state, feedId));
  const [pages] = useState(() => new Subject<FeedId>());

  useEffect(() => {
    const subscription = pages
      .pipe(
        debounceTime(PAUSE),
        switchMap((id) =>
          dispatch(fetchFeedOldTimelineActions({ feedId: id })).pipe(catchError(() => EMPTY)),
        ),
      )
      .subscribe();
    return () => subscription.unsubscribe();
  }, [dispatch, pages]);

  return {
    isLoading: isLoading && hasMore,
    askForMore: () => {
      if (!isLoading && hasMore) pages.next(activeFeedId);
    },
  };
};
