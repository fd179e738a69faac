/*
 * Keeps profiles in parts, such as badges or tips, in three maps of the same shape: profile id,
 * then part. They hold the values, whether a request is running, and whether an answer has
 * arrived. Requests for a part are recognised by their action type in the default branch, and the
 * signed-in user's own record is filled from login and profile answers under a fixed id. After a
 * restart only the values come back.
 */
import { Map } from 'immutable';
import type { UserBadge } from '@/core/model/records/organisation';
import type { UserRecord } from '@/core/model/records/people';
import type { Tip } from '@/core/model/records/tips';
import {
  CREATE_USER,
  FETCH_TIP_METRICS,
  FETCH_USER_PROFILE,
  LOGIN,
  SEND_MARK_BADGE_AS_READ,
} from '@/core/store/actions/generalActionTypes';
import { UPDATE_USER_PROFILE } from '@/core/store/actions/memberActionTypes';
import { ProfilesActionTypes } from '@/core/store/actions/profilesActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import type { ProfilePart, ProfilesState } from '@/core/store/state/users';
import type { AppAction } from '@/core/store/types';
import { REHYDRATE } from './restoreSlice';
import { asksForSecondFactor } from './sliceHelpers';

const initialState: ProfilesState = { profiles: Map(), loading: Map(), hasFetch: Map() };

/**
 * This table decides which requests the slice handles: a type listed here gets its start, answer
 * and failure reduced without a case of its own.
 */
const PARTS: Readonly<Record<string, ProfilePart>> = {
  [ProfilesActionTypes.FETCH_DATA]: 'data',
  [ProfilesActionTypes.FETCH_RANKING]: 'ranking',
  [ProfilesActionTypes.FETCH_BADGES]: 'badges',
  [ProfilesActionTypes.FETCH_SKILLS]: 'skills',
  [ProfilesActionTypes.FETCH_LESSONS]: 'lessons',
  [ProfilesActionTypes.FETCH_TIPS]: 'tips',
  [ProfilesActionTypes.FETCH_CATEGORY_PROGRESSION]: 'categoryProgression',
  [ProfilesActionTypes.FETCH_CONTENT_STATS]: 'contentStats',
  [ProfilesActionTypes.FETCH_PROGRESS_STATS]: 'progressStats',
};

const ME = 'me';

/**
 * A profile that is not there yet is created with this one part, and its other parts stay
 * untouched.
 */
const setPart = <Value>(
  parts: Map<string, Map<ProfilePart, Value>>,
  profileId: string,
  part: ProfilePart,
  value: Value,
): Map<string, Map<ProfilePart, Value>> =>
  parts.update(profileId, Map<ProfilePart, Value>(), (profile) => profile.set(part, value));

/**
 * The three maps change together, so a received value is not shown as still loading.
 */
const receivePart = (
  state: ProfilesState,
  profileId: string,
  part: ProfilePart,
  answer: unknown,
): ProfilesState => ({
  profiles: setPart(state.profiles, profileId, part, answer),
  loading: setPart(state.loading, profileId, part, false),
  hasFetch: setPart(state.hasFetch, profileId, part, true),
});

const changeStoredPart = <Part>(
  state: ProfilesState,
  profileId: string,
  part: ProfilePart,
  change: (value: Part) => Part,
): ProfilesState => {
  // Only a part that is already stored can be changed. Otherwise the state stays, and no
  // half-filled profile is created.
  const stored = state.profiles.get(profileId)?.get(part);
  if (!stored) return state;
  return { ...state, profiles: setPart(state.profiles, profileId, part, change(stored as Part)) };
};

/** A request for one part of a profile, at its start or its end. */
const reducePartRequest = (
  state: ProfilesState,
  { type, originalData, payload }: AppAction,
): ProfilesState | undefined => {
  // Only a final `_RESOLVED` or `_REJECTED` is cut off; other underscores stay. `A_B_RESOLVED`
  // gives `A_B` and `RESOLVED`, and `A_B` alone gives no ending, which means a start.
  const [base = '', ending] = type.split(/_(?=RESOLVED$|REJECTED$)/);
  const part = PARTS[base];
  // This check must come before `originalData` is read: other actions pass through here too, and
  // taking a field from a missing object would throw.
  if (!part) return undefined;
  const { profileId } = originalData;
  if (ending === 'RESOLVED') return receivePart(state, profileId, part, payload);
  // No ending sets loading to true and a rejection sets it to false. Stored values and `hasFetch`
  // stay, so a failed refresh keeps the older value.
  return { ...state, loading: setPart(state.loading, profileId, part, ending === undefined) };
};

/** The user's record lists all organisations where the profile says who somebody is in this one: that stays. */
const mergeUser = (profile: unknown, user: UserRecord): object => {
  const { dataForMember } = (profile ?? {}) as { readonly dataForMember?: object };
  // The user's fields override the profile's, and the profile's `dataForMember` is put back last.
  // If the profile had none, the one from the user's record, if any, remains.
  return { ...(profile as object), ...user, ...(dataForMember && { dataForMember }) };
};

const restore = (state: ProfilesState, action: AppAction): ProfilesState => {
  const stored = action.payload?.profiles?.profiles as Readonly<Record<string, object>> | undefined;
  if (!stored) return state;
  // Storage holds plain objects, so both levels are turned into maps again; the values of the
  // parts stay as they were stored.
  const profiles = Object.entries(stored).map(
    ([profileId, parts]) => [profileId, Map(Object.entries(parts)) as Map<ProfilePart, unknown>] as const,
  );
  // Restored values are there to show, but with `hasFetch` empty they do not count as fetched.
  return { ...initialState, profiles: Map(profiles) };
};

export const profiles = (state = initialState, action: AppAction): ProfilesState => {
  switch (action.type) {
    case resolve(LOGIN):
    case resolve(CREATE_USER):
    case resolve(UPDATE_USER_PROFILE):
    case resolve(FETCH_USER_PROFILE):
      // An answer that asks for a second factor must not be merged into the user's own data.
      return asksForSecondFactor(action.payload)
        ? state
        : receivePart(state, ME, 'data', mergeUser(state.profiles.get(ME)?.get('data'), action.payload));
    case resolve(FETCH_TIP_METRICS): {
      const { tipCid, creatorId } = action.originalData ?? {};
      // Without `originalData` the creator is undefined, no profile is found and the state stays.
      // New metrics are laid over the old, so those the answer leaves out are kept.
      return changeStoredPart<readonly Tip[]>(state, creatorId, 'tips', (tips) =>
        tips.map((tip) =>
          tip.cid === tipCid ? { ...tip, metrics: { ...tip.metrics, ...action.payload } } : tip,
        ),
      );
    }
    case resolve(SEND_MARK_BADGE_AS_READ):
      // The answer only identifies the badge; the mark is set here, without fetching the list
      // again.
      return changeStoredPart<readonly UserBadge[]>(state, ME, 'badges', (badges) =>
        badges.map((badge) => (badge._id === action.payload?._id ? { ...badge, acknowledged: true } : badge)),
      );
    case REHYDRATE:
      return restore(state, action);
    default:
      return reducePartRequest(state, action) ?? state;
  }
};
