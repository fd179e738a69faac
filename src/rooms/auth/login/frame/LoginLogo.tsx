/*
 * Shows a logo centred in a zone of fixed height, at full or small size. The other frames also
 * take the Logo type and its conversion to an image source from here.
 */
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

/** An address, or a picture that the build holds. */
export type Logo = string | ImageSourcePropType;

/**
 * A string becomes a remote source with that address; a bundled picture is passed on as it is.
 */
export const getImageSource = (image: Logo): ImageSourcePropType =>
  typeof image === 'string' ? { uri: image } : image;

interface LoginLogoProps {
  readonly logo?: Logo;
  readonly logoStyle?: StyleProp<ViewStyle>;
  readonly logoImageStyle?: StyleProp<ImageStyle>;
  /**
   * Counts only with smallSize, and replaces the built-in small measures instead of adding to
   * them.
   */
  readonly smallLogo?: StyleProp<ImageStyle>;
  readonly smallLogoWrapper?: StyleProp<ViewStyle>;
  readonly smallSize?: boolean;
}

export const LoginLogo = ({
  logo,
  logoStyle,
  logoImageStyle,
  smallLogo = styles.smallImage,
  smallLogoWrapper = styles.smallZone,
  smallSize = false,
}: LoginLogoProps) => (
  <View style={[styles.zone, smallSize && smallLogoWrapper, logoStyle]}>
    {logo ? (
      <Image
        source={getImageSource(logo)}
        resizeMode="contain"
        accessibilityIgnoresInvertColors
        style={[styles.image, smallSize && smallLogo, logoImageStyle]}
      />
    ) : null}
  </View>
);

/**
 * Small halves the image, from 250 by 80 to 125 by 40, and lowers the zone from 129 to 60. The
 * caller's logoStyle and logoImageStyle come later and win over both sizes.
 */
const styles = StyleSheet.create({
  zone: {
    width: '100%',
    height: 129,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  smallZone: { height: 60 },
  image: { width: 250, height: 80 },
  smallImage: { width: 125, height: 40 },
});
