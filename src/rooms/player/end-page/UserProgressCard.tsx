import { StyleSheet, Text, View } from 'react-native';
import { AvatarImage } from '@/common/people/avatar/AvatarImage';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getUserAvatarProgress, userAvatar, userNextAvatar } from '@/core/model/user/avatars';
import { useAppSelector } from '@/core/store/hooks';
import { ProgressRing } from '@/design-system/controls/ProgressRing';
import { TagItem } from '@/design-system/controls/TagItem';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { EndPageCard } from './EndPageCard';

interface UserProgressCardProps {
  readonly points: number;
  readonly isSucceeded: boolean;
}

const RING = 92;

/** What this attempt earned, and how far it is to the next level. */
export const UserProgressCard = ({ points, isSucceeded }: UserProgressCardProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const total = useAppSelector(({ userProfile }) => userProfile.points) ?? 0;
  const avatar = useAppSelector(userAvatar);
  const next = useAppSelector(userNextAvatar);
  const progress = useAppSelector(getUserAvatarProgress);
  return (
    <EndPageCard>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          {t('global-user:lesson.finish.progress')}
        </Text>
        <TagItem
          size="small"
          variant={isSucceeded ? 'secondary-success' : 'secondary-neutral'}
          label={t('global-user:pointsAdded', { count: points })}
        />
      </View>
      <View style={styles.row}>
        <ProgressRing size={RING} thickness={6} percentage={progress} tintColor={mainColor}>
          <View style={styles.picture}>
            <AvatarImage
              avatar={avatar}
              style={styles.avatar}
              accessibilityLabel={t('global-user:home.avatar')}
            />
          </View>
        </ProgressRing>
        <View style={styles.texts}>
          <Text style={styles.level}>
            {t('global-user:lesson.finish.level', { level: avatar?.rank ?? 1 })}
          </Text>
          <Text style={styles.text}>{t('global-user:pointsWithCount', { count: total })}</Text>
          {next && (
            <Text style={styles.text}>
              {t('global-user:lesson.finish.remainingPointsSmall', {
                count: Math.max(0, next.points - total),
              })}
            </Text>
          )}
        </View>
      </View>
    </EndPageCard>
  );
};

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  title: { ...Look.type.text, fontWeight: 'bold' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 18 },
  picture: { width: 72, height: 72, borderRadius: Look.corner.round, overflow: 'hidden' },
  avatar: { width: 72, height: 72 },
  texts: { flex: 1, gap: 4 },
  level: { ...Look.type.title, fontWeight: 'bold' },
  text: { ...Look.type.text, color: Look.color.hint },
});
