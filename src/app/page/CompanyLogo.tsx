/*
 * Draws the logo whose address the store holds, in a box that the caller sizes.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getLogo } from '@/design-system/design/designSelectors';
import { CachedImage } from '@/design-system/media/CachedImage';
import { useAppSelector } from '@/store/hooks';

/** The organisation's logo, whole, in the box that `style` gives. */
export const CompanyLogo = ({ style }: { readonly style?: StyleProp<ViewStyle> }) => {
  const logo = useAppSelector(getLogo);
  // Without a logo the box goes too, so no empty space stays behind in the caller's layout.
  if (!logo) return null;
  return (
    <View style={style}>
      <CachedImage url={logo} resizeMode="contain" style={styles.logo} />
    </View>
  );
};

const styles = StyleSheet.create({ logo: { width: '100%', height: '100%' } });
