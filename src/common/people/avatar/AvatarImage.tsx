/*
 * Draws an avatar from the first source that is filled: an image address, then inline image data,
 * then an SVG drawing, with an icon on a plain box as the fallback. Style and label go along to
 * whichever is drawn. The memo compares props shallowly, so a caller that builds a new style at
 * each render gets a new drawing each time.
 */
import { memo } from 'react';
import { Image, type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { getImageUrlWithType } from '@/core/model/images';
import type { Avatar } from '@/core/model/records/organisation';
import { palette } from '@/design-system/earlier/palette';
import { UserIcon } from '@/design-system/icons/general/UserIcon';
import { SvgFromXml } from '@/design-system/media/SvgFromXml';
import { Look } from '@/design-system/tokens/look';
import { avatarPictures } from './avatarPictures';

interface AvatarImageProps {
  readonly avatar?: (Avatar & { readonly base64Image?: string }) | null;
  readonly style?: StyleProp<ImageStyle>;
  readonly accessibilityLabel?: string;
}

/** One level of the avatars, from whichever kind of picture it carries. */
export const AvatarImage = memo(({ avatar, style, accessibilityLabel }: AvatarImageProps) => {
  const url = getImageUrlWithType(avatar?.images, 'site-low-res');
  if (url) return <CachedImage url={url} style={style} accessibilityLabel={accessibilityLabel} />;

  // An empty string counts as missing here, as it does for the drawings below, and lets the next
  // source have its turn.
  const data = avatar?.base64 || avatar?.base64Image;
  if (data)
    return (
      <Image
        source={{ uri: data }}
        style={style}
        accessibilityLabel={accessibilityLabel}
        accessibilityIgnoresInvertColors
      />
    );

  // The cast changes only the type, as the drawing and its box are no images; the style itself
  // goes on unchanged.
  const boxStyle = style as StyleProp<ViewStyle>;
  // Drawings that the avatar carries win over the one kept in the app under its name.
  const drawing = avatar?.svgImage || avatar?.svgIcon || avatarPictures[avatar?.name ?? ''];
  return (
    <SvgFromXml
      xml={drawing}
      style={boxStyle}
      accessibilityLabel={accessibilityLabel}
      fallback={
        <View
          role={accessibilityLabel ? 'img' : undefined}
          aria-label={accessibilityLabel}
          style={[boxStyle, styles.placeholder]}
        >
          <UserIcon size={64} weight="fill" color={palette.darkGrey200} style={styles.mark} />
        </View>
      }
    />
  );
});

const styles = StyleSheet.create({
  placeholder: { alignItems: 'center', justifyContent: 'center', backgroundColor: Look.color.softLine },
  mark: { maxWidth: '60%', maxHeight: '60%' },
});
