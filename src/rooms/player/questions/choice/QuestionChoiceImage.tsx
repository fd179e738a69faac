/*
 * Draws one choice as a square picture with a checkbox in its corner, a veil while it is hovered
 * or chosen, and a strip with the verdict once feedback is visible. It takes the same props as the
 * written choice and leaves the selection to its parent. A small hook adds a short swell, which
 * wraps the whole tile so that frame, picture and strip grow together.
 */
import { useEffect } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { getImageDescription, getImageDescriptionI18n } from '@/common/content/pictures/imageDescriptions';
import { selectAnswerImage } from '@/core/model/answers/questionAnswers';
import { useAppSelector } from '@/core/store/hooks';
import { colors } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { useHover } from '@/design-system/hooks/useHover';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { BounceTouchable } from '../BounceTouchable';
import { getChoiceMark } from '../choiceMarks';
import type { QuestionChoiceProps } from './QuestionChoice';
import { QuestionChoiceCheckbox } from './QuestionChoiceCheckbox';

/**
 * One way, up or down; the whole swell takes 600 ms.
 */
const HALF_PULSE = 300;

/** Swells once when it is chosen. */
const usePulse = (isSelected: boolean) => {
  const scale = useAnimationValue(1);
  useEffect(() => {
    // A choice that is already selected when it mounts swells as well, since the effect also runs
    // then.
    if (!isSelected) return undefined;
    const move = (toValue: number) =>
      timing(scale, { toValue, duration: HALF_PULSE, useNativeDriver: canUseNativeDriver });
    const pulse = Animated.sequence([move(1.04), move(1)]);
    pulse.start();
    // Unselecting in the middle, say at a scale of 1.02, ends up here. Without the reset to 1 the
    // tile would stay that bit too large.
    return () => {
      pulse.stop();
      scale.setValue(1);
    };
  }, [scale, isSelected]);
  return { transform: [{ scale }] };
};

/** A choice in a picture. */
export const QuestionChoiceImage = ({
  choice,
  position,
  isMultiple,
  isSelected,
  isFeedbackVisible,
  isDisabled,
  onPress,
}: QuestionChoiceProps) => {
  const t = useTranslate();
  const { isHover, ...pointer } = useHover({ disableHover: isDisabled });
  const pulse = usePulse(isSelected);
  const picture = selectAnswerImage(choice);
  const description = useAppSelector((state) => getImageDescription(state, picture));
  // The first that isn't empty counts: the choice's name, the description of the picture, then the
  // position. The third picture with neither is read out as "3".
  const name = choice.name || (description ? getImageDescriptionI18n(description) : String(position));
  const mark = getChoiceMark({ isFeedbackVisible, isGood: choice.good, isSelected });
  // Transparent rather than absent: the border keeps its width of 4, so the picture doesn't shrink
  // when it is chosen.
  const frame = mark?.ink ?? (isSelected ? colors.neutral.$80 : 'transparent');
  // Hovering wins over being chosen: a chosen tile under the pointer has 0.4, without it 0.25.
  const veil = isHover ? 0.4 : 0.25;
  return (
    <Animated.View style={[styles.area, pulse]}>
      <BounceTouchable
        role={isMultiple ? 'checkbox' : 'radio'}
        aria-checked={isSelected}
        aria-label={[name, mark && t(mark.spokenKey)].filter(Boolean).join(', ')}
        disabled={isDisabled}
        onPress={onPress}
        {...pointer}
        containerStyle={styles.fill}
        style={[styles.tile, { borderColor: frame }]}
      >
        <CachedImage url={picture} style={styles.picture} />
        {!isFeedbackVisible && (isSelected || isHover) && <View style={[styles.veil, { opacity: veil }]} />}
        <View style={styles.check}>
          <QuestionChoiceCheckbox
            isMultiple={isMultiple}
            isSelected={isSelected}
            color={mark?.ink ?? colors.neutral.$80}
          />
        </View>
        {mark && <Text style={[styles.strip, { backgroundColor: mark.ink }]}>{t(mark.spokenKey)}</Text>}
      </BounceTouchable>
    </Animated.View>
  );
};

/**
 * Two tiles of 46% leave 8% of the row for the gap, and a third has to wrap. The tile hides its
 * overflow so that picture, veil and strip follow the round corners.
 */
const styles = StyleSheet.create({
  area: { width: '46%', aspectRatio: 1 },
  fill: { flex: 1 },
  tile: { flex: 1, borderWidth: 4, borderRadius: Look.corner.card, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: colors.neutral.$80 },
  check: { position: 'absolute', top: 8, left: 8 },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: 40,
    paddingVertical: 10,
    textAlign: 'center',
    color: 'white',
    fontWeight: 'bold',
  },
});
