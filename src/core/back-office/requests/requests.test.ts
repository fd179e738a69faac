import type { UrlBuilder } from '@/core/store/request/types';
import { addDeputyAutorisation, updateDeputyAutorisation } from './authorisations';
import { getMemberCategories, removeCategoryUrl } from './categories';
import { changeColor, createMemberConfigUrl, updateMemberConfigUrl } from './configuration';
import { getCreatorGroupsAuthors } from './creatorGroups';
import * as groups from './groups';
import { acceptTosVersionUrl, sendPasswordUrl } from './profile';
import * as tracks from './tracks';

const context = { accessToken: 'token', actingUserId: 'boss', actingAuthorisationId: 'right' };
const ACTING = 'actingUserId=boss&actingAuthorisationId=right';
const prepare = (builder: UrlBuilder) => builder((version = 1) => `v${version}`, context);

const ENDPOINTS: readonly (readonly [UrlBuilder, string, object?])[] = [
  [groups.getUserGroups(300, 1), `GET v1/member/owned-user-groups/300/1?status=online&${ACTING}`],
  [
    groups.getUserGroupsByUserEmailOrLoginUrl({ email: 'a/b@c.d', login: 'x' }),
    `GET v1/member/users/user-groups/search-by-email-or-login/a%2Fb%40c.d?${ACTING}`,
  ],
  [groups.createGroupUrl({ title: 'New' }), `POST v1/member/owned-user-groups/?${ACTING}`, { title: 'New' }],
  [
    groups.addUserGroupsUsersUrl({ userIds: [], userGroupIds: ['g', 'h'] }),
    `POST v1/member/owned-user-groups/users?${ACTING}`,
    { userGroupIds: ['g', 'h'] },
  ],
  [tracks.getMemberTracks(200, 1), `GET v2/member/owned-tracks?status=online&${ACTING}`],
  [
    tracks.removeLessonFromCatalog({ _id: 'l' }),
    `DELETE v1/member/owned-tracks/catalog/main-account?${ACTING}`,
    { _lessonId: 'l' },
  ],
  [getCreatorGroupsAuthors(), `GET v1/member/creator-groups/none/authors?${ACTING}`],
  [getMemberCategories(200, 1, 'then'), `GET v1/member/categories/200/1?status=online&since=then&${ACTING}`],
  [removeCategoryUrl('../users'), `DELETE v1/member/categories/..%2Fusers?${ACTING}`],
  [updateMemberConfigUrl({}), `PUT v1/member/config/me?${ACTING}`, {}],
  [createMemberConfigUrl({}), `POST v1/member/config/me?${ACTING}`, {}],
  [acceptTosVersionUrl(3), 'PUT v1/member/users/tos/accept', { tosVersion: 3 }],
];

it('asks at the right addresses, on behalf of the account that the member acts for', () => {
  for (const [builder, expected, body] of ENDPOINTS) {
    const request = prepare(builder);
    expect(`${request.method} ${request.url}`).toBe(expected);
    expect(request.body && JSON.parse(String(request.body))).toEqual(body);
    expect(request.headers.authorization).toBe('Bearer token');
  }
});

it('sends no token to public addresses', () => {
  const { headers, url, body } = prepare(sendPasswordUrl('a@b.c', 'p&w'));
  expect(headers.authorization).toBeUndefined();
  expect([url, body]).toEqual(['v1/public/mobile/change-password?email=a%40b.c', 'password=p%26w']);
});

it('tells a new authorisation from a changed one by its identifier', () => {
  const draft = {
    email: 'a@b.c',
    authorisation: { auth: { _id: 'auth', editionRights: { enabled: true } } },
  };
  const read = (builder: UrlBuilder) => JSON.parse(String(prepare(builder).body));
  expect(read(addDeputyAutorisation({ ...draft, connectionMode: 'sso' }))).toMatchObject({
    authId: null,
    connectionMode: 'sso',
    editionRights: { enabled: true },
  });
  expect(read(updateDeputyAutorisation(draft))).toMatchObject({ authId: 'auth' });
});

it('edits one place of the configuration and leaves its lists lists', () => {
  const config = { ltiConfigs: [{ name: 'a' }, { name: 'b' }] };
  expect(changeColor(config, ['ltiConfigs', '1', 'name'], 'c')).toMatchObject({
    config: { ltiConfigs: [{ name: 'a' }, { name: 'c' }] },
  });
  expect(changeColor({}, ['design', 'mainColor'], 'red')).toMatchObject({
    config: { design: { mainColor: 'red' } },
  });
});
