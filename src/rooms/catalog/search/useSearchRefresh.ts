import { useEffect, useState } from 'react';
import {
  AsyncSubject,
  catchError,
  debounceTime,
  defer,
  distinctUntilChanged,
  forkJoin,
  type Observable,
  of,
  retry,
  Subject,
  switchMap,
  tap,
  throwError,
  timer,
} from 'rxjs';
import { isAiSearchEnabled, isCatalogModuleEnabled } from '@/core/context/configuration/memberConfig';
import {
  fetchAllPrivateLessonsSinceLastUpdate,
  fetchCatalogSinceLastUpdate,
  semanticSearchLessons,
} from '@/core/learner-api/lessons/requests';
import { fetchTipsSinceLastUpdate, semanticSearchTips } from '@/core/learner-api/tips/requests';
import { fetchUserTracksSinceLastUpdate, semanticSearchUserTracks } from '@/core/learner-api/tracks/requests';
import { useAppDispatch } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import type { RequestFailure } from '@/platform/network/types';

const PAUSE_IN_TYPING = 750;
const PAUSE_AFTER_FAILURE = 2000;
/** Shorter texts have no meaning to search by. */
const SHORTEST_MEANING = 3;

/** The store has heard that the list is loading, and must hear how it ended, whoever has left by then. */
const runToEnd = <Answer>(request: Observable<Answer>): Observable<Answer> => {
  const answer = new AsyncSubject<Answer>();
  request.subscribe(answer);
  return answer;
};

/** What changed in every list, and what the service finds by the text's meaning. */
export const refreshSearch =
  (textSearch: string): Thunk<Observable<unknown>> =>
  (dispatch, getState) => {
    const hasMeaning = isAiSearchEnabled(getState()) && textSearch.length >= SHORTEST_MEANING;
    return forkJoin<readonly unknown[]>([
      runToEnd(dispatch(fetchAllPrivateLessonsSinceLastUpdate())),
      runToEnd(dispatch(fetchTipsSinceLastUpdate())),
      runToEnd(dispatch(fetchUserTracksSinceLastUpdate())),
      ...(isCatalogModuleEnabled(getState()) ? [runToEnd(dispatch(fetchCatalogSinceLastUpdate()))] : []),
      ...(hasMeaning
        ? [
            dispatch(semanticSearchLessons({ textSearch })),
            dispatch(semanticSearchTips({ textSearch })),
            dispatch(semanticSearchUserTracks({ textSearch })),
          ]
        : []),
    ]);
  };

/** A dead line or a service in trouble may recover; a refusal would be the same the next time. */
const waitIfItMayPass = (failure: RequestFailure): Observable<unknown> =>
  failure.status && failure.status < 500 ? throwError(() => failure) : timer(PAUSE_AFTER_FAILURE);

/** Refreshes what is searched whenever the learner pauses. Says whether that is under way. */
export const useSearchRefresh = (searchText: string): boolean => {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(false);
  const [texts] = useState(() => new Subject<string>());

  useEffect(() => {
    const refreshing = texts
      .pipe(
        debounceTime(PAUSE_IN_TYPING),
        distinctUntilChanged(),
        tap(() => setIsLoading(true)),
        switchMap((text) =>
          defer(() => dispatch(refreshSearch(text))).pipe(
            retry({ delay: waitIfItMayPass }),
            catchError(() => of(null)),
          ),
        ),
      )
      .subscribe(() => setIsLoading(false));
    return () => refreshing.unsubscribe();
  }, [dispatch, texts]);

  useEffect(() => {
    if (searchText) texts.next(searchText);
  }, [searchText, texts]);
  return isLoading;
};
