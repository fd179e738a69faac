/*
 * Shows on one card how far a profile has come in a category: picture, name, level and progress
 * bar. One progression feeds the level's text, the spoken percentage and the bar. To a screen
 * reader the whole card is a single element with a single label.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import {
  getCategoryBadgeLevelLabelKey,
  getCategoryBadgeProgress,
} from '@/core/model/category/categoryProgression';
import type { CategoryProgression } from '@/core/model/records/profiles';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { CategoryImage } from '@/rooms/home/explore/CatalogItem';
import { BadgeCategoryProgressionBar } from './BadgeCategoryProgressionBar';

/** How far somebody has come in a category. */
export const CategoryProgressionCard = ({ progression }: { readonly progression: CategoryProgression }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const { category } = progression;
  // Serves the spoken label only. The bar works out its own number from the same progression in
  // the same way, so a change of the rounding must be made in both places, or the spoken and the
  // visible percentage drift apart.
  const percentage = Math.round(getCategoryBadgeProgress(progression));
  // Translated in two steps: first the name of the level, then the sentence that takes it in as
  // `levelLabel`.
  const level = t('global-user:menu-bar.badge.level', {
    levelLabel: t(getCategoryBadgeLevelLabelKey(progression)),
  });
  // `accessible` joins the children into one element, so their texts are not read one by one.
  // Whatever is added to the card must be added to this label too, or it stays unheard.
  return (
    <View accessible aria-label={`${category.name}, ${level}, ${percentage}%`} style={styles.card}>
      <View style={styles.picture}>
        <CategoryImage category={category} size={44} color={mainColor} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {category.name}
        </Text>
        <Text numberOfLines={2} style={styles.level}>
          {level}
        </Text>
        <BadgeCategoryProgressionBar categoryProgression={progression} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 12,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  picture: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Look.corner.field,
    backgroundColor: Look.color.page,
  },
  texts: { flex: 1, gap: 4 },
  name: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  level: { ...Look.type.hint, color: Look.color.hint },
});
