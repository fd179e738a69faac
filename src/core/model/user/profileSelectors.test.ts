/*
 * Checks the profile selectors together with the badge, skill and category rules they lean on.
 * Most cases build a small state by hand, call a selector on it and compare the result. One case
 * first sends an action through the profiles reducer, to show that what it stores can still be
 * read by the selectors.
 */
import { Map, OrderedMap } from 'immutable';
import { getSkillLevels } from '@/common/people/skills/skillLevels';
import type { BadgeRule, UserBadge } from '@/core/model/records/organisation';
import { byId, makeState } from '@/core/model/testing/makers';
import { UPDATE_USER_PROFILE } from '@/core/store/actions/memberActionTypes';
import { resolve } from '@/core/store/request/suffixes';
import { profiles } from '@/core/store/slices/profiles';
import type { ProfilePart } from '@/core/store/state/users';
import { getCategoryBadgeLevelLabelKey, getCategoryBadgeProgress } from '../category/categoryProgression';
import { getBadgeImageFromCondition, isBadgeActive } from './badgeRules';
import * as selectors from './profileSelectors';

/**
 * Builds the nested maps that the selectors read: profile key, then part name, then value. A part
 * that isn't given is absent, as it is before loading.
 */
const makeProfiles = (parts: Readonly<Record<string, Partial<Record<ProfilePart, unknown>>>>) =>
  makeState({
    profiles: {
      profiles: Map(
        Object.entries(parts).map(([key, profile]) => [
          key,
          Map(Object.entries(profile)) as Map<ProfilePart, unknown>,
        ]),
      ),
    },
  });

it('keeps the own profile under one key, whatever it is asked for by', () => {
  // The own id "ann" is known only from the data stored under "me"; without it "ann" would count
  // as somebody else.
  const state = makeProfiles({ me: { data: { _id: 'ann' } }, ben: { data: { _id: 'ben', alias: 'B' } } });
  expect(['me', 'ann', undefined, 'ben'].map((id) => selectors.getRightProfileId(state, id))).toEqual([
    'me',
    'me',
    'me',
    'ben',
  ]);
  expect(selectors.getProfileData(state, 'ben')?.alias).toBe('B');
});

it('still knows where somebody works after they changed their alias', () => {
  const dataForMember = { group: 'Team', dept: 'Logistics' };
  const { profiles: before } = makeProfiles({ me: { data: { _id: 'ann', dataForMember } } });
  // The answer to an update carries dataForMember as a list without group or department. It must
  // not replace the object already stored, or the line about the workplace would come out empty.
  const payload = { _id: 'ann', alias: 'Annie', dataForMember: [{ _ownerId: 'company' }] };
  const state = makeState({ profiles: profiles(before, { type: resolve(UPDATE_USER_PROFILE), payload }) });
  const profile = selectors.getProfileData(state, 'me');
  expect(profile?.alias).toBe('Annie');
  expect(selectors.getProfileEntityGroupAndDepartment(profile)).toBe('Team • Logistics');
});

const rule = (_id: string, fields: Partial<BadgeRule> = {}): BadgeRule => ({ _id, ...fields });
/**
 * The badge's own _id differs from _badgeId on purpose: matching a rule against the wrong one of
 * them makes the first case below fail.
 */
const badge = (_badgeId: string, ruleType?: string): UserBadge => ({
  _id: `won-${_badgeId}`,
  _badgeId,
  ruleType,
});

