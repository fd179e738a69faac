/*
 * Draws one tip as a card: a cover on top, then a type badge and the title, with the reactions
 * line laid over the gap between cover and title. The store gives the colours, whether reactions
 * are allowed and whether the learner has finished the tip. A press runs the caller's handler or
 * else navigates by the tip's cid. The reactions line sits beside the main Pressable, not inside
 * it, so its place is computed from the cover's height and must keep matching the padding in the
 * styles.
 */
import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { goToViewProductSheet, goToViewTip } from '@/common/navigation/navigationThunks';
import { areUserReactionsAllowed } from '@/core/context/configuration/socialLearning';
import { getDesign } from '@/core/context/design/designSelectors';
import type { Tip } from '@/core/model/records/tips';
import { getActiveTips } from '@/core/model/tip/activity';
import { getTipCoverImageUrl, getTipsAuthor, getTipTitle } from '@/core/model/tip/getters';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { verticalGradient } from '@/design-system/design/verticalGradient';
import { useHover } from '@/design-system/hooks/useHover';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { TipMetricsLine } from './TipMetricsLine';
import { TIP_TYPE_ICONS } from './tipTypeIcons';

/**
 * The default width, also used by the row to work out its card width and by the card that ends a
 * row.
 */
export const ITEM_WIDTH = 148;
const TEXT_MARGIN = 8;
/**
 * Height kept free for the reactions line. The texts' top padding is built from it, so the two
 * move together.
 */
const METRICS_HEIGHT = 20;

interface TipsVerticalCardItemProps {
  readonly tip: Tip;
  /** Absent: the tip opens. */
  readonly onPress?: (tip: Tip) => void;
  /** Absent: a product sheet doesn't name its author, anything else does. */
  readonly showAuthor?: boolean;
  /**
   * Changes only the proportions of the cover, not the width or the texts.
   */
  readonly size?: 'large' | 'small';
  readonly width?: number;
  readonly style?: StyleProp<ViewStyle>;
}

/** A tip or a product sheet as a narrow card. */
export const TipsVerticalCardItem = memo(
  ({ tip, onPress, showAuthor, size = 'large', width = ITEM_WIDTH, style }: TipsVerticalCardItemProps) => {
    const t = useTranslate();
    const dispatch = useAppDispatch();
    const { mainColor, mainColorText } = useAppSelector(getDesign);
    const hasReactions = useAppSelector(areUserReactionsAllowed);
    const isSheet = tip.tipsType === 'product-sheet';
    // Needs a completion of exactly 100; a tip with no activity yet counts as not seen. Product
    // sheets never get the mark, whatever their completion.
    const isSeen = useAppSelector((state) => getActiveTips(state, tip._id)?.completion === 100) && !isSheet;
    // A tip without a type takes the information icon.
    const TypeIcon = TIP_TYPE_ICONS[tip.tipsType ?? 'information'];
    // Shown only if there is a name. The test uses ??, so an explicit false hides the author of a
    // tip and an explicit true shows that of a sheet.
    const author = getTipsAuthor(tip);
    // Without a cover, the type's icon takes its place in the middle of the grey area, in addition
    // to the badge below.
    const cover = getTipCoverImageUrl(tip);
    // What remains after isHover is spread on the outer View, so the picture also stays enlarged
    // while the pointer is over the reactions line.
    const { isHover, ...pointer } = useHover();

    // A given onPress replaces the navigation, it doesn't precede it.
    const open = (): void => {
      if (onPress) onPress(tip);
      else dispatch(isSheet ? goToViewProductSheet(tip.cid) : goToViewTip(tip.cid));
    };
    // At the default width of 148, large gives a square of 148 and small gives 148 / 1.7, rounded
    // to 87. The same value places the reactions line, at 148 + 8 = 156 from the top for a large
    // card.
    const coverHeight = Math.round(width / (size === 'small' ? 1.7 : 1));
    return (
      <View {...pointer} style={[styles.card, { width }, style]}>
        <Pressable
          role="button"
          aria-label={getTipTitle(tip)}
          onPress={open}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <View style={[styles.cover, { height: coverHeight }]}>
            {cover ? (
              <CachedImage
                url={cover}
                style={[styles.picture, isSeen && styles.seenPicture, isHover && styles.grownPicture]}
              />
            ) : (
              <TypeIcon size={40} color={Look.color.faint} />
            )}
            {(showAuthor ?? !isSheet) && author ? (
              <View style={styles.shade}>
                <Text numberOfLines={1} style={styles.author}>
                  {author}
                </Text>
              </View>
            ) : null}
            {isSeen && <Text style={styles.seen}>{t('global-user:tips.achievedLabel')}</Text>}
          </View>
          <View style={styles.texts}>
            <View style={[styles.type, { backgroundColor: mainColor }]}>
              <TypeIcon size={18} color={mainColorText} />
            </View>
            {/* Room for a fourth line where people space their letters out. */}
            <Text numberOfLines={4} style={styles.title}>
              {getTipTitle(tip)}
            </Text>
          </View>
        </Pressable>
        {/* A button of its own, so it lies over the card, not in it. */}
        <View style={[styles.metrics, { top: coverHeight + TEXT_MARGIN }]}>
          {hasReactions && <TipMetricsLine tip={tip} />}
        </View>
      </View>
    );
  },
);

/**
 * The texts start 8 + 20 + 4 = 32 below the cover: a margin, the reactions line and a small gap.
 * That room stays when reactions are off, which keeps titles level. The badge is 36 high and
 * starts 18 above the texts, so it straddles the cover's lower edge; inside the cover, overflow:
 * 'hidden' would cut it off.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  pressed: { opacity: 0.7 },
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderTopStartRadius: Look.corner.card,
    borderTopEndRadius: Look.corner.card,
    backgroundColor: Look.color.softLine,
  },
  picture: { width: '100%', height: '100%' },
  seenPicture: { opacity: 0.6 },
  grownPicture: { transform: [{ scale: 1.08 }] },
  shade: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    paddingHorizontal: 8,
    paddingTop: 5,
    paddingBottom: 14,
    ...verticalGradient('rgba(16, 11, 45, 0.65)', 'rgba(16, 11, 45, 0)', '45%'),
  },
  author: { ...Look.type.fact, fontWeight: '600', color: 'white' },
  seen: {
    position: 'absolute',
    bottom: 6,
    start: 6,
    paddingHorizontal: 8,
    borderRadius: Look.corner.field,
    ...Look.type.fact,
    fontWeight: '600',
    color: Look.color.text,
    backgroundColor: 'white',
    overflow: 'hidden',
  },
  texts: { padding: TEXT_MARGIN, paddingTop: TEXT_MARGIN + METRICS_HEIGHT + 4 },
  type: {
    position: 'absolute',
    top: -18,
    end: 6,
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: 'white',
    borderRadius: Look.corner.round,
  },
  metrics: { position: 'absolute', start: TEXT_MARGIN, height: METRICS_HEIGHT },
  title: { minHeight: 36, ...Look.type.hint, fontWeight: '600', color: Look.color.text },
});
