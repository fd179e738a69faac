import {
  CREATE_OR_UPDATE_TIP,
  FETCH_ACTIVE_LESSON,
  FETCH_ACTIVE_LESSONS,
  FETCH_ACTIVE_LESSONS_HISTORY,
  FETCH_ALL_EXTERNAL_PRIVATE_LESSONS,
  FETCH_ALL_PRIVATE_LESSONS,
  FETCH_AVATARS,
  FETCH_BADGE_RULES,
  FETCH_BATTLES,
  FETCH_CATEGORIES,
  FETCH_DISCUSSION_WATCHERS,
  FETCH_EDIT_TIPS,
  FETCH_EXTERNAL_TRACKING_UPDATE,
  FETCH_IMAGES_DESCRIPTIONS,
  FETCH_LAST_ACTIVE_LESSONS_OF_USER_ON_LESSON,
  FETCH_LESSON_CATALOG,
  FETCH_LESSON_CHAPTERS,
  FETCH_LESSON_SESSIONS_FOR_LESSON,
  FETCH_LESSONS_ACTIVITY,
  FETCH_LESSONS_BY_TRACK,
  FETCH_LIVE_LESSON_SESSIONS,
  FETCH_MANAGED_GROUP_LESSONS,
  FETCH_MANAGED_GROUP_TRACKS,
  FETCH_MANAGED_USER_ASK_FOR_REACTIVATION,
  FETCH_MANAGED_USER_CERTIFICATES,
  FETCH_MANAGED_USER_GROUP_USERS,
  FETCH_MANAGED_USER_GROUPS,
  FETCH_MANAGED_USERS_GLOBAL_STATS,
  FETCH_MANAGED_USERS_SESSIONS,
  FETCH_MILESTONES_BY_USER_GROUP,
  FETCH_OWN_TIPS,
  FETCH_PLAYLIST_TRACKS,
  FETCH_REVISION_QUESTIONS,
  FETCH_SESSIONS_ACTIVE_LESSONS,
  FETCH_SINGLE_LESSON_ACTIVITY,
  FETCH_SKILLS,
  FETCH_TIP,
  FETCH_TIPS,
  FETCH_TIPS_ACTIVE,
  FETCH_TRACK,
  FETCH_TRACKS,
  FETCH_USER_DISCUSSIONS,
  FETCH_USER_DISCUSSIONS_FOR_LESSON,
  FETCH_USER_GROUPS,
  FETCH_USER_MILESTONES,
  FETCH_USER_NOTIFICATIONS,
  FETCH_USER_PRODUCT_SHEETS,
  SEARCH_LESSONS,
  SEARCH_TIPS,
  SEARCH_TRACKS,
  SEND_CREATE_BATTLE,
  SEND_CREATE_DISCUSSION,
  SEND_CREATE_TIPS_ACTIVE,
  SEND_POST_NEW_COMMENT_IN_DISCUSSION,
  SEND_UPDATE_ACTIVE_LESSON,
  SEND_UPDATE_BATTLE,
} from '@/core/store/actions/generalActionTypes';
import {
  FETCH_LESSON,
  FETCH_LESSON_SESSION,
  FETCH_LESSON_SESSIONS,
} from '@/core/store/actions/memberActionTypes';
import { ProfilesActionTypes } from '@/core/store/actions/profilesActionTypes';
import { TimelineActionsActionTypes } from '@/core/store/actions/timelineActionsActionTypes';

/** The field by which a record is kept and found, by the name of what holds it. */
type Keys = Readonly<Record<string, string | undefined>>;

const keyedBy = (key: string, ...names: readonly string[]): Keys =>
  Object.fromEntries(names.map((name) => [name, key]));

// Lessons, tips and whatever else has lists of theirs, as of pictures or chapters, stand in the tables `…_WITH_CONTENT`.
// In other records the names of these lists (`LIST_FIELDS`) may stand for anything.

const LISTS_WITH_CONTENT: Keys = {
  ...keyedBy(
    '_id',
    FETCH_ACTIVE_LESSONS_HISTORY,
    FETCH_BADGE_RULES,
    FETCH_LESSON_SESSIONS,
    FETCH_LESSON_SESSIONS_FOR_LESSON,
    FETCH_LIVE_LESSON_SESSIONS,
    FETCH_MANAGED_GROUP_LESSONS,
    FETCH_MANAGED_GROUP_TRACKS,
    FETCH_MANAGED_USER_ASK_FOR_REACTIVATION,
    FETCH_MANAGED_USER_CERTIFICATES,
    FETCH_MANAGED_USER_GROUPS,
    FETCH_MANAGED_USERS_SESSIONS,
    FETCH_MILESTONES_BY_USER_GROUP,
    FETCH_REVISION_QUESTIONS,
    FETCH_USER_DISCUSSIONS,
    FETCH_USER_DISCUSSIONS_FOR_LESSON,
    FETCH_USER_MILESTONES,
    FETCH_USER_NOTIFICATIONS,
    ProfilesActionTypes.FETCH_BADGES,
    ProfilesActionTypes.FETCH_LESSONS,
    TimelineActionsActionTypes.FETCH_GLOBAL_FEED_ACTIONS,
    TimelineActionsActionTypes.FETCH_OLD_FEED_ACTIONS,
  ),
  ...keyedBy(
    'cid',
    FETCH_EDIT_TIPS,
    FETCH_OWN_TIPS,
    FETCH_TIPS,
    FETCH_USER_PRODUCT_SHEETS,
    ProfilesActionTypes.FETCH_TIPS,
  ),
  [FETCH_DISCUSSION_WATCHERS]: '_discussionId',
  [FETCH_LAST_ACTIVE_LESSONS_OF_USER_ON_LESSON]: '_lessonId',
  [FETCH_MANAGED_USER_GROUP_USERS]: '_userId',
};

