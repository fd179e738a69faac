import { useEventListener } from 'expo';
import { VideoView as PlatformVideoView, useVideoPlayer } from 'expo-video';
import { useEffect, useImperativeHandle } from 'react';
import { getFileAddress } from '@/platform/ownFiles/ownFiles';
import type { VideoViewProps } from './types';

const USUAL_INTERVAL = 250;

export const VideoView = ({
  ref,
  source,
  paused = false,
  muted = false,
  resizeMode = 'contain',
  controls = false,
  progressUpdateInterval = USUAL_INTERVAL,
  accessibilityLabel,
  style,
  onLoadStart,
  onLoad,
  onProgress,
  onBuffer,
  onPlaybackStateChanged,
  onEnd,
  onError,
}: VideoViewProps) => {
  const player = useVideoPlayer(getFileAddress(source.uri), (created) => {
    created.keepScreenOnWhilePlaying = true;
  });

  useImperativeHandle(ref, () => ({
    seek: (time) => {
      player.currentTime = time;
    },
  }));
  useEffect(() => {
    player.muted = muted;
    player.timeUpdateEventInterval = progressUpdateInterval / 1000;
  }, [player, muted, progressUpdateInterval]);
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);

  useEventListener(player, 'sourceLoad', ({ duration, availableVideoTracks: [track] }) =>
    onLoad?.({ duration, naturalSize: track?.size ?? { width: 0, height: 0 } }),
  );
  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'loading') onLoadStart?.();
    if (status === 'error') onError?.(error);
    onBuffer?.({ isBuffering: status === 'loading' });
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => onProgress?.({ currentTime }));
  useEventListener(player, 'playingChange', ({ isPlaying }) => onPlaybackStateChanged?.({ isPlaying }));
  useEventListener(player, 'playToEnd', () => onEnd?.());

  return (
    <PlatformVideoView
      player={player}
      nativeControls={controls}
      contentFit={resizeMode}
      accessibilityLabel={accessibilityLabel}
      style={style}
    />
  );
};
