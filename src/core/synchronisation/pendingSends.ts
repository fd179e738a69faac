import { defer, EMPTY, ignoreElements, merge, type Observable } from 'rxjs';
import { sendMarkBadgeAsRead } from '@/core/learner-api/badges/requests';
import { fetchBattles, sendCreateBattle, sendUpdateBattle } from '@/core/learner-api/battles/requests';
import { commentsToCreate, discussionsToCreate } from '@/core/learner-api/discussions/pendingDiscussions';
import {
  removeComment,
  reportComment,
  sendCreateDiscussion,
  sendPostComment,
} from '@/core/learner-api/discussions/requests';
import { rateLessonAndFetchLessonActivity } from '@/core/learner-api/lessons/rating';
import { getUnsentAcceptances, sendAcceptance } from '@/core/learner-api/profile/termsAcceptance';
import { sendUnsavedSettings } from '@/core/learner-api/profile/userSettings';
import {
  archiveActiveLesson,
  fetchLessonsActive,
  fetchSessionsLessonsActive,
  updateActiveLessonAndSendRequest,
} from '@/core/learner-api/progress/requests';
import { sendRevisionSession } from '@/core/learner-api/revision/requests';
import { sendLessonShared, sendTipsShared } from '@/core/learner-api/sharing/requests';
import { fetchUserTipsMetrics, handleTipsMetricsAction } from '@/core/learner-api/tips/metrics';
import { fetchActiveTips, sendCreateOrUpdateActiveTips } from '@/core/learner-api/tips/requests';
import { fetchEditTips, sendLessonSuggestion } from '@/core/learner-api/tips-writing/requests';
import {
  createorUpdateTip,
  getTipsToSend,
  getTipsWithOwnFiles,
  hasFileToUpload,
} from '@/core/learner-api/tips-writing/saveTip';
import { getBattleActiveToUpdate } from '@/core/model/battle/rules';
import {
  getAllLessonActiveTempList,
  getAllLessonActiveToArchiveList,
} from '@/core/model/progress/recordSelectors';
import { HOLD_DELETED_TIP } from '@/core/store/actions/generalActionTypes';
import { forgetPending } from '@/core/store/persistence/restorePending';
import { MaxRefresh } from '@/core/store/request/refreshThrottles';
import type { AppState } from '@/core/store/state/AppState';
import type { AppAction, Thunk } from '@/core/store/types';

type Send = Thunk<Observable<unknown>>;

export interface PendingSend {
  /** The same record has the same name from pass to pass. */
  readonly id: string;
  readonly record: unknown;
  readonly send: Send;
  /** Gives it up once the service says that what it belongs to is gone. Absent for what nobody may lose. */
  readonly forget?: AppAction;
}

/** One kind of record that waits: how to find all of them, and how each is sent. */
export interface PendingKind {
  readonly find: (state: AppState) => readonly PendingSend[];
  /** Brings what the service has by now: what waits is united with it before it goes. */
  readonly readFirst?: Send;
  /** For what may lie on another device: does this one have any of it? */
  readonly isHere?: (state: AppState) => boolean;
}

interface KindOptions<Item> extends Pick<PendingKind, 'readFirst' | 'isHere'> {
  readonly forget?: (item: Item) => AppAction;
}

const kind = <Item>(
  name: string,
  select: (state: AppState) => Iterable<Item>,
  identify: (item: Item) => string,
  send: (item: Item) => Send,
  { readFirst, isHere, forget }: KindOptions<Item> = {},
): PendingKind => ({
  readFirst,
  isHere,
  find: (state) =>
    [...select(state)].map((item) => ({
      id: `${name}/${identify(item)}`,
      record: item,
      send: send(item),
      forget: forget?.(item),
    })),
});

/** Who goes on with the same record elsewhere takes longer than a minute to get there. */
const onceAMinute = (fetch: () => Send): Send => {
  const throttle = MaxRefresh(30);
  return (dispatch) => throttle(() => dispatch(fetch()), 'before sending');
};

const fetchAttempts = (): Send => (dispatch, getState) => {
  const { lessonsActiveTemp, lessonsActiveTempSessions, lessonsActiveArchiveTemp } = getState().lessonsActive;
  return merge(
    lessonsActiveTemp.size || lessonsActiveArchiveTemp.size ? dispatch(fetchLessonsActive()) : EMPTY,
    lessonsActiveTempSessions.size ? dispatch(fetchSessionsLessonsActive()) : EMPTY,
  );
};

/**
 * An attempt at a lesson that was finished elsewhere a moment ago would take its place, and no list tells of that end again:
 * before its first journey the service is always asked.
 */
const readAttempts = (): Send => {
  const throttle = MaxRefresh(30);
  return (dispatch, getState) => {
    const isNewThere = getAllLessonActiveTempList(getState()).some(({ _id }) => !_id);
    return throttle(() => dispatch(fetchAttempts()), isNewThere ? undefined : 'before sending');
  };
};

/** Files take long: they go beside the records, which don't wait for them. Having begun says nothing of success. */
const startUploads = (): Send => (dispatch) =>
  defer(async () => {
    const queue = await import('@/core/learner-api/tips-writing/uploadQueue').catch(() => null);
    if (queue) void dispatch(queue.uploadTipFiles());
  }).pipe(ignoreElements());