describe('badges', () => {
  // Capsule certificates share one ruleType, so they have to match by badge id, while for
  // "regularityDay" the kind is enough. Two missing kinds must not count as equal, which the last
  // row guards.
  it.each([
    [
      'its own capsule certificate',
      badge('a', 'certifCapsule'),
      rule('a', { ruleType: 'certifCapsule' }),
      true,
    ],
    [
      'another capsule certificate',
      badge('b', 'certifCapsule'),
      rule('a', { ruleType: 'certifCapsule' }),
      false,
    ],
    ['a rule of its kind', badge('old', 'regularityDay'), rule('a', { ruleType: 'regularityDay' }), true],
    ['a rule without a kind', badge('b'), rule('a'), false],
  ])('win %s or not', (_case, won, wonRule, expected) => {
    expect(isBadgeActive([won], wonRule)).toBe(expected);
  });

  it('show colleagues only what was won, and the owner everything, won ones first', () => {
    // The rules are stored as "a", "b" and only "b" is won, so the full list has to change their
    // order to pass. Spreading the default slice keeps its other fields in place.
    const state = {
      ...makeProfiles({ ben: { badges: [badge('b', 'day')] } }),
      badgeRules: {
        ...makeState().badgeRules,
        badgeRules: byId(rule('a', { ruleType: 'week' }), rule('b', { ruleType: 'day' })),
      },
    };
    const list = (isOnlyWon: boolean) =>
      selectors.getProfileBadgeRulesWithoutCertificates(state, 'ben', isOnlyWon).map(({ _id }) => _id);
    expect([list(true), list(false)]).toEqual([['b'], ['b', 'a']]);
  });

  // An ordinary badge that isn't won shows its disabled picture; a certification shows the normal
  // one even then.
  it('show a certificate in full before it is won', () => {
    const images = [{ type: 'site', url: 'won' }] as const;
    const imagesDisabled = [{ type: 'site', url: 'grey' }] as const;
    const look = (fields: Partial<BadgeRule>) =>
      getBadgeImageFromCondition(rule('a', { images, imagesDisabled, ...fields }), false);
    expect([look({}), look({ type: 'certification' })]).toEqual(['grey', 'won']);
  });
});

it('joins skills with their levels, in the order of the catalogue', () => {
  // "gone" is missing from the catalogue and "c" has no level, so both drop out. "a" stays
  // although its level is 0: having an entry counts, not the height of the level. The levels are
  // given as "b", "a" to show that the catalogue sets the order.
  const state = {
    ...makeProfiles({
      ben: {
        skills: [
          { id: 'b', level: 2 },
          { id: 'gone', level: 5 },
          { id: 'a', level: 0 },
        ],
      },
    }),
    skills: {
      ...makeState().skills,
      skills: OrderedMap([
        ['a', { _id: 'a' }],
        ['b', { _id: 'b' }],
        ['c', { _id: 'c' }],
      ]),
    },
  };
  expect(selectors.getProfileSkills(state, 'ben')).toEqual([
    { _id: 'a', level: 0 },
    { _id: 'b', level: 2 },
  ]);
});

it('takes the names that the organisation gives to levels, for levels that exist', () => {
  // There are six levels, so the name for value 7 has no place to go and must not lengthen the
  // list.
  const levels = [
    { value: 2, name: 'Able' },
    { value: 7, name: 'Never' },
  ] as const;
  const state = makeState({
    memberDesign: {
      allDesigns: OrderedMap([
        ['company', { _id: 'company', _memberId: 'company', skillsConfig: { levels } }],
      ]) as never,
    },
  });
  const names = getSkillLevels(state).map(({ name }) => name);
  expect(names).toHaveLength(6);
  expect(names[2]).toBe('Able');
});

// The percentage is the progress within a level and starts again at the next: 3 badges are 60%
// through beginner, while 7 are only 40% through apprentice. At 130 it is full.
it.each([
  [undefined, 'none', 0],
  [3, 'beginner', 60],
  [7, 'apprentice', 40],
  [60, 'guru', 0],
  [130, 'alien', 100],
])('%s badges of a category are the level %s, at %s%%', (nbrOfBadges, level, percentage) => {
  const progress = { _categoryId: 'fire', nbrOfBadges };
  expect(getCategoryBadgeLevelLabelKey(progress)).toBe(`global-user:menu-bar.badge.levels.${level}`);
  expect(getCategoryBadgeProgress(progress)).toBeCloseTo(percentage);
});
