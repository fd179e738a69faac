/*
 * Tells the learner, in the place of the deck, that no card is left. The box is rendered the whole
 * time and its opacity follows whether it is shown; until then it is hidden from screen readers,
 * and it lets touches through at any time. Above the words it draws two dashed cards, if font size
 * and room allow.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { colors } from '@/design-system/earlier/tokens';
import { AppHeading5, Body2 } from '@/design-system/earlier/typography';
import { useOpacityAnimation } from '@/design-system/hooks/animations';
import { Look } from '@/design-system/tokens/look';
import { useIsLargeFontSizeEnabled } from '@/design-system/typography/fontTokens';
import { useTranslate } from '@/i18n/useTranslate';

/** With the drawing the box is some 310 high. */
const ROOM_FOR_DRAWING = 330;

interface NoMoreCardsProps {
  readonly isShown: boolean;
  readonly isLarge: boolean;
  /** How high the place of the deck is. */
  readonly room: number;
}

/** Lies under the deck, which gets at least the room that these words need. */
export const NoMoreCards = ({ isShown, isLarge, room }: NoMoreCardsProps) => {
  const t = useTranslate();
  // Large letters make the words taller, so the drawing gives way to them however much room there
  // is.
  const hasLargeFont = useIsLargeFontSizeEnabled();
  const appearance = useOpacityAnimation({ trigger: isShown, duration: 600 });
  const outline = { width: isLarge ? 85 : 60, height: isLarge ? 85 : 60 };
  const texts = 'global-user:lesson.chapter.quizz.swipecards';
  // A room of 330 gets the drawing, one of 329 only the words. Touches have to pass because the
  // box is there even while it can't be seen.
  return (
    <Animated.View
      aria-hidden={!isShown}
      style={[styles.box, isLarge && styles.largeBox, { pointerEvents: 'none' }, appearance]}
    >
      {!hasLargeFont && room >= ROOM_FOR_DRAWING && (
        <View style={styles.outlines}>
          <View style={[styles.outline, outline]} />
          <View style={[styles.outline, styles.secondOutline, outline]} />
        </View>
      )}
      <AppHeading5 style={styles.centred}>{t(`${texts}.noMoreCard`)}</AppHeading5>
      <Body2 style={styles.centred}>{t(`${texts}.noMoreCardSubmit`)}</Body2>
    </Animated.View>
  );
};

/**
 * The second outline is pulled 48 over the first, so 12 of a small one or 37 of a large one stays
 * in view, and its background covers the lines beneath. Its lower margin of -14 makes up for the
 * 14 above: it hangs lower without making the row taller.
 */
const styles = StyleSheet.create({
  box: {
    width: '100%',
    minHeight: 220,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 20,
    borderWidth: 3,
    borderColor: colors.background.dark,
    borderRadius: Look.corner.card,
  },
  largeBox: { maxWidth: 390 },
  outlines: { flexDirection: 'row', paddingEnd: 12, paddingBottom: 24 },
  outline: {
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: colors.neutral.$40,
    borderRadius: Look.corner.field,
  },
  secondOutline: {
    marginStart: -48,
    marginTop: 14,
    marginBottom: -14,
    backgroundColor: colors.background.light,
  },
  centred: { textAlign: 'center' },
});
