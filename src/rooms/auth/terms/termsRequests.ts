import { FETCH_CGU_CONTENT_AND_CONFIG } from '@/core/store/actions/memberActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get } from '@/core/store/request/urlBuilder';

/** The organisation's terms of use in one language. */
export interface CguContent {
  readonly cguUrl?: string;
  readonly policyUrl?: string;
  /** What an acceptance records. */
  readonly cguVersion: number;
  /** Markdown. */
  readonly cguContent?: string;
  /** They need no tick. */
  readonly cguAreReadOnly?: boolean;
  readonly policyAreReadOnly?: boolean;
}

export const fetchCguContentAndConfig = (locale: string): RequestThunk<CguContent> =>
  requestAction(
    get(() => ['public', 'cgu'], { query: { locale }, isPublic: true }),
    FETCH_CGU_CONTENT_AND_CONFIG,
  );
