/*
 * Centres a large spinner on a plain background. A colour left undefined falls back to the
 * design's own, so a caller may pass on an optional setting unchecked.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';

interface BootLoaderProps {
  readonly loaderColor?: string;
  readonly bgColor?: string;
}

/** Fills the screen while the app starts. */
export const BootLoader = ({
  loaderColor = Look.color.brand,
  bgColor = Look.color.surface,
}: BootLoaderProps) => (
  <View style={[styles.page, { backgroundColor: bgColor }]}>
    <ActivityIndicator color={loaderColor} size="large" />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
