import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const LARGEST = 560;

/** Holds a film, square and as large as its place allows: its controls are never out of view. */
export const FilmStage = ({ children }: { readonly children: ReactNode }) => {
  const [side, setSide] = useState(0);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setSide(Math.min(layout.width, layout.height, LARGEST))}
      style={styles.stage}
    >
      {side > 0 && <View style={{ width: side }}>{children}</View>}
    </View>
  );
};

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'black' },
});
