/*
 * Two wide buttons for a session: one goes to the lesson session inside the app, the other opens
 * the link of an external classroom. They share their props, take the main colour from the store
 * and put the caller's style on the container, while the button within fills its width.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { goToLessonSession } from '@/common/navigation/lesson/routeActions';
import { getMainColor } from '@/core/context/design/designSelectors';
import { selectAllSessionActiveLessons } from '@/core/model/progress/ownRecords';
import type { LessonSession } from '@/core/model/records/tracks';
import { isWaiting } from '@/core/model/session/live';
import { hasSessionStarted } from '@/core/model/session/rules';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { VideoCameraIcon } from '@/design-system/icons/general/VideoCameraIcon';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { openLink } from '@/platform/links/links';
import { useTimed } from '../useTimed';

interface SessionButtonProps {
  readonly session: LessonSession;
  readonly style?: StyleProp<ViewStyle>;
}

/** Into the session. Before its time it is open to who comes early, without calling for it. */
export const SessionContinueBtn = ({ session, style }: SessionButtonProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // Looks the session up by id among the active lessons. The label reads 'start' only if the
  // session is missing there and isWaiting holds; in the other cases it reads 'continue'.
  const hasBegun = useAppSelector((state) => selectAllSessionActiveLessons(state).has(session._id));
  // Being early changes only the look, from primary to secondary; a press does the same at any
  // time. A session without a start date never counts as early.
  const isEarly = useTimed(() => Boolean(session.startDate) && !hasSessionStarted(session));
  const { _id: sessionId, _lessonId: lessonId } = session;
  return (
    <APPLabelButtonDWQ
      size="large"
      variant={isEarly ? 'secondary-default' : 'primary-default'}
      color={mainColor}
      LeadingIcon={PlayIcon}
      label={t(
        `global-user:lesson.startPage.standard.${hasBegun || !isWaiting(session) ? 'continue' : 'start'}`,
      )}
      onPress={() => dispatch(goToLessonSession({ soloMode: true, lessonId, sessionId }))}
      containerStyle={style}
      style={styles.wide}
    />
  );
};

/** Where a remote session is held. */
export const SessionClassroomBtn = ({ session, style }: SessionButtonProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Held in a constant so that the check below also narrows its type inside the press handler,
  // which runs later. An empty link counts as a missing one.
  const { externalClassRoomUrl } = session;
  if (!externalClassRoomUrl) return null;
  return (
    <APPLabelButtonDWQ
      size="large"
      variant="secondary-default"
      color={mainColor}
      LeadingIcon={VideoCameraIcon}
      label={t('global-user:lessonsSessions.classroomBtn')}
      onPress={() => {
        // Nothing awaits what a press handler starts, so the failure has to be caught here.
        // Without the catch it would end as an unhandled rejection and the user would see nothing
        // happen.
        openLink(externalClassRoomUrl).catch(() => defaultErrorToast());
      }}
      containerStyle={style}
      style={styles.wide}
    />
  );
};

const styles = StyleSheet.create({ wide: { width: '100%' } });
