/*
 * Shows a dialog with up to three rows: take a picture from the library, take one with the camera,
 * or remove the present one. A press on one of the first two runs a pick function, and the image
 * it resolves with goes through one shared step that hands it to the caller and then closes the
 * dialog. Where the platform has no pick function for the camera, local state replaces the dialog
 * with the app's own camera screen, which ends in that same step. The rows are built once and
 * wrapped in a bottom sheet or, in large windows, in a modal with a title.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { CameraIcon } from '@/design-system/icons/general/CameraIcon';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { TvlImageIcon } from '@/design-system/icons/product/TvlImageIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { CameraModal } from './CameraModal';
import { pickFromCamera, pickFromLibrary } from './pickPicture';
import type { ChosenImage, PickPicture, PictureOptions } from './pictureTypes';

interface ImageChooserModalProps {
  /** Shown in large windows. */
  readonly title?: string;
  readonly pictureOptions: PictureOptions;
  readonly disableCamera?: boolean;
  readonly disableLibrary?: boolean;
  readonly disablePictureRemoval?: boolean;
  readonly onChoose: (image: ChosenImage) => void;
  /**
   * Called after a choice, after a removal and when the dialog is dismissed, so it does not tell
   * the caller which of these happened.
   */
  readonly onClose: () => void;
  readonly onRemovePicture?: () => void;
}

interface RowProps {
  /**
   * Starts with a capital because JSX takes a lower-case tag for a built-in element and not for a
   * component held in a variable.
   */
  readonly Icon: IconComponent;
  readonly label: string;
  readonly onPress: () => void;
}

const Row = ({ Icon, label, onPress }: RowProps) => (
  <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
    <Icon size={24} color={Look.color.text} />
    <Text style={styles.label}>{label}</Text>
  </Pressable>
);

/** Asks where a picture shall come from. */
export const ImageChooserModal = ({
  title,
  pictureOptions,
  disableCamera = false,
  disableLibrary = false,
  disablePictureRemoval = false,
  onChoose,
  onClose,
  onRemovePicture,
}: ImageChooserModalProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  const [isCameraOpen, setIsCameraOpen] = useState(false);
  // Stands below the hooks because React needs the same hooks to run on every render. With both
  // sources disabled nothing is drawn, the removal row included.
  if (disableCamera && disableLibrary) return null;

  // The image is handed over before the dialog closes, so the caller has it by the time onClose
  // runs.
  const choose = (image: ChosenImage): void => {
    onChoose(image);
    onClose();
  };
  // A null image means that the user backed out: nothing is called and the rows stay open for
  // another try. The failure handler is the second argument of then, so it answers for the pick
  // alone and not for an error thrown inside choose. Comparing the function itself tells a library
  // failure, which gets its own text, from a camera failure.
  const pickWith = (pick: PickPicture): void => {
    pick(pictureOptions).then(
      (image) => image && choose(image),
      () =>
        defaultErrorToast(
          pick === pickFromLibrary ? { text: t('global-user:imageChooser.unreadable') } : undefined,
        ),
    );
  };
  // Takes the place of the rows instead of lying over them. Closing the camera only resets the
  // state and so leads back to the rows, while a chosen picture also calls the caller's onClose.
  if (isCameraOpen)
    return (
      <CameraModal pictureOptions={pictureOptions} onChoose={choose} onClose={() => setIsCameraOpen(false)} />
    );

  const rows = (
    <DialogContent style={styles.rows}>
      {!disableLibrary && (
        <Row
          Icon={TvlImageIcon}
          label={t('global-user:imageChooser.library')}
          onPress={() => pickWith(pickFromLibrary)}
        />
      )}
      {!disableCamera && (
        <Row
          Icon={CameraIcon}
          label={t('global-user:imageChooser.camera')}
          onPress={() => (pickFromCamera ? pickWith(pickFromCamera) : setIsCameraOpen(true))}
        />
      )}
      {!disablePictureRemoval && (
        <Row
          Icon={TrashIcon}
          label={t('global-user:imageChooser.remove')}
          onPress={() => {
            onRemovePicture?.();
            onClose();
          }}
        />
      )}
    </DialogContent>
  );
  if (!isLarge)
    return (
      <AppBottomSheet enableDynamicSizing onClose={onClose}>
        {rows}
      </AppBottomSheet>
    );
  return (
    <AppModal isVisible onClose={onClose} style={styles.modal}>
      <View style={styles.head}>
        <Text role="heading" numberOfLines={1} style={[styles.title, { color: mainColor }]}>
          {title}
        </Text>
        <Pressable role="button" aria-label={t('global-user:close')} onPress={onClose} style={styles.close}>
          <XIcon size={20} color={Look.color.text} />
        </Pressable>
      </View>
      {rows}
    </AppModal>
  );
};

const styles = StyleSheet.create({
  modal: { maxWidth: 420, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1, marginStart: 16, ...Look.type.text, fontWeight: 'bold' },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  rows: { paddingVertical: 8 },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 16,
    borderRadius: Look.corner.chip,
  },
  pressed: { backgroundColor: Look.color.softLine },
  label: { flex: 1, ...Look.type.text, color: Look.color.text },
});
