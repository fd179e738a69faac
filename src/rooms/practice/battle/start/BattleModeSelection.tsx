/*
 * Lets the user pick an opponent for a lesson or take up a battle that is still going on. Both
 * ways end in the same function, which opens the lesson with the chosen battle. The running
 * battles are listed in a side panel that the button in the header opens.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { goToLesson } from '@/common/navigation/lesson/lessonNavigation';
import { AnimatedSidePanel } from '@/common/page/AnimatedSidePanel';
import { getAllOngoingBattlesForLesson } from '@/core/model/battle/rules';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Battle } from '@/core/model/records/tracks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useBooleanState } from '@/design-system/hooks/useBooleanState';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonCloseHeader } from '@/rooms/player/header/LessonCloseHeader';
import { BattleListItem } from '../BattleListItem';
import { BattleInProgressButton } from './BattleInProgressButton';
import { SelectOpponent } from './SelectOpponent';

/** A new battle, or one of those that go on already. */
export const BattleModeSelection = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // Used for the count in the header and for the panel, so the two agree. Without such battles the
  // button is left out.
  const battles = useAppSelector((state) => getAllOngoingBattlesForLesson(state, lesson._id));
  const { value: isListOpen, setTrue, setFalse } = useBooleanState();
  // Closes the panel first, which changes nothing if the battle came from the choice of an
  // opponent. The lesson id is taken from the battle itself, and the clientId tells the lesson
  // which battle is played.
  const play = ({ clientId, _lessonId }: Battle): void => {
    setFalse();
    dispatch(goToLesson({ lessonId: _lessonId, selectedBattleId: clientId, soloMode: false }));
  };
  return (
    <View style={styles.page}>
      <LessonCloseHeader lesson={lesson}>
        {battles.size > 0 && <BattleInProgressButton count={battles.size} onPress={setTrue} />}
      </LessonCloseHeader>
      <SelectOpponent lesson={lesson} onBattleSelected={play} />
      <AnimatedSidePanel
        isVisible={isListOpen}
        title={t('global-user:lesson.battle.inProgressBattles')}
        onClose={setFalse}
      >
        <ScrollView contentContainerStyle={styles.list}>
          {[...battles.values()].map((battle) => (
            <BattleListItem key={battle.clientId} battle={battle} onPress={play} />
          ))}
        </ScrollView>
      </AnimatedSidePanel>
    </View>
  );
};

/**
 * The gap and padding apply to the content of the panel's list, so they scroll with it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  list: { gap: 12, padding: 16 },
});
