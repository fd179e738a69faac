import { goToLessonSession } from '@/common/navigation/lesson/routeActions';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { useRouteGuard } from './useRouteGuard';

/**
 * An attempt in a session begins on the session's own screen. Whoever opens one of its steps by address, without a record
 * that could keep an answer, is led there.
 */
export const useSessionAttempt = (): void => {
  const { lessonId, lessonActive, sessionId, reviewedUserId } = useLessonScreenProps();
  const isPreview = useAppSelector(isPreviewEnvironment);
  const areRecordsKnown = useAppSelector(
    ({ lessonsActive }) => lessonsActive.statusSessions === 'loading-success',
  );
  const isMissing = Boolean(sessionId && areRecordsKnown && !lessonActive && !reviewedUserId && !isPreview);
  useRouteGuard(
    () => (isMissing ? goToLessonSession({ lessonId, sessionId, replaceNavigation: true }) : undefined),
    [isMissing],
  );
};
