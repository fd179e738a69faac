/**
 * Holds the fixed words with which sessions, registrations, attendance and the filters of session
 * lists are described. Each group is declared as const, so its values keep their literal types and
 * other code can derive unions from them. Compare with the values, not the key names, as the two
 * often differ in spelling.
 */
export const LessonSessionStatus = {
  DRAFT: 'draft',
  ONLINE: 'online',
  CANCELLED: 'cancelled',
  DELETED: 'deleted',
  FINISHED: 'finished',
} as const;

/** Tabs of the session lists. */
export const SESSION_STATUSES = { UPCOMING: 'upcoming', ONGOING: 'ongoing', FINISHED: 'finished' } as const;

export const LessonRegistrationStatus = {
  CONFIRMED: 'confirmed',
  REQUEST: 'request',
  WAITING_LIST: 'waiting-list',
  REJECTED: 'rejected',
  WAITING_MANAGERS_VALIDATIONS: 'waiting-managers-validations',
} as const;

export const LessonRegistrationConditionType = {
  HR_VALIDATION: 'hr-validation',
  MANAGER_VALIDATION: 'manager-validation',
} as const;

export const LessonSessionParticipantStatus = {
  REGISTERED: 'registered',
  WAITING: 'waiting',
  DENIED: 'denied',
} as const;

/** Only "max" limits the places. */
export const LessonSessionQuotaType = { NONE: 'none', MAX: 'max', MIN: 'min', MIN_MAX: 'min-max' } as const;

export const LessonSessionRegistrationGroupType = {
  UNLIMITED: 'unlimited',
  /** One session of the lesson at a time. */
  ONE_PER_LESSON: 'one-per-lesson',
} as const;

/**
 * One value is in camel case here, while the registration statuses use hyphens.
 */
export const SessionLiveVisibilityCondition = { ALWAYS_VISIBLE: 'alwaysVisible', CODE: 'code' } as const;

/**
 * The word for no registration is a string that is not empty, hence truthy, so compare with it
 * instead of testing for a value.
 */
export const ILessonRegistrationMode = { NONE: 'none', WITH_SESSION: 'session' } as const;

export const SessionsOptions = {
  LIVE: 'live',
  NO_LIVE: 'noLive',
  SIGNATURE: 'signature',
  NO_SIGNATURE: 'noSignature',
} as const;

export const SessionsLocation = { REMOTE: '##remote', ON_SITE: '##on_site' } as const;

export const SubscriptionOptions = {
  LIMITED: 'limited',
  UNLIMITED: 'unlimited',
  COMPLETE: 'complete',
  UNCOMPLETE: 'uncomplete',
} as const;

export const ALL_GROUPS = '##all_groups';

/**
 * The values are the names of the filters; two keys with the same value would share one filter.
 */
export const SESSION_FILTER_KEYS = {
  SESSION_TYPES: 'sessionTypes',
  STATUS: 'status',
  SITES: 'sites',
  PRESENTERS: 'presenters',
  USER_GROUPS: 'userGroups',
  SUBSCRIPTIONS: 'subscriptions',
  PARTICIPANTS: 'participants',
} as const;

/**
 * NONE is a word of its own and also truthy; it differs from a field that is missing.
 */
export const AttendanceStatus = { ATTENDED: 'attended', ABSENT: 'absent', NONE: 'none' } as const;
