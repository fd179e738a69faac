/*
 * Reads the logo's address from the store and draws the picture.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { getLogo } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';

/** The organisation's logo, whole, in the box that `style` gives. */
export const CompanyLogo = ({ style }: { readonly style?: StyleProp<ViewStyle> }) => {
  const logo = useAppSelector(getLogo);
  // The box goes too, so a page without a logo keeps no gap for it.
  if (!logo) return null;
  return (
    <View style={style}>
      <CachedImage url={logo} resizeMode="contain" style={styles.logo} />
    </View>
  );
};

/**
 * Both measures are shares of the box, so `style` must give it a size.
 */
const styles = StyleSheet.create({ logo: { width: '100%', height: '100%' } });
