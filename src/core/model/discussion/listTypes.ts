/**
 * Values that name the kinds of discussion list; places.ts ties five of them to a field of a
 * discussion and leaves out COACHING.
 */
export const DISCUSSION_LIST_TYPE = {
  TIMELINE: 'timeline',
  LESSON: 'lesson',
  LESSON_SESSION: 'lesson-session',
  LESSON_CONTENT_PAGE: 'lesson-content-page',
  TIPS: 'tips',
  COACHING: 'coaching',
} as const;

/** The field that links a discussion of each kind to its content. */
export const DISCUSSION_LIST_KEY = {
  TIMELINE: 'timelineActionCommonId',
  LESSON: '_lessonId',
  LESSON_SESSION: '_lessonSessionId',
  LESSON_CONTENT_PAGE: '_notionId',
  TIPS: '_tipsId',
  COACHING: 'coaching',
} as const;

/**
 * Holds values such as 'lesson-session', not member names; typed for plain strings so that
 * unchecked text can be looked up.
 */
export const DISCUSSION_LIST_TYPE_SET: ReadonlySet<string> = new Set(Object.values(DISCUSSION_LIST_TYPE));

export const LESSON_START_COMMENTS_PADDING = 10;
