/*
 * Exercises the back-office rights from two sides: single checks are fed rights directly, and
 * member selectors are fed a whole state. The profiles are built once and shared, and the tests
 * only read or spread them. A table of signs pins what the five named profiles may do, and the
 * tests after it pin what absent rights, disabled rights and ownership of a lesson lead to.
 * startAs then builds a state with two accessing accounts, so that the last test can switch
 * between them through the app context.
 */
import { Map } from 'immutable';
import { makeState } from '@/core/model/testing/makers';
import type { AccessingAccount, BackOfficeState } from '../backOfficeState';
import { currentActingAccount, getParentGroup, isMainEntrepriseAccount } from './actingAccount';
import * as animation from './animationChecks';
import { buildEditionRights, getAuthorisationProfileList } from './authorisationProfiles';
import type { AuthorisationProfile } from './authorisationRecords';
import { hasLessonEditionRights, hasLessonTranslationRights } from './contentRights';
import * as diffusion from './diffusionChecks';
import * as edition from './editionChecks';
import * as member from './memberRights';
import * as statistics from './statisticsChecks';

/**
 * Built with the tips option on, which is the setting under which the table expects admin and
 * deputy to edit tips.
 */
const profiles = getAuthorisationProfileList({ hasOptionTips: true });
/**
 * The order is part of the test: the third sign of a row belongs to the third name here.
 * Reordering the names means rewriting every string in CHECKS.
 */
const NAMES = ['admin', 'deputy', 'teacherConceptor', 'contentCreator', 'statistics'] as const;

/**
 * A check receives the whole profile and picks the kind of rights it needs, so edition, diffusion,
 * animation and statistics checks fit in one table.
 */
type Check = (profile: AuthorisationProfile) => boolean;

/** "+" grants, "-" refuses, for each profile in the order above. */
const CHECKS: readonly (readonly [string, Check])[] = [
  ['+----', ({ editionRights }) => edition.hasEditDesignRights(editionRights)],
  ['+----', ({ editionRights }) => edition.hasUserFullDataRights(editionRights)],
  ['++---', ({ editionRights }) => edition.hasAuthorisationEditionRights(editionRights)],
  ['++---', ({ editionRights }) => edition.hasCategoryAccess(editionRights)],
  ['++---', ({ editionRights }) => edition.hasTipsEditionRights(editionRights)],
  ['+++--', ({ editionRights }) => edition.hasLessonAdminAccess(editionRights)],
  ['++++-', ({ diffusionRights }) => diffusion.hasGroupAccess(diffusionRights, 'g')],
  ['+++--', ({ diffusionRights }) => diffusion.hasGroupModificationAccess(diffusionRights, 'g')],
  ['++---', ({ diffusionRights }) => diffusion.hasTrackManagingAccess(diffusionRights, 't')],
  ['++---', ({ diffusionRights }) => diffusion.hasPublishToCatalogRights(diffusionRights)],
  ['++++-', ({ animationRights }) => animation.canAccessForum(animationRights)],
  ['++---', ({ animationRights }) => animation.canViewAllForum(animationRights)],
  ['+++--', ({ animationRights }) => animation.hasNotificationAccess(animationRights)],
  ['++---', ({ animationRights }) => animation.canAccessLive(animationRights)],
  ['+++-+', ({ statisticsRights }) => statistics.canViewCapsuleStats(statisticsRights)],
  ['+++++', ({ statisticsRights }) => statistics.hasCapsulesStatsAccess(statisticsRights)],
  ['+++-+', ({ statisticsRights }) => statistics.hasTracksStatsAccess(statisticsRights)],
];

// Covers the table in one test, so the first row that differs ends the run and later rows are not
// reported.
it('grants each profile what it is for', () => {
  for (const [expected, check] of CHECKS) {
    // Gives one sign per profile: '+++-+' means that contentCreator alone is refused. The cast
    // hides a missing profile from the compiler; the check would then throw while destructuring
    // undefined.
    const granted = NAMES.map((name) => (check(profiles[name] as AuthorisationProfile) ? '+' : '-')).join('');
    // The check's source text stands on both sides, so it cannot affect the outcome. It is there
    // to show in the failure message which row went wrong.
    expect([granted, String(check)]).toEqual([expected, String(check)]);
  }
});

it('grants nothing by rights that are absent or switched off', () => {
  // Everything except enabled would grant access, so a refusal here can only come from the switch.
  const off = { enabled: false, accessAll: true, canCreate: true, accessAllTracks: true };
  for (const rights of [undefined, null, off]) {
    expect(diffusion.hasGroupAccess(rights, 'g')).toBe(false);
    expect(diffusion.hasTrackDiffusionAccess(rights, 't')).toBe(false);
  }
  // Laid over the admin's own diffusion rights, so the flag has to outweigh whatever they grant.
  const shut = { ...profiles.admin?.diffusionRights, noGroupsAccess: true };
  expect(diffusion.hasAnyGroupDiffusionAccess(shut)).toBe(false);
  // An undefined group id must not count as a member of an empty list.
  expect(diffusion.hasGroupAccess({ enabled: true, accessingGroupIds: [] }, undefined)).toBe(false);
  // The admin profile in the table may edit the design; with true as the second argument the same
  // role is refused it and keeps access to full user data.
  expect(buildEditionRights('admin', true).config).toMatchObject({ design: false, userFullData: true });
  // Restricted to listed tracks but given no list: this must refuse every track, not lift the
  // restriction.
  expect(statistics.hasTrackStatsAccess({ enabled: true, tracks: 'restricted_tracks' }, 't')).toBe(false);
});

