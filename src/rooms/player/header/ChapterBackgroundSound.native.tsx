import { useIsFocused } from '@react-navigation/native';
import { useAudioPlayer } from 'expo-audio';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { isAppActive, isUsingMedia } from '@/core/context/appContextSelectors';
import { getChapterBackgroundSoundUrl } from '@/core/model/chapter/rules';
import type { Chapter } from '@/core/model/records/lessons';
import { useAppSelector } from '@/core/store/hooks';
import { SpeakerHighIcon } from '@/design-system/icons/general/SpeakerHighIcon';
import { SpeakerNoneIcon } from '@/design-system/icons/general/SpeakerNoneIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

const Sound = ({ url }: { readonly url: string }) => {
  const t = useTranslate();
  const player = useAudioPlayer({ uri: url });
  const isFocused = useIsFocused();
  const isActive = useAppSelector(isAppActive);
  const isSilent = useAppSelector(isUsingMedia);
  const [isOff, setIsOff] = useState(false);
  const isHeard = isFocused && isActive && !isSilent && !isOff;
  useEffect(() => {
    if (isHeard) player.play();
    else player.pause();
  }, [player, isHeard]);
  const Icon = isOff ? SpeakerNoneIcon : SpeakerHighIcon;
  return (
    <Pressable role="button" onPress={() => setIsOff(!isOff)} style={styles.button}>
      <Icon size={20} color={Look.color.hint} />
      <Text style={styles.text}>
        {t(`global-user:accessibility.button.videoTurn${isOff ? 'On' : 'Off'}Sound`)}
      </Text>
    </Pressable>
  );
};

/**
 * Plays behind a chapter, and is silent while a page of it makes sound. Whoever has the screen read aloud can turn it
 * off.
 */
export const ChapterBackgroundSound = ({ chapter }: { readonly chapter?: Chapter }) => {
  const url = getChapterBackgroundSoundUrl(chapter);
  return url ? <Sound url={url} /> : null;
};

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
  },
  text: { ...Look.type.hint, color: Look.color.hint },
});
