/*
 * Finds the avatar that belongs to a number of points, the one after it, and how far along the way
 * somebody is. The lookups rest on a ladder sorted by points, which `climb` makes from avatars in
 * any order. Functions that take the state use the given profile, or else the user's own.
 */
import { createSelector } from 'reselect';
import type { AppState } from '@/core/store/state/AppState';
import { memo } from '@/helpers/memo';
import { type Collection, listOf } from '../collections';
import type { Avatar } from '../records/organisation';

// Points lead up a ladder of avatars; each begins at its number of points.

type Avatars = Collection<Avatar> | undefined;
type MaybeAvatar = Avatar | undefined;
/** Entries of rankings carry `score` instead of `points`. */
type WithPoints = { readonly points?: number; readonly score?: number } | null | undefined;

/**
 * Sorting works in place, so a copy is sorted and the caller's list keeps its order.
 */
const climb = memo((avatars: Avatars): readonly Avatar[] =>
  [...listOf(avatars)].sort((one, other) => one.points - other.points),
);

/**
 * On a ladder of 0, 100 and 300, 150 points give index 1. Below the first step the search gives
 * -1, which is raised to 0, so the first avatar is shown even before it is reached. Relies on
 * ascending order.
 */
const findStep = (ladder: readonly Avatar[], points = 0): number =>
  Math.max(
    0,
    ladder.findLastIndex((avatar) => avatar.points <= points),
  );

export const getAvatars: (state: AppState) => readonly Avatar[] = createSelector(
  [(state: AppState) => state.avatars.avatars],
  climb,
);

export const avatarForPoints = (avatars: Avatars, points?: number): MaybeAvatar =>
  climb(avatars)[findStep(climb(avatars), points)];
/**
 * Past the top of the ladder the index finds nothing, so the result is undefined.
 */
export const nextAvatarForPoints = (avatars: Avatars, points?: number): MaybeAvatar =>
  climb(avatars)[findStep(climb(avatars), points) + 1];

export const userAvatar = (state: AppState): MaybeAvatar =>
  avatarForPoints(getAvatars(state), state.userProfile.points);
export const getUserAvatar = (state: AppState, profile?: WithPoints): MaybeAvatar => {
  const person: WithPoints = profile ?? state.userProfile;
  // Points of 0 also fall through to `score`.
  return avatarForPoints(getAvatars(state), person?.points || person?.score);
};
export const userNextAvatar = (state: AppState, profile?: WithPoints): MaybeAvatar => {
  const points = (profile ?? state.userProfile)?.points ?? 0;
  // The first match is the nearest step only because `getAvatars` returns the ladder in ascending
  // order.
  return getAvatars(state).find((avatar) => avatar.points > points);
};

/** Per cent of the way from one avatar to the next. */
export const getAvatarProgress = (
  points: number | undefined,
  currentAvatar: MaybeAvatar,
  nextAvatar: MaybeAvatar,
): number => {
  if (!points || !currentAvatar || !nextAvatar) return 0;
  const distance = nextAvatar.points - currentAvatar.points;
  // Two avatars at the same points give 0 rather than a division by zero. With 150 points between
  // 100 and 300 it is 50 / 200, so 25.
  return distance && ((points - currentAvatar.points) / distance) * 100;
};
export const getUserAvatarProgress = (state: AppState, profile?: WithPoints): number =>
  getAvatarProgress(
    (profile ?? state.userProfile)?.points,
    getUserAvatar(state, profile),
    userNextAvatar(state, profile),
  );

/** The number beside an entry of a ranking: how many steps lie below the points. */
export const getAvatarLevelForPoints = (avatars: Avatars, points: number | undefined): number => {
  const ladder = climb(avatars);
  // Strictly below: on 0, 100 and 300, exactly 100 points give 1 and 150 give 2. No points or no
  // avatars give 1.
  return ladder.length && points ? ladder.filter((avatar) => avatar.points < points).length : 1;
};
