/*
 * Turns the choices made in a form into the request that creates a session. One writer takes a
 * titled form for either type, the other a live session without title or duration, and both leave
 * the live choices to writeLiveOptions. Optional keys are spread in on a condition, since
 * spreading `false` adds no key at all.
 */
import type { Id, Ms } from '@/core/model/records/common';
import type { LessonSession } from '@/core/model/records/tracks';

export type SessionType = 'basic' | 'live';

/** What the service needs to know to set up a session. */
export interface LessonSessionCreationRequest
  extends Pick<
    LessonSession,
    | '_lessonId'
    | 'title'
    | 'hasLive'
    | 'isSignedSession'
    | 'isAttendanceSession'
    | 'liveOptions'
    | 'creationDate'
    | 'duration'
  > {
  readonly presenters: readonly Id[];
}

interface LiveChoices {
  /** Absent: nobody touched it, and the organisation's rule holds. */
  readonly hasRanking?: boolean;
  readonly onlyQuestions: boolean;
}

/**
 * The test is against undefined because `false` is a choice too and must be sent. `{ hasRanking:
 * false, onlyQuestions: true }` gives `playAllContents: false` and `forceEnableRanking: false`;
 * without `hasRanking` the second key is missing.
 */
const writeLiveOptions = ({ hasRanking, onlyQuestions }: LiveChoices): LessonSession['liveOptions'] => ({
  playAllContents: !onlyQuestions,
  ...(hasRanking !== undefined && { forceEnableRanking: hasRanking }),
});

interface SessionForm extends LiveChoices {
  readonly title: string;
  readonly hours?: number;
  readonly minutes?: number;
  readonly isSigned: boolean;
}

const MINUTE: Ms = 60_000;

/**
 * The rest pattern collects the live choices, which a basic session then drops.
 */
export const writeSessionRequest = (
  lessonId: Id,
  presenterId: Id,
  type: SessionType,
  { title, hours = 0, minutes = 0, isSigned, ...choices }: SessionForm,
): LessonSessionCreationRequest => {
  // 1 hour and 30 minutes give (60 + 30) * 60,000 = 5,400,000 ms. A total of 0 means unknown, and
  // the key is left out.
  const duration = (60 * hours + minutes) * MINUTE;
  return {
    _lessonId: lessonId,
    presenters: [presenterId],
    title,
    hasLive: type === 'live',
    isSignedSession: isSigned,
    ...(duration > 0 && { duration }),
    ...(type === 'live' && { liveOptions: writeLiveOptions(choices) }),
  };
};

/** For lessons that are only played live: the service gives the session its name and its time. */
export const writeLiveSessionRequest = (
  lessonId: Id,
  presenterId: Id,
  { isSigned, ...choices }: LiveChoices & { readonly isSigned: boolean },
): LessonSessionCreationRequest => ({
  _lessonId: lessonId,
  presenters: [presenterId],
  creationDate: new Date().toISOString(),
  liveOptions: writeLiveOptions(choices),
  ...(isSigned && { isSignedSession: true, isAttendanceSession: true }),
});
