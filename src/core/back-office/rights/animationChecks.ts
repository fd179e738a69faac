/*
 * Answers yes or no about work among learners by reading one `AnimationRights` record. Most checks
 * are one-line tests passed through `may`, so a record that is absent or not enabled answers no
 * before the test runs. The last two exports build on those tests and add the lesson: they try the
 * widest right first, then the right limited to owned lessons, and compare ids with `isSameId` and
 * `holds`. Nothing here keeps state of its own; the caller supplies rights, user and lesson.
 */
import type { Id } from '@/core/model/records/common';
import { memo } from '@/helpers/memo';
import type { AnimationRights } from './authorisationRecords';
import { grant, holds, isSameId } from './grants';

// What somebody may do among the learners: discussions, messages, live sessions, rewards.

const may = grant<AnimationRights, readonly []>;

/**
 * Scopes are compared exactly and edit and view are read apart, so `edit: 'all'` doesn't make this
 * true, nor does `view: 'all'` satisfy the `ownCapsules` checks below. A caller that accepts
 * several scopes must ask several checks.
 */
export const canViewAllForum = may(({ forum }) => forum?.view === 'all');
export const canEditAllForum = may(({ forum }) => forum?.edit === 'all');
export const canViewOwnCaspuleForum = may(({ forum }) => forum?.view === 'ownCapsules');
export const canEditOwnCapsuleForum = may(({ forum }) => forum?.edit === 'ownCapsules');
/**
 * One usable scope on either side is enough: `{ view: 'none', edit: 'ownCapsules' }` passes, while
 * `none` or an absent scope on both sides fails.
 */
export const canAccessForum = may(({ forum }) =>
  [forum?.view, forum?.edit].some((scope) => scope === 'all' || scope === 'ownCapsules'),
);

export const canEditNotifications = may(({ notifications }) => notifications?.edit === 'all');
export const canViewNotifications = may(({ notifications }) => notifications?.view === 'all');
export const hasNotificationAccess = may(
  ({ notifications }) => notifications?.edit === 'all' || notifications?.view === 'all',
);
export const canEditCampaigns = may(({ campaign }) => campaign?.edit === 'all');
export const canViewCapaigns = may(({ campaign }) => campaign?.view === 'all');

export const canEditAllSessions = may(({ live }) => live?.edit === 'all');
export const canEditOwnedCapsulesSessions = may(({ live }) => live?.edit === 'ownCapsules');
export const canAccessLive = may(({ live }) => live?.edit === 'all' || live?.edit === 'ownCapsules');

/** Recommended tracks have a switch of their own: the group's doesn't count. */
export const canAccessRecommendedTracks = (rights: AnimationRights | null | undefined): boolean =>
  Boolean(rights?.recommendedTracks?.enabled);
export const canAccessSuggestions = may(({ suggestions }) => suggestions?.edit === 'all');
export const canAccessCertificates = may(({ reward }) => reward?.canEditCertificates);
export const canAccessBadges = may(({ reward }) => reward?.canEditBadges);
export const canAccessRewards = may(({ reward }) => reward?.canEditCertificates || reward?.canEditBadges);

interface OwnedLesson {
  readonly _creatorId?: Id;
  readonly _creatorGroupId?: Id;
  readonly authors?: readonly Id[];
}

export const canAccessForumOnLesson = memo(
  (
    rights: AnimationRights | null | undefined,
    actingGroup: { readonly _id?: Id } | null | undefined,
    userId: Id | undefined,
    lesson: OwnedLesson,
  ): boolean => {
    // Full scope, to view or to edit, settles the matter before any lesson id is compared.
    if (canViewAllForum(rights) || canEditAllForum(rights)) return true;
    if (!canViewOwnCaspuleForum(rights) && !canEditOwnCapsuleForum(rights)) return false;
    // Only the `ownCapsules` scope gets this far. A lesson created by u1 in group g1 is open to u1
    // in any group, and to anybody acting for g1. Ids missing on both sides don't match.
    return isSameId(lesson._creatorId, userId) || isSameId(lesson._creatorGroupId, actingGroup?._id);
  },
  { length: 4 },
);

interface SessionRightsQuestion {
  readonly lesson: OwnedLesson;
  readonly loggedUserId?: Id;
  readonly animationRights?: AnimationRights | null;
  readonly isMainAccount?: boolean;
}

export const canEditAndCreateSessionFromLesson = ({
  lesson,
  loggedUserId,
  animationRights,
  isMainAccount,
}: SessionRightsQuestion): boolean => {
  if (canEditAllSessions(animationRights)) return true;
  // This branch is final: with the `ownCapsules` scope, somebody who is neither creator nor listed
  // author is refused, even when `isMainAccount` is true.
  if (canEditOwnedCapsulesSessions(animationRights))
    return isSameId(lesson._creatorId, loggedUserId) || holds(lesson.authors, loggedUserId);
  // Reached when the rights give no session scope, which includes rights that are absent or not
  // enabled; the main account may still act then.
  return Boolean(isMainAccount);
};
