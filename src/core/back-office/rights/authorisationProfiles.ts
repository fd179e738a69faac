/*
 * Builds complete sets of four rights records for the named profiles. Small helpers make the parts
 * that profiles share, and each profile function combines them with its own edition rights.
 * `getAuthorisationProfileList` gathers the results under their names, and `getProfile` looks a
 * name up there for the `build…Rights` functions, which each hand out one of the four records. The
 * tips option travels through all of these calls, since it changes both edition and statistics
 * rights.
 */
import type {
  AnimationRights,
  AuthorisationProfile,
  DiffusionRights,
  EditionRights,
  LessonScope,
  StatisticsRights,
} from './authorisationRecords';

// The ready-made bundles of rights from which an authorisation starts. Each call builds its records anew.

interface ProfileOptions {
  readonly hasOptionTips?: boolean;
}

interface ProfileListOptions extends ProfileOptions {
  /** The authorisation is given within a department. */
  readonly hasCreatorGroup?: boolean;
}

/**
 * Without the option the `tips` key is left out altogether, because the result is spread into the
 * edition rights. With it, `all` says whether tips may be edited, so `{ tips: { all: false } }`
 * still grants nothing.
 */
const withTips = (hasOptionTips: boolean | undefined, all: boolean): Pick<EditionRights, 'tips'> =>
  hasOptionTips ? { tips: { all } } : {};

const bothWays = <Scope>(scope: Scope) => ({ edit: scope, view: scope });

/** Distribution: everywhere, or nowhere. What names single groups and tracks starts empty. */
const diffusion = (
  isGranted: boolean,
  { publishToCatalog, ...changes }: DiffusionRights = {},
): DiffusionRights => ({
  enabled: isGranted,
  ...(publishToCatalog !== undefined && { publishToCatalog }),
  accessAll: isGranted,
  accessingGroupIds: [],
  manageAll: isGranted,
  managingGroupIds: [],
  canCreate: isGranted,
  notifyAll: isGranted,
  notifyGroupsIds: [],
  outputs: { scorm: isGranted, web: isGranted, application: isGranted },
  accessAllTracks: isGranted,
  accessingTrackIds: [],
  manageAllTracks: isGranted,
  managingTrackIds: [],
  canCreateTrack: isGranted,
  ...changes,
});

/**
 * Takes no options, so the result has the same content whichever profile asks for it.
 */
const allAnimation = (): AnimationRights => ({
  enabled: true,
  forum: bothWays('all'),
  notifications: bothWays('all'),
  campaign: bothWays('all'),
  live: { edit: 'all' },
  recommendedTracks: { enabled: true },
  reward: { canEditCertificates: true, canEditBadges: true },
});

/**
 * `live` is left out, so both session scope checks refuse for profiles made here, and
 * `canEditAndCreateSessionFromLesson` falls through to its main account question.
 */
const someAnimation = (
  enabled: boolean,
  forum: LessonScope,
  notifications: 'all' | 'none',
): AnimationRights => ({
  enabled,
  forum: bothWays(forum),
  notifications: bothWays(notifications),
  campaign: bothWays('none'),
  recommendedTracks: { enabled: false },
  reward: { canEditCertificates: false, canEditBadges: false },
});

/**
 * Here `tips` is filled in either way, as `none` without the option, whereas `withTips` drops the
 * key.
 */
const allStatistics = (hasOptionTips: boolean | undefined): StatisticsRights => ({
  enabled: true,
  global: 'all',
  capsules: 'all',
  users: 'all',
  tracks: 'all',
  skills: 'all',
  tips: hasOptionTips ? 'all' : 'none',
});

/** Who runs the organisation's back office; a deputy leaves its settings alone. */
const manager =
  (mayChangeSettings: boolean) =>
  ({ hasOptionTips }: ProfileOptions = {}): AuthorisationProfile => ({
    editionRights: {
      enabled: true,
      lessons: { own: { validation: false }, all: true, featuredDate: true, translation: { all: true } },
      categories: { create: true, edit: true },
      skills: { create: true, edit: true },
      config: {
        creatorGroups: true,
        authorisations: true,
        design: mayChangeSettings,
        userFullData: mayChangeSettings,
        ITIntegration: mayChangeSettings,
      },
      productSheets: { all: true },
      ...withTips(hasOptionTips, true),
    },
    diffusionRights: diffusion(true, { publishToCatalog: true }),
    animationRights: allAnimation(),
    statisticsRights: allStatistics(hasOptionTips),
  });

/**
 * The two differ in three settings: design, full user data and IT integration are true for `admin`
 * and false for `deputy`. Both may edit creator groups and authorisations, and their other three
 * records are alike.
 */
export const admin = manager(true);
export const deputy = manager(false);

/**
 * Edition, distribution and animation are all switched off by `enabled: false`, so the `own` entry
 * under lessons opens nothing through checks made with `grant`. Only the statistics record is in
 * force.
 */
