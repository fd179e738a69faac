/*
 * Maps a session's status and the viewer's role to the name of a view, without touching React or
 * the store. A pause overrides the status, and the signature steps are where the roles part.
 */
import type { Id } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import type { LessonSession } from '@/core/model/records/tracks';
import { getPresenterScreenStatus, isPaused } from '@/core/model/session/live';
import { hasLearnerSigned } from '@/core/model/session/rules';

export type LiveView =
  | 'wait'
  | 'question'
  | 'content-page'
  | 'result'
  | 'ranking'
  | 'signature-list'
  | 'user-signature'
  | 'presenter-signature'
  | 'finish';

/**
 * A userId of undefined is allowed, for a profile that has no id yet.
 */
interface Viewer {
  readonly session: LessonSession;
  readonly isPresenter: boolean;
  readonly lessonActive?: LessonActive | null;
  readonly userId: Id | undefined;
}

/** What somebody sees of a session that is led. A status that this version does not know shows nothing. */
export const chooseLiveView = ({
  session,
  isPresenter,
  lessonActive,
  userId,
}: Viewer): LiveView | undefined => {
  if (isPaused(session)) return 'wait';
  // A session without a status has not begun and is treated as waiting.
  const status = getPresenterScreenStatus(session) || 'wait';
  switch (status) {
    // These statuses share their names with the views, so they are returned as they are.
    case 'wait':
    case 'question':
    case 'content-page':
    case 'result':
    case 'ranking':
      return status;
    case 'signature': {
      if (isPresenter) return 'signature-list';
      // A learner who has signed moves on to the finish while others are still signing.
      return hasLearnerSigned({ session, userId, lessonActive }) ? 'finish' : 'user-signature';
    }
    case 'signature-validation':
      // Learners have nothing left to do while the presenter signs.
      return isPresenter ? 'presenter-signature' : 'finish';
    case 'finished':
      return 'finish';
    default:
      return undefined;
  }
};
