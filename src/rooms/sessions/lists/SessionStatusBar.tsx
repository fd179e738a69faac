/*
 * Draws the strip on top of a session card. The rounded progress decides first whether there is a
 * strip at all, then the status gives its words and colours. Live sessions also get a fill as wide
 * as their progress, with the percentage beside the status until the finished screen, and from
 * then on the user's rank if there is one.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { LessonSession } from '@/core/model/records/tracks';
import { getLessonSessionUserRank, getSessionProgress, isFinishedScreen } from '@/core/model/session/live';
import { isLiveLessonSession, type SessionUser } from '@/core/model/session/rules';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { getStatusColors, type SessionStatus } from './sessionStatus';

interface SessionStatusBarProps {
  readonly session: LessonSession;
  readonly status: SessionStatus;
  readonly user: SessionUser;
}

/**
 * Ranks from the fourth on have no entry and take the hint colour where this is read.
 */
const RANK_COLORS: Readonly<Record<number, string>> = {
  1: Look.kind.ochre,
  2: Look.color.text,
  3: Look.kind.brick,
};

/** How far a session has come that has begun, and in the end the place that the user took. */
export const SessionStatusBar = ({ session, status, user }: SessionStatusBarProps) => {
  const t = useTranslate();
  // Rounded before the test: 0.4 becomes 0 and shows no strip, while 0.5 becomes 1 and shows one.
  const progress = Math.round(getSessionProgress(session));
  if (!progress) return null;
  const { text, light, strong } = getStatusColors(status);
  const isLive = isLiveLessonSession(session);
  // 0 means that there is no rank to show. The badge tests `rank > 0` because a bare `rank &&`
  // would leave the number 0 as a child of a View, where React Native accepts text only inside
  // Text.
  const rank = isLive && isFinishedScreen(session) ? getLessonSessionUserRank(session, user?._id) : 0;
  return (
    <View style={[styles.strip, { backgroundColor: light }]}>
      {isLive && (
        // The strip's own padding shortens the progress on phones.
        <View style={StyleSheet.absoluteFill}>
          <View
            style={[styles.progress, { width: `${Math.min(progress, 100)}%`, backgroundColor: strong }]}
          />
        </View>
      )}
      <Text style={[styles.text, styles.status, { color: text }]}>
        {`${t('global-user:live.statusTitle')} : ${t(`global-user:live.statuses.${status}`)}`}
      </Text>
      {isLive && !isFinishedScreen(session) && (
        <Text style={[styles.text, { color: text }]}>{`${progress}%`}</Text>
      )}
      {rank > 0 && (
        <View style={[styles.rank, { backgroundColor: RANK_COLORS[rank] ?? Look.color.hint }]}>
          <TrophyIcon size={14} weight="fill" color="white" />
          <Text style={styles.rankText}>{rank}</Text>
        </View>
      )}
    </View>
  );
};

/**
 * The fill is positioned absolutely, so it takes no place in the row, and it is rendered first, so
 * the texts lie above it. `overflow: 'hidden'` cuts it off at the rounded top corners, and `start`
 * lets it grow in the reading direction.
 */
const styles = StyleSheet.create({
  strip: {
    minHeight: 28,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingVertical: 4,
    paddingHorizontal: 14,
    borderTopStartRadius: Look.corner.card,
    borderTopEndRadius: Look.corner.card,
    overflow: 'hidden',
  },
  progress: { position: 'absolute', start: 0, top: 0, bottom: 0 },
  text: { ...Look.type.hint, fontWeight: 'bold' },
  status: { flexShrink: 1 },
  rank: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    borderRadius: Look.corner.chip,
  },
  rankText: { ...Look.type.fact, fontWeight: 'bold', color: 'white' },
});
