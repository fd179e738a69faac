/*
 * Decides from the store whether the current user has to sign now, and if so covers the app with
 * the learner's signature screen. The default export reads the session, the lesson built from it
 * and the connection, and renders nothing unless all conditions hold. `Layer` is the dialog
 * itself, mounted through a portal above the other content. No close button is needed here: the
 * dialog goes when the state says that the user has signed or that the session shows something
 * else.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { lessonFromSession } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import { hasLearnerSigned, isCurrentUserPresenterOnSession } from '@/core/model/session/rules';
import { selectSession } from '@/core/model/session/sessions';
import { useAppSelector } from '@/core/store/hooks';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { GlobalPortal, PORTAL_Z_INDEX } from '@/design-system/provider/GlobalPortal';
import { useTranslate } from '@/i18n/useTranslate';
import { useIsSessionSocketConnected } from '@/rooms/sessions/channel/sessionSocket';
import type { SessionScreenProps } from '../types';
import { LessonSessionUserSignatureScreen } from './LessonSessionUserSignatureScreen';

/**
 * A component of its own, so that `useDialogLayer` runs while the dialog is mounted and finds its
 * view in the ref. `tabIndex` of -1 lets code focus the view without making it a tab stop.
 */
const Layer = (props: SessionScreenProps) => {
  const t = useTranslate();
  const layer = useRef<ViewInstance>(null);
  useDialogLayer(layer, undefined);
  return (
    <View
      ref={layer}
      tabIndex={-1}
      role="dialog"
      aria-modal
      aria-label={t('global-user:session.signature.form.title.user')}
      style={styles.layer}
    >
      <LessonSessionUserSignatureScreen {...props} />
    </View>
  );
};

/** Over a lesson that somebody is in the middle of when the signatures begin. They go on where they were. */
export default function LessonSessionStandaloneSignatureScreenModal({
  sessionId,
}: {
  readonly sessionId: Id;
}) {
  const isFocused = useIsFocused();
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  const session = useAppSelector((state) => selectSession(state, sessionId));
  const lesson = useAppSelector((state) => lessonFromSession(state, selectSession(state, sessionId)));
  const isConnected = useIsSessionSocketConnected({ sessionId });
  // A session that isn't in the store yet gives false at the first condition, so the other two get
  // a session that exists.
  const isAsked =
    session?.statusData?.clientScreen === 'signature' &&
    !isCurrentUserPresenterOnSession(session, userId) &&
    !hasLearnerSigned({ session, userId, lessonActive: lesson?.lessonActive });
  // Leaving the screen unmounts the dialog, and a signature drawn but not confirmed is lost with
  // it.
  if (!isFocused || !isAsked || !lesson) return null;
  return (
    <GlobalPortal>
      <Layer session={session} lesson={lesson} isConnected={isConnected} />
    </GlobalPortal>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: PORTAL_Z_INDEX, backgroundColor: 'white' },
});
