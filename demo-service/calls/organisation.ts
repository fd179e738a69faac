import { categories } from '../content/categories';
import { groups } from '../content/groups';
import { id, newId } from '../content/ids';
import { COMPANY } from '../content/organisationIds';
import { getPersonId, people } from '../content/people';
import { avatars, badgeRules, skills } from '../content/rewards';
import { placedLessons, tracks } from '../content/tracks';
import { Refusal } from '../http/refusal';
import { type Call, publicRoute, route } from '../http/router';
import { findPerson, showPerson } from '../people';

const describeGroup = ({ number, record }: (typeof groups)[number]) => {
  const userIds = people.filter((person) => person.groups.includes(number)).map(getPersonId);
  return { ...record, nbActiveUser: userIds.length, cached: { userIds } };
};

const getOwnGroups = ({ person, organisation }: Call) =>
  groups
    .filter(({ number, owner }) => owner === organisation._memberId && person.groups.includes(number))
    .map(describeGroup);

const isCompany = ({ organisation }: Call): boolean => organisation._memberId === COMPANY;

const WON_BADGES = [1, 3, 4, 5, 6, 7];

const getBadges = ({ params, personId }: Call) =>
  [params.id, personId].includes(id('person', 1)) && (params.id === 'me' || params.id === id('person', 1))
    ? WON_BADGES.map((number) => ({
        _id: id('other', 8000 + number),
        _badgeId: id('badgeRule', number),
        ruleType: badgeRules[number - 1]?.ruleType,
        acknowledged: number !== 6,
        creationDate: '2025-05-01T08:00:00.000Z',
      }))
    : [];

const getProfile = (call: Call) => {
  const { data, params, person } = call;
  const shown = params.id === 'me' ? person : findPerson(params.id ?? '');
  if (!shown) throw new Refusal(404);
  return {
    ...showPerson(data, shown),
    lastConnexionDate: new Date().toISOString(),
    dataForMember: { entity: 'Demo Company', group: 'Warehouse team', dept: 'Logistics' },
  };
};

const getRankedPeople = ({ data }: Call) =>
  people
    .filter(({ groups: own }) => own.includes(1))
    .map((person) => showPerson(data, person))
    .sort((one, other) => other.points - one.points);

const ranking = (call: Call) => {
  const ranked = getRankedPeople(call);
  const wanted = call.params.id === 'me' ? call.personId : call.params.id;
  return { rank: ranked.findIndex(({ _id }) => _id === wanted) + 1, nbrOfUsers: ranked.length };
};

const authors = (call: Call) =>
  people
    .filter(({ isAuthor }) => isAuthor)
    .map((person) => ({
      ...showPerson(call.data, person),
      nbLessons: placedLessons.filter(({ _creatorId }) => _creatorId === getPersonId(person)).length,
      nbTips: 0,
      lastCreatorDate: '2025-05-01T08:00:00.000Z',
    }));

