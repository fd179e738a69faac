/*
 * Gathers what a session needs before it can be shown, then hands over to the live content, the
 * presenter's screen or the learner's. A learner needs two things on the way: a registration, and
 * a progress record of the lesson that is bound to this session. Until these are settled a spinner
 * fills the body, while the header can already offer a way out. Presenters need neither, but wait
 * for session and lesson like everybody.
 */
import { use, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { useKnownRecords } from '@/common/navigation/lesson/useKnownRecords';
import type { ScreenProps } from '@/common/navigation/screenParams';
import { isFullScreenOpen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { retryLesson, startLesson } from '@/core/learner-api/progress/lessonLifeCycle';
import { lessonFromSession } from '@/core/model/lesson/sources';
import { isFinishedScreen, isLiveFinalScreen } from '@/core/model/session/live';
import * as rules from '@/core/model/session/rules';
import { selectSession } from '@/core/model/session/sessions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { LessonRoutesContext } from '@/rooms/player/stack/lessonContext';
import { useIsSessionSocketConnected } from '../channel/sessionSocket';
import { chooseLiveView } from '../live/liveView';
import { LessonSessionHeader } from './LessonSessionHeader';
import { LessonSessionLearnerScreen } from './LessonSessionLearnerScreen';
import { LessonSessionPresenterScreen } from './LessonSessionPresenterScreen';
import type { LiveScreenProps } from './types';
import { useSessionRegistration } from './useSessionRegistration';

/** What a session shows that its presenter leads step by step. */
const LiveContentContainer = lazyScreen<LiveScreenProps>(() => import('../live/LiveContentContainer'));

/** Where a presenter runs a session, and where learners attend it. */
export default function LessonSessionRoot({ route: { params } }: ScreenProps<'LessonSession'>) {
  const dispatch = useAppDispatch();
  const lessonParams = use(LessonRoutesContext);
  // The route's own parameter wins over the one from the context, and the same goes for
  // `forceRegister` below.
  const sessionId = params?.sessionId ?? lessonParams.sessionId;
  const mainColor = useAppSelector(getMainColor);
  const isFullScreen = useAppSelector(isFullScreenOpen);
  const user = useAppSelector(({ userProfile }) => userProfile);
  const session = useAppSelector((state) => selectSession(state, sessionId));
  const lesson = useAppSelector((state) => lessonFromSession(state, selectSession(state, sessionId)));
  const isConnected = useIsSessionSocketConnected({ sessionId });
  const isPresenter = rules.isCurrentUserPresenterOnSession(session, user._id);
  const isLive = rules.isLiveLessonSession(session);
  const lessonActive = lesson?.lessonActive;

  // Nothing is needed before the session is there, because only the session tells who presents it
  // and who is registered.
  const isRegistering = useSessionRegistration({
    sessionId,
    isNeeded: Boolean(session) && !isPresenter && !rules.getDoesUserHaveRegistration({ session, user }),
    forceRegister: params?.forceRegister ?? lessonParams.forceRegister,
  });

  // A record from another session of the same lesson does not count: with a record of session 'a'
  // on the screen of session 'b' this is false, and the effect below starts a new attempt.
  const isRecordBound = Boolean(lessonActive && lessonActive._lessonSessionId === sessionId);
  // Before the records are known, a missing one may simply not have arrived, and starting then
  // could begin the lesson twice.
  const areRecordsKnown = useKnownRecords('session');
  // biome-ignore lint/correctness/useExhaustiveDependencies: one record a session, whatever else changes in the lesson.
  useEffect(() => {
    // Once the new record is bound, the effect runs again and stops here. `Boolean(lesson)` among
    // the dependencies lets it run when the lesson arrives, but not at each change within it.
    if (isRecordBound || isPresenter || !lesson || !sessionId || !areRecordsKnown) return;
    if (lessonActive) dispatch(retryLesson(lesson, lessonActive, sessionId));
    else dispatch(startLesson(user, lesson, sessionId));
  }, [isRecordBound, isPresenter, Boolean(lesson), sessionId, areRecordsKnown, dispatch]);

  // A lesson that counts notions must have its chapters too: with 3 notions and an empty list the
  // spinner stays, with 0 notions no chapter is needed.
  const isReady =
    session &&
    lesson &&
    !isRegistering &&
    (isPresenter || isRecordBound) &&
    (!lesson.nbNotions || Boolean(lesson.chapters?.length));
  // The last screens have their own way out.
  const hasWayOut =
    isLive &&
    (isPresenter
      ? isLiveFinalScreen({ liveSession: session, lesson }) && (isConnected || isFinishedScreen(session))
      : session && chooseLiveView({ session, isPresenter, lessonActive, userId: user._id }) === 'finish');
  // A presenter without a connection keeps the header on the last live screen until the session
  // itself is finished. Sessions that are not live keep it throughout, unless something fills the
  // whole screen.
  const hasHeader = !isFullScreen && !hasWayOut;
  const screen = { session, lesson, isConnected };

  const renderBody = () => {
    if (!isReady) return <ActivityIndicator size="large" color={mainColor} style={styles.loader} />;
    // Names session and lesson again although `screen` holds them: `isReady` rules out undefined
    // for the two constants, but not for the object built from them earlier.
    const shown = { ...screen, session, lesson };
    // Asked before the role, since the live content serves presenters and learners alike.
    if (isLive) return <LiveContentContainer {...shown} isPresenter={isPresenter} />;
    return isPresenter ? (
      <LessonSessionPresenterScreen {...shown} />
    ) : (
      <LessonSessionLearnerScreen {...shown} />
    );
  };
  return (
    <View style={styles.page}>
      {hasHeader && <LessonSessionHeader lesson={lesson} session={session} isPresenter={isPresenter} />}
      {renderBody()}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  loader: { flex: 1 },
});
