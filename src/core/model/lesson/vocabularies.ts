/**
 * Fixes the text values by which lessons, sessions, tracks and chapter pages are told apart. `as
 * const` keeps each value as a literal type, so unions can be derived from the tables and a
 * misspelt value can fail to compile. Code refers to the keys while data is compared with the
 * values, so a changed value no longer matches data that holds the old one.
 */
export const LESSON_TYPES = {
  DIGITAL: 'digital',
  DIGITAL_MOBILE: 'digital-mobile',
  DIGITAL_TAVOLEN: 'digital-tavolen',
  DIGITAL_MICROLEARNING: 'digital-microlearning',
  VIRTUAL_CLASSROOM: 'virtual-classroom',
  ONSITE: 'onsite',
  LIVE: 'live',
} as const;

export const LESSON_STATUS = {
  ONLINE: 'online',
  SAVED: 'saved',
  DRAFT: 'draft',
  REFUSED: 'refused',
} as const;

export const ILessonPlayMode = { STANDARD: 'standard', BATTLE: 'battle', ADAPTIVE: 'adaptive' } as const;

/** When is a lesson listed? */
export const LESSON_VISIBILITY_MODES = {
  ALWAYS: 'always',
  CODE: 'code',
  LMS: 'lms',
  LIVE: 'live',
  COMPLETION: 'completion',
  DATE: 'date',
  SUCCESS: 'success',
} as const;

/** When may it be started? */
export const LESSON_ACTIVATION_MODES = {
  ALWAYS: 'always',
  CODE: 'code',
  LMS: 'lms',
  LIVE: 'live',
  COMPLETION: 'completion',
  SUCCESS: 'success',
  DATE: 'date',
} as const;

/** What must be reached: a share of the chapters, a share of the points, or the chapters named. */
export const LESSON_VALIDATION_TYPE = {
  NOTIONS_SUCCESS_WITH_THRESHOLD: 'notions-success-with-threshold',
  SCORE_SUCCESS_WITH_THRESHOLD: 'score-success-with-threshold',
  SELECTED_NOTIONS_SUCCESS: 'selected-notions-success',
} as const;

/**
 * `NONE` is a text like the others and therefore truthy: compare with it, as a plain truth test
 * would take it for a ranking.
 */
export const RANKING_MODE = {
  LESSON_COMBINED_SCORE: 'lessonCombinedScore',
  LESSON_FIRST_SCORE: 'lessonFirstScore',
  LESSON_LAST_SCORE: 'lessonLastScore',
  LESSON_BEST_SCORE: 'lessonBestScore',
  NONE: 'none',
} as const;

/**
 * Here too `NONE` is a filled text, not an absent mode.
 */
export const LESSON_SESSION_CREATION_MODE = {
  GLOBAL_CONFIG: 'global-config',
  USER_GROUP_RESTRICTED: 'user-group-restricted',
  NONE: 'none',
} as const;

/** Filter of a track's lesson list. */
export const LESSON_FILTER_TRACK = {
  COMPLETED: 'completed',
  IN_PROGRESS: 'in-progress',
  NOT_STARTED: 'not-started',
} as const;

export const LESSON_DISTRIBUTED_CONTENT_TABS = { GROUPS: 'groups', LEARNERS: 'learners' } as const;

/**
 * These values are in capitals, unlike those of the tables above, and comparison heeds case:
 * 'notion' would not match.
 */
export const LESSON_NODE_TYPE = {
  NOTION: 'NOTION',
  QUIZZ: 'QUIZZ',
  QUESTION: 'QUESTION',
  CONTENT: 'CONTENT',
  CONTENT_PAGE: 'CONTENT_PAGE',
} as const;

export const LESSON_MEDIA_TAGS = { VIDEO: 'video' } as const;

/** The fields that make up a chapter's own page: it is its own first page. */
export const CHAPTER_KEYS = [
  '_externalId',
  '_id',
  'audio',
  'audio_i18n',
  'content',
  'contentDraftRawContent',
  'contentDraftRawContent_i18n',
  'content_i18n',
  'documentContent',
  'documentContent_i18n',
  'flashCards',
  'h5pData',
  'iconCredits',
  'icons',
  'icons_i18n',
  'iconsDisabled',
  'legend',
  'link',
  'model3dConfig',
  'mustViewMediaContentFirstTime',
  'name',
  'name_i18n',
  'onsiteSessions',
  'scormContent',
  'scormContent_i18n',
  'slideshow',
  'source',
  'todoList',
  'type',
  'video',
  'video_i18n',
  'webContentMetadata',
  'webContentUrl',
  'webContentUrl_i18n',
] as const;

/**
 * A value cannot be derived from its key: `FLASHCARDS` is 'flashCards' and `EXTERNAL_CONTENT` is
 * 'external'. The order of the entries counts as well, since the list below takes it over.
 */
export const CONTENT_PAGE_TYPES = {
  STANDARD: 'standard',
  VIDEO: 'video',
  FLASHCARDS: 'flashCards',
  INFOGRAPHIE: 'infographie',
  WEB_CONTENT: 'web-content',
  SLIDESHOW: 'slideshow',
  SCORM_OFFLINE: 'scorm-offline',
  SCRATCH_CARD: 'scratch-card',
  EXTERNAL_WBT: 'external-wbt',
  DOCUMENT: 'document',
  PODCAST: 'podcast',
  TODO_LIST: 'todo-list',
  MODEL3D: 'model3d',
  H5P: 'h5p',
  EXTERNAL_CONTENT: 'external',
  EDFLEX: 'edflex',
} as const;

/**
 * `Object.values` follows the order in which these keys are written, so the list runs from
 * 'standard', 'video', 'flashCards' to 'edflex'. Moving an entry in the table moves it here.
 */
export const CONTENT_PAGES_TYPES_IN_ORDER = Object.values(CONTENT_PAGE_TYPES);
