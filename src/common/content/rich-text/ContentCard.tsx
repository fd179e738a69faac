/*
 * Turns a service name and an id into a card that leads to a lesson, a tip or a track. ContentCard
 * picks the component, which looks up its record in the store and draws nothing if there is none.
 * No card requests its record, so one appears only once the store holds it.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { TrackImage } from '@/common/cards/tracks/TrackImage';
import { goToTrack, goToViewTip, pushStartLessonPage } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import { getTipTitle } from '@/core/model/tip/getters';
import { getTip } from '@/core/model/tip/storedTips';
import { getTrackById } from '@/core/model/track/learnerTracks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { Look } from '@/design-system/tokens/look';

interface CardProps {
  readonly id: Id;
}

/**
 * The list item handles the press itself, so its frame is a plain View and not a Pressable as in
 * the other cards.
 */
const LessonCard = ({ id }: CardProps) => {
  const dispatch = useAppDispatch();
  const lesson = useAppSelector((state) => getLessonFromId(state, id));
  if (!lesson) return null;
  return (
    <View style={styles.card}>
      <LessonListItem lesson={lesson} onPress={() => dispatch(pushStartLessonPage(id))} />
    </View>
  );
};

/**
 * The id from the text only serves to find the tip; navigation goes by the cid of the tip that was
 * found.
 */
const TipCard = ({ id }: CardProps) => {
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const tip = useAppSelector((state) => getTip(state, id));
  if (!tip) return null;
  return (
    <Pressable
      role="button"
      onPress={() => dispatch(goToViewTip(tip.cid))}
      style={({ pressed }) => [styles.card, styles.row, pressed && styles.pressed]}
    >
      <TvlTipsIcon size={24} color={mainColor} />
      <Text numberOfLines={2} style={styles.title}>
        {getTipTitle(tip)}
      </Text>
    </Pressable>
  );
};

const TrackCard = ({ id }: CardProps) => {
  const dispatch = useAppDispatch();
  const track = useAppSelector((state) => getTrackById(state, id));
  const categories = useAppSelector((state) => state.categories.categories);
  // Has to stay below both selectors: hooks must run in the same order whether or not the track is
  // found.
  if (!track) return null;
  return (
    <Pressable
      role="button"
      onPress={() => dispatch(goToTrack(id))}
      style={({ pressed }) => [styles.card, styles.row, pressed && styles.pressed]}
    >
      <TrackImage track={track} categories={categories} style={styles.cover} />
      <Text numberOfLines={2} style={styles.title}>
        {track.title}
      </Text>
    </Pressable>
  );
};

/**
 * The keys are the names that texts use. Renaming one would make the embeds that carry it draw
 * nothing.
 */
const CARDS = {
  'tavolen-capsule': LessonCard,
  'tavolen-tips': TipCard,
  'tavolen-track': TrackCard,
} as const;

export interface ContentCardProps extends CardProps {
  /** What kind of content it is, by the name that texts give it. */
  readonly service: string;
}

/** A lesson, a tip or a track that a text holds. What the learner can't have is left out. */
export const ContentCard = ({ service, id }: ContentCardProps) => {
  // The name comes from a text, so only own keys count: 'constructor' would otherwise find an
  // inherited member and be rendered as a component. An unknown name gives null.
  const Card = Object.hasOwn(CARDS, service) ? CARDS[service as keyof typeof CARDS] : undefined;
  return Card ? <Card id={id} /> : null;
};

/**
 * The frame has no vertical padding of its own; tips and tracks add it through the row style,
 * while the lesson's list item goes without.
 */
const styles = StyleSheet.create({
  card: {
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.field,
    backgroundColor: Look.color.surface,
  },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  cover: { width: 64, height: 48, borderRadius: Look.corner.chip },
  title: { flex: 1, ...Look.type.text, fontWeight: '600', color: Look.color.text },
  pressed: { opacity: 0.6 },
});
