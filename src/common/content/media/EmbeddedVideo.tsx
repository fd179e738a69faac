import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { WebFrame } from '@/platform/webFrame/WebFrame';
import { useIsUsingMedia } from './useIsUsingMedia';

export type VideoService = 'youtube' | 'vimeo';

type Message = Readonly<Record<string, unknown>>;

/** Absent where a message is about something else. */
type Phase = 'playing' | 'paused' | 'ended' | undefined;

interface Embedding {
  readonly getAddress: (id: string) => string;
  /** Asks the player to tell how it goes on. */
  readonly greeting: readonly string[];
  readonly getPhase: (message: Message) => Phase;
}

const YOUTUBE_PHASES: Readonly<Record<string, Phase>> = { 0: 'ended', 1: 'playing', 2: 'paused' };
const VIMEO_PHASES: Readonly<Record<string, Phase>> = { play: 'playing', pause: 'paused', ended: 'ended' };

const getPlayerState = ({ event, info }: Message): unknown => {
  if (typeof info === 'object' && info) return (info as { readonly playerState?: unknown }).playerState;
  return event === 'onStateChange' ? info : undefined;
};

const EMBEDDINGS: Readonly<Record<VideoService, Embedding>> = {
  youtube: {
    getAddress: (id) => `https://www.youtube-nocookie.com/embed/${id}?enablejsapi=1&playsinline=1&rel=0`,
    greeting: [JSON.stringify({ event: 'listening', id: 1, channel: 'widget' })],
    getPhase: (message) => YOUTUBE_PHASES[String(getPlayerState(message))],
  },
  vimeo: {
    getAddress: (id) => `https://player.vimeo.com/video/${id}?playsinline=1`,
    greeting: Object.keys(VIMEO_PHASES).map((value) => JSON.stringify({ method: 'addEventListener', value })),
    getPhase: ({ event }) => VIMEO_PHASES[String(event)],
  },
};

const read = (message: unknown): Message => {
  try {
    const content = typeof message === 'string' ? JSON.parse(message) : message;
    return typeof content === 'object' && content ? content : {};
  } catch {
    return {};
  }
};

interface EmbeddedVideoProps {
  readonly service: VideoService;
  readonly videoId: string;
  readonly title: string;
  readonly onEnd: () => void;
}

/** A film that lies with a video service, in that service's own player. */
export const EmbeddedVideo = ({ service, videoId, title, onEnd }: EmbeddedVideoProps) => {
  const { getAddress, greeting, getPhase } = EMBEDDINGS[service];
  const [isPlaying, setIsPlaying] = useState(false);
  useIsUsingMedia(isPlaying);
  return (
    <WebFrame
      uri={getAddress(encodeURIComponent(videoId))}
      title={title}
      greeting={greeting}
      onMessage={(message) => {
        const phase = getPhase(read(message));
        if (phase) setIsPlaying(phase === 'playing');
        if (phase === 'ended') onEnd();
      }}
      style={styles.player}
    />
  );
};

const styles = StyleSheet.create({ player: { width: '100%', height: '100%' } });
