import { isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface ZStackProps {
  readonly children?: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}

/** Lays its children over the first one, which gives the size. An empty first place still counts as the first. */
export const ZStack = ({ children, style }: ZStackProps) => {
  const [base, ...layers] = Array.isArray(children) ? (children as readonly ReactNode[]) : [children];
  return (
    <View style={[styles.stack, style]}>
      {base}
      {layers.map((layer, index) => (
        <View key={(isValidElement(layer) && layer.key) || index} style={styles.layer}>
          {layer}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  stack: { alignItems: 'center', justifyContent: 'center' },
  layer: { position: 'absolute' },
});
