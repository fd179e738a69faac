/*
 * Lets the author choose or swap the film of a tip in the browser. A press opens the file dialog,
 * readFilm measures the file and takes a still, keepOwnFile stores both, and one edit writes film,
 * timeline and cover into the tip. The component's own state is just the busy flag: which film it
 * shows follows from the tip it is given.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { getMainColor } from '@/design-system/design/designSelectors';
import { SwapIcon } from '@/design-system/icons/general/SwapIcon';
import { UploadSimpleIcon } from '@/design-system/icons/general/UploadSimpleIcon';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { getTipTitle, getTipVideoMetaData } from '@/model/tip/getters';
import { createOneTimelinePartPerAsset, createTipAsset, withTipVideo } from '@/model/tip/tipVideo';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { keepOwnFile, useFileAddress } from '@/platform/ownFiles/ownFiles';
import { RawVideoPlayer } from '@/player/media/RawVideoPlayer';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { editTip } from '../editTipActions';
import { readFilm } from './readFilm';
import { StepNotice } from './StepNotice';
import type { VideoChooserProps } from './videoChooserTypes';

/**
 * Turns the file dialog into a promise, with undefined for a cancelled choice. Where a browser
 * sends no cancel event, the promise stays open; that blocks nothing, because choose sets its busy
 * flag only once it has a file.
 */
const askForFilm = (): Promise<File | undefined> =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    // This is a hint to the dialog, and another kind of file can still be picked. readFilm then
    // fails, and choose shows the error toast.
    input.accept = 'video/*';
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    // Browsers open the dialog only in answer to a user's action, so nothing slow may be awaited
    // between the press and this call. The input works without being part of the page.
    input.click();
  });

const Film = ({ address, title }: { readonly address: string; readonly title: string }) => {
  // Nothing is drawn while there is no address to play. The address is also the key of the player,
  // so a swapped film gets a fresh player instead of the position of the old one.
  const uri = useFileAddress(address);
  return uri ? (
    <RawVideoPlayer
      key={uri}
      controls
      paused
      source={{ uri }}
      accessibilityLabel={title}
      style={styles.film}
    />
  ) : null;
};

/** The film of a tip is a file that its author has. It goes out by itself, also when there is no line now. */
export const VideoChooser = ({ tip }: VideoChooserProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const [isBusy, setIsBusy] = useState(false);
  // Only the first asset is shown. A tip without video data gives an empty list and so no asset.
  const [asset] = getTipVideoMetaData(tip)?.assets ?? [];
  // The author's own file goes before the uploaded one, so the film can be seen before its upload
  // is done.
  const address = asset?.localUrl ?? asset?.url;

  const choose = async (): Promise<void> => {
    const file = await askForFilm();
    // A closed dialog leaves the tip and the busy flag as they were.
    if (!file) return;
    setIsBusy(true);
    try {
      const { duration, ratio, still } = await readFilm(file);
      // The duration and the ratio come from readFilm, so a file that the browser can't play fails
      // here before anything is stored.
      const film = createTipAsset({ localUrl: await keepOwnFile(file, file.type), duration, ratio });
      const coverImageUrl = await keepOwnFile(still, 'image/jpeg');
      const videoMetaData = {
        assets: [film],
        timeline: createOneTimelinePartPerAsset([film]),
        overlays: [],
      };
      // The edit comes after every step that can fail on the file, so a failure leaves the former
      // film in the tip. The change is worked out from current and not from the tip of the props,
      // which may be outdated after the awaits. The new video data has one timeline part for the
      // film and no overlays.
      dispatch(
        editTip(tip.cid, (current) => ({
          // Now there is something to keep.
          ...(current.notion?.video ? current : { ...current, status: 'draft' }),
          notion: withTipVideo(current, { value: '', coverImageUrl, videoMetaData }).notion,
        })),
      );
    } catch (error) {
      captureException(error);
      defaultErrorToast();
    }
    // Reached after success and failure alike, since the catch throws nothing on. Without it the
    // button would stay disabled after an error.
    setIsBusy(false);
  };
  // One text for two places: the visible label of the empty frame and the accessible name of the
  // swap button, which shows just an icon.
  const add = t('global-user:tipsEdit.webVideo.addVideo');
  return (
    <View style={styles.chooser}>
      <StepNotice text={t('global-user:tipsEdit.webVideo.addVideoText')} />
      <View style={styles.frame}>
        {address ? (
          <>
            <Film address={address} title={getTipTitle(tip)} />
            <View style={styles.swap}>
              <APPIconButtonDWQ
                variant="primary-default"
                size="medium"
                color={mainColor}
                Icon={SwapIcon}
                accessibilityLabel={add}
                isDisabled={isBusy}
                onPress={choose}
              />
            </View>
          </>
        ) : (
          <Pressable
            role="button"
            disabled={isBusy}
            onPress={choose}
            style={({ pressed }) => [styles.empty, { borderColor: mainColor }, pressed && styles.pressed]}
          >
            {isBusy ? (
              <ActivityIndicator color={mainColor} />
            ) : (
              <UploadSimpleIcon size={28} color={mainColor} />
            )}
            <Text style={[styles.add, { color: mainColor }]}>{add}</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
};

/**
 * The frame is a square that clips its content, so the film gets the round corners too. The swap
 * button floats over the film, and "end" puts it on the left in a right-to-left layout.
 */
const styles = StyleSheet.create({
  chooser: { gap: 16 },
  frame: { width: '70%', alignSelf: 'center', aspectRatio: 1, overflow: 'hidden', borderRadius: 14 },
  film: { width: '100%', height: '100%', backgroundColor: 'black' },
  swap: { position: 'absolute', top: 8, end: 8 },
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: 14,
    backgroundColor: 'white',
  },
  pressed: { opacity: 0.6 },
  add: { fontSize: 15, lineHeight: 20, fontWeight: '600' },
});
