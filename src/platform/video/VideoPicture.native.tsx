import { VideoView } from 'expo-video';
import type { VideoPictureProps } from './types';
import type { VideoPlayer } from './videoPlayer.native';

/** The posters of films are for browsers: phones show the first picture. */
export const VideoPicture = ({
  player,
  fit = 'contain',
  accessibilityLabel,
  style,
}: VideoPictureProps<VideoPlayer>) => (
  <VideoView
    player={player.phonePlayer}
    nativeControls={false}
    contentFit={fit}
    accessibilityLabel={accessibilityLabel}
    style={style}
  />
);
