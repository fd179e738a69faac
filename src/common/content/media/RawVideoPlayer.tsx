import type { VideoViewProps } from '@/platform/video/types';
import { VideoView } from '@/platform/video/VideoView';
import { useIsUsingMedia } from './useIsUsingMedia';

/** The platform's player, for every film of the app. The rest of the app knows while it plays. */
export const RawVideoPlayer = (props: VideoViewProps) => {
  useIsUsingMedia(!props.paused);
  return <VideoView {...props} />;
};
