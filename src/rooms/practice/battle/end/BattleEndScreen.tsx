/*
 * Shows the scene, the headline and the buttons after the user's part of a battle. The battle, the
 * lesson and the record come from the lesson screen's context, and getBattleOutcome derives the
 * result and the points from them on each render. A result that becomes known therefore changes
 * the words, the points and the confetti without a step of its own. Leaving closes the lesson, and
 * for a hosted course it ends the LMS session first.
 */
import { StyleSheet, View } from 'react-native';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { goToBattleStart } from '@/common/navigation/lesson/routeActions';
import { useOpponent } from '@/common/people/useOpponent';
import { isHostedCourse } from '@/core/context/launch/launch';
import { finishLmsSession } from '@/core/embedding/finishLmsSession';
import { isBattle } from '@/core/model/lesson/getters';
import { getOwnPlayer } from '@/core/model/user/ownPlayer';
import { getUserId } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonCloseHeader } from '@/rooms/player/header/LessonCloseHeader';
import { useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { BattleButton } from '../BattleButton';
import { BattlePageLayout } from '../BattlePageLayout';
import { getBattleOutcome } from '../battleOutcome';
import { PulseWithUsers } from '../scene/PulseWithUsers';

/** How a battle stands once the user has played. The opponent's result comes in by itself. */
export default function BattleEndScreen() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { lesson, lessonActive, currentBattle } = useLessonScreenProps();
  const userId = useAppSelector(getUserId);
  const isCourse = useAppSelector((state) => isHostedCourse(state, lesson?._id));
  const opponent = useOpponent(currentBattle);
  const { result, ownPoints, opponentPoints } = getBattleOutcome(currentBattle, lesson, userId);

  // The session is finished before the lesson closes, with the record that this screen holds.
  // Outside a hosted course the lesson just closes.
  const leave = (): void => {
    if (isCourse) dispatch(finishLmsSession({ lessonActive }));
    dispatch(closeLesson());
  };
  const text = (name: string): string => t(`global-user:lesson.battle.${name}`);
  // One word picks both texts: 'victory' leads to headline.victory and to victory. Without a
  // result both fall back to awaitingOpponentResult, so the translations need an entry in both
  // places for the four outcomes.
  const outcome = result ?? 'awaitingOpponentResult';
  // The own player is read by a hook inside this JSX. An early return above would change the order
  // of the hooks between renders.
  return (
    <View style={styles.page}>
      <LessonCloseHeader lesson={lesson} />
      <BattlePageLayout
        title={text(`headline.${outcome}`)}
        scene={
          <PulseWithUsers
            state="ending"
            label={text(outcome)}
            didUserWin={result === 'victory'}
            user={useAppSelector(getOwnPlayer)}
            userPoints={ownPoints}
            opponent={opponent}
            opponentPoints={opponentPoints}
          />
        }
        buttons={
          <>
            {isBattle(lesson) && (
              <BattleButton
                isSecondary
                Icon={TvlBattleIcon}
                label={text('retry')}
                onPress={() => dispatch(goToBattleStart({ lessonId: lesson?._id }))}
              />
            )}
            <BattleButton label={text('finish')} onPress={leave} />
          </>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
