/*
 * Gives access to the people in the user list of the back-office state, and searches, filters,
 * counts and dates them. The record of people becomes a list through toList, and filterUsers then
 * narrows that list by words, identifiers and deactivation. Searching relies on the `search` text
 * that a person already carries, and a person without it fits no word. Connexions and account
 * dates are worked out from the person alone, with missing dates handled explicitly.
 */
import type { Map } from 'immutable';
import type { Id, Iso } from '@/core/model/records/common';
import { memo } from '@/helpers/memo';
import dayjs from '@/i18n/dates';
import { cleanText } from '@/i18n/searchHelpers';
import type { BackOfficeState, ManagedPerson } from '../backOfficeState';
import { DEFAULT_DEACTIVATION_DELAY } from '../configuration/administration';

// The people of an organisation in the lists of its back office. These lists are long: each person carries the text
// that a search reads.

type People = readonly ManagedPerson[];
type IdSet = ReadonlySet<Id | undefined>;

const getSlice = (state: BackOfficeState) => state.memberUserlist;
/**
 * Memoised because Object.values makes a new array at each call, and the memoised filters below
 * take that array as an argument.
 */
const toList = memo(
  (people: Readonly<Record<Id, ManagedPerson>> | undefined): People => Object.values(people ?? {}),
);
/**
 * These three are shared, so that a missing value gives callers the same object at each reading.
 */
const NO_IDS: IdSet = new Set();
const NOTHING = {};
const NOBODY: People = [];

export const selectUsers = (state: BackOfficeState): People => toList(getSlice(state).userList);
export const selectUsersMap = (state: BackOfficeState) => getSlice(state).userList;
export const selectUsersInSingleMap = (state: BackOfficeState): People =>
  toList(getSlice(state).singleUsersMap);
export const selectUserActiveIdSet = (state: BackOfficeState, key: string): IdSet =>
  getSlice(state).userActiveIds?.get(key) ?? NO_IDS;
export const selectUsersEmails = (state: BackOfficeState) => getSlice(state).userEmails;
export const selectUsersLogins = (state: BackOfficeState) => getSlice(state).userLogins;
export const getUsersThatCanCreateTips = (state: BackOfficeState) =>
  getSlice(state).userThatCanCreateTips ?? NOTHING;
export const isUserListLoading = (state: BackOfficeState): boolean => getSlice(state).status === 'loading';
export const isUserGroupsEmailsAndLoginsLoading = (state: BackOfficeState): boolean =>
  getSlice(state).userEmailsAndLoginsStatus === 'loading';
export const selectUserListAskForReactivation = (state: BackOfficeState): People =>
  getSlice(state).userListAskForReactivation ?? NOBODY;

// Search

const SEARCHED = ['alias', 'login', 'lastName', 'firstName', 'lastname', 'firstname', 'email'] as const;

/**
 * An empty field becomes false, which buildSearchValue then drops, so no double spaces appear in
 * the joined text.
 */
export const buildSearchValueForField = (
  person: ManagedPerson,
  field: (typeof SEARCHED)[number],
): string | false => cleanText(person[field]).toLowerCase() || false;

/**
 * Fields are joined in the order of SEARCHED, which reads the names under both spellings.
 */
export const buildSearchValue = (person: ManagedPerson): string =>
  SEARCHED.map((field) => buildSearchValueForField(person, field))
    .filter(Boolean)
    .join(' ');

/** Every word must be there, in any order. */
export const matchSearchValue = (text: string | undefined): ((person: ManagedPerson) => boolean) => {
  // The text typed goes through the same cleaning and lower case as the fields in
  // buildSearchValueForField. If the two differed, equal names could fail to match.
  const words = cleanText(text).toLowerCase().split(' ').filter(Boolean);
  // Words match as parts: `an do` finds `jane doe`. No words at all lets everybody through.
  return ({ search }) => !words.length || Boolean(search && words.every((word) => search.includes(word)));
};

export const filterUsers = memo(
  (
    people: People | undefined,
    text: string | undefined,
    ids: IdSet | undefined,
    areDeactivatedIncluded: boolean,
  ): People | undefined => {
    // With nothing to filter by, the list itself is returned, not a copy.
    if (!people?.length || (!text && !ids && areDeactivatedIncluded)) return people;
    // Prepared once, outside the loop, so the text isn't cleaned again for each person.
    const matches = matchSearchValue(text);
    // All three conditions must hold. Undefined ids mean no restriction, whereas an empty set
    // leaves nobody.
    return people.filter(
      (person) =>
        (!ids || ids.has(person._id)) &&
        matches(person) &&
        (areDeactivatedIncluded || !person.dataForMember?.isDeactivated),
    );
  },
);

/**
 * Keeps the people who are not deactivated. Somebody without dataForMember counts as active and
 * stays.
 */
