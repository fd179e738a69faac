import type { Middleware } from 'redux';
import { Subject } from 'rxjs';
import { getSession, getWorkOwner } from '@/core/session/session';
import { APP_STATE_CHANGE } from '@/core/store/actions/appActionTypes';
import {
  ACCEPT_TOS_VERSION,
  CREATE_MANAGED_USER,
  CREATE_OR_UPDATE_TIP,
  DEACTIVATE_MANAGED_USER,
  FETCH_SINGLE_MANAGED_USER,
  FETCH_USER_PROFILE,
  MARK_NOTIFICATION_AS_READ,
  NETWORK_ERROR,
  REMOVE_MANAGED_USER_ASK_FOR_REACTIVATION,
  SEND_REVISION_SESSION,
  SEND_UPDATE_ACTIVE_LESSON,
  SEND_UPDATE_BATTLE,
  UPDATE_MANAGED_USER,
} from '@/core/store/actions/generalActionTypes';
import { ProfilesActionTypes } from '@/core/store/actions/profilesActionTypes';
import { TimelineActionsActionTypes } from '@/core/store/actions/timelineActionsActionTypes';
import { PENDING_COLLECTIONS, readCollection } from '@/core/store/persistence/pendingCollections';
import { RESTORE_PENDING, type RestoredCollection } from '@/core/store/persistence/restorePending';
import { askServiceSoon } from '@/core/store/request/serviceTrouble';
import { resolve } from '@/core/store/request/suffixes';
import type { AppState } from '@/core/store/state/AppState';
import type { AppAction } from '@/core/store/types';
import { tellOtherTabs } from '@/platform/tabs/tabs';

// What makes lists old before their time, or worth another try.

/**
 * "Elsewhere" is another page of the same browser. "Points" are those of the user, wherever they were won: what is drawn beside
 * them must say the same.
 */
export type Work = 'learning' | 'learning elsewhere' | 'managing' | 'points';

const worksOf = (work: Work, ...requests: readonly string[]) =>
  requests.map((request) => [resolve(request), work] as const);

/** The service has it, and works out its answers with it. */
const CONFIRMATIONS: ReadonlyMap<string, Work> = new Map([
  ...worksOf(
    'learning',
    SEND_UPDATE_ACTIVE_LESSON,
    SEND_REVISION_SESSION,
    SEND_UPDATE_BATTLE,
    CREATE_OR_UPDATE_TIP,
  ),
  ...worksOf(
    'managing',
    CREATE_MANAGED_USER,
    UPDATE_MANAGED_USER,
    DEACTIVATE_MANAGED_USER,
    REMOVE_MANAGED_USER_ASK_FOR_REACTIVATION,
    // What it tells is newer than the sums and lists of the learner's group.
    FETCH_SINGLE_MANAGED_USER,
  ),
]);

/** What was seen and accepted in one page of the browser is no news in the others. */
const TOLD_OTHER_TABS: ReadonlySet<string> = new Set([
  resolve(ACCEPT_TOS_VERSION),
  resolve(MARK_NOTIFICATION_AS_READ),
  TimelineActionsActionTypes.UPDATE_MOST_RECENT_FEED_ITEM_VIEWED,
]);

const ABOUT_ONESELF: ReadonlySet<string> = new Set([
  resolve(FETCH_USER_PROFILE),
  resolve(ProfilesActionTypes.FETCH_DATA),
]);

// Counted, not timed: a device's clock may be put back.
const workCounts = new Map<Work, number>();
let isLineLost = false;
let lineReturns = 0;

const turns = new Subject<void>();

/** The moments at which lists are looked through, besides the passing of time. */
export const listTurns = turns.asObservable();

/** How often the service has confirmed such work since the start. */
export const countWork = (work: Work | undefined): number => (work && workCounts.get(work)) || 0;

/** How often a request has succeeded after others had been lost. */
export const countLineReturns = (): number => lineReturns;

const noteWork = (work: Work): void => {
  workCounts.set(work, countWork(work) + 1);
  turns.next();
};

/** Records that were made in another page and wait here too: this page may be the one that sends them. */
const othersWork = new Set<string>();

const noteOthersWork = (collections: readonly RestoredCollection[]): void => {
  for (const { slice, field, records } of collections)
    for (const id of Object.keys(records)) othersWork.add(`${slice}/${field}/${id}`);
};

/** Has some of it just left the list of what waits? It is told once. */
const takeSentOthersWork = (before: AppState, after: AppState): boolean =>
  PENDING_COLLECTIONS.flatMap((collection) => {
    const waiting = readCollection(after, collection);
    const sent = [...readCollection(before, collection).keys()].filter((id) => !waiting.has(id));
    return sent.filter((id) => othersWork.delete(`${collection.slice}/${collection.field}/${id}`));
  }).length > 0;

/** Reads off the actions what lists have to know. */
export const signalMiddleware: Middleware<object, AppState> = (store) => (next) => (given) => {
  const before = store.getState();
  const result = next(given);
  const { type, appState, isFromOtherTab, payload, originalData, collections } = given as AppAction;
  const owner = TOLD_OTHER_TABS.has(type) && !isFromOtherTab && getWorkOwner(getSession());
  if (owner) tellOtherTabs({ about: 'action', owner, text: JSON.stringify({ type, payload, originalData }) });
  const work = CONFIRMATIONS.get(type);
  if (work) noteWork(work);
  if (type === RESTORE_PENDING && isFromOtherTab) noteOthersWork(collections);
  if (work === 'learning' && (takeSentOthersWork(before, store.getState()) || isFromOtherTab))
    noteWork('learning elsewhere');
  const hasOtherPoints =
    ABOUT_ONESELF.has(type) && store.getState().userProfile.points !== before.userProfile.points;
  if (work === 'learning' || hasOtherPoints) noteWork('points');
  if (type === NETWORK_ERROR) isLineLost = true;
  if (isLineLost && !isFromOtherTab && type.endsWith('_RESOLVED')) {
    isLineLost = false;
    lineReturns += 1;
    turns.next();
  }
  if (type === APP_STATE_CHANGE && appState === 'active') {
    askServiceSoon();
    turns.next();
  }
  return result;
};
