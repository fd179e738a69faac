import { LinearGradient } from 'expo-linear-gradient';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { isSmallDesktopScreen } from '@/core/context/appContextSelectors';
import { selectAnswerImage } from '@/core/model/answers/questionAnswers';
import { useAppSelector } from '@/core/store/hooks';
import { colors, shadows } from '@/design-system/earlier/tokens';
import { AppHeading4, AppHeading6, Body2 } from '@/design-system/earlier/typography';
import { Look } from '@/design-system/tokens/look';
import type { SwipeCard } from './sortedCards';

interface QuestionSwipeCardsCardProps {
  readonly card: SwipeCard;
  /** Such as "3/10". */
  readonly position: string;
}

export const QuestionSwipeCardsCard = ({ card, position }: QuestionSwipeCardsCardProps) => {
  const Name = useAppSelector(isSmallDesktopScreen) ? AppHeading6 : AppHeading4;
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
          <Name selectable={false} style={styles.centred}>
            {card.name}
          </Name>
        </View>
      )}
      <Body2 selectable={false} color={isPicture ? 'white' : colors.neutral.$60} style={styles.position}>
        {position}
      </Body2>
    </View>
  );
};

const grabbable = { touchAction: 'none', userSelect: 'none', cursor: 'grab' } as unknown as ViewStyle;

const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: Look.corner.card, backgroundColor: 'white', ...shadows.soft },
  picture: { width: '100%', height: '100%', borderRadius: Look.corner.card },
  shade: { ...StyleSheet.absoluteFill, borderRadius: Look.corner.card },
  text: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  centred: { textAlign: 'center' },
  position: { position: 'absolute', top: 12, left: 0, right: 0, textAlign: 'center', fontWeight: '600' },
});
