/*
 * Fetches the terms for a language and keeps them with the language they were asked for. A failure
 * is reported after the last retry and one more pause.
 */
import { useEffect, useState } from 'react';
import { catchError, defer, retry, switchMap, throwError, timer } from 'rxjs';
import { useAppDispatch } from '@/core/store/hooks';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { type CguContent, fetchCguContentAndConfig } from './termsRequests';

const ATTEMPTS = 5;
const PAUSE = 5000;

interface Terms {
  readonly locale?: string;
  readonly content?: CguContent;
  readonly hasFailed: boolean;
}

/** The terms in a language. A bad line gets five chances. */
export const useTerms = (locale: string) => {
  const dispatch = useAppDispatch();
  const [terms, setTerms] = useState<Terms>({ hasFailed: false });

  useEffect(() => {
    // `defer` dispatches the request anew for each attempt. The first try and four retries make
    // five; with the closing pause, a lasting failure shows after at least 5 × 5000 ms.
    const request = defer(() => dispatch(fetchCguContentAndConfig(locale))).pipe(
      retry({ count: ATTEMPTS - 1, delay: PAUSE }),
      catchError((failure: unknown) => timer(PAUSE).pipe(switchMap(() => throwError(() => failure)))),
    );
    const subscription = request.subscribe({
      next: ({ body }) => setTerms({ locale, content: body, hasFailed: false }),
      error: () => {
        setTerms((current) => ({ ...current, locale, hasFailed: true }));
        defaultErrorToast();
      },
    });
    return () => subscription.unsubscribe();
  }, [dispatch, locale]);

  // Loading is derived: after a change of `locale` it is true at once, until an answer or failure
  // stores the new one.
  return { ...terms, isLoading: terms.locale !== locale };
};
