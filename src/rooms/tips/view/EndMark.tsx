/*
 * Plays a short decoration on mounting, hidden from screen readers: a disc grows, the check
 * follows after 250 ms and the sparks after 350 ms.
 */
import { StyleSheet, View } from 'react-native';
import * as Animatable from '@/common/page/animatable';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { Look } from '@/design-system/tokens/look';

/**
 * Degrees, 45 apart. A ray is 160 high with its spark at the top and turns about its centre, so
 * sparks end 80 from the middle, clear of the disc's radius of 50. At 90 the spark sits on the
 * right.
 */
const RAYS = [0, 45, 90, 135, 180, 225, 270, 315];

/** A tip has been seen to its end. */
export const EndMark = () => (
  <View aria-hidden style={styles.frame}>
    {RAYS.map((angle) => (
      <View key={angle} style={[styles.ray, { transform: [{ rotate: `${angle}deg` }] }]}>
        <Animatable.View animation="fadeInUp" delay={350} duration={700} style={styles.spark} />
      </View>
    ))}
    <Animatable.View animation="zoomIn" duration={500} style={styles.disc}>
      <Animatable.View animation="zoomIn" delay={250} duration={450}>
        <CheckIcon size={56} color="white" />
      </Animatable.View>
    </Animatable.View>
  </View>
);

const styles = StyleSheet.create({
  frame: { width: 210, height: 165, alignItems: 'center', justifyContent: 'center' },
  ray: { position: 'absolute', height: 160, alignItems: 'center' },
  spark: { width: 5, height: 16, borderRadius: Look.corner.round, backgroundColor: Look.color.brand },
  disc: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
    backgroundColor: Look.kind.cyan,
  },
});
