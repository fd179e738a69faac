/*
 * Draws one row of a ranking: rank in a circle, picture, name with an optional note, and score.
 * Pressing it dispatches the navigation to that person's profile, unless the row is disabled. The
 * signed-in user's row is set apart by the main colour and a bold name, and the first three ranks
 * of other people get a medal colour.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { pushUserProfilePage } from '@/common/navigation/navigationThunks';
import { ProfileAvatarImage } from '@/common/people/avatar/ProfileAvatarImage';
import { getScoreboardUserImageUrl } from '@/common/people/ranking/scoreSelectors';
import type { Design } from '@/core/model/records/organisation';
import type { ScoreEntry } from '@/core/model/records/people';
import { getUserName } from '@/core/model/user/profileFields';
import { useAppDispatch } from '@/core/store/hooks';
import { alpha } from '@/design-system/design/colorRules';
import { alignStart } from '@/design-system/layoutDirection';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER, getDirection } from '@/design-system/typography/fontTokens';
import { useNumberWithUnits } from '@/i18n/numbers';
import { useTranslate } from '@/i18n/useTranslate';

interface RankingItemProps {
  readonly entry: ScoreEntry;
  /** Absent: the list does not say. */
  readonly rank?: number;
  /**
   * Worked out by the caller, as the row does not read the signed-in user from the store.
   */
  readonly isCurrentUser: boolean;
  /** Under the name. */
  readonly note?: string;
  readonly disabled?: boolean;
  readonly design: Design;
}

/**
 * The type promises a string for each number, but only 1 to 3 are present. Any other rank gives
 * undefined, which the row takes as "no medal".
 */
const MEDALS: Readonly<Record<number, string>> = {
  1: Look.medal.gold,
  2: Look.medal.silver,
  3: Look.medal.bronze,
};

/**
 * Memo compares the props by reference, so a row is skipped on a parent's render only if entry and
 * design are the same objects as before.
 */
export const RankingItem = memo(
  ({ entry, rank, isCurrentUser, note, disabled = false, design }: RankingItemProps) => {
    const t = useTranslate();
    const formatNumberWithUnits = useNumberWithUnits();
    const dispatch = useAppDispatch();
    const { mainColor, mainColorText } = design;
    // When this gives null the row falls back to ProfileAvatarImage.
    const imageUrl = getScoreboardUserImageUrl(entry);
    // The user's own row gets no medal, whatever its rank, so that it keeps the main colour. An
    // absent rank is looked up as 0, which has no entry.
    const medal = isCurrentUser ? undefined : MEDALS[rank ?? 0];
    // Rank 2 gives silver for someone else but the main colour for the user; rank 7 gives the soft
    // line colour for someone else.
    const ground = medal ?? (isCurrentUser ? mainColor : Look.color.softLine);
    // A missing score is written as 0. The same number goes to the translation, so the unit agrees
    // with the amount shown.
    const score = `${formatNumberWithUnits({ num: entry.score ?? 0 })} ${t('global-user:pointShort', { count: entry.score ?? 0 })}`;
    // The text colour has to follow the ground: the design's own text colour on the main colour,
    // the normal one on medals and on the soft ground.
    const ink = isCurrentUser && !medal ? mainColorText : Look.color.text;
    // The label gathers the row into one phrase for screen readers, such as "2. Name, score".
    // Without a rank the number and its dot are left out, and a missing name becomes an empty
    // string instead of the word "undefined".
    return (
      <Pressable
        role="button"
        aria-label={`${rank ? `${rank}. ` : ''}${getUserName(entry) ?? ''}, ${score}`}
        disabled={disabled}
        aria-current={isCurrentUser}
        onPress={() => dispatch(pushUserProfilePage({ profileId: entry._userId }))}
        style={[styles.row, isCurrentUser && { backgroundColor: alpha(mainColor, 0.1) }]}
      >
        <View style={[styles.rank, { backgroundColor: ground }]}>
          <Text maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER} style={[styles.rankText, { color: ink }]}>
            {rank}
          </Text>
        </View>
        {imageUrl ? (
          <CachedImage url={imageUrl} style={styles.picture} />
        ) : (
          <ProfileAvatarImage profile={entry} style={styles.picture} />
        )}
        <View style={styles.names}>
          <Text numberOfLines={2} style={[styles.name, isCurrentUser && styles.ownName]}>
            {getUserName(entry)}
          </Text>
          {note ? <Text style={styles.note}>{note}</Text> : null}
        </View>
        <Text style={[styles.score, { color: mainColor, writingDirection: getDirection() }]}>{score}</Text>
      </Pressable>
    );
  },
);

/**
 * The rank circle has a fixed size of 28, which is why its text has a limit on font scaling. The
 * names take the free width, which pushes the score to the end of the row.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 10,
    borderRadius: Look.corner.field,
  },
  rank: {
    width: 28,
    height: 28,
    borderRadius: Look.corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  rankText: { ...Look.type.fact, fontWeight: 'bold' },
  picture: { width: 36, height: 36, borderRadius: Look.corner.round },
  names: { flex: 1 },
  note: { ...alignStart, ...Look.type.fact, color: Look.color.hint },
  name: { ...alignStart, ...Look.type.text },
  ownName: { fontWeight: 'bold' },
  score: { ...Look.type.hint, fontWeight: 'bold' },
});
