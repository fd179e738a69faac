/*
 * Lays out the report of one piece of content as a column of cards: picture and title, what
 * validates it, then the group's results. Callers supply texts and facts ready for display, while
 * the results are computed here from the learners. As long as the learners are undefined, the
 * waiting node takes the place of the results card. The same cards go into a plain view on desktop
 * and into a scroll view elsewhere.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { LearnerStatus } from '@/core/model/records/team';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ArrowRightIcon } from '@/design-system/icons/general/ArrowRightIcon';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { FlagCheckeredIcon } from '@/design-system/icons/general/FlagCheckeredIcon';
import { RocketLaunchIcon } from '@/design-system/icons/general/RocketLaunchIcon';
import { contentPlaceholder } from '@/design-system/media/contentPlaceholder';
import { Look } from '@/design-system/tokens/look';
import { humanizeDuration } from '@/i18n/durations';
import { useTranslate } from '@/i18n/useTranslate';
import { FIGURE_COLORS, type FigureCardProps, FigureGrid } from '../cards/FigureCard';
import { TeamCard } from '../cards/TeamCard';
import { getReportFigures } from '../contentLists';
import { type CertificateName, CertificatesCard } from './CertificatesCard';

/**
 * What differs between kinds of content comes in through these props, so this component needs no
 * knowledge of lessons or tracks.
 */
interface ContentInfoProps {
  readonly title?: string;
  /**
   * Null and undefined are both allowed. The image component gets a placeholder along with the
   * address.
   */
  readonly pictureUrl?: string | null;
  /**
   * Width divided by height. The height is fixed at 92, so the default of 1 gives a square and 1.5
   * gives a width of 138.
   */
  readonly pictureRatio?: number;
  readonly aboutTitle: string;
  /** What it takes to validate it. */
  readonly validation: { readonly label: string; readonly text: string };
  /**
   * Left out or empty, the certificates card is not rendered at all.
   */
  readonly certificates?: readonly CertificateName[];
  /**
   * Drawn in the same card as the validation, below it and below the certificates.
   */
  readonly facts: readonly FigureCardProps[];
  /** Absent before they have come. */
  readonly learners: readonly LearnerStatus[] | undefined;
  /** Stands in place of their figures then. */
  readonly waiting?: ReactNode;
  /**
   * Required even without onOpen, though it is shown only on the button that onOpen brings.
   */
  readonly openLabel: string;
  /** Absent for what the manager may not open. */
  readonly onOpen?: () => void;
}

/** A capsule or a track, and how a group did with it. */
export const ContentInfo = ({
  title,
  pictureUrl,
  pictureRatio = 1,
  aboutTitle,
  validation,
  certificates = [],
  facts,
  learners,
  waiting,
  openLabel,
  onOpen,
}: ContentInfoProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const isWide = useAppSelector(isDesktop);
  // This runs before the learners are known too, so getReportFigures has to accept undefined. Its
  // result is read only in the branch where learners exist. An empty array counts as known there
  // and shows the results card, not the waiting node.
  const figures = getReportFigures(learners);
  const label = (key: string): string => t(`global-user:team.lesson.statistics.globalStats.${key}`);
  // Built ahead of the choice of layout, so that a new card added here appears in both.
  const content = (
    <>
      <TeamCard>
        <View style={styles.head}>
          <CachedImage
            url={pictureUrl}
            placeHolderImage={contentPlaceholder}
            style={[styles.picture, { width: PICTURE_HEIGHT * pictureRatio }]}
          />
          <View style={styles.texts}>
            <Text role="heading" aria-level={2} numberOfLines={3} style={styles.title}>
              {title}
            </Text>
            {onOpen && (
              <APPLabelButtonDWQ
                size="small"
                variant="secondary-default"
                color={mainColor}
                label={openLabel}
                TrailingIcon={ArrowRightIcon}
                onPress={onOpen}
              />
            )}
          </View>
        </View>
      </TeamCard>
      <TeamCard title={aboutTitle}>
        <FigureGrid
          figures={[{ Icon: CheckCircleIcon, label: validation.label, value: validation.text, isWide: true }]}
        />
        {certificates.length > 0 && <CertificatesCard certificates={certificates} />}
        <FigureGrid figures={facts} />
      </TeamCard>
      {learners ? (
        <TeamCard title={t('global-user:team.lesson.statistics.title')}>
          <FigureGrid
            figures={[
              {
                Icon: RocketLaunchIcon,
                label: label('startedPercent'),
                value: `${figures.started}%`,
                color: FIGURE_COLORS.info,
              },
              { Icon: FlagCheckeredIcon, label: label('completionPercent'), value: `${figures.completed}%` },
              {
                Icon: ClockIcon,
                label: label('averageTimeSpent'),
                value: humanizeDuration(figures.averageTime),
              },
              {
                Icon: CheckCircleIcon,
                label: label('successPercent'),
                value: `${figures.succeeded}%`,
                color: FIGURE_COLORS.success,
              },
            ]}
          />
        </TeamCard>
      ) : (
        waiting
      )}
    </>
  );
  // In a large window the sidebar scrolls.
  if (isWide) return <View style={styles.cards}>{content}</View>;
  // Outside desktop nothing here relies on a scrolling parent: the component scrolls by itself and
  // adds its own page padding.
  return <ScrollView contentContainerStyle={[styles.cards, styles.page]}>{content}</ScrollView>;
};

/**
 * The component above can use this constant because it reads it only while rendering, after the
 * module has loaded. The inline width and the style's height both depend on it, which keeps the
 * picture's ratio when it changes.
 */
const PICTURE_HEIGHT = 92;

const styles = StyleSheet.create({
  cards: { gap: 12 },
  page: { padding: 16, paddingBottom: 32 },
  head: { flexDirection: 'row', gap: 14 },
  picture: { height: PICTURE_HEIGHT, borderRadius: Look.corner.field },
  texts: { flex: 1, alignItems: 'flex-start', justifyContent: 'space-between', gap: 8 },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
});
