import { StyleSheet } from 'react-native';
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { useAppSelector } from '@/store/hooks';
import { RecommendedTracksWidget } from '@/tracks/widgets/RecommendedTracksWidget';
import { TrackListWidget } from '@/tracks/widgets/TrackListWidget';
import { CatalogWidget } from './CatalogWidget';
import { ProductSheetsHorizontalScrollWidget, TipsHorizontalScrollWidget } from './TipRowWidgets';

/** The lower part of the home page: ways to what the learner has not begun. A download of its own. */
export default function ExploringWidgets() {
  const style = useAppSelector(isLargeScreen) ? styles.large : styles.small;
  return (
    <>
      <RecommendedTracksWidget style={style} />
      <TipsHorizontalScrollWidget style={style} />
      <ProductSheetsHorizontalScrollWidget style={style} />
      <CatalogWidget style={style} />
      <TrackListWidget style={style} />
    </>
  );
}

const styles = StyleSheet.create({ small: { paddingHorizontal: 16 }, large: { paddingHorizontal: 30 } });
