/*
 * Notes in a lesson's record which pages and chapters were started, read or had their media seen.
 * The exported mark functions build a thunk through change, which fetches the current record,
 * applies a pure with-function and stores the result if it is a new object. Both with-functions
 * leave the merging to complete, so object identity is the signal for a change all the way up.
 * Signing stands apart and stores its record directly.
 */
import { updateActiveLesson } from '@/core/learner-api/progress/actions';
import { createSignature } from '@/core/learner-api/progress/factory';
import { getChapterNotions } from '@/core/model/chapter/rules';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import type { Id } from '@/core/model/records/common';
import type { Chapter } from '@/core/model/records/lessons';
import type { LessonActive } from '@/core/model/records/progress';
import type { Thunk } from '@/core/store/types';

type MaybeRecord = LessonActive | null | undefined;
/**
 * Some of an entry's fields, so that a mark can bring just a start, an end or hasSeenMedia.
 */
type PageMark = Partial<NonNullable<LessonActive['viewedContentPages']>[number]>;
type ChapterMark = Partial<NonNullable<LessonActive['viewedContent']>[number]>;

/** What is known already stays: the first start and the first end count. Viewed entries never change again. */
const complete = <Entry extends { readonly viewed?: boolean }>(
  entries: readonly Entry[] | undefined = [],
  isSame: (entry: Entry) => boolean,
  create: () => Entry,
  fields: Partial<Entry>,
): readonly Entry[] => {
  const known = entries.find(isSame);
  // The first mark for an id adds an entry, also when the record had no list yet.
  if (!known) return [...entries, { ...create(), ...fields }];
  // News is a field with a value whose key the entry lacks. If startTimeStamp is 1 already, a mark
  // with startTimeStamp 2 brings none.
  const isNews = Object.entries(fields).some(([key, value]) => value !== undefined && !(key in known));
  // Returns the very same array, which the callers compare by identity; a copy here would cause an
  // update for each repeated mark.
  if (known.viewed || !isNews) return entries;
  // The known fields are spread last and win: a start of 3 and an end of 4 laid under a known
  // start of 1 give start 1 and end 4.
  return entries.map((entry) => (entry === known ? { ...fields, ...known } : entry));
};

export const withViewedContentPage = (
  record: LessonActive,
  _contentPageId: Id | undefined,
  fields: PageMark,
): LessonActive => {
  // Without an id the record comes back as it is, and change then dispatches nothing.
  if (!_contentPageId) return record;
  type Entry = NonNullable<LessonActive['viewedContentPages']>[number];
  const viewedContentPages = complete<Entry>(
    record.viewedContentPages,
    (entry) => entry._contentPageId === _contentPageId,
    () => ({ _contentPageId }) as Entry,
    fields,
  );
  return viewedContentPages === record.viewedContentPages ? record : { ...record, viewedContentPages };
};

export const withViewedChapter = (
  record: LessonActive,
  _chapterId: Id,
  fields: ChapterMark,
): LessonActive => {
  type Entry = NonNullable<LessonActive['viewedContent']>[number];
  const viewedContent = complete<Entry>(
    record.viewedContent,
    (entry) => entry._chapterId === _chapterId,
    () => ({ _chapterId }) as Entry,
    fields,
  );
  return viewedContent === record.viewedContent ? record : { ...record, viewedContent };
};

/** Changes the newest copy of a record. A change that changes nothing is none. */
const change =
  (record: MaybeRecord, apply: (current: LessonActive) => LessonActive): Thunk =>
  (dispatch) => {
    const current = dispatch(getCurrentLessonActive(record));
    // A record at 100 takes no more marks, nor is anything done if there is no current one.
    if (!current || current.achieved === 100) return;
    const changed = apply(current);
    if (changed !== current) dispatch(updateActiveLesson(changed));
  };

const markPage = (record: MaybeRecord, pageId: Id | undefined, fields: PageMark): Thunk =>
  change(record, (current) => withViewedContentPage(current, pageId, fields));

export const markContentPageAsStarted = (record: MaybeRecord, pageId: Id | undefined): Thunk =>
  markPage(record, pageId, { startTimeStamp: Date.now() });
export const markContentPageAsRead = (record: MaybeRecord, pageId: Id | undefined): Thunk =>
  markPage(record, pageId, { viewed: true, endTimeStamp: Date.now() });
export const markContentPageMediaAsSeen = (record: MaybeRecord, pageId: Id | undefined): Thunk =>
  markPage(record, pageId, { hasSeenMedia: true });

export const markNotionAsStarted = (record: MaybeRecord, chapterId: Id): Thunk =>
  change(record, (current) => withViewedChapter(current, chapterId, { startTimeStamp: Date.now() }));

/** The chapter is read, and with it all its pages. */
export const markNotionAsRead = (record: MaybeRecord, chapter: Chapter): Thunk =>
  change(record, (current) => {
    // One reading for the chapter and its pages, so that their stamps agree.
    const now = Date.now();
    const withChapter = withViewedChapter(current, chapter._id, { viewed: true, endTimeStamp: now });
    // Each step builds on the record of the one before, so chapter and pages are stored in one
    // update. A page that was started earlier keeps its start, and one already viewed stays as it
    // is. If neither the chapter nor a page has news, the record is still the same object and
    // nothing is dispatched.
    return getChapterNotions(chapter).reduce(
      (changed, { _id }) =>
        withViewedContentPage(changed, _id, { viewed: true, startTimeStamp: now, endTimeStamp: now }),
      withChapter,
    );
  });

/**
 * Does not go through change, so a record at 100 can be signed too. The copy that is passed in is
 * the one sent on, with its signature replaced; the caller has to pass the state that is to be
 * kept.
 */
export const signSessionAsUser =
  (record: LessonActive, signatureBase64: string, _sessionId: Id): Thunk =>
  (dispatch) => {
    dispatch(updateActiveLesson({ ...record, signature: createSignature(signatureBase64, _sessionId) }));
  };