const newBattles = kind(
  'battle',
  (state) => state.battles.tempBattles.values(),
  ({ clientId }) => clientId,
  sendCreateBattle,
);

const battleProgress = kind(
  'battle progress',
  (state) => getBattleActiveToUpdate(state).values(),
  ({ clientId }) => clientId,
  sendUpdateBattle,
);

/** One after the other: the service takes what was played only in battles that it knows. */
const battles: PendingKind = {
  readFirst: onceAMinute(fetchBattles),
  find: (state) => [...newBattles.find(state), ...battleProgress.find(state)],
};

/** All that a user makes and the service must get, in the order in which a pass takes it up. */
export const pendingKinds: readonly PendingKind[] = [
  kind('progress', getAllLessonActiveTempList, ({ clientId }) => clientId, updateActiveLessonAndSendRequest, {
    readFirst: readAttempts(),
  }),
  kind(
    'files of a tip',
    (state) => getTipsWithOwnFiles(state).slice(0, 1),
    ({ cid }) => cid,
    startUploads,
    { isHere: hasFileToUpload },
  ),
  kind('tip', getTipsToSend, ({ cid }) => cid, createorUpdateTip, {
    readFirst: fetchEditTips(),
    forget: ({ cid }) => ({ type: HOLD_DELETED_TIP, tipCid: cid }),
  }),
  kind('archive', getAllLessonActiveToArchiveList, ({ clientId }) => clientId, archiveActiveLesson, {
    // One that was left for an attempt of this device may have been finished elsewhere.
    readFirst: onceAMinute(fetchAttempts),
  }),
  battles,
  kind(
    'tip progress',
    ({ tipsActive }) => tipsActive.tipsActive.values(),
    ({ clientId }) => clientId,
    sendCreateOrUpdateActiveTips,
    {
      readFirst: onceAMinute(fetchActiveTips),
      forget: ({ _tipsId = '' }) => forgetPending('tipsActive', 'tipsActive', _tipsId),
    },
  ),
  kind('discussion', discussionsToCreate, ({ _id }) => _id, sendCreateDiscussion),
  kind('comment', commentsToCreate, ({ _id }) => _id, sendPostComment),
  kind(
    'mood',
    ({ tipsMetrics }) => tipsMetrics.actions.values(),
    ({ uid }) => uid,
    handleTipsMetricsAction,
    {
      readFirst: onceAMinute(fetchUserTipsMetrics),
      forget: ({ tipsId }) => forgetPending('tipsMetrics', 'actions', tipsId),
    },
  ),
  kind(
    'lesson share',
    ({ share }) => share.lessonsSharedTemp.values(),
    ({ clientId }) => clientId,
    sendLessonShared,
    { forget: ({ clientId }) => forgetPending('share', 'lessonsSharedTemp', clientId) },
  ),
  kind(
    'tip share',
    ({ share }) => share.tipsSharedTemp.values(),
    ({ clientId }) => clientId,
    sendTipsShared,
    { forget: ({ clientId }) => forgetPending('share', 'tipsSharedTemp', clientId) },
  ),
  kind(
    'rating',
    ({ lessonsActivity }) => lessonsActivity.lessonRatingsTemp.values(),
    ({ _lessonId }) => _lessonId,
    rateLessonAndFetchLessonActivity,
    { forget: ({ _lessonId }) => forgetPending('lessonsActivity', 'lessonRatingsTemp', _lessonId) },
  ),
  kind(
    'suggestion',
    ({ lessonsSuggestion }) => lessonsSuggestion.lessonsSuggestionTemp.values(),
    ({ clientId }) => clientId,
    sendLessonSuggestion,
  ),
  kind(
    'revision',
    // A session goes once it has ended.
    ({ revisions }) => revisions.revisions.filter(({ endTimeStamp }) => Boolean(endTimeStamp)).values(),
    ({ cid }) => cid,
    sendRevisionSession,
  ),
  kind(
    'settings',
    ({ userProfile }) => (userProfile.unsaved.isEmpty() ? [] : ['own']),
    (name) => name,
    sendUnsavedSettings,
  ),
  kind('terms', getUnsentAcceptances, ({ cguVersion }) => String(cguVersion), sendAcceptance),
  kind(
    'badge',
    ({ badgeRules }) => badgeRules.badgesToMarkAsRead.values(),
    (badgeId) => badgeId,
    sendMarkBadgeAsRead,
    { forget: (badgeId) => forgetPending('badgeRules', 'badgesToMarkAsRead', badgeId) },
  ),
  kind(
    'removal',
    ({ comment }) => comment.commentsToRemove.values(),
    ({ commentId, discussionId }) => commentId ?? discussionId,
    removeComment,
  ),
  kind(
    'report',
    ({ comment }) => comment.commentsToReport.values(),
    ({ commentId, discussionId }) => commentId ?? discussionId,
    reportComment,
    {
      forget: ({ commentId, discussionId }) =>
        forgetPending('comment', 'commentsToReport', commentId ?? discussionId),
    },
  ),
];
