import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoHandle {
  /** Seconds from the start. */
  readonly seek: (time: number) => void;
}

export interface VideoTextTrack {
  readonly title: string;
  readonly language: string;
  /** Address of subtitles in WebVTT. */
  readonly uri: string;
}

/** The platform's own player. Times are seconds. */
export interface VideoViewProps {
  readonly ref?: Ref<VideoHandle>;
  readonly source: { readonly uri: string };
  readonly paused?: boolean;
  readonly muted?: boolean;
  readonly resizeMode?: 'contain' | 'cover';
  /** Shows the platform's own controls. */
  readonly controls?: boolean;
  /** Milliseconds between two reports of the progress. */
  readonly progressUpdateInterval?: number;
  readonly textTracks?: readonly VideoTextTrack[];
  readonly poster?: string;
  readonly accessibilityLabel?: string;
  readonly style?: StyleProp<ViewStyle>;
  readonly onLoadStart?: () => void;
  readonly onLoad?: (video: {
    readonly duration: number;
    readonly naturalSize: { readonly width: number; readonly height: number };
  }) => void;
  readonly onProgress?: (progress: { readonly currentTime: number }) => void;
  readonly onBuffer?: (state: { readonly isBuffering: boolean }) => void;
  /** Started or stopped, by the app or with the platform's controls. */
  readonly onPlaybackStateChanged?: (state: { readonly isPlaying: boolean }) => void;
  readonly onEnd?: () => void;
  readonly onError?: (error: unknown) => void;
}
