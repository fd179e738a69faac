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
const CURVE_RATIO = 375 / 32;
/** Phones show the upper part: what the learner comes for stands below. */
const CURVED_BANNER_RATIO = 200 / 44;

interface HomeBannerImageProps {
  /** Lower than the picture, it shows the picture's upper part. */
  readonly ratio?: number;
  readonly children?: ReactNode;
}

/** The organisation's picture, or its colour. */
export const HomeBannerImage = ({ ratio = HOME_BANNER_RATIO, children }: HomeBannerImageProps) => {
  const design = useAppSelector(getDesign);
  const url = getHomeBannerUrl(design, 'original');
  return (
    // Behind a picture the colour would shine through at the round corners.
    <RatioView ratio={ratio} style={!url && { backgroundColor: design.mainColor }}>
      {url ? <CachedImage url={url} style={styles.picture} /> : null}
      {children}
    </RatioView>
  );
};

/** The same with a lower edge that hangs through. */
export const CurvedHomeBannerImage = () => (
  <HomeBannerImage ratio={CURVED_BANNER_RATIO}>
    <View style={styles.curve}>
      <Svg viewBox="0 0 375 32" width="100%" height="100%">
        <Path d="M0 0Q187.5 62 375 0V32H0z" fill="white" />
      </Svg>
    </View>
  </HomeBannerImage>
);

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: HOME_BANNER_RATIO },
  curve: { position: 'absolute', bottom: -1, width: '100%', aspectRatio: CURVE_RATIO },
});
