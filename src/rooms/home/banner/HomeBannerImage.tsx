import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { getHomeBannerUrl } from '@/core/context/configuration/homeConfig';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import Svg, { Path } from '@/design-system/icons/vector';
import { RatioView } from '@/design-system/layout/RatioView';

/** Width to height. */
export const HOME_BANNER_RATIO = 200 / 63;
const CURVE_RATIO = 375 / 58.63;

/** The organisation's picture, or its colour. */
export const HomeBannerImage = ({ children }: { readonly children?: ReactNode }) => {
  const design = useAppSelector(getDesign);
  const url = getHomeBannerUrl(design, 'original');
  return (
    // Behind a picture the colour would shine through at the round corners.
    <RatioView ratio={HOME_BANNER_RATIO} style={!url && { backgroundColor: design.mainColor }}>
      {url ? <CachedImage url={url} style={styles.picture} /> : null}
      {children}
    </RatioView>
  );
};

/** The same with a lower edge that hangs through. */
export const CurvedHomeBannerImage = () => (
  <HomeBannerImage>
    <View style={styles.curve}>
      <Svg viewBox="0 0 375 58.63" width="100%" height="100%">
        <Path d="M0 0Q187.5 116 375 0V58.63H0z" fill="white" />
      </Svg>
    </View>
  </HomeBannerImage>
);

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
  curve: { position: 'absolute', bottom: -1, width: '100%', aspectRatio: CURVE_RATIO },
});