export const statistics = ({ hasOptionTips }: ProfileOptions = {}): AuthorisationProfile => ({
  editionRights: {
    enabled: false,
    lessons: { own: { validation: false }, all: false, featuredDate: false, translation: { none: true } },
    categories: { create: false, edit: false },
    productSheets: { all: false },
    ...withTips(hasOptionTips, false),
  },
  diffusionRights: diffusion(false),
  animationRights: someAnimation(false, 'none', 'none'),
  statisticsRights: allStatistics(hasOptionTips),
});

/**
 * Editing and translating differ on purpose of the data: `all: true` opens every lesson for
 * editing, but `translation: { own: true }` sends translation to the ownership check. In
 * distribution the overrides come last, so groups stay fully managed while tracks can be given out
 * but not managed or created.
 */
export const teacherConceptor = ({ hasOptionTips }: ProfileOptions = {}): AuthorisationProfile => ({
  editionRights: {
    enabled: true,
    lessons: { own: { validation: false }, all: true, featuredDate: true, translation: { own: true } },
    categories: { create: false, edit: false },
    productSheets: { all: false },
    ...withTips(hasOptionTips, false),
  },
  diffusionRights: diffusion(true, {
    publishToCatalog: false,
    manageAllTracks: false,
    canCreateTrack: false,
  }),
  animationRights: someAnimation(true, 'ownCapsules', 'all'),
  statisticsRights: allStatistics(hasOptionTips),
});

/**
 * `own` is present and `all` is false, so editing depends on authorship, and `validation: true` is
 * what `lessonRequireValidation` looks for. In distribution `accessAll` and `accessAllTracks` stay
 * true from the base. `notifyAll` becomes false while `notifyGroupsIds` stays empty, so no group
 * is left to notify.
 */
export const contentCreator = ({ hasOptionTips }: ProfileOptions = {}): AuthorisationProfile => ({
  editionRights: {
    enabled: true,
    lessons: { own: { validation: true }, all: false, featuredDate: false, translation: { own: true } },
    categories: { create: false, edit: false },
    productSheets: { all: false },
    ...withTips(hasOptionTips, false),
  },
  diffusionRights: diffusion(true, {
    publishToCatalog: false,
    manageAll: false,
    canCreate: false,
    notifyAll: false,
    manageAllTracks: false,
    canCreateTrack: false,
  }),
  animationRights: someAnimation(true, 'ownCapsules', 'none'),
  statisticsRights: {
    enabled: true,
    global: 'none',
    capsules: 'own',
    users: 'none',
    tracks: 'none',
    skills: 'own',
    tips: hasOptionTips ? 'own' : 'none',
  },
});

/**
 * The keys are the names that `getProfile` accepts. With `hasCreatorGroup` true, the first spread
 * receives `false` and adds nothing, leaving four profiles without `admin`; otherwise there are
 * five.
 */
export const getAuthorisationProfileList = ({
  hasCreatorGroup,
  hasOptionTips,
}: ProfileListOptions = {}): Readonly<Record<string, AuthorisationProfile>> => ({
  ...(!hasCreatorGroup && { admin: admin({ hasOptionTips }) }),
  deputy: deputy({ hasOptionTips }),
  teacherConceptor: teacherConceptor({ hasOptionTips }),
  contentCreator: contentCreator({ hasOptionTips }),
  statistics: statistics({ hasOptionTips }),
});

/** A name that is no profile gets a deputy's rights. */
const getProfile = (name: string, hasOptionTips?: boolean): AuthorisationProfile => {
  // `hasCreatorGroup` is not passed, so `admin` can be found here even though the list for a
  // department leaves it out.
  const profiles = getAuthorisationProfileList({ hasOptionTips });
  // `Object.hasOwn` keeps inherited names out: `toString` would otherwise find a function on the
  // object's prototype and return it as a profile.
  return (Object.hasOwn(profiles, name) && profiles[name]) || deputy({ hasOptionTips });
};

export const buildEditionRights = (
  name: string,
  isDesignWithheld?: boolean,
  hasOptionTips?: boolean,
): EditionRights => {
  const { editionRights } = getProfile(name, hasOptionTips);
  // Copies both levels, so that only `design` changes and the other settings survive. The `config`
  // of a profile may be absent, as for `statistics`; spreading undefined adds nothing and the
  // result is `{ design: false }`.
  return isDesignWithheld
    ? { ...editionRights, config: { ...editionRights.config, design: false } }
    : editionRights;
};

/**
 * Each call builds the whole profile list and returns one record from it, so two calls with the
 * same name give equal but distinct objects. Keep the result where identity matters, as
 * `memberRights` does with its deputy records.
 */
export const buildDiffusionRights = (name: string, hasOptionTips?: boolean): DiffusionRights =>
  getProfile(name, hasOptionTips).diffusionRights;
export const buildAnimationRights = (name: string, hasOptionTips?: boolean): AnimationRights =>
  getProfile(name, hasOptionTips).animationRights;
export const buildStatisticsRights = (name: string, hasOptionTips?: boolean): StatisticsRights =>
  getProfile(name, hasOptionTips).statisticsRights;
