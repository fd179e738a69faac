/*
 * Shows the authors of the store as a grid of cards, with as many columns as the window and the
 * font scale leave room for. `fetchAuthors` goes through `useRefreshes`, while the cards are drawn
 * from the store alone. A press on a card opens that author's profile on its contents tab.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isDrawerRoute } from '@/common/navigation/navigationService';
import { pushUserProfilePage } from '@/common/navigation/navigationThunks';
import { IconPanelPage } from '@/common/page/IconPanelPage';
import { EmptyList } from '@/common/page/messages/EmptyList';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { useRefreshes } from '@/common/page/useRefreshes';
import { isDesktop, isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { TvlContributorsIcon } from '@/design-system/icons/product/TvlContributorsIcon';
import { Grid } from '@/design-system/layout/Grid';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { USER_PROFILE_TABS } from '../stats/profileStats';
import { fetchAuthors } from './authorRequests';
import { ContributorCard } from './ContributorCard';

/** Narrower windows, and larger letters, leave no room for two cards side by side. */
const NARROW = 360;

/** The people who create contents for the organisation. */
export default function AuthorList() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isLarge = useAppSelector(isLargeScreen);
  const isOnPanel = useAppSelector(isDesktop);
  const { width, fontScale } = useWindowDimensions();
  // The limit grows with the letters: at a font scale of 1.5 it is 360 * 1.5 = 540, so a window of
  // 400 is narrow, though at a scale of 1 it is not. A large screen is never narrow.
  const isNarrow = width < NARROW * fontScale && !isLarge;
  const smallColumns = isNarrow ? 1 : 2;
  // Four columns on a large screen, otherwise two, or one when narrow. The same `isNarrow` lays
  // the cards down, so a single column goes with horizontal cards.
  const columns = isLarge ? 4 : smallColumns;
  const authors = useAppSelector((state) => state.authors.authors);
  const refreshing = useRefreshes('contributors', '', () => [fetchAuthors()]);

  // Stored authors are drawn whatever the refresh is doing; its state matters only when there are
  // none, and then `EmptyList` receives it.
  const renderContent = () => {
    if (!authors.isEmpty())
      return (
        <Grid
          items={[...authors.values()]}
          keyOf={({ _id }) => _id}
          columns={columns}
          renderItem={(author) => (
            <ContributorCard
              contributor={author}
              isHorizontal={isNarrow}
              onPress={({ _id }) =>
                dispatch(pushUserProfilePage({ profileId: _id, initialTab: USER_PROFILE_TABS.CONTENT }))
              }
            />
          )}
        />
      );
    return (
      <EmptyList refreshing={refreshing}>
        <ListMessage Icon={TvlContributorsIcon} title={t('global-user:search.noResults')} />
      </EmptyList>
    );
  };
  // Without the desktop layout the content paints the page colour itself and grows to fill the
  // height, so a short list leaves no bare strip below.
  return (
    <IconPanelPage
      title={t('global-user:header.author')}
      Icon={TvlContributorsIcon}
      showMenuButton={isDrawerRoute({ routeName: 'AuthorList', navigation })}
    >
      <View style={[styles.content, !isOnPanel && styles.ground]}>{renderContent()}</View>
    </IconPanelPage>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', padding: 16, paddingTop: 24 },
  ground: { flexGrow: 1, backgroundColor: Look.color.page },
});
