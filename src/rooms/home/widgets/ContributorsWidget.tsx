/*
 * Shows up to four authors from the server widget 'authorSmall' in a row of cards, with a way to
 * the full author list. The server's answer passes through sortedAuthors, and an empty result
 * hides the widget, title included. Window size decides both the card width and whether a card
 * lies horizontally.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { CardRow, useCardWidth } from '@/common/cards/CardRow';
import { goToAuthorListPage } from '@/common/navigation/navigationThunks';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { ContributorCard } from '@/rooms/profile/authors/ContributorCard';
import { useServerWidget } from './serverWidgets';
import { sortedAuthors } from './sortedAuthors';

/**
 * Also the limit for the link to the full list: with 4 authors it is hidden, as they are already
 * in the row, and with 5 it appears.
 */
const SHOWN = 4;

/** Who wrote something lately. */
export const ContributorsWidget = ({ style }: { readonly style?: StyleProp<ViewStyle> }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  // A hook, so it is called before the early return even when no card will be drawn.
  const cardWidth = useCardWidth(isLarge ? 270 : 150);
  const authors = sortedAuthors(useServerWidget('authorSmall'));
  if (!authors.length) return null;
  return (
    <View style={style}>
      <TitleWithShowMore
        title={t('global-user:widgets.contributors.title')}
        color={mainColor}
        hideShowMore={authors.length <= SHOWN}
        onShowMorePress={() => dispatch(goToAuthorListPage())}
      />
      <CardRow
        items={authors.slice(0, SHOWN)}
        keyOf={({ _id }) => _id}
        cardWidth={cardWidth}
        renderCard={(author) => <ContributorCard contributor={author} isHorizontal={isLarge} />}
      />
    </View>
  );
};
