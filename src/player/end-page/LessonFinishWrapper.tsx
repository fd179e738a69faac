import { canAccessLessonFinishPage } from '@/player/guards/lessonAccess';
import { useRouteGuard } from '@/player/guards/useRouteGuard';
import { goToFirstAvailableLessonContent } from '@/player/navigation/lessonNavigation';
import { LessonLoadingScreen } from '@/player/stack/LessonLoadingScreen';
import { useLessonScreenProps } from '@/player/stack/lessonContext';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LessonEndPage } from './LessonEndPage';

/** The end of a lesson, for those who have come that far. */
export default function LessonFinishWrapper() {
  const dispatch = useAppDispatch();
  const { lesson, lessonId, selectedBattleId, sessionId, challenge, userId } = useLessonScreenProps();
  const mayBeHere = useAppSelector((state) =>
    canAccessLessonFinishPage(state, {
      lessonId,
      selectedBattleId,
      userId,
      sessionId,
      isSprint: Boolean(challenge),
    }),
  );
  useRouteGuard(() => {
    if (!mayBeHere)
      dispatch(goToFirstAvailableLessonContent({ lessonId, selectedBattleId, challenge, sessionId }));
  }, [mayBeHere]);
  return mayBeHere ? <LessonEndPage sessionId={sessionId} /> : <LessonLoadingScreen title={lesson?.title} />;
}
