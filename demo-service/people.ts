/*
 * Turns stored people into the shapes that screens receive: a public view for others, and the full
 * record for the person concerned. Both start from the prepared person and lay changes from
 * data.records over it, without writing anything back. showPerson is the common base, used by
 * search, by the full record and through it by signIn.
 */
import type * as records from '../src/core/model/records/people';
import {
  allPeople,
  createToken,
  findPerson,
  getGivenFields,
  getGroupIds,
  isDisabled,
  isPending,
  isSecured,
} from './accounts';
import { getBattlePoints } from './battles';
import { id } from './content/ids';
import { portrait } from './content/media';
import { organisations } from './content/organisations';
import type { Person } from './content/people';
import { DUPLICATE_OF, MERGES } from './content/signInCases';
import { TERMS } from './content/terms';
import type { Data, Fields } from './data';
import { getRevisionPoints } from './revisions';
import { sumPoints } from './rules/scoring';

/**
 * The trim removes the stray space when one of the two names is empty.
 */
const getName = ({ firstName, lastName }: Person): string => `${firstName} ${lastName}`.trim();

/** As a manager wrote it in the form of the learner's group. */
const withCorrectedName = (data: Data, person: Person): Person => {
  // Each name falls back on its own, and only when the field is undefined; an empty text in the
  // form does replace the name.
  const { firstname = person.firstName, lastname = person.lastName } =
    data.records.accounts[person._id]?.fields ?? {};
  return { ...person, firstName: String(firstname), lastName: String(lastname) };
};

/**
 * The total is added up anew from the prepared points and three kinds of records, so there is no
 * stored sum to keep in step.
 */
export const getPointsOf = (data: Data, person: Person): number =>
  person.points +
  sumPoints(data.records.progress, person._id) +
  getBattlePoints(data, person._id) +
  getRevisionPoints(data, person._id);

/**
 * A stored picture counts only if its address is a string; otherwise a portrait is chosen by name.
 */
const getPicture = (changed: Fields, name: string): records.Person['img'] => {
  const url = (changed.fields as records.UserRecord['fields'])?.thumbnail_url;
  return typeof url === 'string' ? [{ type: 'mobile', url, ratio: 1 }] : portrait(name);
};

/** How others see somebody. Every name field is filled: screens differ in the one they show. */
export const showPerson = (data: Data, given: Person) => {
  // The correction has to come first, since all name fields and the portrait are taken from its
  // result.
  const person = withCorrectedName(data, given);
  // The default for login can use email because email is unpacked before it in the same pattern.
  const { _id, firstName, lastName, email, login = email, isAuthor } = person;
  const changed = data.records.profiles[_id] ?? {};
  const name = getName(person);
  const pictures = getPicture(changed, name);
  return {
    _id,
    _userId: _id,
    alias: String(changed.alias ?? firstName),
    userName: name,
    displayName: name,
    firstname: firstName,
    lastname: lastName,
    firstName,
    lastName,
    login,
    email,
    points: getPointsOf(data, person),
    userImg: pictures,
    img: pictures,
    isAuthor,
  } satisfies records.Person;
};

/**
 * Taken from the function itself: satisfies checks the object against records.Person but keeps its
 * narrower type.
 */
export type ShownPerson = ReturnType<typeof showPerson>;

export const showPersonById = (data: Data, personId: unknown): ShownPerson | undefined => {
  const person = findPerson(data, personId);
  return person && showPerson(data, person);
};

/** People whom the person may meet: those of the same organisation who are still there. */
export const getColleagues = (data: Data, person: Person): readonly Person[] =>
  allPeople(data).filter(
    (other) =>
      other.organisations.some((organisation) => person.organisations.includes(organisation)) &&
      !isDisabled(data, other),
  );

export const getMembers = (data: Data, groupId: string): readonly Person[] =>
  allPeople(data).filter((person) => getGroupIds(data, person).includes(groupId));

/**
 * Managed groups are plain numbers, while getGroupIds gives ids, so each number is converted
 * before the comparison. Somebody without managed groups manages nobody.
 */
export const isManagerOf = (data: Data, manager: Person, person: Person): boolean => {
  const groups = getGroupIds(data, person);
  return (manager.managedGroups ?? []).some((number) => groups.includes(id('group', number)));
};

