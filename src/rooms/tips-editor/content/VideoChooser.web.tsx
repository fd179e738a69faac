import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { goToEditTipsHome } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getTipVideo } from '@/core/model/tip/getters';
import { getTipAssets } from '@/core/model/tip/timeline';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { SwapIcon } from '@/design-system/icons/general/SwapIcon';
import { UploadSimpleIcon } from '@/design-system/icons/general/UploadSimpleIcon';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { pickFilm } from '@/platform/films/films';
import { TipsVideoPlayer } from '@/rooms/tips/film/TipsVideoPlayer';
import { replaceFilm } from '../film/addFilms';
import { askBefore } from '../film/editFilm';
import { useIsFileElsewhere } from '../stack/useIsFileElsewhere';
import { FileElsewhere } from './FileElsewhere';
import { StepNotice } from './StepNotice';
import type { VideoChooserProps } from './videoChooserTypes';

/** The film of a tip is a file that its author has. It goes out by itself, also when there is no line now. */
export const VideoChooser = ({ tip }: VideoChooserProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isElsewhere = useIsFileElsewhere(tip);
  // Covers the picking as well as the replacing, so a second press cannot start another round in
  // between. In the empty frame it also turns the upload icon into a spinner.
  const [isBusy, setIsBusy] = useState(false);

  // Handles its own failures and does not throw them on. That is why the buttons and the
  // confirmation can call it without a catch of their own.
  const choose = async (): Promise<void> => {
    setIsBusy(true);
    try {
      const film = await pickFilm();
      // When no film comes back, nothing is dispatched and the tip stays as it was. The await
      // matters: a rejection of replaceFilm then lands in the catch below, and the buttons stay
      // blocked until the film is in place.
      if (film) await dispatch(replaceFilm(tip.cid, film));
    } catch (error) {
      // A failed pick and a failed replacement end alike: the error is reported, and the author
      // sees the general error toast.
      captureException(error);
      defaultErrorToast();
    }
    // Reached after success, after a pick without a film and after a failure, because the catch
    // swallows the error. Otherwise the buttons would stay blocked.
    setIsBusy(false);
  };
  // A tip video that has a value is replaced without a question. In the other case the author is
  // warned first, and the picker opens only from onConfirm.
  const replace = (): void => {
    if (getTipVideo(tip)?.value !== undefined) void choose();
    // What was cut and put together goes with it.
    else
      dispatch(
        askBefore({
          text: t('global-user:tipsEdit.assets.deleteWarning'),
          confirmBtnText: t('global-user:delete'),
          onConfirm: choose,
        }),
      );
  };
  // Used twice: as the visible text of the empty frame, and as the spoken label of the swap
  // button, which shows just an icon.
  const add = t('global-user:tipsEdit.webVideo.addVideo');
  return (
    <View style={styles.chooser}>
      <StepNotice text={t('global-user:tipsEdit.webVideo.addVideoText')} />
      <View style={styles.frame}>
        {getTipAssets(tip).length ? (
          <>
            {isElsewhere ? <FileElsewhere /> : <TipsVideoPlayer tip={tip} />}
            <View style={styles.actions}>
              <APPIconButtonDWQ
                variant="primary-default"
                size="medium"
                color={mainColor}
                Icon={PencilSimpleIcon}
                accessibilityLabel={t('global-user:tipsEdit.timeline.headerTitle')}
                isDisabled={isBusy}
                onPress={() => dispatch(goToEditTipsHome(tip.cid))}
              />
              <APPIconButtonDWQ
                variant="primary-default"
                size="medium"
                color={mainColor}
                Icon={SwapIcon}
                accessibilityLabel={add}
                isDisabled={isBusy}
                onPress={replace}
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
 * The frame is a square of 70 percent of the width and clips what it holds. The actions lie over
 * the film and take no room from it; "start" puts them at the side where reading begins.
 */
const styles = StyleSheet.create({
  chooser: { gap: 16 },
  frame: {
    width: '70%',
    alignSelf: 'center',
    aspectRatio: 1,
    overflow: 'hidden',
    borderRadius: Look.corner.field,
  },
  actions: { position: 'absolute', top: 8, start: 8, flexDirection: 'row', gap: 8 },
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
  },
  pressed: { opacity: 0.6 },
  add: { ...Look.type.text, fontWeight: '600' },
});
