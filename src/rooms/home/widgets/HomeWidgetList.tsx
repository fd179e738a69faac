import { StyleSheet, View } from 'react-native';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { EphemeralCapsulesWidget } from './EphemeralCapsulesWidget';
import { LessonBlocksWidget } from './LessonBlocksWidget';
import { getCarouselBlocks, getDistributedBlocks, getMyLessonBlocks } from './widgetSelectors';

const ExploringWidgets = lazyScreen(
  () => import('../explore/ExploringWidgets'),
  () => null,
);

const FeaturedLessonsWidget = lazyScreen(
  () => import('./FeaturedLessonsWidget'),
  () => null,
);

const SessionWidgets = lazyScreen(
  () => import('./SessionWidgets'),
  () => null,
);

/** The selections of the home page, always in this order. Each hides itself when it has nothing to show. */
export const HomeWidgetList = () => (
  <View style={styles.list}>
    <EphemeralCapsulesWidget />
    <SessionWidgets />
    <LessonBlocksWidget titleKey="widgets.distributedContents.title" select={getDistributedBlocks} />
    <LessonBlocksWidget titleKey="widgets.myLessons.title" select={getMyLessonBlocks} />
    <FeaturedLessonsWidget />
    <LessonBlocksWidget titleKey="widgets.lesson.title" select={getCarouselBlocks} />
    <ExploringWidgets />
  </View>
);

const styles = StyleSheet.create({ list: { paddingVertical: 24, gap: 32 } });
