/*
 * Turns a notification into a navigation. A battle in the data goes first; otherwise the
 * destination's type picks an opener from a table. An opener either navigates at once or hands an
 * observable to the search function, which opens the page when the target arrives and says so when
 * it can't be had. The caller gets that search's subscription and can stop it.
 */
import type { Observable, Subscription } from 'rxjs';
import { PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import * as go from '@/common/navigation/navigationThunks';
import { saveMergeToken } from '@/common/session/sessionThunks';
import { getLessonOrFetch } from '@/core/learner-api/lessons/access';
import { CONTENT_FILTERS } from '@/core/model/category/contentFilters';
import { DISCUSSION_LIST_TYPE } from '@/core/model/discussion/listTypes';
import type { NotificationHistoryItem } from '@/core/model/records/social';
import { isInValidMergeProcess } from '@/core/model/user/users';
import { isUnavailable } from '@/core/store/request/errorHandlers';
import type { AppDispatch, GetState, Thunk } from '@/core/store/types';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { translate } from '@/i18n/translator';
import { captureException } from '@/platform/crashReporting/crashReporting';
import type { RequestFailure } from '@/platform/network/types';
import { getBattleLessonOrFetch, getTipOrFetch, getTrackOrFetch } from './fetchTargets';

type Data = NonNullable<NotificationHistoryItem['data']>;
/** Opens a target as soon as it is there. */
type Search = <Found>(target: Observable<Found | undefined>, open: (found: Found) => void) => void;
/**
 * What an opener may draw on. Those whose page needs something that may have to be fetched go
 * through search, so that the subscription reaches the caller and failures are told.
 */
type Opener = (context: {
  readonly data: Data;
  readonly item: NotificationHistoryItem;
  readonly destinationId?: string;
  readonly dispatch: AppDispatch;
  readonly getState: GetState;
  readonly search: Search;
}) => void;

const sayUnavailable = (): void =>
  defaultErrorToast({ text: translate('global-user:track.loadingInacessibleTitle') });

/** A target that can't be had is said so: a press that does nothing looks broken. */
const openWhenFound = <Found>(
  search: Observable<Found | undefined>,
  open: (found: Found) => void,
): Subscription =>
  search.subscribe({
    next: (found) => {
      // A request can succeed and still leave nothing to show. That arrives here as undefined, not
      // as an error.
      if (found) open(found);
      else sayUnavailable();
    },
    error: (failure: RequestFailure) => {
      // What was withdrawn won't be there later either.
      if (isUnavailable(failure.status)) {
        sayUnavailable();
        return;
      }
      captureException(failure);
      defaultErrorToast();
    },
  });

const openTeam: Opener = ({ data: { userGroupId }, dispatch }) =>
  dispatch(go.goToTeamManagement({ groupId: userGroupId }));

/**
 * With userIds ['a'] and a group, the rest is empty and the page of 'a' opens. With ['a', 'b'],
 * with no ids or without a group, the team page opens and receives the ids as they came.
 */
const openDeactivatedUsers: Opener = ({ data: { userGroupId: groupId, userIds }, dispatch }) => {
  const [managedUserId, ...others] = userIds ?? [];
  dispatch(
    groupId && managedUserId && !others.length
      ? go.goToTeamManagementUserStats({ groupId, managedUserId })
      : go.goToTeamManagement({ groupId, toBeDeactivatedUserIds: userIds }),
  );
};

/**
 * Called while the table is built, once per tab. Without a group nothing opens, whereas a missing
 * target user is passed on as it is.
 */
const openCoaching =
  (activeTab: string): Opener =>
  ({ data: { userGroupId, targetUserId }, dispatch }) => {
    if (userGroupId) dispatch(go.goToCoachingContentPage(userGroupId, targetUserId, activeTab));
  };

const openSession: Opener = ({ data: { _lessonId, _lessonSessionId }, dispatch }) => {
  if (_lessonId && _lessonSessionId)
    dispatch(go.goToLessonSession({ lessonId: _lessonId, sessionId: _lessonSessionId }));
};

const openTip: Opener = ({ data, destinationId, dispatch, search }) => {
  // The first id that is there wins, and the destination's own id comes last. The page is opened
  // with the same key that the search used.
  const key = data.tipsCid ?? data._tipsId ?? destinationId;
  if (key) search(dispatch(getTipOrFetch(key)), () => dispatch(go.goToViewTip(key)));
};

const openComments =
  (type: string, key: '_lessonId' | 'timelineActionCommonId'): Opener =>
  ({ data, dispatch }) => {
    // The computed key picks the content's id. For lessons, { _discussionId: 'd', _lessonId: 'l' }
    // gives content 'l' and discussion 'd'. If either is missing, nothing opens.
    const { _discussionId: discussionId, [key]: contentId } = data;
    if (discussionId && contentId) dispatch(go.goToDiscussionCommentsList({ type, contentId, discussionId }));
  };

/**
 * Keys must equal the destination's type to the letter. A new type needs an entry here, or a press
 * on it does nothing.
 */
const OPENERS: Readonly<Record<string, Opener>> = {
  'added-as-manager': openTeam,
  'manager-user-request-reactivation': openTeam,
  'manager-user-deactivation': openDeactivatedUsers,
  'manager-multiple-users-deactivation': openDeactivatedUsers,
  'create-milestone': openCoaching('milestones'),
  'new-discussion-coaching': openCoaching('discussion'),
  // A type like the others, not a fallback: only a notification whose type is 'default' leads
  // home.
  default: ({ dispatch }) => dispatch(go.goToHome()),
  'session-will-start': openSession,
  'added-to-lesson-session': openSession,
  'new-discussion-lesson': ({ data: { _lessonId }, dispatch, search }) => {
    // The lesson is looked up before its discussions open, so one that was withdrawn ends in a
    // message and not on the page.
    if (_lessonId)
      search(dispatch(getLessonOrFetch(_lessonId)), () => dispatch(go.goToDiscussionListLesson(_lessonId)));
  },
  'new-discussion-timeline': ({ data: { timelineActionCommonId }, dispatch }) => {
    // Opens at once, as the id is all that the navigation takes.
    if (timelineActionCommonId) dispatch(go.goToDiscussionListTimeline(timelineActionCommonId));
  },
  'new-discussion-lesson-content': ({ data: { _lessonId, _notionId }, dispatch, search }) => {
    if (_lessonId && _notionId)
      search(dispatch(getLessonOrFetch(_lessonId)), () =>
        dispatch(go.goToDiscussionListLessonContent(_lessonId, _notionId)),
      );
  },
  'discussion-lesson-comment': openComments(DISCUSSION_LIST_TYPE.LESSON, '_lessonId'),
  'discussion-timeline-comment': openComments(DISCUSSION_LIST_TYPE.TIMELINE, 'timelineActionCommonId'),
  flux: ({ dispatch }) => dispatch(go.goToFlux()),
  lesson: ({ destinationId, dispatch, search }) => {
    // The page is opened with the id of the lesson found, not with the one from the notification.
    if (destinationId)
      // Whoever is in a capsule finds the way back into it.
      search(dispatch(getLessonOrFetch(destinationId)), ({ _id }) => dispatch(go.pushStartLessonPage(_id)));
  },
  memorize: ({ dispatch }) => dispatch(go.goToMemorize()),
  'new-discussion-tips': openTip,
  tips: openTip,
  'new-lessons': ({ dispatch }) => dispatch(go.goToLessonList({ social: CONTENT_FILTERS.MOST_RECENT })),
  newLoginAndMerge: ({ data: { mergeToken }, item: { title = '', body = '' }, dispatch, getState }) => {
    // Outside a valid merge process the press has no effect: no token is saved and no dialog
    // shown.
    if (!isInValidMergeProcess(getState())) return;
    // Saved before the dialog is shown, so the token is in place by the time the user can act on
    // it. Without one the dialog still appears.
    if (mergeToken) dispatch(saveMergeToken(mergeToken));
    dispatch(showPortal(PORTALS.MERGE_ACCOUNT_RECONNECT, { title, body }));
  },
  ranking: ({ dispatch }) => dispatch(go.goToDrawerRankings()),
  track: ({ destinationId, dispatch, search }) => {
    if (destinationId)
      search(dispatch(getTrackOrFetch(destinationId)), ({ _id }) => dispatch(go.goToTrack(_id)));
  },
};

/** Opens what a notification is about, a battle before all else. Gives the search for what the device has not got yet. */
export const openHistoryItem =
  (item: NotificationHistoryItem): Thunk<Subscription | undefined> =>
  (dispatch, getState) => {
    // A notification without a destination gets an empty type, which matches no opener. It can
    // then still lead to a battle.
    const { data = {}, destination: { type = '', destinationId } = {} } = item;
    const { battleId } = data;
    let searching: Subscription | undefined;
    const search: Search = (target, open) => {
      // The subscription is noted here because openers return nothing themselves. A target that
      // was already held opens during this very call.
      searching = openWhenFound(target, open);
    };
    // The type isn't looked at when there is a battle. For the others, the hasOwn check keeps a
    // type such as 'constructor' from reaching what the table inherits.
    if (battleId)
      search(dispatch(getBattleLessonOrFetch(battleId)), ({ _id }) =>
        dispatch(go.goToLesson({ lessonId: _id, selectedBattleId: battleId })),
      );
    else if (Object.hasOwn(OPENERS, type))
      OPENERS[type]?.({ data, item, destinationId, dispatch, getState, search });
    // Undefined when an opener navigated directly or nothing was opened. Otherwise it may already
    // be closed, so callers have to check before they show that something is loading.
    return searching;
  };
