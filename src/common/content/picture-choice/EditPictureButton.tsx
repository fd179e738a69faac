/*
 * Shows a small button that opens a chooser for the user's picture, and carries out what is chosen
 * there. A new picture and a removal take the same path: a thunk is dispatched, its observable
 * subscribed to, and the button is busy until that completes or fails. The profile only decides
 * whether removing is offered.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Observable } from 'rxjs';
import { getDesign } from '@/core/context/design/designSelectors';
import type { ProfileData } from '@/core/model/records/profiles';
import { getUserProfilePicture } from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { FloatingIconButton } from '@/design-system/buttons/FloatingIconButton';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { changePicture, removePicture } from './changePicture';
import { ImageChooserModal } from './ImageChooserModal';

interface EditPictureButtonProps {
  readonly profile?: ProfileData;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Equal sides, so the picture is a square: 800 / 800 gives a ratio of 1.
 */
const PICTURE = { width: 800, height: 800 };

export const EditPictureButton = ({ profile, style }: EditPictureButtonProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const [isOpen, setIsOpen] = useState(false);
  // Kept apart from isOpen, since the change may go on after the chooser has closed: the button
  // then shows the progress.
  const [isBusy, setIsBusy] = useState(false);

  // Whatever the thunk emits is ignored and only its end counts, so one that emits nothing still
  // ends the busy state, and one that emits several values brings a single toast. Completion and
  // error exclude each other, which is why both have to reset isBusy.
  const change = (thunk: Thunk<Observable<unknown>>): void => {
    setIsBusy(true);
    dispatch(thunk).subscribe({
      complete: () => {
        setIsBusy(false);
        defaultSuccessToast({ text: t('global-user:profile.picture.pictureHasBeenUpdated') });
      },
      error: () => {
        setIsBusy(false);
        defaultErrorToast();
      },
    });
  };
  return (
    <View style={style}>
      <FloatingIconButton
        small
        Icon={isBusy ? undefined : PencilSimpleIcon}
        iconSize={20}
        iconColor={mainColorText}
        btnColor={mainColor}
        disabled={isBusy}
        aria-label={t('global-user:profile.picture.edit')}
        onPress={() => setIsOpen(true)}
      />
      {isBusy && (
        <View style={styles.busy}>
          <ActivityIndicator color={mainColorText} />
        </View>
      )}
      {isOpen && (
        <ImageChooserModal
          title={t('global-user:profile.picture.edit')}
          pictureOptions={PICTURE}
          disablePictureRemoval={!getUserProfilePicture(profile)}
          onChoose={(image) => change(changePicture(image))}
          onRemovePicture={() => change(removePicture())}
          onClose={() => setIsOpen(false)}
        />
      )}
    </View>
  );
};

/**
 * The spinner lies over the whole button, whose icon is left out meanwhile, and lets touches
 * through to what is below.
 */
const styles = StyleSheet.create({
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
