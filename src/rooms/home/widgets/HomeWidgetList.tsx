/*
 * Lays out the home page's widgets in one column with an even gap. Window size sets the side
 * margin and the number of cards, and grey rows hold a place while lessons are awaited. The three
 * lesson block widgets are one component with different selectors and titles. The exploring part
 * is loaded separately and stands last.
 */
import { StyleSheet, View } from 'react-native';
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { GreyRows } from '@/common/page/GreyRows';
import { isDesktop, isLargeScreen } from '@/core/context/appContextSelectors';
import { areLessonsAwaited } from '@/core/model/learner/loading';
import { useAppSelector } from '@/core/store/hooks';
import { EphemeralCapsulesWidget } from './EphemeralCapsulesWidget';
import { FeaturedLessonsWidget } from './FeaturedLessonsWidget';
import { LessonBlocksWidget } from './LessonBlocksWidget';
import { SessionsPlace } from './SessionsPlace';
import { getCarouselBlocks, getDistributedBlocks, getMyLessonBlocks } from './widgetSelectors';

/**
 * Created once at module level. Inside the component it would be a new component type on each
 * render, and the whole lower part would mount again.
 */
const ExploringWidgets = lazyExtra(() => import('./ExploringWidgets'));

/**
 * Used for the column's spacing and also handed to SessionsPlace, so both work with the same
 * number.
 */
const GAP = 24;

/** The selections of the home page, always in this order. Each hides itself when it has nothing to show. */
export const HomeWidgetList = () => {
  const margin = useAppSelector(isLargeScreen) ? 30 : 16;
  // Only the distributed contents use it: 4 cards on a desktop, otherwise 2. The last lesson block
  // widget sets no limit and gets the default of 4 from BlockTabs.
  const isWide = useAppSelector(isDesktop);
  const areLessonsComing = useAppSelector(areLessonsAwaited);
  return (
    <View style={styles.list}>
      <EphemeralCapsulesWidget />
      <SessionsPlace margin={margin} gap={GAP} />
      {areLessonsComing && (
        <View style={{ paddingHorizontal: margin }}>
          <GreyRows count={3} />
        </View>
      )}
      <LessonBlocksWidget
        titleKey="widgets.distributedContents.title"
        select={getDistributedBlocks}
        maxCards={isWide ? 4 : 2}
      />
      <LessonBlocksWidget titleKey="widgets.myLessons.title" select={getMyLessonBlocks} maxCards={2} />
      <FeaturedLessonsWidget />
      <LessonBlocksWidget titleKey="widgets.lesson.title" select={getCarouselBlocks} />
      <ExploringWidgets />
    </View>
  );
};

const styles = StyleSheet.create({ list: { paddingTop: 8, paddingBottom: 24, gap: GAP } });
