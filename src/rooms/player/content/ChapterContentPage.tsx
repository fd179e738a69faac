import { type ComponentType, type FunctionComponent, useEffect } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { isPreviewEnvironment } from '@/core/context/appParamsSelectors';
import type { Page } from '@/core/model/chapter/contentPages';
import { useAppSelector } from '@/core/store/hooks';
import { easings } from '@/design-system/earlier/tokens';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { UpdateNotice } from '@/rooms/player/questions/UpdateNotice';
import type { ContentPageProps } from './contentPageProps';
import { FlashCardsPage } from './pages/FlashCardsPage';
import { InfographicPage } from './pages/InfographicPage';
import { ScratchCardsPage } from './pages/ScratchCardsPage';
import { SlideshowPage } from './pages/SlideshowPage';
import { StandardPage } from './pages/StandardPage';
import { TodoListPage } from './pages/TodoListPage';

/** Viewers with players and readers of their own are fetched when a lesson has such a page. */
const lazyViewer = (load: () => Promise<FunctionComponent<ContentPageProps>>) =>
  lazyScreen(async () => ({ default: await load() })) as ComponentType<ContentPageProps>;

const WebContentPage = lazyViewer(async () => (await import('./pages/WebContentPage')).WebContentPage);

const viewers: Readonly<Record<string, ComponentType<ContentPageProps>>> = {
  standard: StandardPage,
  flashCards: FlashCardsPage,
  'scratch-card': ScratchCardsPage,
  slideshow: SlideshowPage,
  infographie: InfographicPage,
  'todo-list': TodoListPage,
  video: lazyViewer(async () => (await import('./pages/VideoPage')).VideoPage),
  podcast: lazyViewer(async () => (await import('./pages/PodcastPage')).PodcastPage),
  document: lazyViewer(async () => (await import('./pages/DocumentPage')).DocumentPage),
  'scorm-offline': lazyViewer(async () => (await import('./pages/ScormPage')).ScormPage),
  external: lazyViewer(async () => (await import('./pages/ExternalPage')).ExternalPage),
  edflex: lazyViewer(async () => (await import('./pages/PartnerArticlePage')).PartnerArticlePage),
  'web-content': WebContentPage,
  'external-wbt': WebContentPage,
  h5p: WebContentPage,
};

interface ChapterContentPageProps extends Omit<ContentPageProps, 'contentPage'> {
  readonly contentPage?: Page;
  readonly isMovingForward: boolean;
}

const SLIDE = 350;

/** The viewer of a page's type. It slides in from where the learner is heading. */
export const ChapterContentPage = ({ contentPage, isMovingForward, ...props }: ChapterContentPageProps) => {
  const { width } = useWindowDimensions();
  const isPreview = useAppSelector(isPreviewEnvironment);
  const progress = useAnimationValue(isPreview ? 1 : 0);

  useEffect(() => {
    const entrance = timing(progress, {
      toValue: 1,
      duration: SLIDE,
      easing: easings.snapEase,
      useNativeDriver: canUseNativeDriver,
    });
    entrance.start();
    return () => entrance.stop();
  }, [progress]);

  const Viewer = viewers[contentPage?.type ?? ''];
  const from = (isMovingForward ? 0.25 : -0.25) * width;
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [from, 0] });
  return (
    <Animated.View style={[styles.page, { opacity: progress, transform: [{ translateX }] }]}>
      {Viewer && contentPage ? <Viewer contentPage={contentPage} {...props} /> : <UpdateNotice />}
    </Animated.View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
