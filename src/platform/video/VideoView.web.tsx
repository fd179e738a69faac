import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useFileAddress } from '@/platform/ownFiles/ownFiles';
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
  textTracks = [],
  poster,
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
  const video = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({
    seek: (time) => {
      if (video.current) video.current.currentTime = time;
    },
  }));

  const notStarted = useEffectEvent((error: Error) => {
    // Many browsers start no film before the user has pressed something.
    if (error.name === 'NotAllowedError') onPlaybackStateChanged?.({ isPlaying: false });
    // A pause that follows at once ends the attempt to play, which is no failure.
    else if (error.name !== 'AbortError') onError?.(error);
  });
  useEffect(() => {
    if (paused) video.current?.pause();
    else video.current?.play().catch((error: Error) => notStarted(error));
  }, [paused]);

  const report = useEffectEvent(() => {
    const { current } = video;
    if (current && !current.paused) onProgress?.({ currentTime: current.currentTime });
  });
  useEffect(() => {
    const timer = setInterval(() => report(), progressUpdateInterval);
    return () => clearInterval(timer);
  }, [progressUpdateInterval]);

  return (
    <video
      ref={video}
      src={useFileAddress(source.uri)}
      muted={muted}
      controls={controls}
      poster={poster}
      playsInline
      preload="metadata"
      crossOrigin={textTracks.length ? 'anonymous' : undefined}
      aria-label={accessibilityLabel}
      onLoadStart={onLoadStart}
      onLoadedMetadata={({ currentTarget: { duration, videoWidth, videoHeight } }) =>
        onLoad?.({ duration, naturalSize: { width: videoWidth, height: videoHeight } })
      }
      onSeeked={({ currentTarget }) => onProgress?.({ currentTime: currentTarget.currentTime })}
      onWaiting={() => onBuffer?.({ isBuffering: true })}
      onPlaying={() => onBuffer?.({ isBuffering: false })}
      onPlay={() => onPlaybackStateChanged?.({ isPlaying: true })}
      onPause={() => onPlaybackStateChanged?.({ isPlaying: false })}
      onEnded={onEnd}
      onError={({ currentTarget }) => onError?.(currentTarget.error)}
      style={{ ...(StyleSheet.flatten(style) as CSSProperties), objectFit: resizeMode }}
    >
      {textTracks.map(({ title, language, uri }) => (
        <track key={uri} kind="subtitles" src={uri} srcLang={language} label={title} />
      ))}
    </video>
  );
};
