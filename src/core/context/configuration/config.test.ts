/*
 * Builds small application states and checks what the selectors of this folder, and the profile
 * helpers, derive from them. makeMember puts one configuration and the user's groups into a state,
 * withDesign does the same for a case that concerns the design alone, and the cases then call the
 * selectors on the result. Many expectations compare whole lists, so that one case shows a rule
 * together with its exceptions. The case about the end of an account depends on the current time
 * and therefore sets the clock itself.
 */
import { OrderedMap } from 'immutable';
import type { MemberConfig, TipTypeConfig, UserGroup } from '@/core/model/records/organisation';
import type { TipType } from '@/core/model/records/tips';
import { byId, makeState } from '@/core/model/testing/makers';
import * as profile from '@/core/model/user/profileFields';
import type { AppState } from '@/core/store/state/AppState';
import * as devices from './devices';
import { filterGroupsByNameSearch, getUserGroupsWithRankingMode } from './groups';
import * as home from './homeConfig';
import * as member from './memberConfig';
import { buildDefaultMenuItems } from './menuItems';
import * as social from './socialLearning';

type SocialLearning = NonNullable<MemberConfig['socialLearningConfig']>;

/** The state of somebody who is in these groups of an organisation with this configuration. */
const makeMember = (
  config: Partial<MemberConfig>,
  groups: readonly UserGroup[] = [],
  slices: Parameters<typeof makeState>[0] = {},
): AppState =>
  makeState({
    memberDesign: { allDesigns: OrderedMap({ config: { _id: 'config', _memberId: 'member', ...config } }) },
    userGroups: { userGroups: byId(...groups) },
    ...slices,
  });

/**
 * The given design is laid over a main colour, and the remaining arguments, first the groups and
 * then further slices of the state, go on to makeMember in the same order.
 */
const withDesign = (design: object, ...rest: [UserGroup[]?, Parameters<typeof makeState>[0]?]): AppState =>
  makeMember({ design: { mainColor: '#123456', ...design } }, ...rest);

/**
 * Its id 'a' is the one that the rules and restrictions below name; cases that need a group with
 * more fields spread this one and keep the id.
 */
const groupA: UserGroup = { _id: 'a', title: 'Team A' };

describe('options and switches of the organisation', () => {
  it('takes the chosen configuration, else the last one, else the one built in', () => {
    const allDesigns = OrderedMap(
      ['first', 'last'].map((_id) => [_id, { _id, _memberId: _id, companyName: _id }] as const),
    );
    const find = (selectedDesign?: string) =>
      member.getSelectedConfig(makeState({ memberDesign: { allDesigns }, appContext: { selectedDesign } }))
        ?.companyName;
    // 'gone' matches no configuration and the last call names none. Both fall back to the entry
    // that was put in last, so the order of the map matters.
    expect([find('first'), find('gone'), find()]).toEqual(['first', 'last', 'last']);
  });

  it('knows an option only by its exact word', () => {
    expect(member.hasLxpOption(withDesign({ memberOptions: ['tips', 'lxp'] }))).toBe(true);
    // The blank in ' lxp' and the capitals in 'LXP' are enough to miss, because the words are
    // compared as they stand.
    expect(member.hasLxpOption(withDesign({ memberOptions: [' lxp', 'LXP'] }))).toBe(false);
    expect(member.hasLxpOption(makeState())).toBe(false);
  });

  // Only true and the text 'true' switch rankings off. 'yes' is truthy and still leaves them on,
  // so a plain test for truth would fail the last row.
  it.each([
    [undefined, true],
    ['true', false],
    [true, false],
    ['yes', true],
  ])('with rankingDisabled %j rankings are active: %s', (rankingDisabled, isActive) => {
    expect(member.isRankingActive(withDesign({ rankingDisabled }))).toBe(isActive);
  });

  it('lets the members of named groups create live sessions, and nobody else', () => {
    // Group 'a' is named unless a call passes its own list; the last expectation passes an empty
    // one.
    const isEnabled = (liveCreationInAppEnabled: boolean, groups: UserGroup[], restrictions = ['a']) =>
      member.isLiveCreationEnabled(
        withDesign({ liveCreationInAppEnabled, liveCreationInAppGroupRestrictions: restrictions }, groups),
      );
    // While groups are named, the switch is ignored both ways: on without membership gives false,
    // off with membership gives true. The empty list hands the decision back to the switch.
    expect(isEnabled(true, [])).toBe(false);
    expect(isEnabled(false, [groupA])).toBe(true);
    expect(isEnabled(true, [], [])).toBe(true);
  });
});

