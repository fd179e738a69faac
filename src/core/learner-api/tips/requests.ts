/*
 * Builds the requests for tips: lists, single tips, people and reactions, translation, search,
 * deletion and the learner's progress. Most pair an address with an action type and hand the
 * call's own arguments to requestAction as well, so that data which is not in the address still
 * goes with the action. Progress takes two steps: updateActiveTips makes a plain action without
 * any request, and sendCreateOrUpdateActiveTips later posts the same record.
 */
import type { Observable } from 'rxjs';
import type { Results } from '@/core/learner-api/answers';
import { getSince } from '@/core/learner-api/lists/listCursors';
import type { Id, Iso } from '@/core/model/records/common';
import type { Person } from '@/core/model/records/people';
import type { ActiveTip, Tip } from '@/core/model/records/tips';
import {
  CREATE_OR_UPDATE_TIPS_ACTIVE,
  DELETE_MULTIPLE_TIPS,
  FETCH_OWN_TIPS,
  FETCH_TIP,
  FETCH_TIPS,
  FETCH_TIPS_ACTIVE,
  FETCH_TIPS_USERS,
  SEARCH_TIPS,
  SEND_CREATE_TIPS_ACTIVE,
  SET_GOOD_ANSWER_TIP,
  TRANSLATE_TIP,
} from '@/core/store/actions/generalActionTypes';
import { withLateSlices } from '@/core/store/persistence/lateSlices';
import { MaxRefresh } from '@/core/store/request/refreshThrottles';
import { plainRequestAction, type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { del, get, post, put } from '@/core/store/request/urlBuilder';
import type { AppAction, Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';

/**
 * A null since means that there is no cursor to start from; the same value goes into the query and
 * along with the action.
 */
export const fetchTips = (since: Iso | null): RequestThunk<readonly Tip[]> =>
  requestAction(
    get(({ segment }) => [segment, 'tips'], { query: { since }, isLong: true, turn: 'last' }),
    FETCH_TIPS,
    { since },
  );

/**
 * The state is read inside the callback, so the cursor is the one that holds when withLateSlices
 * runs it. Read outside, it could be taken too early.
 */
export const fetchTipsSinceLastUpdate = (): RequestThunk<readonly Tip[]> => (dispatch, getState) =>
  withLateSlices(() => dispatch(fetchTips(getSince(getState(), 'tips'))));

/** By the tip's id or its client id. */
export const fetchSingleTip = (id: string): RequestThunk<Tip> =>
  requestAction(
    get(({ segment }) => [segment, 'tips', id]),
    FETCH_TIP,
    { id },
  );

export const fetchOwnTips = (): RequestThunk<readonly Tip[]> =>
  requestAction(
    get(({ segment }) => [segment, 'tips', 'own']),
    FETCH_OWN_TIPS,
  );

/**
 * The search text is sent in lower case, so "Anna" and "anna" give the same request. Without a
 * search the query holds an empty text.
 */
export const fetchTipsUsers = ({
  tipsId,
  search = '',
  maxResults,
}: {
  readonly tipsId: Id;
  readonly search?: string;
  readonly maxResults?: number;
}): RequestThunk<Results<Person>> =>
  requestAction(
    get(({ segment }) => [segment, 'tips', tipsId, 'users'], {
      query: { search: search.toLowerCase(), maxResults },
    }),
    FETCH_TIPS_USERS,
  );

export interface Reaction {
  readonly type: string;
  readonly _userId?: Id;
  readonly user?: Person;
}

/**
 * No action type is given here, unlike the other requests: the reactions are for the caller, who
 * takes them from the answer.
 */
export const fetchUsersReactions = ({ tipId }: { readonly tipId: Id }): RequestThunk<readonly Reaction[]> =>
  plainRequestAction(get(({ segment }) => [segment, 'tips', tipId, 'reactions']));

/** The tip in the user's language. */
export const translateTip =
  (tip: Tip): RequestThunk<Tip> =>
  (dispatch, getState) => {
    // tipsId holds the tip's cid here, not its _id. The source language goes along with the action
    // but is left out of the body, which names the target language alone.
    const request = { target_lang: getState().userProfile.locale, tipsId: tip.cid, source_lang: tip.lang };
    return dispatch(
      requestAction<Tip>(
        post(({ segment }) => [segment, 'tips', tip.cid, 'translate'], {
          body: { target_lang: request.target_lang },
        }),
        TRANSLATE_TIP,
        request,
      ),
    );
  };

/**
 * The address needs tipsId and discussionId; tipsCid is there for the action.
 */
export const setOrUnsetChosenAnswerForTipsQuestion = (choice: {
  readonly tipsId: Id;
  readonly tipsCid: string;
  readonly discussionId: Id;
}): RequestThunk<Tip> =>
  requestAction(
    put(({ segment }) => [segment, 'tips', choice.tipsId, 'discussions', choice.discussionId]),
    SET_GOOD_ANSWER_TIP,
    choice,
  );

export const deleteMultipleTips = (tipsCids: readonly string[]): RequestThunk<unknown> =>
  requestAction(
    del(({ segment }) => [segment, 'tips'], { query: { tipsCids } }),
    DELETE_MULTIPLE_TIPS,
    { tipsCids },
  );

export const semanticSearchTips = (query: { readonly textSearch: string; readonly exact?: boolean }) =>
  requestAction<Results<Tip>>(
    get(({ segment }) => [segment, 'tips', 'search'], { query }),
    SEARCH_TIPS,
    query,
  );

// ---- progress on tips: kept on the device first, sent by the synchronisation loop

export const updateActiveTips = (tipsActive: ActiveTip): AppAction => ({
  type: CREATE_OR_UPDATE_TIPS_ACTIVE,
  tipsActive,
  tipsId: tipsActive._tipsId,
});

/**
 * Creating and updating are one and the same action, so a caller need not know whether a record
 * exists already.
 */
export const createActiveTips = updateActiveTips;

/**
 * The clientId in the path names the record, so sending the same progress twice goes to the same
 * address.
 */
export const sendCreateOrUpdateActiveTips = (tipsActive: ActiveTip): RequestThunk<ActiveTip> => {
  // The transmitted flag belongs to the device and is kept out of the body. The action below still
  // gets the whole record, flag included.
  const { transmitted: _local, ...body } = tipsActive as ActiveTip & { readonly transmitted?: boolean };
  return requestAction(
    post(({ segment }) => [segment, 'active-tips', tipsActive.clientId], { body }),
    SEND_CREATE_TIPS_ACTIVE,
    tipsActive,
  );
};

export const fetchActiveTips = (): RequestThunk<readonly ActiveTip[]> =>
  requestAction(
    get(({ segment }) => [segment, 'active-tips']),
    FETCH_TIPS_ACTIVE,
  );

/**
 * Shared by all dispatches of refreshActiveTips, which is why it stands outside the thunk.
 */
const throttleActiveTips = MaxRefresh(30);

export const refreshActiveTips = (): Thunk<Observable<HttpResponse<readonly ActiveTip[]>>> => (dispatch) =>
  throttleActiveTips(() => dispatch(fetchActiveTips()));
