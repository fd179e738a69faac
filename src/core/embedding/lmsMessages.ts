import { getIntegrationType, isStandaloneEnvironment } from '@/core/context/appParamsSelectors';
import { getLaunchName } from '@/core/context/launch/launch';
import { APP_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import type { Id } from '@/core/model/records/common';
import type { AppState } from '@/core/store/state/AppState';
import type { AppStore } from '@/core/store/store';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { postToHostingPage } from '@/platform/hostingPage/hostingPage';
import { isPageJustOpened } from '@/platform/pageAddress/pageAddress';
import { WAITING_SIGN_IN } from '@/platform/tabStorage/keys';
import { getTabText, setTabText } from '@/platform/tabStorage/tabStorage';
import { forgetHostedPerson } from './hostedPerson';
import { closeTimes, type HostedProgress, type LmsStatus, NO_PROGRESS, noteProgress } from './hostedProgress';
import {
  type LmsCompletion,
  type LmsPoints,
  lmsCompletionStatus,
  lmsGetSessionStatus,
  lmsModulePoints,
  lmsSessionDuration,
} from './lmsValues';
import { getToldLearner } from './toldLearner';
import { bringTrackChapters } from './trackChapters';

let progress = NO_PROGRESS;

/** What the hosting page knows of this learner: only what differs is said, and nothing takes back what isn't known any more. */
let lastLearner: Id | undefined;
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
  const points = lmsModulePoints(state, progress);
  const isKnown =
    points?.raw === lastPoints?.raw && points?.min === lastPoints?.min && points?.max === lastPoints?.max;
  if (!points || isKnown) return;
  lastPoints = points;
  post({ type: 'UPDATE_USER_POINTS', ...points });
};

export const syncronizeLmsSessionTime = (state: AppState): void => {
  const time = lmsSessionDuration(state, progress);
  if (time === undefined || time === lastTime) return;
  lastTime = time;
  post({ type: 'UPDATE_SESSION_TIME', time });
};

const { SCO_LESSON, SCO_TRACK } = APP_INTEGRATION_TYPE;

export const synchronizeLmsLessonStatus = (state: AppState): void => {
  const status = lmsGetSessionStatus(state, progress);
  if (status && status !== lastStatus) post({ type: 'UPDATE_STATUS', status });
  lastStatus = status ?? lastStatus;

  const type = getIntegrationType(state);
  if (type !== SCO_TRACK && type !== SCO_LESSON) return;
  const completion = lmsCompletionStatus(state, progress);
  if (completion && completion !== lastCompletion)
    post({ type: 'UPDATE_COMPLETION_STATUS', status: completion });
  lastCompletion = completion ?? lastCompletion;
};

const startAnew = (learner: Id): void => {
  lastLearner = learner;
  lastPoints = undefined;
  lastTime = undefined;
  lastStatus = undefined;
  lastCompletion = undefined;
};

/** Everything that has changed since the last call, once it may be told. */
export const tellHostingPage = (state: AppState): void => {
  progress = noteProgress(progress, state);
  const learner = getToldLearner(state);
  if (!learner) return;
  if (learner !== lastLearner) startAnew(learner);
  synchroniseModulePointsWithLms(state);
  syncronizeLmsSessionTime(state);
  synchronizeLmsLessonStatus(state);
};

const restoreProgress = (key: string): HostedProgress => {
  try {
    return JSON.parse(getTabText(key) ?? '') as HostedProgress;
  } catch {
    return NO_PROGRESS;
  }
};

/** Keeps the learning system that hosts the app informed, from the start on, also when its frame is loaded anew. */
export const followForHostingPage = (store: AppStore): (() => void) => {
  const key = `reached in ${getLaunchName(store.getState())}`;
  const isOpened = isPageJustOpened();
  // Whoever opens a course that runs on its own may be somebody else than the last one in this tab: nobody signs in there.
  progress = isOpened && isStandaloneEnvironment(store.getState()) ? NO_PROGRESS : restoreProgress(key);
  // A link leaves its mark on the page when it is read: this one was opened without any, and the last link was another
  // page's, unless its question is still open.
  if (isOpened && !getTabText(WAITING_SIGN_IN)) forgetHostedPerson();
  const tell = (): void => {
    const before = progress;
    tellHostingPage(store.getState());
    if (progress !== before) setTabText(key, JSON.stringify(closeTimes(progress)));
    if (getToldLearner(store.getState())) store.dispatch(bringTrackChapters());
  };
  tell();
  return store.subscribe(tell);
};
