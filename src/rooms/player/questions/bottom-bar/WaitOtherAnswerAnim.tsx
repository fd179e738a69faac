/*
 * Tells a participant that the others are still answering, with a line of text beside two rings
 * that turn against each other. One looping value from 0 to 1 drives both rings from mounting to
 * unmounting.
 */
import { useEffect } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import type { Design } from '@/core/model/records/organisation';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * Milliseconds for one full turn.
 */
const TURN = 1170;

/** In a live session: the answer is given, those of the others are not. */
export const WaitOtherAnswerAnim = ({ design }: { readonly design: Design }) => {
  const t = useTranslate();
  const progress = useAnimationValue(0);
  useEffect(() => {
    // Each round starts again from 0. Since 0deg and 360deg look the same, the jump can't be seen,
    // and the linear easing keeps the rings from slowing down where two rounds meet.
    const turning = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: TURN,
        easing: Easing.linear,
        useNativeDriver: canUseNativeDriver,
      }),
    );
    turning.start();
    // A loop has no end of its own, so it has to be stopped here.
    return () => turning.stop();
  }, [progress]);
  // Both rings read the same progress: at 0.25 the outer one stands at 90deg and the inner one at
  // 270deg.
  const turn = (outputRange: [string, string]) => ({
    transform: [{ rotate: progress.interpolate({ inputRange: [0, 1], outputRange }) }],
  });
  const text = t('global-user:liveWaitingForOtherParticipantsToAnswer');
  return (
    <View accessible role="alert" aria-label={text} style={styles.row}>
      <View style={[styles.disc, { backgroundColor: design.mainColor }]}>
        <Animated.View style={[styles.ring, styles.outerRing, turn(['0deg', '360deg'])]} />
        <Animated.View style={[styles.ring, styles.innerRing, turn(['360deg', '0deg'])]} />
      </View>
      <Text style={[styles.text, { color: design.mainColor }]}>{text}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: 'white',
  },
  disc: {
    width: 30,
    height: 30,
    borderRadius: Look.corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // A ring with a gap, which shows that it turns.
  ring: { position: 'absolute', borderWidth: 2, borderColor: Look.color.page, borderTopColor: 'transparent' },
  outerRing: { width: 22, height: 22, borderRadius: Look.corner.round },
  innerRing: { width: 12, height: 12, borderRadius: Look.corner.round },
  text: { flexShrink: 1, ...Look.type.hint, fontWeight: 'bold' },
});
