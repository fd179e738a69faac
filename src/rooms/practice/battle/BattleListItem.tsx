/*
 * Shows one battle as a row that can be pressed: the opponent's picture and name, the title of the
 * lesson, and how the battle stands. The lesson is looked up in the store from the battle, and
 * both go with the user's id into getBattleOutcome. Its answer picks one of three endings for the
 * row: a result, a note that the opponent is awaited, or an invitation to continue. A press opens
 * the battle's lesson unless the parent passes a handler of its own.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { goToLesson } from '@/common/navigation/lesson/lessonNavigation';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { useOpponent } from '@/common/people/useOpponent';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { lessonFromBattle } from '@/core/model/battle/rules';
import type { Battle } from '@/core/model/records/tracks';
import { getUserId } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ArrowRightIcon } from '@/design-system/icons/general/ArrowRightIcon';
import { HandshakeIcon } from '@/design-system/icons/general/HandshakeIcon';
import { SmileySadIcon } from '@/design-system/icons/general/SmileySadIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { getBattleOutcome } from './battleOutcome';

/**
 * The keys are the results of getBattleOutcome and also end the translation key of the result, so
 * renaming one means changing all three places.
 */
const MARKS = {
  victory: { Icon: TrophyIcon, color: Look.color.goldText, background: Look.color.softGold },
  loose: { Icon: SmileySadIcon, color: Look.color.hint, background: Look.color.softLine },
  equality: { Icon: HandshakeIcon, color: Look.color.hint, background: Look.color.softLine },
} as const;

interface BattleListItemProps {
  readonly battle: Battle;
  /** Instead of opening the battle. */
  readonly onPress?: (battle: Battle) => void;
}

/** One battle: who it is against, and how it stands. */
export const BattleListItem = ({ battle, onPress }: BattleListItemProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const userId = useAppSelector(getUserId);
  // The lesson may be missing; the row is then still drawn, with an empty title.
  const lesson = useAppSelector((state) => lessonFromBattle(state, battle));
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  const opponent = useOpponent(battle);
  // Worked out for this user, so the same battle can read as a victory for one player and a loss
  // for the other.
  const { result, isWaiting } = getBattleOutcome(battle, lesson, userId);

  const open = (): void => {
    // A handler from the parent replaces the navigation altogether and receives the whole battle.
    if (onPress) onPress(battle);
    else
      dispatch(
        goToLesson({ lessonId: battle._lessonId, selectedBattleId: battle.clientId, soloMode: false }),
      );
  };

  // The order matters: a result is shown even if isWaiting were set too, and the capsule to
  // continue is what remains when neither applies.
  const renderState = () => {
    if (result) {
      const { Icon, color, background } = MARKS[result];
      // The text comes before the mark in both layouts. On large screens it stands beside the
      // mark, while column-reverse puts it underneath on phones.
      return (
        <View style={isLarge ? styles.state : styles.narrowState}>
          <Text style={[isLarge ? styles.result : styles.narrowResult, { color }]}>
            {t(`global-user:lesson.battle.${result}`)}
          </Text>
          <View style={[styles.mark, { backgroundColor: background }]}>
            <Icon size={24} color={color} />
          </View>
        </View>
      );
    }
    if (isWaiting)
      return <Text style={styles.waiting}>{t('global-user:lesson.battle.awaitingOpponentResult')}</Text>;
    // Phones show the arrow alone, and the minimum width of 44 keeps the capsule from shrinking
    // around it.
    return (
      <View style={[styles.continue, { borderColor: mainColor }]}>
        {isLarge && (
          <Text style={[styles.continueText, { color: mainColor }]}>{t('global-user:continue')}</Text>
        )}
        <ArrowRightIcon size={18} color={mainColor} />
      </View>
    );
  };
  // The whole row is one button, so the picture inside is told to drop its own accessibility.
  return (
    <Pressable role="button" onPress={open} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
      <ProfilePictureButton profile={opponent} size={48} fallbackToAvatar disableAccessibility />
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {opponent?.userName}
        </Text>
        <Text numberOfLines={2} style={styles.lesson}>
          {lesson?.title}
        </Text>
      </View>
      {renderState()}
    </Pressable>
  );
};

/**
 * `names` takes the width that is left over, so long names and titles are cut off after one and
 * two lines instead of pushing the state out of the row. The cap of 110 on `waiting` makes its
 * longer text wrap and leaves room for them.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  pressed: { backgroundColor: Look.color.touched },
  names: { flex: 1, gap: 2 },
  name: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  lesson: { ...Look.type.hint, color: Look.color.hint },
  state: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  result: { ...Look.type.hint, fontWeight: '600' },
  // Phones need the width for the capsule's title.
  narrowState: { flexDirection: 'column-reverse', alignItems: 'center', gap: 2, minWidth: 52 },
  narrowResult: { ...Look.type.fact, fontWeight: '600' },
  mark: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.field,
  },
  waiting: { maxWidth: 110, ...Look.type.hint, textAlign: 'right', color: Look.color.hint },
  continue: {
    minWidth: 44,
    height: 38,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1.5,
    borderRadius: Look.corner.round,
  },
  continueText: { ...Look.type.hint, fontWeight: 'bold' },
});
