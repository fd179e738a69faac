import { useIsScreenInFront } from '@/common/page/screenInFront';
import { createSoundPlayer } from '@/platform/sound/soundPlayer';
import { getWholeFile } from './mediaParts';
import { type MediaEvents, useMedia } from './useMedia';

interface SoundOptions extends MediaEvents {
  readonly id: string;
  readonly url: string;
  readonly title: string;
  readonly isActive: boolean;
}

/** A sound is heard in the dark too, but not below another screen, where nobody could stop it. */
export const useSound = ({ id, url, isActive, ...options }: SoundOptions) => {
  const isScreenInFront = useIsScreenInFront();
  return useMedia({
    ...options,
    id,
    createPlayer: createSoundPlayer,
    getParts: (duration) => getWholeFile(url, duration),
    isInFront: isActive && isScreenInFront,
  });
};
