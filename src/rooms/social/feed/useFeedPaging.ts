import { useEffect, useState } from 'react';
import { debounceTime, Subject } from 'rxjs';
import { fetchFeedOldTimelineActions } from '@/core/learner-api/feed/requests';
import { canFetchMoreOldFeedActions, isLoadingOldFeedActions } from '@/core/learner-api/feed/selectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { FeedId } from '@/core/store/state/social';
import type { RequestFailure } from '@/platform/network/types';

const PAUSE = 500;

interface Paging {
  readonly isLoading: boolean;
  readonly hasMore: boolean;
  /** Why the last page did not come. */
  readonly failure?: RequestFailure;
  readonly askForMore: () => void;
}

/** Brings older items when the reader comes near the end. After a failure the next scroll asks again. */
export const useFeedPaging = (feedId: FeedId): Paging => {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector((state) => isLoadingOldFeedActions(state, feedId));
  const hasMore = useAppSelector((state) => canFetchMoreOldFeedActions(state, feedId));
  const [pages] = useState(() => new Subject<FeedId>());
  const [failed, setFailed] = useState<{ readonly feedId: FeedId; readonly failure: RequestFailure }>();

  useEffect(() => {
    const subscription = pages.pipe(debounceTime(PAUSE)).subscribe((id) => {
      // It ends by itself, whichever feed is shown by then: one that was given up would count as under way for ever.
      dispatch(fetchFeedOldTimelineActions({ feedId: id })).subscribe({
        error: (failure) => setFailed({ feedId: id, failure }),
      });
    });
    return () => subscription.unsubscribe();
  }, [dispatch, pages]);

  const askForMore = (): void => {
    if (isLoading || !hasMore) return;
    setFailed(undefined);
    pages.next(feedId);
  };
  const failure = failed?.feedId === feedId ? failed.failure : undefined;
  return { isLoading: isLoading && hasMore, hasMore, failure, askForMore };
};
