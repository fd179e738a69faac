import { APP_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import type { AppState } from '@/core/store/state/AppState';
import type { AppStore } from '@/core/store/store';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { postToHostingPage } from '@/platform/hostingPage/hostingPage';
import {
  type LmsCompletion,
  type LmsPoints,
  type LmsStatus,
  lmsCompletionStatus,
  lmsGetSessionStatus,
  lmsModulePoints,
  lmsSessionDuration,
} from './lmsValues';

/** What the hosting page knows: only what differs from it is said. */
let lastPoints: LmsPoints | undefined;
let lastTime: number | undefined;
let lastStatus: LmsStatus | undefined;
let lastCompletion: LmsCompletion | undefined;

const post = (message: Readonly<Record<string, unknown>>): void => {
  try {
    postToHostingPage(message);
  } catch (error) {
    captureException(error);
  }
};

export const synchroniseModulePointsWithLms = (state: AppState): void => {
  const points = lmsModulePoints(state);
  const isKnown =
    lastPoints &&
    points?.raw === lastPoints.raw &&
    points.min === lastPoints.min &&
    points.max === lastPoints.max;
  if (isKnown) return;
  lastPoints = points;
  if (points) post({ type: 'UPDATE_USER_POINTS', ...points });
};

export const syncronizeLmsSessionTime = (state: AppState): void => {
  const time = lmsSessionDuration(state);
  if (time === undefined || time === lastTime) return;
  lastTime = time;
  post({ type: 'UPDATE_SESSION_TIME', time });
};

const { SCO_LESSON, SCO_TRACK } = APP_INTEGRATION_TYPE;

export const synchronizeLmsLessonStatus = (state: AppState): void => {
  const { integrationType } = state.appContext;
  if (!integrationType) return;
  const status = lmsGetSessionStatus(state);
  const completion = lmsCompletionStatus(state);
  if (status === lastStatus && completion === lastCompletion) return;
  lastStatus = status;
  lastCompletion = completion;
  if (status) post({ type: 'UPDATE_STATUS', status });
  const hasCompletion = integrationType === SCO_TRACK || integrationType === SCO_LESSON;
  if (completion && hasCompletion) post({ type: 'UPDATE_COMPLETION_STATUS', status: completion });
};

/** Keeps the learning system that hosts the app informed, from the start on. */
export const followForHostingPage = (store: AppStore): (() => void) => {
  const tell = () => {
    const state = store.getState();
    if (!state.appContext.integrationType) return;
    synchroniseModulePointsWithLms(state);
    syncronizeLmsSessionTime(state);
    synchronizeLmsLessonStatus(state);
  };
  tell();
  return store.subscribe(tell);
};
