/*
 * Stands for the organisation on a sign-in page: a picture, then the design's baseline as the
 * page's heading, then its message. All three are read from the store, so a caller gives nothing
 * but the text colour and the size. A part without a value is left out, and with none of them an
 * empty zone remains. In a low window the picture and the message go, and the baseline stays.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getLoginConfig, getWebAppLogo } from '@/core/context/appParamsSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { getImageSource, type Logo } from './LoginLogo';
import { useIsLowWindow } from './useWindowRoom';

interface BrandHeaderProps {
  readonly color: string;
  /** Beside the form there is room for a greeting; above it for a name. */
  readonly isLarge?: boolean;
}

/** The organisation's name and message, with the build's own picture where it has given no logo. */
export const BrandHeader = ({ color, isLarge = false }: BrandHeaderProps) => {
  const { baseline, message } = useAppSelector(getDesign);
  const companyLogo = useAppSelector(getWebAppLogo);
  // The cast narrows the configured value to an address or a bundled picture, the two forms that
  // getImageSource tells apart.
  const loginPicture = useAppSelector(getLoginConfig)?.logo as Logo | undefined;
  // A company logo in the store rules out the login picture, and it isn't drawn here either: the
  // page that wants to show it renders it for itself.
  const picture = companyLogo ? undefined : loginPicture;
  const isLow = useIsLowWindow();
  return (
    <View style={[isLarge ? styles.largeZone : styles.zone, isLow && styles.lowZone]}>
      {picture && !isLow ? (
        <Image
          source={getImageSource(picture)}
          resizeMode="contain"
          accessibilityIgnoresInvertColors
          style={isLarge ? styles.largePicture : styles.picture}
        />
      ) : null}
      {baseline ? (
        <Body
          type="regular-2"
          role="heading"
          aria-level={1}
          style={[styles.name, isLarge && styles.largeName, { color }]}
        >
          {baseline}
        </Body>
      ) : null}
      {message && !isLow ? (
        <Body type="regular-2" style={[styles.message, isLarge && styles.largeMessage, { color }]}>
          {message}
        </Body>
      ) : null}
    </View>
  );
};

/**
 * Later entries win in the style arrays: lowZone follows zone and brings its least height from 129
 * down to 56, and the large text styles override the plain ones, such as the message's centring.
 */
const styles = StyleSheet.create({
  zone: {
    minHeight: 129,
    paddingVertical: 12,
    paddingHorizontal: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  lowZone: { minHeight: 56, paddingVertical: 0 },
  picture: { width: 56, height: 56, marginBottom: 4 },
  largePicture: { width: 96, height: 96, marginBottom: 8 },
  largeZone: { gap: 8 },
  name: { ...Look.type.display, fontWeight: '800', letterSpacing: 1 },
  largeName: Look.type.board,
  message: { ...Look.type.text, textAlign: 'center' },
  largeMessage: { ...Look.type.headline, textAlign: 'left' },
});
