/*
 * Asks for the camera that faces the user once the dialog is mounted, plays its stream in a video
 * element and hands a cropped still of it to onChoose. The effect owns the stream: it starts it,
 * and its cleanup stops the tracks. The button stays disabled until the video has loaded data,
 * because before that it has no picture and no size to crop from.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { FloatingIconButton } from '@/design-system/buttons/FloatingIconButton';
import { CameraIcon } from '@/design-system/icons/general/CameraIcon';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import type { CameraModalProps } from './cameraTypes';
import { cropPicture } from './cropPicture';

/** Shows what the camera sees, and keeps one picture of it. */
export const CameraModal = ({ pictureOptions, onChoose, onClose }: CameraModalProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const video = useRef<HTMLVideoElement>(null);
  // Lets the effect below close the dialog without depending on onClose: with a dependency, a new
  // function from the parent would stop the camera and ask for it again.
  const close = useRef(onClose);
  const [hasPicture, setHasPicture] = useState(false);

  useEffect(() => {
    let stream: MediaStream | undefined;
    // The user may close the dialog while the browser still asks for permission. This tells the
    // pending start that nobody is there any more.
    let isOpen = true;
    const stop = (): void => {
      for (const track of stream?.getTracks() ?? []) track.stop();
    };
    const start = async (): Promise<void> => {
      stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'user' } });
      // The cleanup has already run by then and found no stream to stop. Without this second stop
      // the camera would stay on after the dialog is gone.
      if (!isOpen) stop();
      else if (video.current) video.current.srcObject = stream;
    };
    // Where the browser offers no mediaDevices, as on a page without a secure context, the access
    // throws inside the async function and ends up here as well.
    start().catch(() => {
      // No camera, or the user didn't allow it.
      if (!isOpen) return;
      defaultErrorToast();
      close.current();
    });
    return () => {
      isOpen = false;
      stop();
    };
  }, []);

  const takePicture = (): void => {
    if (!video.current) return;
    try {
      // The size of the stream itself, not of the element on the page: a stream of 1280 by 720
      // gives these numbers however narrow the dialog is.
      const { videoWidth: width, videoHeight: height } = video.current;
      onChoose(cropPicture({ drawing: video.current, width, height }, pictureOptions));
    } catch (error) {
      captureException(error);
    }
  };
  return (
    <AppModal
      isVisible
      onClose={onClose}
      overlayAccessibilityLabel={t('global-user:closeModal')}
      style={styles.modal}
    >
      <DialogContent style={styles.content}>
        <video
          ref={video}
          autoPlay
          playsInline
          muted
          onLoadedData={() => setHasPicture(true)}
          style={{
            width: '100%',
            aspectRatio: pictureOptions.width / pictureOptions.height,
            objectFit: 'cover',
            borderRadius: Look.corner.field,
            backgroundColor: Look.color.text,
          }}
        />
        <View style={styles.foot}>
          <FloatingIconButton
            Icon={CameraIcon}
            iconColor={mainColorText}
            btnColor={mainColor}
            aria-label={t('global-user:imageChooser.camera')}
            disabled={!hasPicture}
            onPress={takePicture}
          />
          <Text style={styles.help}>{t('global-user:profile.picture.webHelp')}</Text>
        </View>
      </DialogContent>
    </AppModal>
  );
};

const styles = StyleSheet.create({
  modal: { maxWidth: 420 },
  content: { padding: 20 },
  foot: { alignItems: 'center', gap: 12, paddingTop: 16 },
  help: { ...Look.type.hint, textAlign: 'center', color: Look.color.hint },
});
