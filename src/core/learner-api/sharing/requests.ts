/*
 * Reports that a lesson or tips were shared: the ids from the share form the path, the body is
 * empty, and the share itself goes along with the action.
 */
import { SEND_SHARE_LESSON, SEND_SHARE_TIPS } from '@/core/store/actions/generalActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import { post } from '@/core/store/request/urlBuilder';
import type { LessonShare, TipsShare } from '@/core/store/state/activity';

/**
 * `_lessonId` and `_userId` are path parts, so both must be filled in before this is called.
 */
export const sendLessonShared = (share: LessonShare): RequestThunk<unknown> =>
  requestAction(
    post(() => ['user', 'lessons', share._lessonId, 'share', share._userId], { body: {} }),
    SEND_SHARE_LESSON,
    share,
  );

export const sendTipsShared = (share: TipsShare): RequestThunk<unknown> =>
  requestAction(
    post(() => ['user', 'tips', share._tipsId, 'share', share._userId], { body: {} }),
    SEND_SHARE_TIPS,
    share,
  );
