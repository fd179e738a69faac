import { getDesign } from '@/core/context/design/designSelectors';
import type { Ms } from '@/core/model/records/common';
import type { LessonSession } from '@/core/model/records/tracks';
import { getMemberLearningSessionSocket } from '@/core/store/sockets/sockets';
import type { Thunk } from '@/core/store/types';
import * as status from './statusData';

/** A command that nobody answers may be given again. */
export const COMMAND_PATIENCE: Ms = 5000;

/**
 * A command changes nothing here: it tells the event server the session's new status, and every screen, the presenter's
 * own too, moves when the changed session comes back.
 */
const send = (session: LessonSession, changes: status.SessionStatusData): void => {
  const statusData = {
    ...status.changeStatusData(session, changes),
    updateTime: new Date().toISOString(),
  };
  getMemberLearningSessionSocket().emit('statusUpdate', { statusData, room: session._id });
};

type Presented = Pick<status.PresentedSession, 'lesson' | 'session'>;

export const startLive =
  (lesson: Presented['lesson'], session: LessonSession): Thunk =>
  () =>
    send(session, status.getFirstStep({ lesson, session }));

export const nextStep =
  ({ lesson, session }: Presented): Thunk =>
  (_dispatch, getState) =>
    send(session, status.getNextStep({ lesson, session, design: getDesign(getState()) }));

export const prevStep =
  ({ lesson, session }: Presented): Thunk =>
  (_dispatch, getState) =>
    send(session, status.getPreviousStep({ lesson, session, design: getDesign(getState()) }));

const sends =
  (changes: status.SessionStatusData) =>
  (session: LessonSession): Thunk =>
  () =>
    send(session, changes);

export const pauseLive = sends({ paused: true });
export const playLive = sends({ paused: false });
export const launchSignatures = sends(status.showToBoth('signature'));
/** Learners who are still signing go on doing so. */
export const launchSignaturesValidation = sends({ presenterScreen: 'signature-validation' });
export const putLiveInWaitStatus = sends(status.showToBoth('wait'));
export const finishSession = sends(status.showToBoth('finished'));
