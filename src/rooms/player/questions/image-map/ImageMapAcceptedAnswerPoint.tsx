/*
 * Draws one area of the picture that the learner has to name, with a pencil in its middle and the
 * names below it. Colours, border, visible names and spoken label all follow from two things:
 * whether a name was given, and isRight, which stays undefined until the answer is judged. Touches
 * pass through the frame to the picture.
 */
import { Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { FreeTextPoint } from '@/core/model/answers/imageMapAnswers';
import { useAppSelector } from '@/core/store/hooks';
import { alpha } from '@/design-system/design/colorRules';
import { colors } from '@/design-system/earlier/tokens';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { getZoneStyle } from './placement';

interface ImageMapAcceptedAnswerPointProps {
  /**
   * Its pointList holds the accepted names, and its position the frame on the picture.
   */
  readonly zone: FreeTextPoint;
  /** What the learner called it. */
  readonly name: string;
  /** Known once the answer was judged. */
  readonly isRight?: boolean;
  readonly isDisabled: boolean;
  readonly onPress: () => void;
}

const getLook = (isRight: boolean | undefined, isNamed: boolean, mainColor: string | undefined) => {
  // Compared with undefined because false has a meaning of its own: judged and wrong. Before that,
  // the main colour shows only on an area that has a name.
  if (isRight === undefined) {
    const ink = (isNamed && mainColor) || colors.neutral.$80;
    return { line: ink, ground: 'white', ink };
  }
  return isRight
    ? { line: colors.success.dark, ground: colors.success.light, ink: colors.success.dark }
    : { line: colors.error.normal, ground: colors.error.light, ink: colors.error.normal };
};

/** An area that the learner names. It shows that name, and once it was judged, those that are right. */
export const ImageMapAcceptedAnswerPoint = ({
  zone,
  name,
  isRight,
  isDisabled,
  onPress,
}: ImageMapAcceptedAnswerPointProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Without a position there is nowhere to draw the area. The check stands after the hooks, which
  // must run in the same order on every render.
  if (!zone.position) return null;
  const isJudged = isRight !== undefined;
  const { line, ground, ink } = getLook(isRight, name !== '', mainColor);
  const accepted = zone.pointList.map(({ value }) => value);
  const texts = 'global-user:lesson.chapter.quizz';
  // Parts that are false or empty are filtered out before joining. For "lung" given where "heart"
  // and "cor" are accepted, it says "lung", the title for a bad answer, and the phrase for the
  // right one followed by "heart, cor".
  const spoken = isJudged
    ? [
        name || t(`${texts}.noAnswerTitle`),
        t(`${texts}.${isRight ? 'good' : 'bad'}AnswerTitle`),
        !isRight && `${t(`${texts}.trueFalse.correctAnswerWas`)} ${accepted.join(', ')}`,
      ]
    : [t(`${texts}.imagemap.freeTextAnswerLegend`), name];
  // Dashed means still to be named. A judged area is solid even if it was left empty, and the
  // ground lets the picture show through.
  const frame: ViewStyle = {
    borderColor: line,
    borderStyle: name || isJudged ? 'solid' : 'dashed',
    backgroundColor: alpha(ground, 0.7),
  };
  // Before judging, the learner's name stands alone. A wrong name is then struck through with the
  // accepted ones after it; a right name isn't repeated, since the accepted names are shown
  // anyway.
  return (
    <Pressable
      role="button"
      aria-label={spoken.filter(Boolean).join(', ')}
      disabled={isDisabled}
      onPress={onPress}
      // The picture takes every touch: it knows which zone lies on top.
      style={[styles.zone, getZoneStyle(zone.position), frame]}
    >
      <View style={styles.badge}>
        <PencilSimpleIcon size={20} weight="fill" color={ink} />
      </View>
      {(isJudged || name !== '') && (
        <View style={[styles.answers, { backgroundColor: line }]}>
          {name !== '' && !isRight && (
            <Text numberOfLines={1} style={[styles.answer, isJudged && styles.wrong]}>
              {name}
            </Text>
          )}
          {isJudged &&
            accepted.map((value, index) => (
              <Text key={value} numberOfLines={1} style={styles.answer}>
                {index < accepted.length - 1 ? `${value}, ` : value}
              </Text>
            ))}
        </View>
      )}
    </Pressable>
  );
};

/**
 * The names start at half the height plus 18, which is half of the badge's 36, so they begin just
 * under the centred badge.
 */
const styles = StyleSheet.create({
  zone: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: Look.corner.chip,
    pointerEvents: 'none',
  },
  badge: {
    width: 36,
    height: 36,
    borderRadius: Look.corner.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  answers: {
    position: 'absolute',
    top: '50%',
    marginTop: 18,
    maxWidth: 240,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: Look.corner.chip,
  },
  answer: { ...Look.type.hint, fontWeight: '500', color: 'white' },
  wrong: { textDecorationLine: 'line-through' },
});
