/*
 * Shows a pill with the number and date of the attempt under review, and two carets that lead to
 * the attempts beside it. The pill slides in when it mounts. It holds no selection itself: a caret
 * passes the neighbouring record to `onReview`, and the caller then supplies the new record and
 * index.
 */
import { useEffect } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { LessonActive } from '@/core/model/records/progress';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { CaretLeftIcon } from '@/design-system/icons/general/CaretLeftIcon';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import dayjs from '@/i18n/dates';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { getIterationNumber } from './iterations';
import { DATE_FORMAT } from './useIterativeHistoryInformation';

interface HistoryVersionIndicatorProps {
  readonly reviewed: LessonActive;
  /**
   * The position of `reviewed` in `iterations`. A negative value is tolerated for the number,
   * which then falls back to position 0.
   */
  readonly currentIndex: number;
  /**
   * The order matters: the left caret goes to the lower index, the right one to the higher.
   */
  readonly iterations: readonly LessonActive[];
  readonly mainColor?: string;
  readonly onReview: (record: LessonActive) => void;
  /** The corner of the round button, under which the pill begins. */
  readonly placeStyle?: StyleProp<ViewStyle>;
}

/** Which earlier attempt the learner is looking at, and the way to its neighbours. */
export const HistoryVersionIndicator = ({
  reviewed,
  currentIndex,
  iterations,
  mainColor,
  onReview,
  placeStyle,
}: HistoryVersionIndicatorProps) => {
  const t = useTranslate();
  const language = useLanguage();
  // Starts 1000 to the right of its place, so that it comes in from the side.
  const translateX = useAnimationValue(1000);
  // Moving to another attempt does not replay the entrance, since the effect depends on the
  // animated value alone. The cleanup stops an entrance still running at unmount.
  useEffect(() => {
    const entrance = timing(translateX, {
      toValue: 0,
      duration: 225,
      useNativeDriver: canUseNativeDriver,
    });
    entrance.start();
    return () => entrance.stop();
  }, [translateX]);

  // Reading past either end of the array gives undefined, which disables that caret. Of three
  // attempts with index 2 under review, `next` is undefined and only the left caret works.
  const previous = iterations[currentIndex - 1];
  const next = iterations[currentIndex + 1];
  // What both carets share; `as const` keeps the literal types that the button's props ask for.
  const button = { size: 'small', variant: 'ghost-default', color: mainColor } as const;
  return (
    <Animated.View style={[styles.pill, placeStyle, { transform: [{ translateX }] }]}>
      <View role="status" style={styles.texts}>
        <Body type="regular-3">
          {t('global-user:lesson.chapter.quizz.iterative.iterationNumber', {
            iterationNumber: getIterationNumber(reviewed, Math.max(0, currentIndex)),
          })}
        </Body>
        <Body type="bold-3">{dayjs(reviewed.lastDate).locale(language).format(DATE_FORMAT)}</Body>
      </View>
      <APPIconButtonDWQ
        {...button}
        Icon={CaretLeftIcon}
        accessibilityLabel={t('global-user:lesson.chapter.quizz.iterative.previous')}
        isDisabled={!previous}
        onPress={() => previous && onReview(previous)}
      />
      <APPIconButtonDWQ
        {...button}
        Icon={CaretRightIcon}
        accessibilityLabel={t('global-user:lesson.chapter.quizz.iterative.next')}
        isDisabled={!next}
        onPress={() => next && onReview(next)}
      />
    </Animated.View>
  );
};

/**
 * Lies above the page without taking room in it; `placeStyle` comes later in the style list and
 * sets the corner it sits in.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 20,
    // The round button covers this end.
    paddingEnd: 64,
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  texts: { marginEnd: 8 },
});
