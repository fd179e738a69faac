/*
 * Draws a track as a card that can be pressed, with its picture on top and its title and progress
 * below. The track and its lessons go on to the progress views, and small decides between the
 * sentence and the bar. As it is wrapped in memo, it is drawn again for its parent only when a
 * prop is a new value, so a style or onPress made afresh on each render undoes that.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { goToTrack } from '@/common/navigation/navigationThunks';
import { useAppDispatch } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import type { TrackCardProps } from './TrackHorizontalCardItem';
import { TrackImage } from './TrackImage';
import { TrackProgressBar, TrackProgressLabel } from './TrackProgressLine';

/** A narrow card: the cover above the texts. */
export const TrackVerticalCardItem = memo(
  ({ track, lessons, categories, small = false, onPress, style }: TrackCardProps) => {
    const t = useTranslate();
    const dispatch = useAppDispatch();
    // A given onPress takes the place of going to the track, it does not come on top of it. The
    // style from outside stands last and so wins over the card's own.
    return (
      <Pressable
        role="button"
        aria-label={t('global-user:accessibility.item.track.label', { title: track.title })}
        onPress={() => (onPress ? onPress(track) : dispatch(goToTrack(track._id)))}
        style={({ pressed }) => [styles.card, pressed && styles.pressed, style]}
      >
        <TrackImage hasArrow track={track} categories={categories} style={styles.image} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {track.title}
          </Text>
          {small ? (
            <TrackProgressLabel track={track} lessons={lessons} />
          ) : (
            <TrackProgressBar track={track} lessons={lessons} />
          )}
        </View>
      </Pressable>
    );
  },
);

/**
 * The title keeps a height of 40 even when it is short, so that progress lines of neighbouring
 * cards start level.
 */
const styles = StyleSheet.create({
  card: { borderRadius: Tokens.radius.lg, backgroundColor: 'white', ...Tokens.shadow.soft },
  pressed: { opacity: 0.7 },
  image: { width: '100%', borderBottomStartRadius: 0, borderBottomEndRadius: 0 },
  texts: { flexGrow: 1, justifyContent: 'space-between', gap: 6, padding: 10 },
  title: { minHeight: 40, ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
});
