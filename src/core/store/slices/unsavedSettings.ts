import { Map } from 'immutable';
import type { UserRecord } from '@/core/model/records/people';
import { isSame } from '@/core/model/uniting/isSame';
import { findSettingChanges, readSettings, toUserPart } from '@/core/model/user/settings';
import type { UserProfileState } from '@/core/store/state/users';
import { mergeDeep } from '@/helpers/mergeDeep';

// What the user changed about themselves shows at once, and waits beside their record until the service has it.

type User = Partial<UserRecord>;

export const changeSettings = (state: UserProfileState, part: User): UserProfileState => {
  const changes = Map(findSettingChanges(state, part)).map((change, name) => ({
    ...change,
    was: state.unsaved.get(name, change).was,
  }));
  return {
    ...mergeDeep<UserProfileState>(state, part as UserProfileState),
    unsaved: state.unsaved.merge(changes),
  };
};

/** What was changed again meanwhile goes on from there. */
export const confirmSettings = (state: UserProfileState, sent: User): UserProfileState => {
  const values = readSettings(sent);
  const unsaved = state.unsaved
    .filterNot(({ is }, name) => values[name] !== undefined && isSame(is, values[name]))
    .map((change, name) => (values[name] === undefined ? change : { ...change, was: values[name] }));
  return { ...state, unsaved };
};

/** The service said no: everything is as it was. */
export const refuseSettings = (state: UserProfileState, sent: User): UserProfileState => {
  const values = readSettings(sent);
  const refused = state.unsaved.filter(({ is }, name) => isSame(is, values[name]));
  const before = toUserPart(refused.map(({ was }) => was).toObject());
  return {
    ...mergeDeep<UserProfileState>(state, before as UserProfileState),
    unsaved: state.unsaved.deleteAll(refused.keys()),
  };
};

/** Off and not there are the same. */
const isSameSetting = (one: unknown, other: unknown): boolean => (one || null) === (other || null);

/** The journal has brought changes that this page, or what the device kept of the record, doesn't know. */
export const showUnsaved = (state: UserProfileState): UserProfileState => {
  const shown = toUserPart(state.unsaved.map(({ is }) => is).toObject());
  return mergeDeep<UserProfileState>(state, shown as UserProfileState);
};

/**
 * The user's record has come anew. A change counts as long as that says what it was changed from: a "no" also where it says
 * nothing yet.
 */
export const keepUnsaved = (state: UserProfileState, received: User): UserProfileState => {
  if (state.unsaved.isEmpty()) return state;
  const known = readSettings(received);
  const unsaved = state.unsaved.filter(
    ({ was, is }, name) => isSameSetting(known[name], was) && !isSame(known[name], is),
  );
  return showUnsaved({ ...state, unsaved });
};
