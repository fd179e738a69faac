/*
 * Shows the two players of a battle side by side, with their points or a note that they are still
 * awaited. `BattleScoreSummary` gathers both players and works out their points, and `PlayerScore`
 * draws one of them. One's own name comes from the battle while the picture comes from the own
 * profile; for the opponent both come from `useOpponent`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { useOpponent } from '@/common/people/useOpponent';
import { getDesign } from '@/core/context/design/designSelectors';
import { getBattleUser, getUserScoreInBattle } from '@/core/model/battle/rules';
import { hasStartedLesson } from '@/core/model/lesson/progression';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id } from '@/core/model/records/common';
import type { Person } from '@/core/model/records/people';
import type { LessonActive } from '@/core/model/records/progress';
import type { Battle } from '@/core/model/records/tracks';
import { getOwnPlayer } from '@/core/model/user/ownPlayer';
import { useAppSelector } from '@/core/store/hooks';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface PlayerScoreProps {
  /** What the battle calls them. */
  readonly name?: string;
  /**
   * Partial and optional, since the opponent may be undefined and is passed on as it is.
   */
  readonly player?: Partial<Person>;
  /** Absent until they have begun. */
  readonly points?: number;
  /**
   * Fills the badge with the main colour; the other player's only gets a neutral border.
   */
  readonly isOwn?: boolean;
}

/**
 * Undefined and 0 points are different here: undefined shows the awaiting text, while 0 is a score
 * and shows as "0" with the word for points. A test for truthiness would mix the two up.
 */
const PlayerScore = ({ name, player, points, isOwn = false }: PlayerScoreProps) => {
  const t = useTranslate();
  // The text colour belongs to the main colour behind it, so both are taken from the same design.
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  return (
    <View style={styles.player}>
      <ProfilePictureButton profile={player} size={56} fallbackToAvatar disableAccessibility />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Text
        style={[
          styles.points,
          isOwn
            ? { backgroundColor: mainColor, borderColor: mainColor, color: mainColorText }
            : { borderColor: Look.color.line },
        ]}
      >
        {points === undefined
          ? t('global-user:lesson.battle.awaiting')
          : `${points} ${t('global-user:point', { count: points })}`}
      </Text>
    </View>
  );
};

interface BattleScoreSummaryProps {
  readonly battle: Battle;
  readonly lesson: DecoratedLesson;
  /**
   * One's own record only; the opponent's is taken from their entry in the battle.
   */
  readonly lessonActive?: LessonActive | null;
}

/** How the two players of a battle stand. */
export const BattleScoreSummary = ({ battle, lesson, lessonActive }: BattleScoreSummaryProps) => {
  const user = useAppSelector(getOwnPlayer);
  const { mainColor } = useAppSelector(getDesign);
  const opponent = useOpponent(battle);
  // The record decides whether there is a score at all, the user id whose score it is. Both must
  // belong to the same person: an own record with the opponent's id would show their points by
  // one's own start. Without a started record the result is undefined, so somebody who has not
  // begun isn't shown with a score.
  const getPoints = (userId: Id | undefined, record: LessonActive | null | undefined) =>
    hasStartedLesson(record) ? getUserScoreInBattle(battle, lesson, userId) : undefined;
  return (
    <View style={styles.row}>
      <PlayerScore
        isOwn
        name={getBattleUser(battle, user._id)?.userName}
        player={user}
        points={getPoints(user._id, lessonActive)}
      />
      <TvlBattleIcon size={32} color={mainColor} />
      <PlayerScore
        name={opponent?.userName}
        player={opponent}
        points={getPoints(opponent?._userId, opponent?.lessonActive)}
      />
    </View>
  );
};

/**
 * Both players have `flex: 1` and share the width equally around the icon, so a long name is cut
 * to its one line and doesn't push the other aside. The badge's `overflow: 'hidden'` keeps its
 * background within the rounded corners. Weights and colours stand after the spread type styles
 * because the later entry wins, and the own badge's inline colours in turn override those set
 * here.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 16,
    borderBottomWidth: 1,
    borderBottomColor: Look.color.line,
  },
  player: { flex: 1, alignItems: 'center', gap: 6 },
  name: { ...Look.type.hint, fontWeight: 'bold', color: Look.color.text },
  points: {
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: Look.corner.field,
    ...Look.type.fact,
    fontWeight: '600',
    color: Look.color.text,
  },
});