export const filterDeactivatedUsers = memo((people: Map<Id, ManagedPerson>) =>
  people.filter(({ dataForMember }) => dataForMember?.isDeactivated !== true),
);
/**
 * Unlike in filterUsers, missing or empty ids give an empty map. Once there are ids, entries
 * marked notUser stay whether or not they are among them.
 */
export const filterUsersByIdsSet = memo((people: Map<Id, ManagedPerson>, ids: IdSet | undefined) =>
  people.filter(({ notUser, _id }) => Boolean(ids?.size) && (notUser || ids?.has(_id))),
);
/**
 * The result follows the order of the keys, and keys without an entry are skipped. Since flatMap
 * flattens one level, an entry that is itself an array would be spread out.
 */
export const filterUserIdsInList = memo(
  <Entry>(keys: readonly Id[], entries: Map<Id, Entry>): readonly Entry[] =>
    keys.flatMap((key) => entries.get(key) ?? []),
) as <Entry>(keys: readonly Id[], entries: Map<Id, Entry>) => readonly Entry[];

// Who has been here

export const isUserActive = ({ _id }: ManagedPerson, activeIds: IdSet): boolean => activeIds.has(_id);
/**
 * Either date is enough, but an entry marked notUser is never connected.
 */
export const isUserConnected = ({ notUser, connexionDate, lastConnexionDate }: ManagedPerson): boolean =>
  !notUser && Boolean(connexionDate || lastConnexionDate);

/**
 * Splits people into three groups that don't overlap. Of 10 people with 4 active and 3 others
 * connected, 3 remain as not connected.
 */
export const getAllUsersNbrData = memo((people: People, activeIds: IdSet) => {
  const activeUsersNbr = people.filter((person) => isUserActive(person, activeIds)).length;
  // Active people are excluded here, as they would otherwise be subtracted twice from the total
  // below.
  const connectedNotActiveUsersNbr = people.filter(
    (person) => !isUserActive(person, activeIds) && isUserConnected(person),
  ).length;
  return {
    activeUsersNbr,
    connectedNotActiveUsersNbr,
    notConnectedUsersNbr: people.length - activeUsersNbr - connectedNotActiveUsersNbr,
  };
});

/**
 * A missing date counts as 1970, and so as older than any later date.
 */
const toTime = (date: Iso | undefined): number => (date ? new Date(date).getTime() : 0);

/**
 * Goes through the connexions once and keeps the latest for the given app names, which must match
 * exactly. On equal dates the one that comes first in the list wins, and without a match the
 * result is undefined.
 */
const mostRecent =
  (...appNames: readonly string[]) =>
  ({ lastConnexions = [] }: ManagedPerson) =>
    lastConnexions
      .filter(({ appName }) => appName && appNames.includes(appName))
      .reduce<(typeof lastConnexions)[number] | undefined>(
        (latest, connexion) =>
          latest && toTime(latest.lastConnexionDate) >= toTime(connexion.lastConnexionDate)
            ? latest
            : connexion,
        undefined,
      );

export const getMostRecentWebAppConnexion = mostRecent('tavolen-app-web', 'tavolen-webapp-pro');
export const getMostRecentNativeAppConnexion = mostRecent('tavolen-training');
export const hasWebAppConnexion = (person: ManagedPerson): boolean =>
  Boolean(getMostRecentWebAppConnexion(person));
export const hasNativeAppConnexion = (person: ManagedPerson): boolean =>
  Boolean(getMostRecentNativeAppConnexion(person));

// When an account ends

export const getUserInactivityDeactivationDate = ({
  userForUserList: { connexionDate, creationDate },
  userLifeCycleConfig,
}: {
  readonly userForUserList: ManagedPerson;
  /**
   * Without automaticDeactivation the date is an empty string, which getEarlierDeactivationDate
   * treats as absent.
   */
  readonly userLifeCycleConfig?: {
    readonly automaticDeactivation?: boolean;
    /**
     * Counted in months from connexionDate, or else from creationDate, or from now if both are
     * missing. A delay of 6 moves March to September, and 0 is kept rather than replaced by the
     * default.
     */
    readonly deactivationDelay?: number;
  };
}): string =>
  userLifeCycleConfig?.automaticDeactivation
    ? dayjs(connexionDate || creationDate || undefined)
        .add(userLifeCycleConfig.deactivationDelay ?? DEFAULT_DEACTIVATION_DELAY, 'month')
        .toISOString()
    : '';

/**
 * With two dates the earlier one is written as ISO text; an unreadable date makes toISOString
 * throw. A single date is returned just as it came.
 */
export const getEarlierDeactivationDate = ({
  scheduledDeactivationDate: scheduled,
  inactivityDeactivationDate: inactivity,
}: {
  readonly scheduledDeactivationDate?: Iso;
  readonly inactivityDeactivationDate?: Iso;
}): string =>
  scheduled && inactivity
    ? new Date(Math.min(toTime(scheduled), toTime(inactivity))).toISOString()
    : scheduled || inactivity || '';
