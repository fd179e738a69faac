/*
 * Opens the session's socket and holds back the lesson until the lesson is there, the session is
 * in the store and the user isn't denied; a loading screen stands in until then. Three effects can
 * close the lesson instead: a confirmed denial, a lesson that can't be fetched, and a session that
 * stays unknown on a connected line.
 */
import { type ReactNode, useEffect } from 'react';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { getLessonOrFetch } from '@/core/learner-api/lessons/access';
import { isSessionUserDenied } from '@/core/model/session/rules';
import { selectSession } from '@/core/model/session/sessions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';
import { defaultErrorToast, defaultWarningToast } from '@/design-system/toasts/toasts';
import { translate } from '@/i18n/translator';
import { LessonLoadingScreen } from '@/rooms/player/stack/LessonLoadingScreen';
import { useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { useInitSessionSocket, useIsSessionSocketConnected } from './sessionSocket';

/** The service answers at once for a session that it knows. */
const PATIENCE = 8000;

/** Around a lesson that is played in a session: it keeps the session up to date and lets in who belongs there. */
export default function SessionGate({ children }: { readonly children: ReactNode }) {
  const dispatch = useAppDispatch();
  const { lesson, lessonId, sessionId, userId, reviewedUserId } = useLessonScreenProps();
  const isPreview = useAppSelector(isPreviewEnvironment);
  const isKnown = useAppSelector((state) => Boolean(selectSession(state, sessionId)));
  const isDenied = useAppSelector((state) => isSessionUserDenied(selectSession(state, sessionId), userId));
  // A preview and the review of another user's work do without the session's socket.
  const { isLoading } = useInitSessionSocket({
    sessionId,
    isDisabled: isPreview || Boolean(reviewedUserId),
  });
  const isConnected = useIsSessionSocketConnected({ sessionId });

  // What the device holds may be old: only the service's word counts.
  const isSentOut = isDenied && !isLoading;
  // Depends on the boolean and not on the session, so further updates of a denied session neither
  // close the lesson again nor repeat the warning.
  useEffect(() => {
    if (!isSentOut) return;
    dispatch(closeLesson({ forceClose: true }));
    defaultWarningToast({ text: translate('global-user:session.deniedWarning') });
  }, [isSentOut, dispatch]);

  // As a boolean it changes when the lesson comes or goes, not with each new lesson object, which
  // would start the request afresh.
  const isMissing = !lesson;
  useEffect(() => {
    if (!isMissing || !lessonId) return undefined;
    const request = dispatch(getLessonOrFetch(lessonId))
      .pipe(retryLost())
      .subscribe({
        error: () => {
          dispatch(closeLesson({ forceClose: true }));
          defaultErrorToast({ text: translate('global-user:live.userHasNoAccess') });
        },
      });
    // Runs on leaving and also once the lesson has arrived, so a late failure can't close a screen
    // that is gone or already served.
    return () => request.unsubscribe();
  }, [isMissing, lessonId, dispatch]);

  // The wait counts on a connected line alone. If the line drops after 5 seconds the timer is
  // cleared, and the next connection has the full 8 again.
  const isAwaited = !isKnown && isConnected;
  useEffect(() => {
    if (!isAwaited) return undefined;
    const timer = setTimeout(() => {
      dispatch(closeLesson({ forceClose: true }));
      defaultErrorToast({ text: translate('global-user:lessonsSessions.error.error404') });
    }, PATIENCE);
    return () => clearTimeout(timer);
  }, [isAwaited, dispatch]);

  // A denial found on the device hides the lesson at once, though closing it waits until loading
  // is over.
  return lesson && isKnown && !isDenied ? children : <LessonLoadingScreen lesson={lesson} />;
}
