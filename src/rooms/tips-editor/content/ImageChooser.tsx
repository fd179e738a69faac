/*
 * Lets an author pick a format and a picture for a tip. The picture lives in the store, as the
 * tip's `icons`, while the format and the question about changing it are local state. Without a
 * picture, a press on a format applies at once; with one, it waits in `nextFormat` until the
 * warning is confirmed. A chosen picture is first kept as an own file and only then written into
 * the tip.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChosenImage } from '@/common/content/picture-choice/pictureTypes';
import { getMainColor } from '@/core/context/design/designSelectors';
import { editNotion } from '@/core/learner-api/tips-writing/editTipActions';
import { getTipCoverImageRatio, getTipCoverImageUrl } from '@/core/model/tip/getters';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { EditableTip } from '@/core/store/state/tips';
import { Chip } from '@/design-system/forms/Chip';
import { FormLabel } from '@/design-system/forms/FormLabel';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { AppWarningModal } from '@/design-system/modals/AppConfirmModal';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { keepOwnFile } from '@/platform/ownFiles/ownFiles';
import { useIsFileElsewhere } from '../stack/useIsFileElsewhere';
import { ImageChooserInput } from './ImageChooserInput';
import { getImageFormat, IMAGE_FORMATS, type ImageFormat } from './imageFormats';

/** The picture of a tip, cut to the format that its author wants. */
export const ImageChooser = ({ tip }: { readonly tip: EditableTip }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const imageUrl = getTipCoverImageUrl(tip);
  const isElsewhere = useIsFileElsewhere(tip);
  // Read from the tip once, at the first render; from then on only the chips change it. Chips are
  // compared with it by identity, so it has to be an entry of `IMAGE_FORMATS` itself, not a copy.
  const [format, setFormat] = useState(() => getImageFormat(getTipCoverImageRatio(tip)));
  /** It would remove the picture: its author is asked first. */
  const [nextFormat, setNextFormat] = useState<ImageFormat>();

  const remove = () => dispatch(editNotion(tip.cid, { icons: undefined }));
  // Handles its own failures and so does not reject, which matters because `onChoose` is typed to
  // return nothing and its callers need not wait for it.
  const choose = async ({ path, mime, width, height }: ChosenImage): Promise<void> => {
    try {
      // Has to end before the tip changes: if the file cannot be kept, the tip still has its
      // former picture.
      const localUrl = await keepOwnFile(path, mime);
      // A format without a ratio takes that of the picture: 1600 by 1200 gives about 1.33.
      const ratio = format.ratio ?? width / height;
      dispatch(editNotion(tip.cid, { icons: [{ type: 'original', url: '', localUrl, ratio }] }));
    } catch (error) {
      captureException(error);
      defaultErrorToast();
    }
  };
  return (
    <View style={styles.chooser}>
      <FormLabel label={t('global-user:tipsEdit.image.chooseRatio')} />
      <View style={styles.formats}>
        {IMAGE_FORMATS.map((one) => (
          <Chip
            key={one.format}
            variant="client"
            color={mainColor}
            isSelected={one === format}
            IconLeft={one === format ? CheckIcon : undefined}
            onPress={() => (imageUrl ? setNextFormat(one) : setFormat(one))}
          >
            {t(`global-user:tipsEdit.image.${one.label}`)}
          </Chip>
        ))}
      </View>
      <ImageChooserInput
        imageUrl={imageUrl}
        isElsewhere={isElsewhere}
        imageRatio={getTipCoverImageRatio(tip)}
        format={format}
        onChoose={choose}
        onRemove={remove}
      />
      <AppWarningModal
        isVisible={Boolean(nextFormat)}
        title={t('global-user:tipsEdit.image.resetImageTitle')}
        description={t('global-user:tipsEdit.image.resetImageDescription')}
        onConfirm={() => {
          // The present picture was made for the old format, so it goes before the new one
          // applies. After that the frame is empty and the author chooses again.
          remove();
          if (nextFormat) setFormat(nextFormat);
          // Also closes the warning, whose visibility hangs on this value.
          setNextFormat(undefined);
        }}
        onClose={() => setNextFormat(undefined)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  chooser: { gap: 8 },
  formats: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
});
