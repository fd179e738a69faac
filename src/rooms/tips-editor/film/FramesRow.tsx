import { StyleSheet, View } from 'react-native';
import { Picture } from '@/design-system/media/Picture';
import { SECOND_WIDTH } from './strip';

/** Pictures of a film, one a second. Where one is missing its place stays free. */
export const FramesRow = ({ frames }: { readonly frames: readonly (string | undefined)[] }) => (
  <View style={styles.row}>
    {frames.map((frame, second) => (
      // A picture stands for its second.
      <View key={String(second)} style={styles.frame}>
        {frame && <Picture uri={frame} style={styles.picture} />}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: SECOND_WIDTH, overflow: 'hidden', pointerEvents: 'none' },
  frame: { width: SECOND_WIDTH, height: SECOND_WIDTH },
  picture: { width: '100%', height: '100%' },
});
