import { useEffect, useState } from 'react';
import { debounceTime, defer, map, type Observable, of, retry, Subject, switchMap, tap } from 'rxjs';

interface SearchState<Answer> {
  readonly answer?: Answer;
  /** What was typed last has no answer yet. */
  readonly isPending: boolean;
  /** It is asked for again and again, so far in vain. */
  readonly isLost?: boolean;
}

const PAUSE_IN_TYPING = 750;
const PAUSE_AFTER_FAILURE = 2000;

/** Asks the service whenever the user pauses, and again for as long as the line is dead. Only the latest text counts. */
export const useSearchQuery = <Answer>(
  query: (text: string) => Observable<Answer>,
  searchText: string,
  minLength: number,
): SearchState<Answer> => {
  const [state, setState] = useState<SearchState<Answer>>({ isPending: false });
  const [texts] = useState(() => new Subject<string>());

  useEffect(() => {
    let last: { readonly text: string; readonly answer: Answer } | undefined;
    const ask = (text: string): Observable<Answer> =>
      // A letter typed and taken back asks nothing new.
      last?.text === text
        ? of(last.answer)
        : defer(() => query(text)).pipe(
            tap({ error: () => setState({ isPending: true, isLost: true }) }),
            retry({ delay: PAUSE_AFTER_FAILURE }),
          );
    const searching = texts
      .pipe(
        tap(() => setState(({ answer }) => ({ answer, isPending: true }))),
        debounceTime(PAUSE_IN_TYPING),
        switchMap((text) => ask(text).pipe(map((answer) => ({ text, answer })))),
      )
      .subscribe((found) => {
        last = found;
        setState({ answer: found.answer, isPending: false });
      });
    return () => searching.unsubscribe();
  }, [texts, query]);

  useEffect(() => {
    if (searchText.length >= minLength) texts.next(searchText);
  }, [searchText, minLength, texts]);

  return state;
};
