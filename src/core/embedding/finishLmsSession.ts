import { finishAllActivities } from '@/core/activity/activityActions';
import { SCORM_INTEGRATION_TYPES, STANDALONE_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import type { LessonActive } from '@/core/model/records/progress';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import { closeHostedPage, postToHostingPage } from '@/platform/hostingPage/hostingPage';
import { synchronizeLmsLessonStatus } from './lmsMessages';

const CHECK_INTERVAL = 100;
/** The hosting page handles the final status before it is asked to close. */
const LAST_WORD_DELAY = 50;

const endHostedSession = (state: AppState): void => {
  synchronizeLmsLessonStatus(state);
  setTimeout(() => {
    postToHostingPage({ type: 'FINISH_LMS_SESSION' });
    closeHostedPage();
  }, LAST_WORD_DELAY);
};

let endCheck: ReturnType<typeof setInterval> | undefined;

/** The learner leaves a hosted course. The page that hosts it may close it once the last answers have arrived. */
export const finishLmsSession =
  ({ lessonActive }: { readonly lessonActive?: LessonActive | null } = {}): Thunk =>
  (dispatch, getState) => {
    const { integrationType } = getState().appContext;
    if (STANDALONE_INTEGRATION_TYPE.has(integrationType)) {
      endHostedSession(getState());
      return;
    }
    if (lessonActive) dispatch(finishAllActivities());
    if (!SCORM_INTEGRATION_TYPES.has(integrationType)) return;
    // Who presses again while the last answers are on their way ends it once all the same.
    clearInterval(endCheck);
    endCheck = setInterval(() => {
      const state = getState();
      if (!state.lessonsActive.lessonsActiveTemp.isEmpty()) return;
      clearInterval(endCheck);
      endHostedSession(state);
    }, CHECK_INTERVAL);
  };