/** People of the organisation whose name holds the text. */
export const searchPeople = (data: Data, person: Person, text = '', limit = 50): readonly ShownPerson[] => {
  // Blank text becomes an empty string, which every name contains, so the search then lists
  // colleagues up to the limit.
  const wanted = text.trim().toLowerCase();
  // The list is cut before showPerson runs, so points are summed only for the people returned.
  return getColleagues(data, person)
    .filter((other) => other !== person && getName(other).toLowerCase().includes(wanted))
    .slice(0, limit)
    .map((other) => showPerson(data, other));
};

/**
 * Gives the merge that a sign-in case begins with, or an empty list without one. The stored list
 * in the profile takes its place later.
 */
const getMerges = ({
  _id,
  case: signInCase,
  organisations: [owner],
}: Person): records.UserRecord['accountsMerge'] => {
  const merge = signInCase && MERGES[signInCase];
  if (!merge) return [];
  const [status, seen] = merge;
  // The token is built from the person's id, with its first eight characters replaced, so every
  // call gives the same one and a later lookup by token finds the entry.
  return [{ _ownerId: owner, status, seen, needMerge: true, _tokenId: `5eed0f77${_id.slice(8)}` }];
};

/** The person's own record. */
export const getUserRecord = (data: Data, person: Person): records.UserRecord => {
  // The duplicate is shown through the public view, not through getUserRecord, so two people who
  // name each other cannot cause endless recursion.
  const duplicate = showPersonById(data, person.case && DUPLICATE_OF[person.case]);
  // feedData is taken out here because it belongs in each organisation's entry below, not at the
  // top level of the record.
  const { feedData = [], ...changed } = data.records.profiles[person._id] ?? {};
  const { onboardingSelectedGroupId } = getGivenFields(data, person);
  // The order decides who wins: defaults first, then stored changes, then the public view. A
  // stored accountsMerge thus replaces the derived one, but a stored value cannot override the
  // names, the points, isAccountSecured or dataForMember.
  return {
    locale: person.language ?? 'en',
    date: '2025-01-06T08:00:00.000Z',
    state: isDisabled(data, person) ? 'disable' : 'enable',
    avatars: person.organisations.map((_ownerMemberId) => ({
      _ownerMemberId,
      lastPoints: person.seenPoints ?? person.points,
    })),
    notificationsSettings: { emails: { disabled: false }, notifications: { disabled: false } },
    gdprTerms: { doesUserConsentTracking: false },
    highContrastMode: false,
    accessibilitySettings: { videoAudioDescriptionMode: false },
    fields: {},
    acceptedTosVersions: person.organisations.map((_ownerMemberId) => ({
      version: person.case === 'terms' ? TERMS.version - 1 : TERMS.version,
      _ownerMemberId,
    })),
    duplicates: duplicate ? [duplicate] : [],
    accountsMerge: getMerges(person),
    ...changed,
    ...showPerson(data, person),
    isAccountSecured: isSecured(data, person),
    dataForMember: person.organisations.map((_ownerId) => ({
      _ownerId,
      isPending: isPending(data, person),
      ...(onboardingSelectedGroupId !== undefined && {
        onboardingSelectedGroupId: String(onboardingSelectedGroupId),
      }),
      feedData: feedData as { feedId: string; _lastSeenActionId: string }[],
      roles: {
        main: { type: person.isAnimator ? 'animator' : 'none' },
        communities: person.animates
          ? [{ _userGroupId: id('group', person.animates), type: 'animator' }]
          : [],
      },
    })),
  };
};

/** Begins a session. */
export const signIn = (data: Data, person: Person): Fields => {
  // The first organisation is the one signed in to, even if the person has several.
  const [memberId] = person.organisations;
  const organisation = organisations.find(({ _memberId }) => _memberId === memberId);
  // tosVersion is the current version. For the case terms the record lists one version lower as
  // accepted, unless the profile holds a newer list, so the two differ by one. An organisation
  // that is not found leaves support undefined.
  return {
    ...getUserRecord(data, person),
    token: createToken(data, person),
    memberId,
    support: organisation?.support,
    tosVersion: TERMS.version,
  };
};
