import { catchError, concatMap, type Observable, of, throwError } from 'rxjs';
import type { UserRecord } from '@/core/model/records/people';
import { toUserPart } from '@/core/model/user/settings';
import { UPDATE_USER_PROFILE } from '@/core/store/actions/memberActionTypes';
import { plainRequestAction, type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { put } from '@/core/store/request/urlBuilder';
import type { Thunk } from '@/core/store/types';
import { mergeDeep } from '@/helpers/mergeDeep';
import type { RequestFailure } from '@/platform/network/types';
import { fetchUser } from './requests';

type User = Partial<UserRecord>;

/** Each of these holds several settings, and the service takes it whole. */
const SHARED_KEYS = ['notificationsSettings', 'gdprTerms'] as const;

/** The user's record knows the latest of several presses. What it says nothing of is sent as it was chosen. */
const toBody = (user: User, changes: User): User => ({
  ...changes,
  ...Object.fromEntries(
    SHARED_KEYS.flatMap((key) => (changes[key] ? [[key, mergeDeep(changes[key], user[key] ?? {})]] : [])),
  ),
});

const saveChanges =
  (changes: User): RequestThunk<UserRecord> =>
  (dispatch, getState) =>
    dispatch(
      requestAction<UserRecord>(
        // Its body is made when it leaves.
        (apiUrl, context) =>
          put(() => ['user', 'profile'], { body: toBody(getState().userProfile, changes) })(apiUrl, context),
        UPDATE_USER_PROFILE,
        changes,
      ),
    );

/**
 * Shows the changes at once, and sends them on top of what another device may have set meanwhile. Without a line they
 * wait: that is no failure.
 */
export const updateUserProfile =
  (changes: User): Thunk<Observable<unknown>> =>
  (dispatch) => {
    const saving = dispatch(saveChanges(changes));
    const newest: Observable<unknown> = SHARED_KEYS.some((key) => changes[key])
      ? dispatch(fetchUser())
      : of(null);
    return newest.pipe(
      concatMap(() => saving),
      catchError((failure: RequestFailure) =>
        failure.isNetworkError ? of(null) : throwError(() => failure),
      ),
    );
  };

/** Sends what waited for a line, as far as it still counts. */
export const sendUnsavedSettings = (): Thunk<Observable<unknown>> => (dispatch, getState) =>
  dispatch(fetchUser()).pipe(
    concatMap(() => {
      const { unsaved } = getState().userProfile;
      const changes = toUserPart(unsaved.map(({ is }) => is).toObject());
      return unsaved.isEmpty() ? of(null) : dispatch(saveChanges(changes));
    }),
  );

export const toggleEmailNotif = ({ notificationsSettings }: User) =>
  updateUserProfile({
    notificationsSettings: { emails: { disabled: !notificationsSettings?.emails?.disabled } },
  });

export const toggleNativeNotif = ({ notificationsSettings }: User) =>
  updateUserProfile({
    notificationsSettings: { notifications: { disabled: !notificationsSettings?.notifications?.disabled } },
  });

export const updateAnalytic = (doesUserConsentTracking: boolean) =>
  updateUserProfile({ gdprTerms: { doesUserConsentTracking } });

export const toggleHighContrastMode = (user: User) =>
  updateUserProfile({ highContrastMode: !user.highContrastMode });

export const toggleVideoAudioDescriptionMode = (user: User) =>
  updateUserProfile({
    accessibilitySettings: {
      videoAudioDescriptionMode: !user.accessibilitySettings?.videoAudioDescriptionMode,
    },
  });

/** Closes the account for good. */
export const deactivateAccount = (): RequestThunk<unknown> =>
  plainRequestAction(put(({ segments }) => [segments, 'me', 'disable'], { isActing: true }));