describe('home', () => {
  it('shows lessons and tracks unless told otherwise, and the other widgets when told so', () => {
    const widgets = (homeConfig?: object) => {
      const state = withDesign({ homeConfig });
      return [
        home.isWidgetLessonCarouselActive(state),
        home.isWidgetTracksActive(state),
        home.isCatalogWidgetEnabled(state),
      ];
    };
    expect(widgets()).toEqual([true, true, false]);
    // An entry without an active flag counts as off. The empty lessonCarousel therefore hides a
    // widget that is shown when the entry is missing altogether.
    expect(widgets({ lessonCarousel: {}, tracks: { active: false }, catalog: { active: true } })).toEqual([
      false,
      false,
      true,
    ]);
  });

  it('opens with the feed only for who has one', () => {
    const route = { defaultHomeRoute: { name: 'Flux' } };
    // The user has neither a main feed nor a community here, so 'Flux' gives way to 'Content'. One
    // group with fluxCommunity is enough to keep it, and without a configured route there is no
    // name at all.
    expect(home.getHomePageDefaultTab(withDesign(route, [groupA]))).toBe('Content');
    expect(home.getHomePageDefaultTab(withDesign(route, [{ ...groupA, fluxCommunity: true }]))).toBe('Flux');
    expect(home.getHomePageDefaultTab(withDesign({}))).toBeUndefined();
  });
});

describe('devices and security', () => {
  // A missing type counts as personal, and personal wins over the user's own choice. Null means
  // that the user has not chosen: 'shared' then gives true and 'mixed' gives false. In the last
  // row the integration type turns a shared device into one that is not.
  it.each([
    [undefined, null, undefined, false],
    ['personal', true, undefined, false],
    ['shared', null, undefined, true],
    ['shared', false, undefined, false],
    ['mixed', null, undefined, false],
    ['mixed', true, undefined, true],
    ['shared', null, 'sco-lesson', false],
  ])('type %s, choice %s, start %s: shared is %s', (type, isSharedDevice, integrationType, isShared) => {
    const state = withDesign({ devices: { type } }, [], {
      appContextNatif: { isSharedDevice },
      appContext: { integrationType },
    });
    expect(devices.isSharedDevice(state)).toBe(isShared);
  });

  it('takes durations that are numbers, nought too', () => {
    const read = (needLoginDuration: unknown) =>
      devices.getNeedLoginDuration(withDesign({ devices: { needLoginDuration } }));
    // 0 is a finite number and is kept. The text '60' is not converted, so it gives the same
    // default as a missing value, 3,600,000 ms or one hour.
    expect([read(0), read('60'), read(undefined)]).toEqual([0, 3_600_000, 3_600_000]);
  });

  it('reads the level of the organisation in force; only the strictest may come with the build', () => {
    const levels = (appContext: Partial<AppState['appContext']>) => {
      // The level sits under content here, which is the second place where the selector looks for
      // it.
      const parameters = { memberConfig: { content: { securityLevel: 'ENTERPRISE' } } };
      const state = makeState({ appContext, appParams: { parameters } as unknown as AppState['appParams'] });
      return [devices.mustHaveASecuredAccount(state), devices.hasEnterpriseSecureLevel(state)];
    };
    const allConfigs: MemberConfig[] = [{ _id: 'c', _memberId: 'm', securityLevel: 'SECURE' }];
    // Nothing is selected, so the first configuration is in force. SECURE asks for a secured
    // account without being ENTERPRISE, and the level of the build is not consulted.
    expect(levels({ allConfigs })).toEqual([true, false]);
    // 'other' matches no organisation, so none is in force, just as with no configurations at all.
    // The level of the build then answers the second question but not the first.
    expect(levels({ allConfigs, selectedConfigId: 'other' })).toEqual([false, true]);
    expect(levels({})).toEqual([false, true]);
  });
});

