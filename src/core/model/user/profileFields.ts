/*
 * Reads single facts from user records in a form ready for display. The first group takes the
 * state and answers for the signed-in user's preferences; the second takes anybody's record and
 * tolerates a missing one. The deactivation helpers build on each other, from date to days to
 * warning colour.
 */
import { getImageUrlWithType } from '@/core/model/images';
import type { Iso, Ms } from '@/core/model/records/common';
import type { Person } from '@/core/model/records/people';
import type { AppState } from '@/core/store/state/AppState';
import dayjs from '@/i18n/dates';

// The signed-in user

export const canNotifyByEmail = ({ userProfile }: AppState): boolean => Boolean(userProfile?.email);
/**
 * The record stores that e-mails are switched off, so a user without settings gets them. Tracking
 * consent works the other way round and needs a stored yes.
 */
export const isEmailNotifEnabled = ({ userProfile }: AppState): boolean =>
  !userProfile?.notificationsSettings?.emails?.disabled;
export const isNativeNotifEnabled = ({ userProfile }: AppState): boolean =>
  !userProfile?.notificationsSettings?.notifications?.disabled;
export const hasUserGivenTrackingConsent = ({ userProfile }: AppState): boolean =>
  Boolean(userProfile?.gdprTerms?.doesUserConsentTracking);
export const highContrastEnabled = ({ userProfile }: AppState): boolean | undefined =>
  userProfile?.highContrastMode;
export const isVideoAudioDescriptionEnabled = ({ userProfile }: AppState): boolean =>
  Boolean(userProfile?.accessibilitySettings?.videoAudioDescriptionMode);

// Anybody

type MaybePerson = Partial<Person> | null | undefined;

/** A name in the form of an e-mail address gives what stands before the domain. */
export const getUserName = (user: MaybePerson): string | undefined => {
  const name = user?.userName;
  const at = name?.lastIndexOf('@') ?? -1;
  return at > 0 ? name?.slice(0, at) : name || undefined;
};

export const getUserIdentifier = (user: MaybePerson): string | undefined => {
  const login = user?.login;
  const at = login?.lastIndexOf('@') ?? -1;
  return at >= 0 ? login?.slice(0, at) : login || undefined;
};

interface Deactivated {
  readonly dataForMember?: { readonly deactivationDate?: Iso };
}

export const getUserDeactivationDate = (user: Deactivated | undefined): Iso | undefined =>
  user?.dataForMember?.deactivationDate;

/** Calendar days: 0 on the day itself, negative once it has passed. */
export const getDaysBeforeDeactivation = (user: Deactivated | undefined): number | undefined => {
  const date = getUserDeactivationDate(user);
  // Both sides are set to midnight because diff counts whole days: from 23:00 to 01:00 the next
  // day would otherwise be 0 instead of 1.
  return date ? dayjs(date).startOf('day').diff(dayjs().startOf('day'), 'day') : undefined;
};

export const getDeactivationWarningColor = (user: Deactivated | undefined): string | undefined => {
  const days = getDaysBeforeDeactivation(user);
  // An unreadable date gives NaN, which fails both comparisons and would end up with the second
  // colour without the finite check. From 3 to 7 days that colour is right; 2 or fewer, past dates
  // included, give the first.
  if (days === undefined || !Number.isFinite(days) || days > 7) return undefined;
  return days <= 2 ? '#e63d11' : '#f9ad31';
};

const MINUTE: Ms = 60_000;

/** "03h05min" */
export const getFormatedTimeSpent = (user: { readonly timeSpent?: Ms } | undefined): string => {
  // Started minutes don't count: 11,159,000 ms are 185 full minutes, hence "03h05min". Hours run
  // on past 24.
  const minutes = Math.floor((user?.timeSpent ?? 0) / MINUTE);
  const pad = (count: number): string => String(count).padStart(2, '0');
  return `${pad(Math.floor(minutes / 60))}h${pad(minutes % 60)}min`;
};

export const getUserProfilePicture = (user: MaybePerson): string | undefined =>
  getImageUrlWithType(user?.userImg, 'mobile') ?? getImageUrlWithType(user?.img, 'mobile');
