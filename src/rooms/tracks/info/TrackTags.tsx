/*
 * Small tags that put a track's or sub-track's figures beside an icon: points, completed capsules,
 * time left, and successes and failures. They share Figure, which sets a bold number before a
 * plain text and adds a coloured pill when it gets a fill. The tags themselves choose icon,
 * colours and wording, and two of them draw nothing when there is nothing to tell.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { getSubTrackProgressionInfos } from '@/core/learner-api/display/lessonDisplay';
import { humanizeSeconds } from '@/core/model/chapter/readableDuration';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useNumberWithUnits } from '@/i18n/numbers';
import { useTranslate } from '@/i18n/useTranslate';

const GREY = Look.color.hint;

interface FigureProps {
  readonly Icon: IconComponent;
  readonly color?: string;
  /**
   * Left out, the tag has neither background nor padding, as with the time left.
   */
  readonly fill?: string;
  /** Stands out, before the text. */
  readonly figure?: string | number;
  /**
   * Follows the figure with nothing in between, so callers bring their own space or slash.
   */
  readonly text?: string;
}

/**
 * The number is a Text within the Text, so both flow and wrap as one phrase and the number
 * inherits the colour.
 */
const Figure = ({ Icon, color = GREY, fill, figure, text }: FigureProps) => (
  <View style={[styles.figure, fill ? [styles.pill, { backgroundColor: fill }] : null]}>
    <Icon size={16} weight="fill" color={color} />
    <Text style={[styles.text, { color }]}>
      <Text style={styles.strong}>{figure}</Text>
      {text}
    </Text>
  </View>
);

export const PointsTag = ({ points }: { readonly points: number }) => {
  const t = useTranslate();
  const formatNumberWithUnits = useNumberWithUnits();
  // The number is formatted before it gets here, so Figure receives a string and has no rounding
  // of its own.
  return (
    <Figure
      Icon={TrophyIcon}
      color={Look.color.goldText}
      fill={Look.color.softGold}
      figure={formatNumberWithUnits({ num: points })}
      text={` ${t('global-user:track.pointWin')}`}
    />
  );
};

interface CompletedCapsulesProps {
  readonly nbCapsules: number;
  readonly nbCompletedCapsules: number;
  readonly fill?: string;
}

/**
 * With 3 of 8 completed, the figure is 3 and the text begins with /8, which reads 3/8 with the 3
 * in bold. The word after it follows the total, not the completed number.
 */
export const CompletedCapsules = ({ nbCapsules, nbCompletedCapsules, fill }: CompletedCapsulesProps) => {
  const t = useTranslate();
  return (
    <Figure
      Icon={TvlCapsuleIcon}
      fill={fill}
      figure={nbCompletedCapsules}
      text={`/${nbCapsules} ${t('global-user:track.completedCapsule', { count: nbCapsules })}`}
    />
  );
};

/** How long the open capsules still take, in seconds. */
export const TimeSubTrackLeft = ({ timeLeft }: { readonly timeLeft: number }) => {
  const t = useTranslate();
  // Zero seconds means no tag at all, not a tag that says 0.
  if (!timeLeft) return null;
  return (
    <Figure
      Icon={ClockIcon}
      figure={humanizeSeconds(timeLeft)}
      text={` ${t('global-user:track.timeLeft')}`}
    />
  );
};

interface TagSuccessFailedProps {
  readonly hasCompletedAllLessons: boolean;
  /**
   * Typed by what getSubTrackProgressionInfos returns, so a change there shows up here when types
   * are checked.
   */
  readonly statusTrack: ReturnType<typeof getSubTrackProgressionInfos>;
  /** Only the numbers. */
  readonly isSmall?: boolean;
}

export const TagSuccessFailed = ({
  hasCompletedAllLessons,
  statusTrack,
  isSmall = false,
}: TagSuccessFailedProps) => {
  const t = useTranslate();
  const { progressLabel, progressBgColor, nbSuccessCapsules, nbFailedCapsules } = statusTrack;
  // Without a label nothing is drawn, even if the counts are above zero.
  if (!progressLabel) return null;
  // Until all lessons are completed the label stands alone and the counts stay hidden; isSmall
  // makes no difference to it.
  if (!hasCompletedAllLessons)
    return (
      <View style={[styles.pill, { backgroundColor: progressBgColor }]}>
        <Text style={[styles.text, styles.underWay]}>{progressLabel}</Text>
      </View>
    );
  // The space belongs to the words, so a small tag ends right after its number: 4 failed capsules
  // leave just the icon and the 4.
  const describe = (key: string, count: number): string =>
    isSmall ? '' : ` ${t(`global-user:track.statusCapsule.${key}`, { count })}`;
  // 5 successes and no failure give one tag, and two zeros give none. The comparison with 0 also
  // matters for drawing: a bare 0 before && would be handed on as text outside a Text.
  return (
    <>
      {nbSuccessCapsules > 0 && (
        <Figure
          Icon={CheckIcon}
          color={Tokens.color.text.success.secondary}
          fill={Tokens.color.background.success.default}
          figure={nbSuccessCapsules}
          text={describe('validated', nbSuccessCapsules)}
        />
      )}
      {nbFailedCapsules > 0 && (
        <Figure
          Icon={XIcon}
          color={Tokens.color.text.danger.secondary}
          fill={Tokens.color.background.danger.default}
          figure={nbFailedCapsules}
          text={describe('failed', nbFailedCapsules)}
        />
      )}
    </>
  );
};

/**
 * pill serves Figure and the label of a track under way alike. The minimum height of 28 in figure
 * keeps a tag without a pill, and so without padding, from being lower than that beside the
 * others.
 */
const styles = StyleSheet.create({
  figure: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 28 },
  pill: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: Look.corner.field },
  text: { ...Look.type.hint, flexShrink: 1 },
  underWay: { color: Look.color.goldText },
  strong: { fontWeight: 'bold' },
});
