import type { UserRecord } from '@/core/model/records/people';
import { UPDATE_USER_PROFILE } from '@/core/store/actions/memberActionTypes';
import { plainRequestAction, type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { put } from '@/core/store/request/urlBuilder';

type User = Partial<UserRecord>;

/** Stores the changed record at once and sends only what changed. */
const changeUser = (user: User, changes: Partial<UserRecord>): RequestThunk<UserRecord> =>
  requestAction(
    put(() => ['user', 'profile'], { body: changes }),
    UPDATE_USER_PROFILE,
    {
      ...user,
      ...changes,
    },
  );

export const updateUserProfile = (changes: Partial<UserRecord>): RequestThunk<UserRecord> =>
  changeUser({}, changes);

const toggleNotifications = (user: User, channel: 'emails' | 'notifications') => {
  const { emails = {}, notifications = {} } = user.notificationsSettings ?? {};
  const settings = { emails, notifications };
  return changeUser(user, {
    notificationsSettings: {
      ...settings,
      [channel]: { ...settings[channel], disabled: !settings[channel].disabled },
    },
  });
};

export const toggleEmailNotif = (user: User) => toggleNotifications(user, 'emails');
export const toggleNativeNotif = (user: User) => toggleNotifications(user, 'notifications');

export const updateAnalytic = (user: User, doesUserConsentTracking: boolean) =>
  changeUser(user, { gdprTerms: { ...user.gdprTerms, doesUserConsentTracking } });

export const toggleHighContrastMode = (user: User) =>
  changeUser(user, { highContrastMode: !user.highContrastMode });

export const toggleVideoAudioDescriptionMode = (user: User) =>
  changeUser(user, {
    accessibilitySettings: {
      videoAudioDescriptionMode: !user.accessibilitySettings?.videoAudioDescriptionMode,
    },
  });

/** Closes the account for good. */
export const deactivateAccount = (): RequestThunk<unknown> =>
  plainRequestAction(put(({ segments }) => [segments, 'me', 'disable'], { isActing: true }));