describe('who may post what, and where', () => {
  // Without groups the rule gets an empty list, which means that it is not restricted to anybody.
  const rule = (tipType: TipType, isTipTypeEnabled: boolean, ...groups: string[]): TipTypeConfig => ({
    tipType,
    isTipTypeEnabled,
    _restrictedUserGroupIds: groups,
  });
  // The option 'tips' is there by default because posts of that type are refused without it; a
  // case can pass an empty list to show this.
  const open = (config: SocialLearning, groups: UserGroup[] = [], memberOptions = ['tips']) =>
    makeMember({ socialLearningConfig: config, design: { memberOptions } }, groups);

  it('goes by the first rule that addresses the user', () => {
    // The order matters. A member of 'a' meets the enabled rule first and may post, while somebody
    // without groups skips it and meets the refusal.
    const ugcConfig = { tipsTypeConfig: [rule('question', true, 'a'), rule('question', false)] };
    expect(social.canUserPostTipsTypeGlobally(open({ ugcConfig }, [groupA]), 'question')).toBe(true);
    expect(social.canUserPostTipsTypeGlobally(open({ ugcConfig }), 'question')).toBe(false);
    // ugcEnabled is missing. The question about one type does not depend on it, but the question
    // about any type does, as the next expectation shows by switching it on.
    expect(social.canUserPostAnyTipsGlobally(open({ ugcConfig }, [groupA]))).toBe(false);
    expect(
      social.canUserPostAnyTipsGlobally(open({ ugcConfig: { ...ugcConfig, ugcEnabled: true } }, [groupA])),
    ).toBe(true);
  });

  it('lets named groups post in the main feed what is allowed everywhere', () => {
    // The feed's rule for 'a' is switched off, yet naming the group is enough in a feed. The
    // general rule has no groups and must be switched on.
    const config: SocialLearning = {
      ugcConfig: { tipsTypeConfig: [rule('tips', true)] },
      feedConfig: { mainFeedEnabled: true, tipsTypeConfig: [rule('tips', false, 'a')] },
    };
    const canPost = (state: AppState) =>
      social.canUserPostTipsType({ state, tipsType: 'tips', onlyFeed: true });
    // The first state meets every condition. The next three each lack one: membership of 'a', the
    // option 'tips', and a general rule that allows the type.
    expect(canPost(open(config, [groupA]))).toBe(true);
    expect(canPost(open(config))).toBe(false);
    expect(canPost(open(config, [groupA], []))).toBe(false);
    expect(canPost(open({ ...config, ugcConfig: {} }, [groupA]))).toBe(false);
  });

  it('lets only its members post in a community', () => {
    // The community is itself one of the user's groups, with the id 'a'. In the second expectation
    // the user has no groups, so the community is not found, although the general rules would
    // allow the post.
    const community: UserGroup = {
      ...groupA,
      fluxCommunity: true,
      fluxCommunityConfig: { ugcEnabled: true, tipsTypeConfig: [rule('information', true)] },
    };
    const config = { ugcConfig: { ugcEnabled: true, tipsTypeConfig: [rule('information', true)] } };
    expect(social.canUserPostTipsInSomeFeed(open(config, [community]), 'a')).toBe(true);
    expect(social.canUserPostTipsInSomeFeed(open(config), 'a')).toBe(false);
  });

  it('offers the communities in which somebody may post such a tip, and no others', () => {
    const community = (_id: string, ugcEnabled: boolean, ...rules: readonly TipTypeConfig[]): UserGroup => ({
      _id,
      fluxCommunity: true,
      fluxCommunityConfig: { ugcEnabled, tipsTypeConfig: rules },
    });
    // Each id tells what is tried: 'closed' has posting switched off, 'for others' names a group
    // that the user lacks, 'for this group' names 'a' with the rule switched off, and 'for news'
    // has a rule for another type only.
    const groups = [
      community('open', true, rule('question', true)),
      community('closed', false, rule('question', true)),
      community('for others', true, rule('question', true, 'elsewhere')),
      community('for this group', true, rule('question', false, 'a')),
      community('for news', true, rule('information', true)),
    ];
    // The organisation's configuration is empty, so the result comes from the communities' own
    // rules alone.
    const offered = social.getFeedUserGroupsWhereUserCanPostParticularTips(
      open({}, [groupA, ...groups]),
      'question',
    );
    expect([...offered.keys()]).toEqual(['open', 'for this group']);
  });
});

