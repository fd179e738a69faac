import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { ACCEPT_TOS_VERSION } from '@/core/store/actions/generalActionTypes';
import { FETCH_CGU_CONTENT_AND_CONFIG, UPDATE_USER_PROFILE } from '@/core/store/actions/memberActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { get, post, put } from '@/core/store/request/urlBuilder';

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

/** The store remembers the acceptance from the call on: the terms don't come back while the line is down. */
export const acceptCgus =
  ({ cguVersion }: { readonly cguVersion: number }): RequestThunk<unknown> =>
  (dispatch, getState) =>
    dispatch(
      requestAction(
        post(() => ['cgus', 'accept'], { query: { cguVersion } }),
        ACCEPT_TOS_VERSION,
        { version: cguVersion, _ownerMemberId: getCurrentOwnerMemberId(getState()) },
      ),
    );

/** Whether the user lets the organisation follow how the app is used. */
export const updateTrackingConsent =
  (doesUserConsentTracking: boolean): RequestThunk<unknown> =>
  (dispatch, getState) => {
    const gdprTerms = { ...getState().userProfile.gdprTerms, doesUserConsentTracking };
    return dispatch(
      requestAction(
        put(() => ['user', 'profile'], { body: { gdprTerms } }),
        UPDATE_USER_PROFILE,
        { gdprTerms },
      ),
    );
  };
