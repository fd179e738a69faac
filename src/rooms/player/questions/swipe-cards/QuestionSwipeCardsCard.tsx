/*
 * Draws the front of one card: a picture or its name, with the position in the deck at the top.
 * The size is given by the caller instead of measured, so the letters can be fitted to the card
 * while rendering. Pulling is not handled here, only prepared for the browser by a few styles.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { getWindowDimensions, isSmallDesktopScreen } from '@/core/context/appContextSelectors';
import { selectAnswerImage } from '@/core/model/answers/questionAnswers';
import { useAppSelector } from '@/core/store/hooks';
import { colors, shadows } from '@/design-system/earlier/tokens';
import { AppHeading4, AppHeading6, Body2 } from '@/design-system/earlier/typography';
import { Look } from '@/design-system/tokens/look';
import {
  ACCESSIBILITY_MAX_FONT_MULTIPLIER,
  BAR_MAX_FONT_MULTIPLIER,
} from '@/design-system/typography/fontTokens';
import { getCardLetters } from './cardLetters';
import type { SwipeCard } from './sortedCards';

/**
 * Used for the width that the letters are fitted to and for the padding around them; the two have
 * to agree.
 */
const MARGIN = 20;
/** The position at the top, with a margin; the text keeps as far from the lower edge. */
const POSITION_ROOM = 36;

interface QuestionSwipeCardsCardProps {
  readonly card: SwipeCard;
  readonly size: number;
  /** Such as "3/10". */
  readonly position: string;
}

export const QuestionSwipeCardsCard = ({ card, size, position }: QuestionSwipeCardsCardProps) => {
  const isSmallDesktop = useAppSelector(isSmallDesktopScreen);
  const { fontScale } = useAppSelector(getWindowDimensions);
  const Name = isSmallDesktop ? AppHeading6 : AppHeading4;
  // A card of 300 leaves 260 by 228 for the name. The user's font scale is counted in here, up to
  // a limit, which is why the text below switches off its own scaling: otherwise it would be
  // applied twice.
  const letters = getCardLetters(
    card.name,
    (isSmallDesktop ? 14 : 18) * Math.min(fontScale, ACCESSIBILITY_MAX_FONT_MULTIPLIER),
    { width: size - 2 * MARGIN, height: size - 2 * POSITION_ROOM },
  );
  // Any other type of content is shown as its name. A picture has the name as its spoken label,
  // and a shade at the top against which the white position can be read.
  const isPicture = card.contentType === 'image';
  return (
    <View style={[styles.card, Platform.OS === 'web' && grabbable]}>
      {isPicture ? (
        <>
          <CachedImage
            url={selectAnswerImage(card)}
            resizeMode="contain"
            accessibilityLabel={card.name}
            style={styles.picture}
          />
          <LinearGradient colors={['rgba(0,0,0,.25)', 'rgba(0,0,0,0)']} style={styles.shade} />
        </>
      ) : (
        <View style={styles.text}>
          <Name selectable={false} allowFontScaling={false} style={[styles.centred, letters]}>
            {card.name}
          </Name>
        </View>
      )}
      <Body2
        selectable={false}
        maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER}
        color={isPicture ? 'white' : colors.neutral.$60}
        style={styles.position}
      >
        {position}
      </Body2>
    </View>
  );
};

/**
 * For the browser only: a drag must neither scroll the page nor select text. The cast gets these
 * properties past the type of native styles.
 */
const grabbable = { touchAction: 'none', userSelect: 'none', cursor: 'grab' } as unknown as ViewStyle;

/**
 * The card doesn't clip what it holds, so picture and shade need the same round corners
 * themselves.
 */
const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: Look.corner.card, backgroundColor: 'white', ...shadows.soft },
  picture: { width: '100%', height: '100%', borderRadius: Look.corner.card },
  shade: { ...StyleSheet.absoluteFill, borderRadius: Look.corner.card },
  text: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: MARGIN },
  centred: { textAlign: 'center' },
  position: { position: 'absolute', top: 12, left: 0, right: 0, textAlign: 'center', fontWeight: '600' },
});
