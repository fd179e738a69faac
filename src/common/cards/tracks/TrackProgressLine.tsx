/*
 * Shows how far somebody has come in a track, either as a sentence or as a bar that can carry a
 * status. Both take the same track and lessons and leave the counting to the helpers in
 * trackDisplay, so neither holds a number of its own. The sentence takes its two counts from
 * getTrackProgress, while the bar takes its share, colours and label key from
 * getTrackProgressionInfos.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTrackProgress, getTrackProgressionInfos } from '@/core/learner-api/display/trackDisplay';
import type { Collection } from '@/core/model/collections';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Track } from '@/core/model/records/tracks';
import { ProgressBar } from '@/design-system/controls/ProgressBar';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface TrackProgressProps {
  readonly track: Track;
  readonly lessons: Collection<DecoratedLesson>;
}

/** "2 of 5 completed capsules" */
export const TrackProgressLabel = ({ track, lessons }: TrackProgressProps) => {
  const t = useTranslate();
  const { total, achieved } = getTrackProgress(track, lessons);
  // A track without lessons shows no sentence, as "0 of 0" would tell nothing.
  if (!total) return null;
  return (
    <Text numberOfLines={3} style={styles.label}>
      {t('global-user:track.progressLabel', { nbrAchievedLessons: achieved, totalNbrOfLessons: total })}
    </Text>
  );
};

export const TrackProgressBar = ({
  track,
  lessons,
  hasStatus = false,
}: TrackProgressProps & { readonly hasStatus?: boolean }) => {
  const t = useTranslate();
  const { progress, labelKey, color, bgColor } = getTrackProgressionInfos({ track, lessons });
  // Asked on each render, also where no status is wanted, because a hook may not stand behind a
  // condition. With large letters and hasStatus the bar gives way; without hasStatus it stays.
  const hasLargeFonts = Tokens.font.useIsLargeFontSizeEnabled();
  return (
    <View style={styles.line}>
      {/* Large letters leave no room for both. */}
      {!(hasStatus && hasLargeFonts) && (
        <ProgressBar progress={progress} color={color} barSize={6} showPercent containerStyle={styles.bar} />
      )}
      {hasStatus && labelKey && (
        <Text style={[styles.status, { color, backgroundColor: bgColor }]}>{t(labelKey)}</Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  label: { ...Look.type.hint, color: Look.color.hint },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bar: { flex: 1 },
  status: {
    paddingHorizontal: 8,
    borderRadius: Look.corner.chip,
    ...Look.type.fact,
    fontWeight: '600',
    overflow: 'hidden',
  },
});
