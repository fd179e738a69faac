/*
 * Ends a row of tips with a card that is one large button: an icon, the number of tips left out
 * and, if a category is known, its name. It takes its count and its handler from the caller and
 * reads only the design colours from the store. No separate label is set, so the texts inside are
 * what names the button.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { EyeIcon } from '@/design-system/icons/general/EyeIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { ITEM_WIDTH } from './TipsVerticalCardItem';

interface TipsVerticalCardItemShowMoreProps {
  /**
   * Counted by the caller: 12 tips in a row limited to 10 leave 2. It also goes to the translation
   * as count, which can choose between singular and plural.
   */
  readonly nbrOfRemainingItems: number;
  /**
   * Undefined or empty drops both the lead-in line and the name, so neither stands without the
   * other.
   */
  readonly categoryName?: string;
  readonly onPress?: () => void;
}

/** The last card of a row: how many tips have no place in it. */
export const TipsVerticalCardItemShowMore = ({
  nbrOfRemainingItems,
  categoryName,
  onPress,
}: TipsVerticalCardItemShowMoreProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // Shared by the texts, and put last in their style lists so that it wins over a colour set
  // before it.
  const color = { color: mainColorText };
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={[styles.panel, { backgroundColor: mainColor }]}>
        <View style={[styles.disc, { borderColor: mainColorText }]}>
          <EyeIcon size={22} color={mainColorText} />
        </View>
        <Text numberOfLines={2} style={[styles.text, styles.bold, color]}>
          {t('global-user:tips.tipsWithCount', { count: nbrOfRemainingItems })}
        </Text>
        <Text style={[styles.text, color]}>{t('global-user:tips.showMore.additional')}</Text>
        {categoryName ? (
          <>
            <Text style={[styles.text, color]}>{t('global-user:tips.showMore.onTheme')}</Text>
            <Text numberOfLines={1} style={[styles.text, styles.bold, color]}>
              {categoryName}
            </Text>
          </>
        ) : null}
      </View>
    </Pressable>
  );
};

/**
 * The white card's padding of 8 makes a frame around the coloured panel. The card grows with the
 * height it is given and the panel fills it through flex: 1, keeping its content centred.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    width: ITEM_WIDTH,
    padding: 8,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  pressed: { opacity: 0.7 },
  panel: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    borderRadius: Look.corner.chip,
  },
  disc: { marginBottom: 6, padding: 6, borderWidth: 2, borderRadius: Look.corner.card },
  text: { maxWidth: '100%', ...Look.type.hint, textAlign: 'center' },
  bold: { fontWeight: 'bold' },
});
