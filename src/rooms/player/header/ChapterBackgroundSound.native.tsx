/*
 * Turns a chapter's sound address into a player with a switch. Sound gathers from the screen and
 * the store whether it may be heard, and useIsLasting holds back a yes by REST but passes on a no
 * at once. useMedia takes that answer as isInFront and gives back isPlaying and togglePlayPause,
 * which drive the icon, the label and the press.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { getWholeFile } from '@/common/content/media/mediaParts';
import { useMedia } from '@/common/content/media/useMedia';
import { useIsScreenInFront } from '@/common/page/screenInFront';
import { isAppActive, isUsingMedia } from '@/core/context/appContextSelectors';
import { getChapterBackgroundSoundUrl } from '@/core/model/chapter/rules';
import type { Ms } from '@/core/model/records/common';
import type { Chapter } from '@/core/model/records/lessons';
import { useAppSelector } from '@/core/store/hooks';
import { SpeakerHighIcon } from '@/design-system/icons/general/SpeakerHighIcon';
import { SpeakerNoneIcon } from '@/design-system/icons/general/SpeakerNoneIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { createSoundPlayer } from '@/platform/sound/soundPlayer';

/** What comes back with the app, or follows on what has ended, starts first: phones take the sound from whoever was before. */
const REST: Ms = 500;

/**
 * True once isSo has held for REST without a break.
 */
const useIsLasting = (isSo: boolean): boolean => {
  const [hasLasted, setHasLasted] = useState(false);
  useEffect(() => {
    if (!isSo) return undefined;
    const timer = setTimeout(() => setHasLasted(true), REST);
    return () => {
      // Runs when isSo changes: 300 ms of true followed by false leave nothing behind, and the
      // next true waits its full 500 ms.
      clearTimeout(timer);
      setHasLasted(false);
    };
  }, [isSo]);
  // The cleanup resets hasLasted only after a render in which isSo is already false. Testing isSo
  // here too makes the answer false in that same render.
  return isSo && hasLasted;
};

const Sound = ({ url }: { readonly url: string }) => {
  const t = useTranslate();
  const isScreenInFront = useIsScreenInFront();
  const isActive = useAppSelector(isAppActive);
  const isSilent = useAppSelector(isUsingMedia);
  const sound = useMedia({
    id: url,
    createPlayer: createSoundPlayer,
    getParts: (duration) => getWholeFile(url, duration),
    autoplay: true,
    isInFront: useIsLasting(isScreenInFront && isActive && !isSilent),
    isBehind: true,
  });
  // The label names what a press would do, so a sound that is not playing offers to turn it on.
  const isOff = !sound.isPlaying;
  const Icon = isOff ? SpeakerNoneIcon : SpeakerHighIcon;
  return (
    <Pressable role="button" onPress={sound.togglePlayPause} style={styles.button}>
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
  // A component of its own, because hooks cannot be skipped: without an address no player is set
  // up.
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
