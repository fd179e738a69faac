/*
 * Lays out the scene of a battle in a square that fits the measured space. The state decides what
 * is in the middle: crossed swords before and during the start, the result at the end. The players
 * join once the state is no longer idle, and confetti is added on top for a victory.
 */
import { StyleSheet, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { highContrastColorCalc } from '@/design-system/design/colorRules';
import { useLayout } from '@/design-system/hooks/useLayout';
import { AnimatedPulse } from '@/design-system/ripple/AnimatedPulse';
import { Look } from '@/design-system/tokens/look';
import { AnimatedMovingUser, type Player } from './AnimatedMovingUser';
import { BattleResult } from './BattleResult';
import { CrossedSwords } from './CrossedSwords';
import { VictoryConfetti } from './VictoryConfetti';

interface PulseWithUsersProps {
  /** Nobody to play against yet, somebody is, or the battle is played. */
  readonly state: 'idle' | 'starting' | 'ending';
  readonly user?: Player;
  readonly userPoints?: number;
  readonly opponent?: Player;
  readonly opponentPoints?: number;
  readonly didUserWin?: boolean;
  readonly label?: string;
}

/**
 * Upper limit for the square: a box of 1200 by 900 gets 560, one of 400 by 700 gets 400.
 */
const LARGEST = 560;

/** The two players of a battle, around a pulse in the organisation's colour. */
export const PulseWithUsers = ({
  state,
  user,
  userPoints,
  opponent,
  opponentPoints,
  didUserWin = false,
  label = '',
}: PulseWithUsersProps) => {
  const { layout, onLayout } = useLayout();
  const isLarge = useAppSelector(isLargeScreen);
  // The pulse and the drawings need a colour, so the text colour steps in where no main colour is
  // set.
  const main = useAppSelector(getMainColor) ?? Look.color.text;
  const colors = { main, dark: highContrastColorCalc(main, 0.1), light: highContrastColorCalc(main, 0.9) };
  // While a measure is 0 the scene is not mounted. The entrances run on mount, so they start when
  // the size is known.
  const side = Math.min(layout.width, layout.height, LARGEST);
  // The state is the key of the swords: going from idle to starting mounts them anew, and they
  // swing again, in a square of 400 at 120 instead of 200.
  return (
    <View onLayout={onLayout} style={styles.box}>
      {side > 0 && (
        <View style={{ width: side, height: side }}>
          <AnimatedPulse mainColor={main} />
          <View style={styles.middle}>
            {state === 'ending' ? (
              <BattleResult label={label} size={isLarge ? 220 : 120} colors={colors} isLarge={isLarge} />
            ) : (
              <CrossedSwords key={state} size={side * (state === 'idle' ? 0.5 : 0.3)} colors={colors} />
            )}
          </View>
          {state !== 'idle' && user && <AnimatedMovingUser side="left" player={user} points={userPoints} />}
          {state !== 'idle' && opponent && (
            <AnimatedMovingUser side="right" player={opponent} points={opponentPoints} />
          )}
          {state === 'ending' && didUserWin && <VictoryConfetti size={side} />}
        </View>
      )}
    </View>
  );
};

/**
 * The minimum height leaves room for a scene where the parent gives the box no height.
 */
const styles = StyleSheet.create({
  box: { flex: 1, alignSelf: 'stretch', minHeight: 240, alignItems: 'center', justifyContent: 'center' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
