/*
 * Shows either an empty frame that opens the choice of a picture, or the present picture with
 * buttons to swap and remove it. Where a camera can be used, the choice goes through a modal;
 * elsewhere the library opens directly. Both ways get the same size options, worked out from the
 * format, and end in `onChoose`. The picture itself belongs to the parent: only whether the modal
 * is open is kept here.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ImageChooserModal } from '@/common/content/picture-choice/ImageChooserModal';
import { pickFromCamera, pickFromLibrary } from '@/common/content/picture-choice/pickPicture';
import type { ChosenImage } from '@/common/content/picture-choice/pictureTypes';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { SwapIcon } from '@/design-system/icons/general/SwapIcon';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { UploadSimpleIcon } from '@/design-system/icons/general/UploadSimpleIcon';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { FileElsewhere } from './FileElsewhere';
import type { ImageFormat } from './imageFormats';

interface ImageChooserInputProps {
  /**
   * Decides between the two faces: without it there is the empty frame and no buttons, even if
   * `isElsewhere` is set.
   */
  readonly imageUrl: string | null;
  /** Only another device can show it. */
  readonly isElsewhere?: boolean;
  /**
   * Shapes the frame while there is a picture. If it is missing or 0, the format's ratio is used,
   * and a square if there is none either.
   */
  readonly imageRatio?: number;
  readonly format: ImageFormat;
  readonly onChoose: (image: ChosenImage) => void;
  readonly onRemove: () => void;
}

/**
 * The height asked for in every format; the width follows from the ratio.
 */
const HEIGHT = 1200;

/** The frame for a picture, or the picture with what can be done to it. */
export const ImageChooserInput = ({
  imageUrl,
  isElsewhere = false,
  imageRatio,
  format: { ratio, tag },
  onChoose,
  onRemove,
}: ImageChooserInputProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const [isChoosing, setIsChoosing] = useState(false);
  // A ratio of 1.5 asks for 1800 by 1200. A format without a ratio asks for 1200 by 1200 and sets
  // `keepsRatio`, so that the square is not taken as a shape to cut to.
  const options = { width: HEIGHT * (ratio ?? 1), height: HEIGHT, keepsRatio: !ratio };

  // The frame of a picture fits it.
  const frameRatio = (imageUrl && imageRatio) || (ratio ?? 1);

  // Serves the empty frame and the swap button alike. A pick that ends without a picture changes
  // nothing. The error handler is the second argument of `then`, so it answers for a failed pick
  // only, not for an error thrown in `onChoose`.
  const open = (): void => {
    // A browser's own dialog knows all the places where pictures are.
    if (pickFromCamera) setIsChoosing(true);
    else
      pickFromLibrary(options).then(
        (image) => image && onChoose(image),
        () => defaultErrorToast({ text: t('global-user:imageChooser.unreadable') }),
      );
  };
  // Used only where `imageUrl` is set, so the empty value that this can have without a URL is not
  // drawn.
  const picture = isElsewhere ? (
    <FileElsewhere />
  ) : (
    imageUrl && <CachedImage url={imageUrl} resizeMode="contain" style={styles.image} />
  );
  // The width grows with the ratio, which keeps the height at half the row's width: ratio 1 takes
  // 50%, 1.5 takes 75%. From 2 on the width stops at 100% and the frame gets lower instead: at 2.5
  // its height is 40% of the row's width.
  return (
    <View style={styles.row}>
      <View style={[styles.frame, { width: `${Math.min(100, 50 * frameRatio)}%`, aspectRatio: frameRatio }]}>
        {imageUrl ? (
          picture
        ) : (
          <Pressable
            role="button"
            onPress={open}
            style={({ pressed }) => [styles.empty, { borderColor: mainColor }, pressed && styles.pressed]}
          >
            <UploadSimpleIcon size={28} color={mainColor} />
            <Text style={[styles.add, { color: mainColor }]}>{t('global-user:imageChooser.addImage')}</Text>
          </Pressable>
        )}
        {tag && <Text style={styles.tag}>{tag}</Text>}
      </View>
      {imageUrl && (
        <View style={styles.actions}>
          <APPIconButtonDWQ
            variant="primary-default"
            size="medium"
            color={mainColor}
            Icon={SwapIcon}
            accessibilityLabel={t('global-user:imageChooser.addImage')}
            onPress={open}
          />
          <APPIconButtonDWQ
            variant="primary-danger"
            size="medium"
            Icon={TrashIcon}
            accessibilityLabel={t('global-user:delete')}
            onPress={onRemove}
          />
        </View>
      )}
      {isChoosing && (
        <ImageChooserModal
          title={t('global-user:imageChooser.addImage')}
          pictureOptions={options}
          disablePictureRemoval={!imageUrl}
          onChoose={onChoose}
          onRemovePicture={onRemove}
          onClose={() => setIsChoosing(false)}
        />
      )}
    </View>
  );
};

/**
 * The actions are placed against the row, not the frame: the frame can be narrower than the row
 * and cuts off what overflows. The tag lies inside the frame, at its opposite corner.
 * `FileElsewhere` keeps 72 free at its end for these buttons, so a change to their size or place
 * concerns it too.
 */
const styles = StyleSheet.create({
  row: { width: '100%' },
  frame: { overflow: 'hidden', borderRadius: Look.corner.field, backgroundColor: 'white' },
  image: { width: '100%', height: '100%' },
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: Look.corner.field,
  },
  pressed: { opacity: 0.6 },
  add: { ...Look.type.text, fontWeight: '600' },
  tag: {
    position: 'absolute',
    top: 8,
    start: 8,
    paddingHorizontal: 8,
    borderRadius: Look.corner.field,
    overflow: 'hidden',
    ...Look.type.fact,
    fontWeight: '600',
    color: Look.color.text,
    backgroundColor: Look.color.softLine,
  },
  actions: { position: 'absolute', top: 8, end: 8, gap: 8 },
});
