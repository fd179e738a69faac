/*
 * Selects the discussions about a lesson or one of its pages and prepares them for display.
 * Selection comes first, by lesson, audience, page and context; then show lays the translations,
 * the progress flags and the member's profile over each discussion and its comments. Everything is
 * read from memberDiscussion and memberUserProfile in the state, and the prepared entries are
 * copies, so the stored ones stay as they are.
 */
import { createSelector } from 'reselect';
import type { Id } from '@/core/model/records/common';
import { memo } from '@/helpers/memo';
import dayjs from '@/i18n/dates';
import type { BackOfficeState, MemberComment, MemberDiscussion, MemberProfile } from '../backOfficeState';
import { isSameId } from '../rights/grants';

// What learners and authors say about lessons, as the organisation's members read it.

type Discussions = readonly MemberDiscussion[];

const NONE: Discussions = [];

/**
 * The date set by the client goes before the other one. With neither, dayjs takes the current
 * time.
 */
export const discDate = memo(({ clientCreationDate, creationDate }: MemberComment): string =>
  dayjs(clientCreationDate ?? creationDate).format(),
);

/** What is said of the lesson as a whole, not of a page or a question. */
export const filterFromLesson = (discussions: Discussions | undefined, lessonId: Id): Discussions =>
  (discussions ?? NONE).filter(
    ({ _lessonId, _notionId, context }) => _lessonId === lessonId && !_notionId && !context,
  );

const getDiscussions = (state: BackOfficeState) => state.memberDiscussion.discussions;
const getTranslations = (state: BackOfficeState) => state.memberDiscussion.translations;
const getProgress = (state: BackOfficeState) => state.memberDiscussion.translationsInProgress;
const getProfile = (state: BackOfficeState) => state.memberUserProfile.profile;

interface MaybeLesson {
  readonly _id?: Id;
}

/**
 * Only the id is taken from the lesson, so another object with the same id does not cause a new
 * computation.
 */
export const selectDiscussionFromLesson = createSelector(
  [getDiscussions, (_state: BackOfficeState, lesson?: MaybeLesson | null) => lesson?._id ?? ''],
  filterFromLesson,
);
export const nbDicussions = (state: BackOfficeState, lesson?: MaybeLesson | null): number =>
  selectDiscussionFromLesson(state, lesson).length;

const isComment = ({ type }: MemberComment): boolean => type === 'comment';

/**
 * Oldest first. The formatted dates begin with the year and are compared as text; equal ones keep
 * their order. The filter has already made a new array, so sorting does not touch the state.
 */
export const selectComments = memo(({ comments }: MemberDiscussion): readonly MemberComment[] =>
  (comments ?? []).filter(isComment).sort((one, other) => {
    const [first, second] = [discDate(one), discDate(other)];
    return first === second ? 0 : first < second ? -1 : 1;
  }),
);

/**
 * A discussion without an audience is left out.
 */
export const selectDiscussionForAuthor = createSelector([selectDiscussionFromLesson], (discussions) =>
  discussions.filter(({ audience }) => audience?.type === 'admin'),
);

type Translations = Readonly<Record<Id, string>> | undefined;
type Flags = Readonly<Record<Id, boolean>> | undefined;

interface View {
  readonly translationInProgress?: boolean;
  readonly translationEnabled: boolean;
  readonly isMyDiscussion: boolean;
}

/**
 * A translation stored under the entry's id replaces the text. Without one a comment shows its
 * body and any other entry its title, which is how a discussion gets a body. An entry still to be
 * created has no stored author to rely on, so it takes the profile as its user and counts as the
 * member's own.
 */
const showEntry = <Entry extends MemberComment>(
  entry: Entry,
  translations: Translations,
  inProgress: Flags,
  profile: MemberProfile | undefined,
): Entry & View => ({
  ...entry,
  body: translations?.[entry._id] ?? (isComment(entry) ? entry.body : entry.title),
  translationInProgress: inProgress?.[entry._id],
  translationEnabled: Boolean(entry.lang && entry.lang !== profile?.locale),
  isMyDiscussion: Boolean(entry.toCreate || (profile?._id && entry._userId === profile._id)),
  user: entry.toCreate ? profile : entry.user,
});

/**
 * The parameters follow the order of the input selectors in both places that use it, so a change
 * here must be made there too. Entries of another type than 'comment' pass through unchanged, and
 * missing comments stay undefined.
 */
const show = memo(
  (
    discussions: Discussions,
    translations: Translations,
    inProgress: Flags,
    profile: MemberProfile | undefined,
  ): readonly (MemberDiscussion & View)[] =>
    discussions.map((discussion) => ({
      ...showEntry(discussion, translations, inProgress, profile),
      comments: discussion.comments?.map((comment) =>
        isComment(comment) ? showEntry(comment, translations, inProgress, profile) : comment,
      ),
    })),
);

export const selectMemberDiscussions = createSelector(
  [selectDiscussionForAuthor, getTranslations, getProgress, getProfile],
  show,
);

/**
 * The page must match exactly, while the context goes through isSameId, because both the
 * discussion and the caller may have none.
 */
const getPageDiscussions = createSelector(
  [
    getDiscussions,
    (_state: BackOfficeState, lessonId: Id) => lessonId,
    (_state: BackOfficeState, _lessonId: Id, pageId: Id) => pageId,
    (_state: BackOfficeState, _lessonId: Id, _pageId: Id, context?: MaybeLesson | null) => context?._id,
  ],
  (discussions, lessonId, pageId, contextId) =>
    (discussions ?? NONE).filter(
      ({ _lessonId, _notionId, context }) =>
        _lessonId === lessonId && _notionId === pageId && isSameId(context?._id, contextId),
    ),
);

/**
 * Takes the lesson id, the page id and an optional context after the state. The audience is not
 * checked here, unlike in selectMemberDiscussions.
 */
export const selectDiscussionsForLessonContentPage = createSelector(
  [getPageDiscussions, getTranslations, getProgress, getProfile],
  show,
);

export const selectLessonDiscussionsCounter = (state: BackOfficeState) =>
  state.memberDiscussion.lessonDiscussionsCounter;
/**
 * A lesson without a count adds nothing: counts of 3, none and 2 give 5. A missing list gives 0.
 */
export const selectLessonDiscussionsCounterTotalCount = (state: BackOfficeState): number =>
  (selectLessonDiscussionsCounter(state) ?? []).reduce(
    (total, { commentCount = 0 }) => total + commentCount,
    0,
  );
export const selectUnseenComments = (state: BackOfficeState) => state.memberDiscussion.unseenComments;

export const isTranslateEnabledOnMember = (state: BackOfficeState, { lang }: MemberComment): boolean =>
  Boolean(lang && lang === getProfile(state)?.locale);
export const isTranslationInprogressOnMember = (state: BackOfficeState, id: Id) => getProgress(state)?.[id];
