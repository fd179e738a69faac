/*
 * Works out what a session still wants from the user and which colours go with that. The checks
 * run from the strongest to the weakest: over or out of reach, then signature, then unfinished
 * lesson, then plain waiting. The first that applies wins, so their order is part of the rule.
 */
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonActive } from '@/core/model/records/progress';
import type { LessonSession } from '@/core/model/records/tracks';
import { isFinishedScreen } from '@/core/model/session/live';
import * as rules from '@/core/model/session/rules';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';

/**
 * Passed on whole to the rules for access and achievement, so its field names have to match what
 * those expect.
 */
interface Attendance {
  readonly session: LessonSession;
  readonly lesson: DecoratedLesson;
  readonly user: rules.SessionUser;
  /** The user's record of this session. */
  readonly lessonActive: LessonActive | undefined;
}

/**
 * 'wait' means that nothing is asked of the user at the moment, though the session is not over for
 * them.
 */
export type SessionStatus = 'wait' | 'lessonToFinish' | 'signature' | 'finished';

/** What a session still asks of the user. */
export const getSessionStatus = (attendance: Attendance): SessionStatus => {
  const { session, lesson, user } = attendance;
  // The user may be missing, in which case userId is undefined and the rules have to cope with
  // that.
  const who = { session, userId: user?._id };
  const isPresenter = rules.isCurrentUserPresenterOnSession(session, user?._id);
  // Who led a session to its end has done all, and so have the learners whom a live session takes along.
  const isLedToTheEnd = isFinishedScreen(session) && (isPresenter || rules.isLiveLessonSession(session));
  // A session that the user cannot access counts as finished too, whatever its own state.
  if (isLedToTheEnd || !rules.canAccessSession(attendance)) return 'finished';
  // Presenters and learners sign in different places: the learner's check also takes their
  // lessonActive record.
  const hasSigned = isPresenter
    ? rules.hasPresenterSignedSession(who)
    : rules.hasLearnerSigned({ ...who, lessonActive: attendance.lessonActive });
  // Comes before the lesson check, so a learner who owes both a signature and some content is
  // shown 'signature'.
  if (rules.isSignatureAwaited(session) && !hasSigned) return 'signature';
  // Presenters have no lesson to finish, and neither has a learner whose lesson has nbNotions of 0
  // or none at all.
  if (!isPresenter && lesson.nbNotions && !rules.hasAchievedSimpleSession({ ...attendance, ...who }))
    return 'lessonToFinish';
  return 'wait';
};

/**
 * Shared by the three statuses other than 'finished', 'wait' included.
 */
const OPEN = {
  text: Tokens.color.text.info.secondary,
  light: Tokens.color.background.info.default,
  strong: Tokens.color.background.info.pressed,
};
const OVER = {
  text: Look.color.hint,
  light: Tokens.color.background.neutral.default,
  strong: Tokens.color.background.neutral.pressed,
};

/**
 * A new status would get the open colours unless it is added to this test.
 */
export const getStatusColors = (status: SessionStatus) => (status === 'finished' ? OVER : OPEN);
