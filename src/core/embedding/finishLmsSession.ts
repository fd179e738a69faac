import { finishAllActivities } from '@/core/activity/activityActions';
import { getIntegrationType, isStandaloneEnvironment } from '@/core/context/appParamsSelectors';
import { SCORM_INTEGRATION_TYPES } from '@/core/model/integrationTypes';
import type { LessonActive } from '@/core/model/records/progress';
import type { AppState } from '@/core/store/state/AppState';
import type { Thunk } from '@/core/store/types';
import { defaultInfoToast } from '@/design-system/toasts/toasts';
import { translate } from '@/i18n/translator';
import { closeHostedPage, postToHostingPage } from '@/platform/hostingPage/hostingPage';
import { tellHostingPage } from './lmsMessages';
import { getPresentLearner } from './toldLearner';

const CHECK_INTERVAL = 100;
/** With a good line the last answers have arrived by then. */
const PATIENCE = 1000;
/** The hosting page handles the final status before it is asked to close. */
const LAST_WORD_DELAY = 50;

const endHostedSession = (state: AppState): void => {
  tellHostingPage(state);
  setTimeout(() => {
    postToHostingPage({ type: 'FINISH_LMS_SESSION' });
    closeHostedPage();
  }, LAST_WORD_DELAY);
};

const hasUnsentAnswers = ({ lessonsActive }: AppState): boolean =>
  !lessonsActive.lessonsActiveTemp.isEmpty() || !lessonsActive.lessonsActiveArchiveTemp.isEmpty();

let endCheck: ReturnType<typeof setInterval> | undefined;
let notice: ReturnType<typeof setTimeout> | undefined;

/** The learner leaves a hosted course. The page that hosts it may close it once the last answers have arrived. */
export const finishLmsSession =
  ({ lessonActive }: { readonly lessonActive?: LessonActive | null } = {}): Thunk =>
  (dispatch, getState) => {
    const isStandalone = isStandaloneEnvironment(getState());
    if (lessonActive || isStandalone) dispatch(finishAllActivities());
    if (isStandalone) {
      endHostedSession(getState());
      return;
    }
    if (!SCORM_INTEGRATION_TYPES.has(getIntegrationType(getState()))) return;
    // Who presses again while the last answers are on their way ends it once all the same.
    clearInterval(endCheck);
    clearTimeout(notice);
    notice = setTimeout(
      () => defaultInfoToast({ text: translate('global-user:answersOnTheirWay') }),
      PATIENCE,
    );
    const leaver = getPresentLearner(getState());
    endCheck = setInterval(() => {
      const state = getState();
      const learner = getPresentLearner(state);
      // While nobody is signed in the store holds no answers, and the page may be the only place where they wait.
      if (!learner) return;
      const isOther = learner !== leaver;
      if (!isOther && hasUnsentAnswers(state)) return;
      clearInterval(endCheck);
      clearTimeout(notice);
      if (!isOther) endHostedSession(state);
    }, CHECK_INTERVAL);
  };
