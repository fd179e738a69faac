/*
 * Shows what an attempt earned and where it leaves the learner among the levels, as a tall card in
 * wide windows and a compact one elsewhere. The points and the success come from the parent, while
 * the total, the level and the next avatar come from the store. One share from useCountUp scales
 * both the tag with the points and the ring around the picture, so the two move together. Both
 * layouts are built from the same pieces and differ in size and arrangement.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AvatarImage } from '@/common/people/avatar/AvatarImage';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getDesign } from '@/core/context/design/designSelectors';
import { getUserAvatarProgress, userAvatar, userNextAvatar } from '@/core/model/user/avatars';
import { useAppSelector } from '@/core/store/hooks';
import { ProgressRing } from '@/design-system/controls/ProgressRing';
import { TagItem } from '@/design-system/controls/TagItem';
import { LockIcon } from '@/design-system/icons/general/LockIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { EndPageCard } from './EndPageCard';
import { useCountUp } from './useCountUp';

interface UserProgressCardProps {
  readonly points: number;
  /**
   * Changes only the colour of the tag. The points are shown either way.
   */
  readonly isSucceeded: boolean;
  /** A card of its own beside the result, for wide windows. */
  readonly isWide?: boolean;
}

const RING_WIDTH = 5;
const RING_GAP = 10;
const WAIT = 250;

/** The learner's own picture in a ring that shows the way to the next level. */
const LearnerRing = ({ size, share }: { readonly size: number; readonly share: number }) => {
  const t = useTranslate();
  const user = useAppSelector(({ userProfile }) => userProfile);
  const { mainColor } = useAppSelector(getDesign);
  const progress = useAppSelector(getUserAvatarProgress);
  // A profile without points counts as 0. The total is not scaled by share, so it stands in full
  // while the ring is still filling.
  const total = user.points ?? 0;
  // The ring is larger than the picture by the gap and by its own thickness on both sides: a
  // picture of 128 gives 128 + 10 + 2 * 5 = 148, which leaves 5 free all around it.
  return (
    <View accessible role="img" aria-label={t('global-user:home.avatar')} style={styles.ring}>
      <ProgressRing
        size={size + RING_GAP + 2 * RING_WIDTH}
        thickness={RING_WIDTH}
        percentage={progress * share}
        tintColor={mainColor}
      >
        <ProfilePictureButton profile={user} size={size} fallbackToAvatar disableAccessibility />
      </ProgressRing>
      <Text style={styles.total}>{t('global-user:pointsWithCount', { count: total })}</Text>
    </View>
  );
};

/** What comes next, still locked, and how far it is. */
const NextAvatar = ({ isWide }: { readonly isWide: boolean }) => {
  const t = useTranslate();
  const total = useAppSelector(({ userProfile }) => userProfile.points) ?? 0;
  const next = useAppSelector(userNextAvatar);
  // On the highest level there is nothing left to unlock, and the whole row is left out.
  if (!next) return null;
  // With 500 points needed and 420 reached, 80 remain. A total of 510 gives 0 and not -10, for the
  // case that the total has already passed the next level.
  return (
    <View style={styles.next}>
      <View style={styles.nextPicture}>
        <AvatarImage avatar={next} style={styles.nextAvatar} />
        <View style={styles.lock}>
          <LockIcon size={18} weight="fill" color={Look.color.text} />
        </View>
      </View>
      <Text style={styles.remaining}>
        {t(`global-user:lesson.finish.remainingPoints${isWide ? '' : 'Small'}`, {
          count: Math.max(0, next.points - total),
        })}
      </Text>
    </View>
  );
};

/** What this attempt earned, and how far it is to the next level. */
export const UserProgressCard = ({ points, isSucceeded, isWide = false }: UserProgressCardProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const avatar = useAppSelector(userAvatar);
  const share = useCountUp(WAIT);
  // Built once and placed in whichever layout is drawn. With 80 points and a share of 0.5 the tag
  // reads 40, but the label for screen readers names the full 80 from the start. Rounding keeps
  // fractions out of the tag.
  const earned = (
    <View accessible aria-label={t('global-user:pointsAdded', { count: points })}>
      <TagItem
        size={isWide ? 'medium' : 'small'}
        variant={isSucceeded ? 'secondary-success' : 'secondary-neutral'}
        label={t('global-user:pointsAdded', { count: Math.round(points * share) })}
      />
    </View>
  );
  // Without an avatar there is no rank to name, and both layouts draw nothing in this place.
  const level = avatar && (
    <Text style={styles.level}>{t('global-user:lesson.finish.level', { level: avatar.rank })}</Text>
  );
  const title = t('global-user:lesson.finish.progress');
  if (isWide)
    return (
      <EndPageCard title={title} band={mainColor} bandText={mainColorText} style={styles.fill}>
        <View style={styles.wide}>
          <LearnerRing size={128} share={share} />
          <View style={styles.row}>
            {level}
            {earned}
          </View>
          <NextAvatar isWide />
        </View>
      </EndPageCard>
    );
  // The title is drawn here and not passed to EndPageCard, so the tag can stand on the same line
  // and wrap below it when the words are long.
  return (
    <EndPageCard>
      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
        {earned}
      </View>
      <View style={styles.row}>
        <LearnerRing size={70} share={share} />
        <View style={styles.texts}>
          {level}
          <NextAvatar isWide={false} />
        </View>
      </View>
    </EndPageCard>
  );
};

/**
 * The side of the locked picture and the least height of the row around it, which therefore change
 * together.
 */
const NEXT = 40;

/**
 * The negative margin pulls the total up over the lower edge of the ring, and its own background
 * keeps the ring from showing through the figures. The lock covers the whole of the faded picture
 * to stand in its middle, and the remaining points may shrink, so long words wrap inside the row.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  wide: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, paddingVertical: 12 },
  ring: { alignItems: 'center' },
  total: {
    overflow: 'hidden',
    marginTop: -18,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.round,
    ...Look.type.fact,
    fontWeight: '600',
    color: Look.color.text,
    backgroundColor: Look.color.surface,
  },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  row: { flexDirection: 'row', alignItems: 'center', gap: 18 },
  texts: { flex: 1, gap: 8 },
  level: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  next: {
    minHeight: NEXT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingEnd: 14,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.round,
  },
  // Pictures of levels are square, and their ground would stand out of the round frame.
  nextPicture: { width: NEXT, height: NEXT, overflow: 'hidden', borderRadius: Look.corner.round },
  nextAvatar: { width: NEXT, height: NEXT, opacity: 0.5 },
  lock: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  remaining: { flexShrink: 1, ...Look.type.hint, color: Look.color.hint },
});