it('ranks primary groups only where the organisation says so', () => {
  // 'none' is a primary group whose ranking mode takes it out, so it is missing from both results.
  // 'a' is not primary and appears only under GLOBAL.
  const groups: UserGroup[] = [
    groupA,
    { _id: 'primary', isPrimaryGroup: true },
    { _id: 'none', isPrimaryGroup: true, rankingMode: 'none' },
  ];
  const ranked = (mode: 'GLOBAL' | 'COMMON_PRIMARY_GROUPS') => {
    const state = makeMember({ socialLearningConfig: { rankingConfig: { mode } } }, groups);
    return [...getUserGroupsWithRankingMode(state).keys()];
  };
  expect(ranked('GLOBAL')).toEqual(['a', 'primary']);
  expect(ranked('COMMON_PRIMARY_GROUPS')).toEqual(['primary']);
});

it('finds groups by name, whatever the blanks and capitals, and in the order of their names', () => {
  // The title has two blanks in the middle, and the search has others at both ends and inside.
  // Both sides are cleaned and put in small letters before they are compared.
  const groups = byId({ _id: 'b', title: 'North  west sales team' }, { _id: 'c', title: 'cleaners' });
  expect(filterGroupsByNameSearch(groups, '  NORTH west   Sales ').map(({ _id }) => _id)).toEqual(['b']);
  // An empty search is contained in every title, so both groups come back, with 'cleaners' before
  // 'North' although they went in the other way round.
  expect(filterGroupsByNameSearch(groups, '').map(({ _id }) => _id)).toEqual(['c', 'b']);
  expect(filterGroupsByNameSearch(undefined, 'x')).toEqual([]);
});

it('puts the optional entries of the menu behind coaching', () => {
  const names = buildDefaultMenuItems(true, true, true).map(({ name }) => name);
  // Eleven fixed entries and three optional ones make 14. Coaching has index 4, so the optional
  // ones take 5 to 7.
  expect(names).toHaveLength(14);
  expect(names.slice(4, 8)).toEqual(['Coaching', 'TipsEditList', 'LiveSessionList', 'ChatBot']);
});

describe('people', () => {
  // With two @ signs only the part from the last one on is dropped. A leading @ tells the two
  // functions apart: the name stays whole, while the identifier becomes an empty text.
  it.each([
    ['ann@b@example.org', 'ann@b', 'ann@b'],
    ['@ann', '@ann', ''],
    ['ann', 'ann', 'ann'],
    ['', undefined, undefined],
  ])('%j is shown as %j and signs in as %j', (text, name, identifier) => {
    expect(profile.getUserName({ userName: text })).toBe(name);
    expect(profile.getUserIdentifier({ login: text })).toBe(identifier);
  });

  // Days are counted by the calendar and not in spans of 24 hours. Seen from 15:00, an end at
  // 23:59 the same day is 0 days away, and midnight a week later counts as 7 although fewer than
  // seven full days remain. Seven still brings a warning, eight does not.
  it.each([
    ['2026-03-28T23:59:00', 0, '#e63d11'],
    ['2026-03-27T00:00:00', -1, '#e63d11'],
    ['2026-04-04T00:00:00', 7, '#f9ad31'],
    ['2026-04-05T12:00:00', 8, undefined],
  ])('an account that ends at %s has %i days left, in %s', (deactivationDate, days, color) => {
    // The clock stands still so that the count does not depend on the day on which the tests run.
    // Without a zone, the time is read as local time.
    jest.useFakeTimers({ now: new Date('2026-03-28T15:00:00') });
    const user = { dataForMember: { deactivationDate } };
    expect(profile.getDaysBeforeDeactivation(user)).toBe(days);
    expect(profile.getDeactivationWarningColor(user)).toBe(color);
    jest.useRealTimers();
  });

  it('writes the time spent in whole hours and minutes', () => {
    // 59,999 ms is one millisecond short of a minute and is cut down to none. 108,300,000 ms is 30
    // hours (108,000,000) and 5 minutes (300,000), so hours run past 24 and do not turn into days.
    const times = [undefined, 59_999, 3_600_000, 108_300_000].map((timeSpent) =>
      profile.getFormatedTimeSpent({ timeSpent }),
    );
    expect(times).toEqual(['00h00min', '00h00min', '01h00min', '30h05min']);
  });
});