/** Requests that are answered with a list. */
export const KEYS_OF_LISTS: Keys = {
  ...LISTS_WITH_CONTENT,
  ...keyedBy('_id', FETCH_LESSONS_ACTIVITY, FETCH_SKILLS),
  [FETCH_IMAGES_DESCRIPTIONS]: 'urls',
  [FETCH_MANAGED_USERS_GLOBAL_STATS]: '_groupId',
  [FETCH_TIPS_ACTIVE]: '_tipsId',
  [ProfilesActionTypes.FETCH_CATEGORY_PROGRESSION]: '_categoryId',
  [ProfilesActionTypes.FETCH_SKILLS]: 'id',
};

const RESULTS_WITH_CONTENT: Keys = {
  ...keyedBy(
    '_id',
    FETCH_ALL_EXTERNAL_PRIVATE_LESSONS,
    FETCH_ALL_PRIVATE_LESSONS,
    FETCH_CATEGORIES,
    FETCH_LESSON_CATALOG,
    FETCH_LESSONS_BY_TRACK,
    FETCH_PLAYLIST_TRACKS,
    FETCH_TRACKS,
    FETCH_USER_GROUPS,
    SEARCH_LESSONS,
    SEARCH_TRACKS,
  ),
  ...keyedBy(
    '_lessonId',
    FETCH_ACTIVE_LESSONS,
    FETCH_EXTERNAL_TRACKING_UPDATE,
    FETCH_SESSIONS_ACTIVE_LESSONS,
  ),
  [FETCH_AVATARS]: 'rank',
  [FETCH_BATTLES]: 'clientId',
  [SEARCH_TIPS]: 'cid',
};

/** Requests that are answered with a list named `results`, with something beside it. */
export const KEYS_OF_RESULTS: Keys = { ...RESULTS_WITH_CONTENT };

const RECORDS_WITH_CONTENT: Keys = {
  ...keyedBy(
    '_id',
    FETCH_LESSON,
    FETCH_LESSON_CHAPTERS,
    FETCH_LESSON_SESSION,
    FETCH_TRACK,
    SEND_CREATE_DISCUSSION,
    SEND_POST_NEW_COMMENT_IN_DISCUSSION,
  ),
  ...keyedBy('_lessonId', FETCH_ACTIVE_LESSON, SEND_UPDATE_ACTIVE_LESSON),
  ...keyedBy('cid', CREATE_OR_UPDATE_TIP, FETCH_TIP),
  ...keyedBy('clientId', SEND_CREATE_BATTLE, SEND_UPDATE_BATTLE),
};

/** Requests that are answered with one record. */
export const KEYS_OF_RECORDS: Keys = {
  ...RECORDS_WITH_CONTENT,
  [FETCH_SINGLE_LESSON_ACTIVITY]: '_id',
  [SEND_CREATE_TIPS_ACTIVE]: '_tipsId',
};

/**
 * Fields that hold lists of records. What the app sends back whole, like answers and registrations, is not among them:
 * what it left out would be gone from the service too.
 */
export const KEYS_OF_LIST_FIELDS: Keys = keyedBy(
  '_id',
  'chapters',
  'comments',
  'contentPages',
  'questions',
  'subTracks',
);

/** What a tip says is written by people who name nothing: its question has no key until the service gives it one. */
export const KEYS_OF_LIST_FIELDS_IN_NOTION: Keys = { ...KEYS_OF_LIST_FIELDS, questions: undefined };

/** Lists that every such record has: null stands for an empty one. */
export const FILLED_FIELDS: ReadonlySet<string> = new Set(['answers', 'comments', 'results']);

/** Fields that hold one record. A quiz without its questions is none. */
export const KEYS_OF_RECORD_FIELDS: Keys = keyedBy('questions', 'entryQuizz', 'quizz');

/** What these names stand for is a list, in what authors write and in what people answered. */
export const LIST_FIELDS: ReadonlySet<string> = new Set([
  ...Object.keys(KEYS_OF_LIST_FIELDS),
  ...['_accessingTrackIds', '_accessingUserGroupIds', '_categoryIds', '_parentIds', '_userGroupIds'],
  ...['langs', 'presenters', 'presentersData', 'references', 'userIds'],
  ...['companyLogo', 'icons', 'images', 'img', 'userImg', 'video', 'audio'],
  ...[
    'choices',
    'evaluations',
    'flashCards',
    'gaps',
    'slideshow',
    'viewedContent',
    'viewedContentPages',
    'zones',
  ],
]);

const NO_LIST_FIELDS: ReadonlySet<string> = new Set();
const KINDS_WITH_CONTENT: Keys = { ...LISTS_WITH_CONTENT, ...RESULTS_WITH_CONTENT, ...RECORDS_WITH_CONTENT };

/** Answers of other kinds may give the same names another meaning: theirs stay as they come. */
export const getListFields = (type: string | undefined): ReadonlySet<string> =>
  type && KINDS_WITH_CONTENT[type] ? LIST_FIELDS : NO_LIST_FIELDS;
