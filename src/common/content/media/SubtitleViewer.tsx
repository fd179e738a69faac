import { StyleSheet, Text, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import { findCueIndex, parseSubtitles } from './subtitles';

interface SubtitleViewerProps {
  /** In WebVTT. */
  readonly subtitles: string;
  /** Seconds from the start of the film. */
  readonly time: number;
}

/** What is being said, over the bottom of a film. Browsers draw subtitles themselves. */
export const SubtitleViewer = ({ subtitles, time }: SubtitleViewerProps) => {
  const cues = parseSubtitles(subtitles);
  const cue = cues[findCueIndex(cues, time)];
  if (!cue) return null;
  return (
    <View style={styles.layer}>
      <Text style={styles.text}>{cue.text}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    padding: 12,
    pointerEvents: 'none',
  },
  text: {
    paddingVertical: 2,
    paddingHorizontal: 6,
    ...Look.type.text,
    textAlign: 'center',
    color: 'white',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
});
