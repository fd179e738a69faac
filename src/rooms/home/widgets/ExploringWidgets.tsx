/*
 * Stacks the lower widgets of the home page in a fixed order and gives them one common side
 * padding. Authors, figures and ranking are switched on or off here by configuration; the other
 * widgets are placed without a condition. The figures and the ranking also need a small window. It
 * is a default export because the home page loads it through a dynamic import.
 */
import { StyleSheet } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import {
  isWidgetAuthorSmallActive,
  isWidgetGlobalStatsSmallActive,
  isWidgetRankingSmallActive,
} from '@/core/context/configuration/homeConfig';
import { isRankingActive } from '@/core/context/configuration/memberConfig';
import { useAppSelector } from '@/core/store/hooks';
import { RecommendedTracksWidget } from '@/rooms/tracks/widgets/RecommendedTracksWidget';
import { TrackListWidget } from '@/rooms/tracks/widgets/TrackListWidget';
import { useMissingCatalog } from '../explore/useMissingCatalog';
import { CatalogWidget } from './CatalogWidget';
import { ContributorsWidget } from './ContributorsWidget';
import { GlobalStatsSmallWidget, RankingSmallWidget } from './FiguresWidgets';
import { NoLessonsMessage } from './NoLessonsMessage';
import { ProductSheetsHorizontalScrollWidget, TipsHorizontalScrollWidget } from './TipRowWidgets';

/** The lower part of the home page: ways to what the learner has not begun. A download of its own. */
export default function ExploringWidgets() {
  useMissingCatalog();
  const isLarge = useAppSelector(isLargeScreen);
  // Checked here rather than inside the widget: while it is off, ContributorsWidget is not mounted
  // and its useServerWidget call does not run.
  const hasAuthors = useAppSelector(isWidgetAuthorSmallActive);
  const hasStats = useAppSelector(isWidgetGlobalStatsSmallActive);
  // Needs both the widget and the ranking itself to be switched on; one of them alone shows
  // nothing.
  const hasRanking = useAppSelector((state) => isWidgetRankingSmallActive(state) && isRankingActive(state));
  const style = isLarge ? styles.large : styles.small;
  return (
    <>
      <NoLessonsMessage />
      <TipsHorizontalScrollWidget style={style} />
      <RecommendedTracksWidget style={style} />
      <ProductSheetsHorizontalScrollWidget style={style} />
      <CatalogWidget style={style} />
      {hasAuthors && <ContributorsWidget style={style} />}
      {hasStats && !isLarge && <GlobalStatsSmallWidget style={style} />}
      {hasRanking && !isLarge && <RankingSmallWidget style={style} />}
      <TrackListWidget style={style} />
    </>
  );
}

/**
 * The same 16 and 30 that HomeWidgetList uses as its margin, so the upper and lower parts of the
 * page line up.
 */
const styles = StyleSheet.create({ small: { paddingHorizontal: 16 }, large: { paddingHorizontal: 30 } });
