/** What started the app when it runs inside another system. A normal start has none. */
export const APP_INTEGRATION_TYPE = {
  SCO: 'sco',
  SCO_LESSON: 'sco-lesson',
  SCO_LESSON_STANDALONE: 'sco-lesson-standalone',
  SCO_CATEGORY: 'sco-category',
  MSCO_CATEGORY: 'msco-category',
  SCO_TRACK: 'sco-track',
  SCO_TRACK_STANDALONE: 'sco-track-standalone',
  TSCO_TRACK: 'tsco-track',
  PREVIEW: 'preview',
  PREVIEW_STANDALONE: 'preview-standalone',
  LMS: 'lms',
  WEB_CAPSULED_LOCKED: 'web-capsule-locked',
  WEB_TRACK_LOCKED: 'web-track-locked',
} as const;

type TypeSet = ReadonlySet<string | undefined>;

export const INTEGRATION_TYPES: TypeSet = new Set(Object.values(APP_INTEGRATION_TYPE));

const setOf = (...types: (typeof APP_INTEGRATION_TYPE)[keyof typeof APP_INTEGRATION_TYPE][]): TypeSet =>
  new Set(types);

/** Packaged courses run by a learning-management system. */
export const SCORM_INTEGRATION_TYPES = setOf(
  'sco',
  'sco-lesson',
  'sco-lesson-standalone',
  'sco-category',
  'msco-category',
  'sco-track',
  'sco-track-standalone',
);

export const SCORM_LESSON_INTEGRATION_TYPE = setOf('sco-lesson', 'sco-lesson-standalone');

/** They may open lessons that only a learning-management system opens. */
export const LMS_LIKE_INTEGRATION_TYPES: TypeSet = new Set([
  ...SCORM_INTEGRATION_TYPES,
  'tsco-track',
  'preview',
  'lms',
  'web-track-locked',
]);

/** Nothing leads out of the one lesson. */
export const LESSON_LOCKED_INTEGRATION_TYPE = setOf(
  'sco-lesson',
  'sco-lesson-standalone',
  'preview',
  'preview-standalone',
  'web-capsule-locked',
);

export const TRACK_LOCKED_INTEGRATION_TYPE = setOf('sco-track', 'sco-track-standalone', 'tsco-track');

/** The content came with the start: there is no service to ask. */
export const STANDALONE_INTEGRATION_TYPE = setOf('sco-lesson-standalone', 'sco-track-standalone');

export type StartKind = 'lesson' | 'track';

/** Is there one lesson, or one track, and nothing else? A package that runs on its own brings a lesson, whatever its name. */
export const getStartKind = (type: string | undefined): StartKind | undefined => {
  if (LESSON_LOCKED_INTEGRATION_TYPE.has(type) || STANDALONE_INTEGRATION_TYPE.has(type)) return 'lesson';
  return TRACK_LOCKED_INTEGRATION_TYPE.has(type) || type === 'web-track-locked' ? 'track' : undefined;
};

export const PREVIEW_INTEGRATION_TYPE = setOf('preview', 'preview-standalone');

/** No terms to accept and no account to secure. */
export const BYPASS_VALIDATION_INTEGRATION_TYPE: TypeSet = new Set([
  ...SCORM_INTEGRATION_TYPES,
  'tsco-track',
  'preview',
  'lms',
]);

export const RESTRICTED_ACCESS_INTEGRATION_TYPES = setOf(
  'sco',
  'sco-lesson',
  'sco-track',
  'lms',
  'web-capsule-locked',
  'web-track-locked',
);

export const isLMSLikeIntegrationType = (type: string | undefined): boolean =>
  LMS_LIKE_INTEGRATION_TYPES.has(type);

export const isRestrictedAccessIntegrationType = (type: string | undefined): boolean =>
  RESTRICTED_ACCESS_INTEGRATION_TYPES.has(type);
