/*
 * Lays out the home page's scrolling content: a banner with the widget list below it, and a pull
 * that fetches everything again. The desktop flag picks both the banner and the card frame, while
 * the spinner follows the store and not the pull itself.
 */
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { isDesktop } from '@/app/context/appContextSelectors';
import { lazyScreen } from '@/app/navigation/lazyScreen';
import { createElevationStyle } from '@/app/page/elevation';
import { getMainColor } from '@/design-system/design/designSelectors';
import { fetchAll } from '@/learner-api/fetchAll';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { HomeBanner } from './banner/HomeBanner';
import { HomeBannerImage } from './banner/HomeBannerImage';
import { HomeWidgetList } from './widgets/HomeWidgetList';

/**
 * HomeBannerImage is imported directly, so it is at hand without waiting for the banner's own
 * import.
 */
const HomeStatsBanner = lazyScreen(
  () => import('./banner/HomeStatsBanner'),
  () => <HomeBannerImage />,
);

/** "For me": what the learner can go on with, and what is new. */
export const HomeContentTab = () => {
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isCard = useAppSelector(isDesktop);
  // A lesson load started elsewhere shows the spinner too.
  const isLoading = useAppSelector(({ loadingStatus }) => loadingStatus.lessons === 'loading');
  // The empty error handler in onRefresh drops a failed refresh without a message here.
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      refreshControl={
        <RefreshControl
          refreshing={isLoading}
          colors={mainColor ? [mainColor] : undefined}
          onRefresh={() => dispatch(fetchAll()).subscribe({ error: () => {} })}
        />
      }
    >
      <View style={[styles.page, isCard && styles.card]}>
        {isCard ? <HomeStatsBanner /> : <HomeBanner />}
        <HomeWidgetList />
      </View>
    </ScrollView>
  );
};

/**
 * In the card, marginVertical overrides margin above and below: 30 there, 4 at the sides. The
 * hidden overflow cuts the banner to the rounded corners.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  page: { flexGrow: 1, backgroundColor: 'white' },
  card: { margin: 4, marginVertical: 30, borderRadius: 14, overflow: 'hidden', ...createElevationStyle(2) },
});
