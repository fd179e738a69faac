/*
 * Shows one picture of a text, as a pressable link where `onFollow` is given and as an image with
 * zoom elsewhere. Both branches get the ratio from usePictureRatio, but only the link replaces a
 * missing one here, since it sizes its own box.
 */
import { Pressable, StyleSheet } from 'react-native';
import { ImageWithZoom } from '@/common/content/media/ImageWithZoom';
import { usePictureRatio } from '@/common/content/media/usePictureRatio';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { Look } from '@/design-system/tokens/look';

/**
 * Width over height of a link's box while no ratio is known: a box 320 wide is then 200 high.
 */
const USUAL_RATIO = 1.6;

interface TextPictureProps {
  readonly url: string;
  readonly description: string;
  /** Given where the picture is a link. */
  readonly onFollow?: () => void;
}

/** A picture in a text, in its own measure: the text says nothing about that. */
export const TextPicture = ({ url, description, onFollow }: TextPictureProps) => {
  const ratio = usePictureRatio(url);
  // An empty description becomes undefined, so that no empty label is passed on.
  const label = description || undefined;
  return onFollow ? (
    <Pressable
      role="link"
      aria-label={label}
      onPress={onFollow}
      style={[styles.link, { aspectRatio: ratio ?? USUAL_RATIO }]}
    >
      <CachedImage
        isContent
        url={url}
        resizeMode="contain"
        accessibilityLabel={label}
        style={styles.picture}
      />
    </Pressable>
  ) : (
    <ImageWithZoom url={url} ratio={ratio} accessibilityLabel={label} />
  );
};

const styles = StyleSheet.create({
  link: { width: '100%', overflow: 'hidden', borderRadius: Look.corner.field },
  picture: { width: '100%', height: '100%' },
});
