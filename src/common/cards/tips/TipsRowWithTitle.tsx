import { type StyleProp, View, type ViewStyle } from 'react-native';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Tip } from '@/core/model/records/tips';
import { useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { TipCardRow } from './TipCardRow';
import { TipsVerticalCardItemShowMore } from './TipsVerticalCardItemShowMore';

interface TipsRowWithTitleProps {
  /** Absent: "Tips". */
  readonly title?: string;
  readonly tips: readonly Tip[];
  /** Absent: all of them. */
  readonly maxNbrOfItems?: number;
  /** The way to all of them, offered when some have no place here. */
  readonly onShowMorePress?: () => void;
  /** Its last card also leads there, and says that the others are of this category. */
  readonly categoryName?: string;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

/** Tips or product sheets side by side under their title. */
export const TipsRowWithTitle = ({
  title,
  tips,
  maxNbrOfItems = tips.length,
  onShowMorePress,
  categoryName,
  containerStyle,
}: TipsRowWithTitleProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const nbrOfRemainingItems = Math.max(0, tips.length - maxNbrOfItems);
  if (!tips.length) return null;
  return (
    <View style={containerStyle}>
      <TitleWithShowMore
        title={title ?? t('global-user:tipsWord')}
        color={mainColor}
        hideShowMore={!nbrOfRemainingItems}
        nbrOfRemainingItems={nbrOfRemainingItems}
        onShowMorePress={onShowMorePress}
      />
      <TipCardRow
        tips={tips.slice(0, maxNbrOfItems)}
        lastCard={
          categoryName !== undefined &&
          nbrOfRemainingItems > 0 && (
            <TipsVerticalCardItemShowMore
              nbrOfRemainingItems={nbrOfRemainingItems}
              categoryName={categoryName}
              onPress={onShowMorePress}
            />
          )
        }
      />
    </View>
  );
};
