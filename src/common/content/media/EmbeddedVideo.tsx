import { StyleSheet } from 'react-native';
import { WebFrame } from '@/platform/webFrame/WebFrame';

export type VideoService = 'youtube' | 'vimeo';

interface Embedding {
  readonly getAddress: (id: string) => string;
  /** Asks the player to tell how it goes on. */
  readonly greeting: string;
  readonly hasEnded: (message: Readonly<Record<string, unknown>>) => boolean;
}

const ENDED = 0;

const getPlayerState = (info: unknown): unknown =>
  typeof info === 'object' && info ? (info as { readonly playerState?: unknown }).playerState : info;

const EMBEDDINGS: Readonly<Record<VideoService, Embedding>> = {
  youtube: {
    getAddress: (id) => `https://www.youtube-nocookie.com/embed/${id}?enablejsapi=1&playsinline=1&rel=0`,
    greeting: JSON.stringify({ event: 'listening', id: 1, channel: 'widget' }),
    hasEnded: ({ info }) => getPlayerState(info) === ENDED,
  },
  vimeo: {
    getAddress: (id) => `https://player.vimeo.com/video/${id}?playsinline=1`,
    greeting: JSON.stringify({ method: 'addEventListener', value: 'ended' }),
    hasEnded: ({ event }) => event === 'ended',
  },
};

const read = (message: unknown): Readonly<Record<string, unknown>> => {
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
  const { getAddress, greeting, hasEnded } = EMBEDDINGS[service];
  return (
    <WebFrame
      uri={getAddress(encodeURIComponent(videoId))}
      title={title}
      greeting={greeting}
      onMessage={(message) => {
        if (hasEnded(read(message))) onEnd();
      }}
      style={styles.player}
    />
  );
};

const styles = StyleSheet.create({ player: { width: '100%', height: '100%' } });
