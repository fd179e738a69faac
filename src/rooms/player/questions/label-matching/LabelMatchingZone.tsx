/*
 * Draws one zone over the picture as a dashed, pressable box with a badge that counts the labels
 * on it. It holds no answer of its own: the caller hands in the label names, the place on the
 * screen and, after judging, the verdict, and a press only goes back through `onPress`. `isRight`
 * steers the colours and the spoken verdict, while hovering opens a tooltip with the names behind
 * the count.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { Box } from '@/core/model/records/common';
import { alpha } from '@/design-system/design/colorRules';
import { colors } from '@/design-system/earlier/tokens';
import { useHover } from '@/design-system/hooks/useHover';
import { Look } from '@/design-system/tokens/look';
import { Tooltip } from '@/design-system/tooltip/Tooltip';
import { Subtitle } from '@/design-system/typography/Subtitle';
import { useTranslate } from '@/i18n/useTranslate';

interface LabelMatchingZoneProps {
  readonly name: string;
  /** For those who can't see what lies under the zone. */
  readonly spokenName: string;
  /** A name may give the answer away. */
  readonly isNameShown: boolean;
  /** On the screen. */
  readonly box: Box;
  /**
   * Names of the labels to show on the zone. Their number fills the badge, their text goes to the
   * tooltip and the spoken label; with an empty list neither badge nor tooltip appears.
   */
  readonly labelNames: readonly string[];
  /** Known once the answer was judged. */
  readonly isRight?: boolean;
  /** The labels that belong here, known once the answer was judged. */
  readonly rightNames?: readonly string[];
  readonly mainColor?: string;
  readonly onPress: () => void;
}

/**
 * Limits how far a long name may widen a zone: one that is 40 wide stops at 100.
 */
const MOST_GROWTH = 2.5;
/** A smaller zone has no room for the right labels: a press shows them. */
const ROOM_FOR_LABELS = { width: 90, height: 60 };
const BADGE = 25;

export const LabelMatchingZone = ({
  name,
  spokenName,
  isNameShown,
  box,
  labelNames,
  isRight,
  rightNames = [],
  mainColor,
  onPress,
}: LabelMatchingZoneProps) => {
  const t = useTranslate();
  const { isHover, ...pointer } = useHover();
  // There are three states, not two: `undefined` means not judged yet and must be told apart from
  // `false`, or zones would turn red while the learner is still placing labels. Only an unjudged
  // zone answers to hovering.
  const getColors = () => {
    if (isRight === undefined)
      return {
        borderColor: isHover ? mainColor : colors.neutral.$80,
        // What lies under a zone has to be seen: it is what the labels are about.
        backgroundColor: alpha('white', 0.35),
      };
    return isRight
      ? { borderColor: colors.success.dark, backgroundColor: alpha(colors.success.light, 0.5) }
      : { borderColor: colors.error.normal, backgroundColor: alpha(colors.error.light, 0.5) };
  };
  const verdict =
    isRight === undefined ? '' : t(`global-user:lesson.chapter.quizz.${isRight ? 'good' : 'bad'}AnswerTitle`);
  // Spoken only for a wrong zone that has labels of its own. Otherwise this is `false`, which
  // `filter(Boolean)` drops from the spoken label.
  const correction =
    isRight === false &&
    rightNames.length > 0 &&
    `${t('global-user:lesson.chapter.quizz.freeNumber.feedbackTitle', { count: rightNames.length })} ${rightNames.join(', ')}`;
  const title = t('global-user:lesson.chapter.quizz.labelMatching.selectedZone.modalTitleWithZoneName', {
    zoneName: spokenName,
  });
  // Width and height are minimums in the styles below, so a zone can grow with its name but
  // doesn't get smaller than its place on the picture.
  const { left, top, width, height } = box;
  // Both sides must reach the limit, and the limit itself is enough: 90 by 60 has room, 200 by 59
  // has not.
  const hasRoom = width >= ROOM_FOR_LABELS.width && height >= ROOM_FOR_LABELS.height;
  return (
    <View
      style={[styles.place, { left, top, minWidth: width, minHeight: height, maxWidth: MOST_GROWTH * width }]}
    >
      <Tooltip
        isVisible={isHover && labelNames.length > 0}
        position="right"
        variant="secondary"
        textSize="small"
        width={200}
        content={labelNames.join(', ')}
      >
        <Pressable
          role="button"
          aria-label={[title, ...labelNames, verdict, correction].filter(Boolean).join(', ')}
          onPress={onPress}
          {...pointer}
          style={[styles.zone, { minWidth: width, minHeight: height }, getColors()]}
        >
          {isNameShown && <Subtitle style={styles.name}>{name}</Subtitle>}
          {hasRoom && rightNames.length > 0 && (
            <Text numberOfLines={2} style={styles.rightNames}>
              {rightNames.join(', ')}
            </Text>
          )}
          {labelNames.length > 0 && (
            <View style={[styles.badge, { backgroundColor: mainColor }, isNameShown && styles.badgeOutside]}>
              <Text allowFontScaling={false} style={styles.count}>
                {labelNames.length}
              </Text>
            </View>
          )}
        </Pressable>
      </Tooltip>
    </View>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  zone: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 2,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: Look.corner.chip,
    opacity: 0.9,
  },
  // On a ground of its own: the picture may have any colour there.
  name: {
    paddingHorizontal: 6,
    borderRadius: Look.corner.chip,
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: alpha('white', 0.9),
  },
  rightNames: {
    position: 'absolute',
    bottom: 6,
    maxWidth: '94%',
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: Look.corner.chip,
    overflow: 'hidden',
    ...Look.type.hint,
    fontWeight: '600',
    textAlign: 'center',
    color: Look.color.success,
    backgroundColor: 'white',
  },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badgeOutside: { top: -10, right: -10 },
  count: { ...Look.type.fact, fontWeight: 'bold', color: 'white' },
});