describe('rights over a lesson', () => {
  // The empty object under own is enough to grant rights over one's own lessons; it needs no
  // settings inside.
  const OWN = { enabled: true, lessons: { own: {} } };
  // The creator group has the same id as the one in ofDepartment, which is what makes the two
  // department rows differ only by 'elsewhere'.
  const account: AccessingAccount = { _id: 'account', creatorGroup: { _id: 'department' } };
  const ofDepartment = { _creatorId: 'me', _creatorGroupId: 'department' };

  // Each row holds a name, the question and the expected answer. Rows without an accessingAccount
  // test authorship alone; the department rows add the group as a second condition, so having
  // written the lesson no longer suffices.
  it.each([
    ['every lesson', { editionRights: { enabled: true, lessons: { all: true } }, lesson: {} }, true],
    ['one that I wrote', { editionRights: OWN, lesson: { _creatorId: 'me' } }, true],
    ['one that I helped to write', { editionRights: OWN, lesson: { authors: ['me'] } }, true],
    ["a stranger's", { editionRights: OWN, lesson: { _creatorId: 'other' } }, false],
    ['mine in my department', { editionRights: OWN, lesson: ofDepartment, accessingAccount: account }, true],
    [
      'mine in another department',
      {
        editionRights: OWN,
        lesson: { ...ofDepartment, _creatorGroupId: 'elsewhere' },
        accessingAccount: account,
      },
      false,
    ],
    ['nobody owns it and nobody asks', { editionRights: undefined, lesson: {}, memberId: undefined }, false],
  ])('%s', (_name, question, expected) => {
    // The default memberId comes before the spread so that a row can replace it. The last row does
    // so with an explicit undefined, which makes both the owner and the asker undefined, and these
    // must not count as equal.
    expect(hasLessonEditionRights({ memberId: 'me', ...question })).toBe(expected);
  });

  it('lets a word about translation decide before edition does', () => {
    // Here all would grant everything, yet translation.none has to win. Without a translation
    // entry, as in the second expectation, the edition right decides.
    const lessons = { all: true, translation: { none: true } };
    expect(hasLessonTranslationRights({ editionRights: { enabled: true, lessons }, lesson: {} })).toBe(false);
    expect(
      hasLessonTranslationRights({ editionRights: { enabled: true, lessons: { all: true } }, lesson: {} }),
    ).toBe(true);
  });
});

/**
 * Account 'one' carries the statistics profile under authorisation 'a'; account 'two' carries
 * authorisation 'b' and belongs to 'low', a child of 'top'. The given context is spread last, so
 * it overrides the default one. The cast is needed because just some parts of the state are filled
 * in.
 */
const startAs = (options: readonly string[], appContext: object = {}): BackOfficeState =>
  ({
    ...makeState({}),
    appContext: { ...makeState({}).appContext, ...appContext },
    memberConfig: { data: {} },
    memberCreatorGroups: {
      creatorGroups: Map({
        top: { _id: 'top', name: 'Top', children: [{ _id: 'low', name: 'Low', _parentIds: ['top'] }] },
      }),
    },
    memberUserProfile: {
      options,
      profile: { _id: 'me' },
      accessingAccounts: [
        { _id: 'one', authorisation: { _id: 'a', ...profiles.statistics } },
        {
          _id: 'two',
          authorisation: { _id: 'b', diffusionRights: { enabled: false, outputs: { web: true } } },
          creatorGroup: { _id: 'low' },
        },
      ],
    },
  }) as unknown as BackOfficeState;

it('lets the acting authorisation decide, and the "enterprise" option for the main account', () => {
  // No account is chosen and no option is set, so this is the baseline for the cases below.
  const plain = startAs([]);
  expect([member.canEditDesign(plain), member.canExportScorm(plain), member.canReviewCapsule(plain)]).toEqual(
    [false, true, false],
  );
  // The option alone opens the design but not the creator groups; those need 'hierarchy' beside
  // it, as the next expectation shows.
  const enterprise = startAs(['enterprise']);
  expect([member.canEditDesign(enterprise), member.canEditCreatorGroups(enterprise)]).toEqual([true, false]);
  expect(member.canEditCreatorGroups(startAs(['enterprise', 'hierarchy']))).toBe(true);

  // The two ids point at different accounts: 'one' by user, 'b' by authorisation. The
  // authorisation must win, which gives account 'two'.
  const acting = startAs(['enterprise'], { actingUserId: 'one', actingAuthorisationId: 'b' });
  expect(currentActingAccount(acting)?._id).toBe('two');
  // Design is refused although the 'enterprise' option is set, because an account is now acting.
  // The links are shown although the diffusion rights are disabled, as outputs.web is true.
  expect([member.canEditDesign(acting), member.shouldDisplayWebappLinks(acting)]).toEqual([false, true]);
  // Authorisation 'b' says nothing about animation, and the expected answer is still full rights
  // to edit live sessions.
  expect(member.getAnimationRights(acting)).toMatchObject({ enabled: true, live: { edit: 'all' } });
  // The state holds the children as an array, but the result is expected to have a size, as an
  // Immutable collection does.
  expect(getParentGroup(acting)?.children).toMatchObject({ size: 1 });
  // Expects null, not undefined, when there is no parent group to give.
  expect(getParentGroup(startAs([], { actingUserId: 'two' }))).toBeNull();
  // An acting user group is enough to stop this being the main account, even with the option set.
  expect(isMainEntrepriseAccount(startAs(['enterprise'], { actingUserGroupId: 'g' }))).toBe(false);
});
