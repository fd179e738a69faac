/*
 * Creates the records for a shared lesson or tip and dispatches them to the store.
 */
import type { Id } from '@/core/model/records/common';
import { SHARE_LESSON, SHARE_TIPS } from '@/core/store/actions/generalActionTypes';
import type { LessonShare, TipsShare } from '@/core/store/state/activity';
import type { Thunk } from '@/core/store/types';
import { createClientId } from '@/platform/identifiers/identifiers';

// A share is kept on the device at once. The synchronisation loop brings it to the service.

export const createLessonToShare =
  (_lessonId: Id, _userId: Id): Thunk<LessonShare> =>
  (dispatch) => {
    // The client id is made here, before any contact with the service, so the record has an
    // identity from the start. The caller gets back the record that was dispatched.
    const lessonShared: LessonShare = { clientId: createClientId(), _lessonId, _userId };
    dispatch({ type: SHARE_LESSON, lessonShared });
    return lessonShared;
  };

export const createTipsToShare =
  (_tipsId: Id, _userId: Id): Thunk<TipsShare> =>
  (dispatch) => {
    // Here _userId is the person who receives the tip, not the one who sends it.
    const tipsShared: TipsShare = { clientId: createClientId(), _tipsId, _userId };
    dispatch({ type: SHARE_TIPS, tipsShared });
    return tipsShared;
  };
