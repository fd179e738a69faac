import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getImageUrlWithType } from '@/core/model/images';
import { useAppSelector } from '@/core/store/hooks';
import type { StoredCategory } from '@/core/store/state/lessons';
import { alpha } from '@/design-system/design/colorRules';
import { TvlCategoryIcon } from '@/design-system/icons/product/TvlCategoryIcon';
import { SvgFromXml } from '@/design-system/media/SvgFromXml';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface CategoryImageProps {
  readonly category: StoredCategory;
  readonly size: number;
  readonly color?: string;
}

/** A category's picture; without one its drawing, else a tag. */
export const CategoryImage = ({ category, size, color }: CategoryImageProps) => {
  const image = getImageUrlWithType(category.icons, 'site');
  if (image) return <CachedImage url={image} style={styles.picture} />;
  const sign = <TvlCategoryIcon size={size} color={color} />;
  if (!category.svgIcon) return sign;
  return (
    <SvgFromXml xml={category.svgIcon} fill={color} style={{ width: size, height: size }} fallback={sign} />
  );
};

interface CatalogItemProps {
  readonly category: StoredCategory;
  readonly nbrOfContent: number;
  readonly onPress: () => void;
}

export const CatalogItem = ({ category, nbrOfContent, onPress }: CatalogItemProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const side = isLarge ? 72 : 54;
  const hasPicture = Boolean(getImageUrlWithType(category.icons, 'site'));
  return (
    <Pressable
      role="button"
      aria-label={t('global-user:accessibility.item.category.label', {
        title: category.name,
        count: nbrOfContent,
      })}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, { minWidth: isLarge ? 230 : '46%' }, pressed && styles.pressed]}
    >
      <View
        style={[
          styles.icon,
          { width: side, height: side },
          !hasPicture && { backgroundColor: alpha(mainColor, 0.1) },
        ]}
      >
        <CategoryImage category={category} size={isLarge ? 40 : 32} color={mainColor} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {category.name}
        </Text>
        <Text numberOfLines={1} style={styles.count}>
          {nbrOfContent} {t('global-user:content', { count: nbrOfContent })}
        </Text>
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  tile: {
    flexBasis: 0,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 8,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  pressed: { backgroundColor: Look.color.page },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Look.corner.field,
  },
  picture: { width: '100%', height: '100%' },
  texts: { flex: 1, gap: 2 },
  name: { ...Look.type.hint, fontWeight: 'bold', color: Look.color.text },
  count: { ...Look.type.fact, color: Look.color.hint },
});
