import { StyleSheet, Text, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';
import { findCueIndex, parseSubtitles } from './subtitles';

interface SubtitleViewerProps {
  /** In WebVTT. */
  readonly subtitles: string;
  /** Seconds from the start of the film. */
  readonly time: number;
  /** The controls show: the words make room for them. */
  readonly isAmongControls: boolean;
}

/** What is being said, over the bottom of a film, or over its top while the controls show. */
export const SubtitleViewer = ({ subtitles, time, isAmongControls }: SubtitleViewerProps) => {
  const cues = parseSubtitles(subtitles);
  const cue = cues[findCueIndex(cues, time)];
  if (!cue) return null;
  return (
    <View style={[styles.layer, isAmongControls && styles.amongControls]}>
      <Text
        maxFontSizeMultiplier={isAmongControls ? BAR_MAX_FONT_MULTIPLIER : undefined}
        style={[styles.text, isAmongControls && styles.small]}
      >
        {cue.text}
      </Text>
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
  // Beside the sound button, and above those in the middle, also in the film of a small phone.
  amongControls: { justifyContent: 'flex-start', paddingTop: 6, paddingEnd: 56 },
  text: {
    paddingVertical: 2,
    paddingHorizontal: 6,
    ...Look.type.text,
    textAlign: 'center',
    color: 'white',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  small: { ...Look.type.hint, paddingVertical: 0 },
});
