import { ActivityIndicator, StyleSheet, View } from 'react-native';

interface BootLoaderProps {
  readonly loaderColor?: string;
  readonly bgColor?: string;
}

/** Fills the screen while the app starts. */
export const BootLoader = ({ loaderColor = '#00b1d0', bgColor = '#ffffff' }: BootLoaderProps) => (
  <View style={[styles.page, { backgroundColor: bgColor }]}>
    <ActivityIndicator color={loaderColor} size={60} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
