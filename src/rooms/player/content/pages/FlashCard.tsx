/*
 * Draws one card with two sides that lie on top of each other and turn together. A press or a key
 * flips isTurned, which at once decides which side takes touches and is read aloud. The effect
 * then lets a spring move the turn value towards 0 or 1, and rotation and opacity of both sides
 * are derived from that one value. The turned state lives in the component, so a card that is
 * mounted anew shows its front.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { getDesign } from '@/core/context/design/designSelectors';
import {
  type FlashCard as Card,
  getFlashCardBackImage,
  getFlashCardFrontImage,
} from '@/core/model/chapter/flashCards';
import { useAppSelector } from '@/core/store/hooks';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { spring } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { ACTION_KEYS, useKeyPress } from '@/design-system/hooks/useKeyPress';
import { RatioView } from '@/design-system/layout/RatioView';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';

interface SideProps {
  readonly text?: string;
  readonly picture?: string | null;
  readonly isBack?: boolean;
}

/** Longer ones are read, not seen at a glance. */
const LONG_TEXT = 100;

/**
 * The length of the text decides its look: 100 characters still get the headline size in bold, 101
 * get the plain text size. The picture is marked as content only where there is no text beside it.
 * The words scroll and may shrink, so a long text doesn't push the picture out of the card.
 */
const Side = ({ text = '', picture, isBack = false }: SideProps) => {
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  return (
    <View style={[styles.side, isBack && { backgroundColor: mainColor }]}>
      {picture && <CachedImage isContent={!text} url={picture} resizeMode="contain" style={styles.picture} />}
      <ScrollView style={styles.words} showsVerticalScrollIndicator={false}>
        <MDRenderNative
          text={text}
          fontSize={text.length > LONG_TEXT ? Look.type.text.fontSize : Look.type.headline.fontSize}
          alignment="center"
          hasLinks={false}
          textStyle={[text.length <= LONG_TEXT && styles.text, isBack && { color: mainColorText }]}
        />
      </ScrollView>
    </View>
  );
};

export const FlashCard = ({ card }: { readonly card: Card }) => {
  const [isTurned, setIsTurned] = useState(false);
  // Runs from 0, front, to 1, back. At 0.25 the front stands at 45 degrees and is opaque, while
  // the back stands at 225 and is transparent. At 0.5 both are seen edge-on, at 90 and 270
  // degrees, and that is where the opacities change over. At 1 the back has reached 360 degrees,
  // which faces the reader unmirrored.
  const turn = useAnimationValue(0);
  // Works from the current state, so two presses before the next render cancel each other out.
  const toggle = (): void => setIsTurned((current) => !current);
  useKeyPress(ACTION_KEYS.INTERACT, toggle);

  // The first run goes from 0 to 0 and moves nothing.
  useEffect(() => {
    const rotation = spring(turn, {
      toValue: isTurned ? 1 : 0,
      friction: 9,
      tension: 40,
      useNativeDriver: canUseNativeDriver,
    });
    rotation.start();
    // A press in mid-turn stops the running spring before the next one starts, so that two don't
    // pull at the same value. The card turns back from where it had got to.
    return () => rotation.stop();
  }, [isTurned, turn]);

  /** Half way round the one side gives way to the other. What scrolls would show through from behind. */
  const rotate = (from: string, to: string, opacities: readonly [number, number]) => ({
    opacity: turn.interpolate({
      inputRange: [0.499, 0.501],
      outputRange: [...opacities],
      extrapolate: 'clamp',
    }),
    transform: [
      { perspective: 1200 },
      { rotateY: turn.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) },
    ],
  });
  return (
    <RatioView ratio={0.85} maxWidth={420} style={styles.place}>
      <Pressable role="button" aria-pressed={isTurned} onPress={toggle} style={styles.card}>
        <Animated.View
          aria-hidden={isTurned}
          style={[styles.face, isTurned && styles.away, rotate('0deg', '180deg', [1, 0])]}
        >
          <Side text={card.frontContent?.text} picture={getFlashCardFrontImage(card)} />
        </Animated.View>
        <Animated.View
          aria-hidden={!isTurned}
          style={[styles.face, !isTurned && styles.away, rotate('180deg', '360deg', [0, 1])]}
        >
          <Side text={card.backContent?.text} picture={getFlashCardBackImage(card)} isBack />
        </Animated.View>
      </Pressable>
    </RatioView>
  );
};

const styles = StyleSheet.create({
  // The card turns, and throws a shadow.
  place: { overflow: 'visible' },
  card: { flex: 1 },
  face: { ...StyleSheet.absoluteFill, backfaceVisibility: 'hidden' },
  // Else phones give it the touches that are meant for the other side.
  away: { pointerEvents: 'none' },
  side: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 24,
    borderRadius: Tokens.radius.xl,
    backgroundColor: 'white',
    ...Tokens.shadow.medium,
  },
  picture: { width: '80%', flex: 1, minHeight: 110, maxHeight: 260 },
  words: { width: '100%', flexGrow: 0, flexShrink: 1 },
  text: { fontWeight: 'bold' },
});