export const organisationCalls = [
  route('GET', '{seg}/user-groups/300/1', (call) => ({ results: getOwnGroups(call) })),
  route('GET', '{seg}/user-groups/{id}', ({ params }) => {
    const group = groups.find(({ record }) => record._id === params.id);
    if (!group) throw new Refusal(404);
    return describeGroup(group);
  }),
  route('GET', '{seg}/user-groups/auto-register', () => []),
  route('GET', '{seg}/user-groups/demo', () =>
    groups.filter(({ number }) => number === 6).map(describeGroup),
  ),
  route('GET', '{seg}/managed-user-groups/300/1', ({ person }) =>
    person.firstName === 'Sam'
      ? groups.filter(({ number }) => number === 1 || number === 4).map(describeGroup)
      : [],
  ),
  route('GET', '{seg}/profile/{id}', getProfile),
  route('GET', '{seg}/profile/{id}/badges', getBadges),
  route('GET', '{seg}/profile/{id}/skills', () =>
    skills.map(({ _id }, index) => ({ id: _id, level: index })),
  ),
  route('GET', '{seg}/profile/{id}/category-progression', () =>
    categories
      .slice(0, 5)
      .map(({ _id }, index) => ({ _categoryId: _id, nbrOfBadges: [0, 3, 7, 30, 100][index] })),
  ),
  route('GET', '{seg}/profile/{id}/lessons', ({ params }) =>
    placedLessons.filter(({ _creatorId }) => _creatorId === params.id),
  ),
  route('GET', '{seg}/profile/{id}/tips', () => []),
  route('GET', '{seg}/profile/{id}/ranking', ranking),
  route('GET', '{seg}/profile/{id}/stats/content', () => ({
    nbrOfCreatedTips: 2,
    nbrOfCreatedLessons: 0,
    nbrOfViews: 34,
    nbrOfContentInteractions: 12,
  })),
  route('GET', '{seg}/profile/{id}/stats/progress', ({ data, personId }) => ({
    nbrOfCapsuleDone: data.records.progress.filter(
      (record) => record._userId === personId && record.achieved === 100,
    ).length,
    nbrOfPoints: showPerson(data, findPerson(personId) ?? (people[0] as (typeof people)[number])).points,
    nbrOfActiveDays: 42,
    nbrOfInteractions: 17,
  })),
  route('GET', '{seg}/authors/200/1', (call) => ({ results: authors(call) })),
  route('GET', '{seg}/badges-rules/200/1', () => badgeRules),
  route('POST', '{seg}/badges/{badgeId}/read', ({ data, params }) => {
    data.keep('badge-read', params.badgeId ?? '', { _id: params.badgeId }, newId);
    return { _id: params.badgeId };
  }),
  route('GET', '{seg}/skills', () => skills),
  route('GET', '{seg}/avatars/members/{ownerMemberId}', () => ({ results: avatars })),
  publicRoute('GET', 'public/avatars/pro/200/1', () => ({ results: avatars })),
  publicRoute('GET', 'public/avatars/200/1', () => ({ results: avatars })),
  route('GET', '{seg}/widgets/global-stats-small', () => ({
    nbrOfConnectedUsers: 8,
    nbrOfTips: 12,
    nbrOfLessons: placedLessons.length,
  })),
  route('GET', '{seg}/widgets/ranking-small', (call) =>
    getRankedPeople(call)
      .slice(0, 5)
      .map(({ userName, points }) => ({ name: userName, score: points })),
  ),
  route('GET', '{seg}/widgets/author-small', authors),
  route('GET', '{seg}/categories', (call) => ({ results: isCompany(call) ? categories : [], deleted: [] })),
  route('GET', '{seg}/tracks/200/1', (call) => ({ results: isCompany(call) ? tracks : [] })),
  route('GET', '{seg}/tracks/playlist', ({ person, personId }) => ({
    results: [
      {
        _id: `${personId.slice(0, 6)}f0${personId.slice(8)}`,
        title: 'My favourites',
        description: '',
        trackType: 'favorite-playlist',
        rank: 0,
        categories: [],
        icons: [],
        subTracks: [],
        creationDate: '2025-01-06T08:00:00.000Z',
        lastUpdate: '2025-01-06T08:00:00.000Z',
        validationParams: { type: 'all-lessons' },
        _recommendedUserGroupIds: [],
        contentAccessOptions: { showInForMeTrackWidget: false },
        owner: person.number,
      },
    ],
  })),
  route('GET', '{seg}/tracks/{id}', ({ params }) => {
    const track = tracks.find(({ _id }) => _id === params.id);
    if (!track) throw new Refusal(404);
    return track;
  }),
  route('GET', '{seg}/track/search', () => ({ results: [] })),
  route('GET', '{seg}/user-stats/time-spent/{userId}', ({ query }) => ({
    averageDuration: 900_000,
    totalDuration: 9_000_000,
    groupBy: query.groupBy ?? 'days',
    dateFormat: 'L',
    items: [],
  })),
];
