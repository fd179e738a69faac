/*
 * Shows a film of a video service in a web page and keeps up with its player through messages.
 * What differs between the services lies in EMBEDDINGS; the component itself only knows phases. A
 * message passes through read and getPhase, and the phase then sets isPlaying or calls onEnd or
 * onLost. A page that has loaded but stays silent is greeted again each second, and after 15
 * seconds it counts as lost, or as waiting if there is no line.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { useLineReturn } from '@/common/page/useLineReturn';
import { WebPage } from '@/common/page/WebPage';
import type { Ms } from '@/core/model/records/common';
import { hasLine } from '@/core/store/request/line';
import { Look } from '@/design-system/tokens/look';
import type { WebFrameHandle } from '@/platform/webFrame/types';
import { useIsSeen } from './useIsSeen';
import { useVoice } from './useVoice';

export type VideoService = 'youtube' | 'vimeo';

type Message = Readonly<Record<string, unknown>>;

/** Absent where a message is about something else. */
type Phase = 'playing' | 'paused' | 'ended' | 'failed' | undefined;

interface Embedding {
  readonly getAddress: (id: string) => string;
  /** Asks the player to tell how it goes on. */
  readonly greeting: readonly string[];
  readonly getPhase: (message: Message) => Phase;
  readonly pause: string;
}

/**
 * States that are not listed give undefined, which leaves isPlaying as it was.
 */
const YOUTUBE_PHASES: Readonly<Record<string, Phase>> = { 0: 'ended', 1: 'playing', 2: 'paused' };
const VIMEO_PHASES: Readonly<Record<string, Phase>> = {
  play: 'playing',
  pause: 'paused',
  ended: 'ended',
  error: 'failed',
};

/**
 * A state comes either inside an info object or as the bare info of onStateChange. Other events
 * carry bare numbers too: onPlaybackRateChange with info 1 means a speed, and must not be read as
 * playing.
 */
const getPlayerState = ({ event, info }: Message): unknown => {
  if (typeof info === 'object' && info) return (info as { readonly playerState?: unknown }).playerState;
  return event === 'onStateChange' ? info : undefined;
};

const EMBEDDINGS: Readonly<Record<VideoService, Embedding>> = {
  youtube: {
    getAddress: (id) => `https://www.youtube-nocookie.com/embed/${id}?enablejsapi=1&playsinline=1&rel=0`,
    greeting: [JSON.stringify({ event: 'listening', id: 1, channel: 'widget' })],
    getPhase: (message) =>
      message.event === 'onError' ? 'failed' : YOUTUBE_PHASES[String(getPlayerState(message))],
    pause: JSON.stringify({ event: 'command', func: 'pauseVideo' }),
  },
  vimeo: {
    getAddress: (id) => `https://player.vimeo.com/video/${id}?playsinline=1`,
    greeting: Object.keys(VIMEO_PHASES).map((value) => JSON.stringify({ method: 'addEventListener', value })),
    // The greeting subscribes to the very keys of VIMEO_PHASES, so a new entry there is both asked
    // for and understood. An event that is not among them, such as playProgress, has no phase.
    getPhase: ({ event }) => VIMEO_PHASES[String(event)],
    pause: JSON.stringify({ method: 'pause' }),
  },
};

/**
 * Takes text or a ready object and does not throw: broken JSON, null and bare values become an
 * empty message, which has no phase.
 */
const read = (message: unknown): Message => {
  try {
    const content = typeof message === 'string' ? JSON.parse(message) : message;
    return typeof content === 'object' && content ? content : {};
  } catch {
    return {};
  }
};

/** A player that has not said a word by then has nothing to play. */
const PATIENCE: Ms = 15_000;
/** A question that came before the player was there is asked again. */
const PAUSE: Ms = 1000;

interface EmbeddedVideoProps {
  readonly service: VideoService;
  readonly videoId: string;
  readonly title: string;
  readonly onEnd: () => void;
  /** It was removed, or may not be shown here. */
  readonly onLost?: () => void;
}

/** A film that lies with a video service, in that service's own player. */
export const EmbeddedVideo = ({ service, videoId, title, onEnd, onLost }: EmbeddedVideoProps) => {
  const { getAddress, greeting, getPhase, pause } = EMBEDDINGS[service];
  const frame = useRef<WebFrameHandle>(null);
  const [isPlaying, setIsPlaying] = useState(false);
  const [isSilent, setIsSilent] = useState(true);
  const [hasLoaded, setHasLoaded] = useState(false);
  // Looks the frame up when it is called, so it does nothing while no player is mounted.
  const stop = (): void => frame.current?.say(pause);
  useVoice(isPlaying, stop);
  const isSeen = useIsSeen();
  // As an effect event it need not be a dependency, so the pause is sent when isSeen changes and
  // not after each render.
  const stopUnseen = useEffectEvent(stop);
  useEffect(() => {
    if (!isSeen) stopUnseen();
  }, [isSeen]);

  // The page around the player is there without a line, too.
  const [isWaitingForLine, setIsWaitingForLine] = useState(false);
  // hasLoaded must go back to false. Otherwise isAwaited would stay true, its effect would not run
  // again, and the new page would get no time limit of its own.
  const openAnew = (): void => {
    setHasLoaded(false);
    setIsWaitingForLine(false);
  };
  useLineReturn(isWaitingForLine, openAnew);

  const ask = useEffectEvent(() => {
    for (const words of greeting) frame.current?.say(words);
  });
  // Silence with a line means that the film is gone. Without one it says nothing about the film,
  // so onLost is not called.
  const giveUp = useEffectEvent((isLineThere: boolean) => {
    if (isLineThere) onLost?.();
    else setIsWaitingForLine(true);
  });
  // Holds from the load to the first message of whatever kind. isSilent does not become true
  // again, so a player that has once spoken is not given up for silence.
  const isAwaited = hasLoaded && isSilent;
  useEffect(() => {
    if (!isAwaited) return undefined;
    const asking = setInterval(() => ask(), PAUSE);
    // clearTimeout cannot stop a callback that already waits for hasLine. This flag keeps its late
    // answer from giving up a player that has spoken meanwhile, or one that is unmounted.
    let isOver = false;
    const waiting = setTimeout(async () => {
      const isLineThere = await hasLine();
      if (!isOver) giveUp(isLineThere);
    }, PATIENCE);
    return () => {
      isOver = true;
      clearInterval(asking);
      clearTimeout(waiting);
    };
  }, [isAwaited]);
  if (isWaitingForLine)
    return (
      <View style={styles.ground}>
        <LoadFailure isOffline onRetry={openAnew} />
      </View>
    );
  return (
    <View style={styles.ground}>
      <WebPage
        ref={frame}
        uri={getAddress(encodeURIComponent(videoId))}
        title={title}
        greeting={greeting}
        onLoad={() => {
          setHasLoaded(true);
          // A page that loads again starts with a player at rest, and the old one can no longer
          // report that it stopped.
          setIsPlaying(false);
        }}
        onMessage={(message) => {
          setIsSilent(false);
          // For example, the text {"event":"infoDelivery","info":{"playerState":1}} is parsed,
          // gives state 1 and so "playing". State 0 gives "ended", which clears isPlaying and
          // calls onEnd.
          const phase = getPhase(read(message));
          if (phase) setIsPlaying(phase === 'playing');
          if (phase === 'ended') onEnd();
          if (phase === 'failed') onLost?.();
        }}
        style={styles.player}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  // What is said where there is no line can be read on it.
  ground: { width: '100%', height: '100%', backgroundColor: Look.color.surface },
  player: { width: '100%', height: '100%' },
});
