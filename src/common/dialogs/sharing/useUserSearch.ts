/*
 * Searches for people while somebody types. A change of text starts a pause and then a request;
 * the outcome is stored with the text it belongs to, and loading and failure are derived by
 * comparing that text with the current one.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { map, type Observable, tap } from 'rxjs';
import type { Results } from '@/core/learner-api/answers';
import type { Person } from '@/core/model/records/people';
import { getUserId } from '@/core/model/user/users';
import { useAppSelector } from '@/core/store/hooks';
import { isLost, retryLost } from '@/core/store/request/retryLost';
import type { HttpResponse } from '@/platform/network/types';

/**
 * Counted after trimming, so one letter and a blank are not enough.
 */
const MIN_LETTERS = 2;
const TYPING_PAUSE = 300;

export type FetchUsers = (text: string) => Observable<HttpResponse<Results<Person>>>;

/**
 * After a failure the users are empty and hasFailed is set, so the text still counts as answered.
 */
interface Found {
  readonly text: string;
  readonly users: readonly Person[];
  readonly hasFailed: boolean;
}

/** Colleagues whose name holds a text. Each letter drops the search for the text before it. */
export const useUserSearch = (typed: string, fetchUsers: FetchUsers) => {
  // A phone's keyboard adds a blank to the word that it completes.
  const text = typed.trim();
  const userId = useAppSelector(getUserId);
  const [found, setFound] = useState<Found>();
  /** The line is missing: the search goes on by itself. */
  const [isOffline, setIsOffline] = useState(false);
  const [attempt, setAttempt] = useState(1);
  const isSearched = text.length >= MIN_LETTERS;

  // As an effect event it sees the latest fetchUsers and user id without being a dependency.
  // Callers pass inline functions, which would otherwise restart the search on each drawing.
  const search = useEffectEvent((wanted: string) =>
    fetchUsers(wanted)
      .pipe(
        tap({ error: (failure) => setIsOffline(isLost(failure)) }),
        retryLost(),
        map(({ body }) => (body.results ?? []).filter(({ _id }) => _id !== userId)),
      )
      .subscribe({
        next: (users) => {
          setIsOffline(false);
          setFound({ text: wanted, users, hasFailed: false });
        },
        error: () => setFound({ text: wanted, users: [], hasFailed: true }),
      }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks again
  useEffect(() => {
    if (!isSearched) return undefined;
    let stop: (() => void) | undefined;
    const timer = setTimeout(() => {
      const running = search(text);
      stop = () => running.unsubscribe();
    }, TYPING_PAUSE);
    // Covers both phases: it cancels a pause that still runs and unsubscribes from a request
    // already sent, so a late answer can't replace a newer one.
    return () => {
      clearTimeout(timer);
      stop?.();
    };
  }, [text, isSearched, attempt]);

  // With an answer for 'no' and 'nor' now typed, the texts differ and loading is true until 'nor'
  // is answered.
  const isLoading = isSearched && found?.text !== text;
  return {
    isLoading,
    isSearched,
    isOffline: isLoading && isOffline,
    hasFailed: isSearched && !isLoading && found?.hasFailed === true,
    users: isSearched ? (found?.users ?? []) : [],
    // The text is unchanged, so only the new attempt makes the effect run again. Clearing the
    // result shows loading at once.
    retry: () => {
      setFound(undefined);
      setAttempt(attempt + 1);
    },
  };
};
