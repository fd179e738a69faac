/*
 * Draws the card of a track: image, title, description, progress, points and the rule for its
 * validation. It keeps no state; the figures come from the two lists of lessons it is given, the
 * labels from the track, and the store tells it just the integration type. One markup serves the
 * sidebar and the place above the lessons, and isImageBeside turns the column into a row by adding
 * styles.
 */
import { StyleSheet, Text, View } from 'react-native';
import { TrackImage } from '@/common/cards/tracks/TrackImage';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import {
  getTrackValidationLabel,
  getTrackValidationTypeLabel,
} from '@/core/learner-api/display/trackDisplay';
import { isRestrictedAccessIntegrationType } from '@/core/model/integrationTypes';
import { getPointsSumFormLessons } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Track } from '@/core/model/records/tracks';
import { useAppSelector } from '@/core/store/hooks';
import { TagItem } from '@/design-system/controls/TagItem';
import { ChecksIcon } from '@/design-system/icons/general/ChecksIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { TrackLangSelector } from './TrackLangSelector';
import { CompletedCapsules, PointsTag } from './TrackTags';

interface TrackInfoCardProps {
  readonly track: Track;
  /**
   * Their number is the total, their points are summed, and the first of them stands in for the
   * track when its languages are listed.
   */
  readonly availableLessons: readonly DecoratedLesson[];
  /**
   * Counted against availableLessons, so it has to be drawn from the same list: 3 of 8 reads as
   * 3/8, while a list filtered otherwise could exceed the total.
   */
  readonly achievedLessons: readonly DecoratedLesson[];
  /**
   * Left out, the bar beside the title has no colour and does not show.
   */
  readonly mainColor?: string;
  /** Beside the texts there is more room than above them. */
  readonly isImageBeside?: boolean;
  /** Only the sidebar of a large window lets the language be chosen. */
  readonly isSidebar?: boolean;
}

/** What a track is about, how far the learner is and what it takes to validate it. */
export const TrackInfoCard = ({
  track,
  availableLessons,
  achievedLessons,
  mainColor,
  isImageBeside = false,
  isSidebar = false,
}: TrackInfoCardProps) => {
  const t = useTranslate();
  // The language choice needs both this and isSidebar. An empty list of lessons hands the selector
  // no lesson, which its props allow.
  const isRestricted = isRestrictedAccessIntegrationType(useAppSelector(getIntegrationType));
  // A track without a description gets null in its place, not an empty Text, which would still
  // take a gap of 10. It also keeps an empty string from standing straight in a View, where React
  // Native wants text inside Text.
  const { title, description } = track;
  // The points are summed over the available lessons, not the achieved ones: they tell what the
  // track is worth and do not grow as the learner advances.
  return (
    <View style={[styles.card, isImageBeside && styles.wideCard]}>
      <TrackImage track={track} type="site" style={[styles.image, isImageBeside && styles.sideImage]} />
      <View style={styles.texts}>
        <View style={styles.head}>
          <View style={[styles.bar, { backgroundColor: mainColor }]} />
          <Text
            role="heading"
            aria-level={1}
            aria-label={t('global-user:accessibility.item.track.title', { title })}
            style={styles.title}
          >
            {title}
          </Text>
        </View>
        {description ? (
          <Text
            aria-label={t('global-user:accessibility.item.track.description', { description })}
            style={styles.description}
          >
            {description}
          </Text>
        ) : null}
        {isSidebar && isRestricted && <TrackLangSelector track={track} lesson={availableLessons[0]} />}
        <View style={styles.rule} />
        <View style={styles.tags}>
          <CompletedCapsules
            fill={Look.color.softLine}
            nbCapsules={availableLessons.length}
            nbCompletedCapsules={achievedLessons.length}
          />
          <PointsTag points={getPointsSumFormLessons(availableLessons)} />
        </View>
        <View style={[styles.line, styles.wrapped]}>
          <Text style={styles.small}>{t('global-user:track.trackValidationType.label')} :</Text>
          <TagItem
            variant="secondary-client"
            color={mainColor}
            label={getTrackValidationTypeLabel(track)}
            style={styles.mode}
          />
        </View>
        <View style={styles.line}>
          <ChecksIcon size={20} color={Look.color.hint} />
          <Text numberOfLines={3} style={styles.small}>
            {getTrackValidationLabel(track)}
          </Text>
        </View>
      </View>
    </View>
  );
};

/**
 * Later styles win, so sideImage undoes what image sets: the width falls from 100% to 40%, and the
 * lower corners, square where the image meets the texts below, are round again. Its end margin is
 * 0 because texts brings a padding of 16. texts must be able to shrink, or a long description
 * would push the row beyond the card. In title the type is spread first so that the bold weight
 * holds.
 */
const styles = StyleSheet.create({
  card: { borderRadius: Tokens.radius.lg, backgroundColor: 'white', ...Tokens.shadow.soft },
  wideCard: { flexDirection: 'row', alignItems: 'center' },
  image: { width: '100%', borderBottomStartRadius: 0, borderBottomEndRadius: 0 },
  sideImage: {
    width: '40%',
    margin: 12,
    marginEnd: 0,
    borderBottomStartRadius: Look.corner.field,
    borderBottomEndRadius: Look.corner.field,
  },
  texts: { flexShrink: 1, flexGrow: 1, gap: 10, padding: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  bar: { width: 4, height: 22, borderRadius: Look.corner.round },
  title: { flex: 1, ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  description: { ...Look.type.hint, color: Look.color.text },
  rule: { height: 1, backgroundColor: Look.color.line },
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // A long mode is read whole on a line of its own.
  wrapped: { flexWrap: 'wrap' },
  mode: { flexShrink: 1 },
  small: { flexShrink: 1, ...Look.type.hint, color: Look.color.hint },
});
