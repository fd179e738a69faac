/*
 * Shows a track as a wide button, with the cover at the start and title, progress label and a foot
 * beside it. The foot is either thumbnails of the remaining lessons or a progress bar with its
 * status, as showLessonImages says. The track and the learner's lessons are passed down to the
 * parts, which work out the progress themselves; nothing is computed here.
 */
import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { goToTrack } from '@/common/navigation/navigationThunks';
import type { CategoriesById } from '@/core/model/category/categories';
import type { Collection } from '@/core/model/collections';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Track } from '@/core/model/records/tracks';
import { useAppDispatch } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { TrackImage } from './TrackImage';
import { TrackProgressBar, TrackProgressLabel } from './TrackProgressLine';
import { TrackRemainingLessons } from './TrackRemainingLessons';

/**
 * Holds what a track card takes in general; showLessonImages is added in the component below, as
 * it isn't part of this type.
 */
export interface TrackCardProps {
  readonly track: Track;
  /** The learner's lessons, those of the track among them. */
  readonly lessons: Collection<DecoratedLesson>;
  /**
   * Used only for the cover, which takes the category's name from it.
   */
  readonly categories?: CategoriesById;
  /**
   * True when absent. The cover is then 125 wide, against 165 when false, and the thumbnails get
   * the same flag.
   */
  readonly small?: boolean;
  /** Absent: the track opens. */
  readonly onPress?: (track: Track) => void;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Upper limit on the thumbnails; it plays no part when the progress bar is shown.
 */
const MOST_THUMBNAILS = 8;

/** A wide card: the cover on one side, what it is and how far on the other. */
export const TrackHorizontalCardItem = memo(
  ({
    track,
    lessons,
    categories,
    small = true,
    showLessonImages = false,
    onPress,
    style,
  }: TrackCardProps & { readonly showLessonImages?: boolean }) => {
    const t = useTranslate();
    const dispatch = useAppDispatch();
    // With thumbnails the title is cut at two lines, not three, which leaves them more room. The
    // caller's style comes last and so wins over the card's own, even while pressed.
    return (
      <Pressable
        role="button"
        aria-label={t('global-user:accessibility.item.track.label', { title: track.title })}
        onPress={() => (onPress ? onPress(track) : dispatch(goToTrack(track._id)))}
        style={({ pressed }) => [styles.card, pressed && styles.pressed, style]}
      >
        <TrackImage hasArrow track={track} categories={categories} style={{ width: small ? 125 : 165 }} />
        <View style={styles.texts}>
          <Text numberOfLines={showLessonImages ? 2 : 3} style={styles.title}>
            {track.title}
          </Text>
          <TrackProgressLabel track={track} lessons={lessons} />
          <View style={styles.foot}>
            {showLessonImages ? (
              <TrackRemainingLessons
                track={track}
                lessons={lessons}
                small={small}
                maxLessonsDisplayed={MOST_THUMBNAILS}
              />
            ) : (
              <TrackProgressBar track={track} lessons={lessons} hasStatus />
            )}
          </View>
        </View>
      </Pressable>
    );
  },
);

/**
 * The texts take the width left by the cover and stretch to the height of the row. The foot's
 * automatic top margin then pushes it to the bottom, so a one-line title doesn't pull the progress
 * up with it.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 14,
    padding: 10,
    borderRadius: Tokens.radius.lg,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: 2 },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  foot: { marginTop: 'auto', paddingTop: 6 },
});
