import { StyleSheet, Text, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import { findCueIndex, parseSubtitles } from './subtitles';

interface SubtitleViewerProps {
  /** In WebVTT. */
  readonly subtitles: string;
  /** Seconds from the start of the film. */
  readonly time: number;
  /** Controls lie over the edge of the film. */
  readonly isRaised?: boolean;
}

/** What is being said, over the bottom of a film. */
export const SubtitleViewer = ({ subtitles, time, isRaised = false }: SubtitleViewerProps) => {
  const cues = parseSubtitles(subtitles);
  const cue = cues[findCueIndex(cues, time)];
  if (!cue) return null;
  return (
    <View style={[styles.layer, isRaised && styles.raised]}>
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
  raised: { paddingBottom: 76 },
  text: {
    paddingVertical: 2,
    paddingHorizontal: 6,
    ...Look.type.text,
    textAlign: 'center',
    color: 'white',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
});
