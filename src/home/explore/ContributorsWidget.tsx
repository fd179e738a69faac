/*
 * Shows the first few authors from the server's widget data as a row of cards, with a link to the
 * full author list when there are more. Without authors it shows nothing, not even the title.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { goToAuthorListPage } from '@/app/navigation/navigationThunks';
import { TitleWithShowMore } from '@/catalog/base/TitleWithShowMore';
import { CardRow } from '@/catalog/lists/CardRow';
import { getMainColor } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import { ContributorCard } from '@/profile/authors/ContributorCard';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useServerWidget } from '../widgets/serverWidgets';
import { sortedAuthors } from './sortedAuthors';

/**
 * Both the cut and the threshold for the link: 4 authors fill the row without a link, a fifth
 * brings it up.
 */
const SHOWN = 4;

/** Who wrote something lately. */
export const ContributorsWidget = ({ style }: { readonly style?: StyleProp<ViewStyle> }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  // The row takes the first authors of this order, so sorting has to come before the cut.
  const authors = sortedAuthors(useServerWidget('authorSmall'));
  if (!authors.length) return null;
  // Card width and layout hang on the same flag: 270 goes with the horizontal card, 150 with the
  // other.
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
        cardWidth={isLarge ? 270 : 150}
        renderCard={(author) => <ContributorCard contributor={author} isHorizontal={isLarge} />}
      />
    </View>
  );
};
