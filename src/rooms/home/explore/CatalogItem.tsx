/*
 * Draws a category as a pressable tile: an icon box beside the name and the number of contents.
 * The size comes from the window: large screens use fixed measures, phones compute whether two
 * tiles fit in a row with room for the names. The same lookup of the category's picture decides
 * both what fills the box and whether the box gets a tint, so the two have to stay in step.
 */
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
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
  // Tries three things in order: the picture, the category's own drawing, the general tag. The
  // picture fills whatever box surrounds it and ignores size and color; only the drawing and the
  // tag use them. The tag also serves as the fallback of the drawing.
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

/**
 * The width of a phone tile is worked out from these, so they must match the real layout: the
 * margin at each side of the page, and the gap between tiles that the surrounding row uses.
 */
const PAGE_MARGIN = 16;
const PADDING = 8;
const GAP = 10;
export const TILE_GAP = 12;
const ICON = 54;
/**
 * Below this side, the tile takes a whole row rather than shrink its icon further.
 */
const SMALLEST_ICON = 40;
/** What the longer words of most names need. With less, they break anywhere. */
const NAME_WIDTH = 90;

/** On phones two tiles share a row, where both have room for their names. */
const usePhoneTile = () => {
  const { width, fontScale } = useWindowDimensions();
  // In a window of 375 at normal font size a tile gets (375 - 32 - 12) / 2 = 165.5, which leaves
  // 165.5 - 16 - 10 - 90 = 49.5 for the icon: two in a row. At 320 only 22 is left, so the tile
  // takes the whole row with the full icon of 54. Larger system fonts have the same effect, as the
  // room for the name grows with fontScale.
  const tile = (width - 2 * PAGE_MARGIN - TILE_GAP) / 2;
  const roomForIcon = tile - 2 * PADDING - GAP - NAME_WIDTH * fontScale;
  // 46% leaves space for the gap between two tiles in a wrapping row, and is too much for a third.
  // The icon never grows beyond ICON, however wide the phone.
  return roomForIcon < SMALLEST_ICON
    ? ({ minWidth: '100%', side: ICON } as const)
    : ({ minWidth: '46%', side: Math.min(ICON, roomForIcon) } as const);
};

export const CatalogItem = ({ category, nbrOfContent, onPress }: CatalogItemProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  // Computed on large screens too, where it goes unused, because a hook can't be called
  // conditionally.
  const phoneTile = usePhoneTile();
  const { minWidth, side } = isLarge ? ({ minWidth: 230, side: 72 } as const) : phoneTile;
  // Must ask for the same type of picture as CategoryImage. The tint belongs behind a drawing or
  // tag only.
  const hasPicture = Boolean(getImageUrlWithType(category.icons, 'site'));
  return (
    <Pressable
      role="button"
      aria-label={t('global-user:accessibility.item.category.label', {
        title: category.name,
        count: nbrOfContent,
      })}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, { minWidth }, pressed && styles.pressed]}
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

/**
 * With a flexBasis of 0 it is minWidth that decides how many tiles fit in a row, and flexGrow then
 * shares out what is left. The icon box hides its overflow so that a picture follows the round
 * corners.
 */
const styles = StyleSheet.create({
  tile: {
    flexBasis: 0,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    padding: PADDING,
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
