import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { spring, timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import type { SwipeCard } from './sortedCards';

/** How far a card has to be pulled to leave the deck. */
const THRESHOLD = 20;
const CARDS_SHOWN = 3;
/** Cards that left may still be on their way, and the last one may come back. */
const CARDS_KEPT = 2;
/** How far each card looks out from under the one above it, and how much smaller it is. */
const STACK_STEP = 8;
const STACK_SHRINK = 0.05;

interface DeckCardProps {
  /** Its place in the deck: 0 is on top, below 0 it has left. */
  readonly place: number;
  /** The side to which it left. */
  readonly side: -1 | 1;
  readonly size: number;
  readonly isVertical: boolean;
  readonly isLocked: boolean;
  readonly onSwipe: (side: -1 | 1) => void;
  readonly children: ReactNode;
}

const DeckCard = ({ place, side, size, isVertical, isLocked, onSwipe, children }: DeckCardProps) => {
  const distance = 1.3 * size;
  const hasLeft = place < 0;
  const pull = useAnimationValue(hasLeft ? side * distance : 0);
  const depth = useAnimationValue(Math.max(0, place));
  const start = useRef(0);
  const pulled = useRef(0);

  useEffect(() => {
    const move = hasLeft
      ? timing(pull, {
          toValue: side * distance,
          duration: isVertical ? 350 : 300,
          useNativeDriver: canUseNativeDriver,
        })
      : spring(pull, { toValue: 0, friction: 10, tension: 60, useNativeDriver: canUseNativeDriver });
    move.start();
    return () => move.stop();
  }, [pull, hasLeft, side, distance, isVertical]);
  useEffect(() => {
    const move = spring(depth, {
      toValue: Math.max(0, place),
      friction: 10,
      tension: isVertical ? 60 : 100,
      useNativeDriver: canUseNativeDriver,
    });
    move.start();
    return () => move.stop();
  }, [depth, place, isVertical]);

  const getPlace = ({ nativeEvent }: GestureResponderEvent): number =>
    isVertical ? nativeEvent.pageY : nativeEvent.pageX;
  const release = (): void => {
    if (Math.abs(pulled.current) > THRESHOLD) onSwipe(pulled.current < 0 ? -1 : 1);
    else spring(pull, { toValue: 0, useNativeDriver: canUseNativeDriver }).start();
    pulled.current = 0;
  };
  const gestures = {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: (event: GestureResponderEvent) => {
      pull.stopAnimation();
      start.current = getPlace(event);
      // Else a phone's own list around it takes the finger over.
      return true;
    },
    onResponderMove: (event: GestureResponderEvent) => {
      pulled.current = getPlace(event) - start.current;
      pull.setValue(pulled.current);
    },
    onResponderRelease: release,
    onResponderTerminate: release,
  };

  const range = [-distance, 0, distance];
  const tilt = pull.interpolate({ inputRange: range, outputRange: ['-14deg', '0deg', '14deg'] });
  return (
    <Animated.View
      {...(place === 0 && !isLocked && gestures)}
      aria-hidden={place !== 0}
      style={[
        styles.card,
        {
          zIndex: -place,
          pointerEvents: place === 0 ? 'auto' : 'none',
          opacity: pull.interpolate({
            // Solid as long as it is under the finger: the card below must not show through.
            inputRange: [-distance, -distance / 2, distance / 2, distance],
            outputRange: [0, 1, 1, 0],
          }),
          transform: [
            isVertical ? { translateY: pull } : { translateX: pull },
            { rotate: isVertical ? '0deg' : tilt },
            // A card shrinks about its middle, which draws its lower edge up.
            { translateY: Animated.multiply(depth, STACK_STEP + (STACK_SHRINK * size) / 2) },
            {
              scale: depth.interpolate({
                inputRange: [0, CARDS_SHOWN],
                outputRange: [1, 1 - STACK_SHRINK * CARDS_SHOWN],
              }),
            },
          ],
        },
      ]}
    >
      {children}
    </Animated.View>
  );
};

interface SwipeCardDeckProps {
  readonly cards: readonly SwipeCard[];
  /** The categories of the cards that have left, in the order of the deck: 0 lies to the left or up, 1 to the right or down. */
  readonly sorted: readonly number[];
  readonly size: number;
  readonly isVertical: boolean;
  readonly isLocked: boolean;
  readonly renderCard: (card: SwipeCard) => ReactNode;
  readonly onSwipe: (category: number) => void;
}

/** A deck whose top card is pulled away to one of two sides. What is sorted decides where each card is. */
export const SwipeCardDeck = ({
  cards,
  sorted,
  size,
  isVertical,
  isLocked,
  renderCard,
  onSwipe,
}: SwipeCardDeckProps) => (
  <View style={[styles.deck, { width: size, height: size }]}>
    {cards.map((card, index) => {
      const place = index - sorted.length;
      if (place < -CARDS_KEPT || place >= CARDS_SHOWN) return null;
      return (
        <DeckCard
          key={card._id}
          place={place}
          side={sorted[index] === 0 ? -1 : 1}
          size={size}
          isVertical={isVertical}
          isLocked={isLocked}
          onSwipe={(side) => onSwipe(side < 0 ? 0 : 1)}
        >
          {renderCard(card)}
        </DeckCard>
      );
    })}
  </View>
);

const styles = StyleSheet.create({ deck: { zIndex: 0 }, card: { ...StyleSheet.absoluteFill } });
