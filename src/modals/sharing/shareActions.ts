/*
 * Makes a share of a lesson or of a tip, puts it in the store through an action and hands it back
 * to the caller. Both thunks are synchronous and send no request themselves.
 */
import type { Id } from '@/model/records/common';
import { createClientId } from '@/platform/identifiers/identifiers';
import { SHARE_LESSON, SHARE_TIPS } from '@/store/actions/generalActionTypes';
import type { LessonShare, TipsShare } from '@/store/state/activity';
import type { Thunk } from '@/store/types';

// A share is kept on the device at once. The synchronisation loop brings it to the service.

export const createLessonToShare =
  (_lessonId: Id, _userId: Id): Thunk<LessonShare> =>
  (dispatch) => {
    // The id is made before the dispatch, so the action and the caller get the same `clientId`.
    const lessonShared: LessonShare = { clientId: createClientId(), _lessonId, _userId };
    dispatch({ type: SHARE_LESSON, lessonShared });
    return lessonShared;
  };

export const createTipsToShare =
  (_tipsId: Id, _userId: Id): Thunk<TipsShare> =>
  (dispatch) => {
    const tipsShared: TipsShare = { clientId: createClientId(), _tipsId, _userId };
    dispatch({ type: SHARE_TIPS, tipsShared });
    return tipsShared;
  };
