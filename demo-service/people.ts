import { randomBytes } from 'node:crypto';
import { id } from './content/ids';
import { organisations } from './content/organisations';
import { describePerson, getPersonId, type Person, people } from './content/people';
import type { Data, Fields } from './data';
import { sumPoints } from './rules/scoring';

export const findPerson = (personId: string): Person | undefined =>
  people.find((person) => getPersonId(person) === personId);

export const findByLogin = (login: string): Person | undefined => {
  const wanted = login.trim().toLowerCase();
  return people.find(({ email, login: name = email }) => name?.toLowerCase() === wanted || email === wanted);
};

export const getPointsOf = (data: Data, person: Person): number =>
  person.points + sumPoints(data.records.progress, getPersonId(person));

/** How others see somebody, with what the person changed since. */
export const showPerson = (data: Data, person: Person) => ({
  ...describePerson(person, getPointsOf(data, person)),
  ...(data.records.profiles[getPersonId(person)] as { alias?: string } | undefined),
});

const MERGE_STATES: Readonly<Record<string, object>> = {
  double: { status: 'pending', seen: false },
  'double.mail': { status: 'pending', seen: true },
  'double.done': { status: 'completed', seen: false },
  'double.error': { status: 'error', seen: false },
};

/** The person's own record. */
export const getUserRecord = (data: Data, person: Person): Fields => {
  const merge = MERGE_STATES[person.case ?? ''];
  const mine = people.filter((other) => other !== person && other.firstName === 'Dora').slice(0, 1);
  return {
    locale: 'en',
    date: '2025-01-06T08:00:00.000Z',
    state: 'enable',
    isAccountSecured: person.case !== 'care' && person.case !== 'strict',
    avatars: person.organisations.map((_ownerMemberId) => ({ _ownerMemberId, lastPoints: person.points })),
    notificationsSettings: { emails: { disabled: false }, notifications: { disabled: false } },
    gdprTerms: { doesUserConsentTracking: false },
    highContrastMode: false,
    accessibilitySettings: { videoAudioDescriptionMode: false },
    fields: {},
    acceptedTosVersions: person.organisations.map((_ownerMemberId) => ({
      version: person.case === 'terms' ? 1 : 2,
      _ownerMemberId,
    })),
    duplicates: merge ? mine.map((other) => showPerson(data, other)) : [],
    accountsMerge: merge
      ? [{ _ownerId: person.organisations[0], needMerge: true, _tokenId: id('other', 77), ...merge }]
      : [],
    dataForMember: person.organisations.map((_ownerId) => ({
      _ownerId,
      isPending: person.case === 'waiting',
      feedData: [],
      roles: {
        main: { type: person.isAnimator ? 'animator' : 'none' },
        communities: person.animates
          ? [{ _userGroupId: id('group', person.animates), type: 'animator' }]
          : [],
      },
    })),
    ...showPerson(data, person),
  };
};

/** Begins a session. */
export const signIn = (data: Data, person: Person): Fields => {
  const token = randomBytes(24).toString('hex');
  data.records.tokens[token] = getPersonId(person);
  data.changed();
  return {
    ...getUserRecord(data, person),
    token,
    memberId: person.organisations[0],
    support: organisations.find(({ _memberId }) => _memberId === person.organisations[0])?.support,
  };
};
