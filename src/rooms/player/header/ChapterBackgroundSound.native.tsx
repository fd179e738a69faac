import { useIsFocused } from '@react-navigation/native';
import { useAudioPlayer } from 'expo-audio';
import { useEffect } from 'react';
import { isAppActive, isUsingMedia } from '@/core/context/appContextSelectors';
import { getChapterBackgroundSoundUrl } from '@/core/model/chapter/rules';
import type { Chapter } from '@/core/model/records/lessons';
import { useAppSelector } from '@/core/store/hooks';

const Sound = ({ url }: { readonly url: string }) => {
  const player = useAudioPlayer({ uri: url });
  const isFocused = useIsFocused();
  const isActive = useAppSelector(isAppActive);
  const isSilent = useAppSelector(isUsingMedia);
  const isHeard = isFocused && isActive && !isSilent;
  useEffect(() => {
    if (isHeard) player.play();
    else player.pause();
  }, [player, isHeard]);
  return null;
};

/** Plays behind a chapter, and is silent while a page of it makes sound. */
export const ChapterBackgroundSound = ({ chapter }: { readonly chapter?: Chapter }) => {
  const url = getChapterBackgroundSoundUrl(chapter);
  return url ? <Sound url={url} /> : null;
};
