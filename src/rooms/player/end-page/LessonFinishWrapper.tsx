import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { goToFirstAvailableLessonContent } from '@/common/navigation/lesson/lessonNavigation';
import { forgetRunningAttempt } from '@/common/navigation/lesson/unseenResults';
import { isFinished } from '@/core/model/progress/achievement';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { canAccessLessonFinishPage } from '@/rooms/player/guards/lessonAccess';
import { useRouteGuard } from '@/rooms/player/guards/useRouteGuard';
import { LessonLoadingScreen } from '@/rooms/player/stack/LessonLoadingScreen';
import { useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { BattleEndScreen } from '@/rooms/player/stack/useOpenBattle';
import { finishBattle } from '@/rooms/practice/battle/end/finishBattle';
import { LessonEndPage } from './LessonEndPage';

/** The end of a lesson, for those who have come that far. */
export default function LessonFinishWrapper() {
  const dispatch = useAppDispatch();
  const { lesson, lessonId, selectedBattleId, lessonActive, currentBattle, sessionId, challenge, userId } =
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
  useRouteGuard(
    () =>
      mayBeHere
        ? undefined
        : goToFirstAvailableLessonContent({ lessonId, selectedBattleId, challenge, sessionId }),
    [mayBeHere],
  );
  // What is shown here ends an attempt. Beneath the next attempt it waits until that one gets here.
  const isFocused = useIsFocused();
  const attempt = lessonActive?.clientId ?? lessonId;
  const [shownAttempt, setShownAttempt] = useState<string>();
  const isNew = mayBeHere && isFocused && shownAttempt !== attempt;
  if (isNew) setShownAttempt(attempt);

  const isShown = mayBeHere && (shownAttempt === attempt || isNew);
  // Whoever has played has ended their part, also where the page that says so is still to come.
  const isBattlePlayed = isShown && Boolean(currentBattle);
  const endBattle = useEffectEvent(() => dispatch(finishBattle(lesson, lessonActive)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: once an attempt
  useEffect(() => {
    if (isBattlePlayed) endBattle();
  }, [isBattlePlayed, attempt]);

  const hasResult = isShown && isFinished(lessonActive);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once an attempt
  useEffect(() => {
    if (hasResult) forgetRunningAttempt(lessonActive);
  }, [hasResult, attempt]);

  if (!isShown) return <LessonLoadingScreen lesson={lesson} />;
  return currentBattle ? (
    <BattleEndScreen key={attempt} />
  ) : (
    <LessonEndPage key={attempt} sessionId={sessionId} />
  );
}
