/*
 * Plays the video of a tip with the player's own controls. It is paused whenever the tip is not in
 * focus, so that of several mounted tips only the focused one runs.
 */
import { StyleSheet, View } from 'react-native';
import type { Tip } from '@/model/records/tips';
import { getTipTitle, getTipVideoUrl } from '@/model/tip/getters';
import { RawVideoPlayer } from '@/player/media/RawVideoPlayer';

interface TipVideoContentProps {
  readonly tip: Tip;
  readonly isFocused: boolean;
  readonly onEnd: () => void;
  readonly onPlay: () => void;
}

/** The film of a tip. */
export const TipVideoContent = ({ tip, isFocused, onEnd }: TipVideoContentProps) => (
  <View style={styles.film}>
    <RawVideoPlayer
      controls
      source={{ uri: getTipVideoUrl(tip) }}
      paused={!isFocused}
      accessibilityLabel={getTipTitle(tip)}
      onEnd={onEnd}
      style={styles.player}
    />
  </View>
);

/**
 * The box is square whatever the film's proportions, and has its height before the film is loaded.
 */
const styles = StyleSheet.create({
  film: { width: '100%', aspectRatio: 1, backgroundColor: 'black' },
  player: { width: '100%', height: '100%' },
});
