/*
 * Guards the end of a lesson and picks what to show there: the battle's end, the ordinary end
 * page, or a loading screen. Access comes from the store, and a learner without it is sent to the
 * first available content.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { canAccessLessonFinishPage } from '@/player/guards/lessonAccess';
import { useRouteGuard } from '@/player/guards/useRouteGuard';
import { goToFirstAvailableLessonContent } from '@/player/navigation/lessonNavigation';
import { LessonLoadingScreen } from '@/player/stack/LessonLoadingScreen';
import { useLessonScreenProps } from '@/player/stack/lessonContext';
import { BattleEndScreen } from '@/player/stack/useOpenBattle';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LessonEndPage } from './LessonEndPage';

/** The end of a lesson, for those who have come that far. */
export default function LessonFinishWrapper() {
  const dispatch = useAppDispatch();
  const { lesson, lessonId, selectedBattleId, currentBattle, sessionId, challenge, userId } =
    useLessonScreenProps();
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
  // What is shown here ends the attempt. Beneath another attempt it must wait until that one gets here.
  const isFocused = useIsFocused();
  const [isShown, setIsShown] = useState(false);
  // Focus is needed only for the first showing. Once shown, the page stays when another screen
  // covers it, and only losing access resets it.
  const shouldShow = mayBeHere && (isShown || isFocused);
  // Setting state during render makes React render again at once. The comparison stops the loop,
  // as both values are equal on the next pass.
  if (shouldShow !== isShown) setIsShown(shouldShow);

  if (!shouldShow) return <LessonLoadingScreen title={lesson?.title} />;
  return currentBattle ? <BattleEndScreen key={selectedBattleId} /> : <LessonEndPage sessionId={sessionId} />;
}
