import type { ComponentType, FunctionComponent } from 'react';
import { type LazyScreen, lazyScreen } from '@/common/navigation/lazyScreen';
import type { ContentPageProps } from './contentPageProps';
import { FlashCardsPage } from './pages/FlashCardsPage';
import { InfographicPage } from './pages/InfographicPage';
import { ScratchCardsPage } from './pages/ScratchCardsPage';
import { SlideshowPage } from './pages/SlideshowPage';
import { StandardPage } from './pages/StandardPage';
import { TodoListPage } from './pages/TodoListPage';

/** Viewers with players and readers of their own are fetched when a lesson has such a page. */
const lazyViewer = (load: () => Promise<FunctionComponent<ContentPageProps>>): LazyScreen<ContentPageProps> =>
  lazyScreen(async () => ({ default: await load() }));

const WebContentPage = lazyViewer(async () => (await import('./pages/WebContentPage')).WebContentPage);

const lazyViewers: Readonly<Record<string, LazyScreen<ContentPageProps>>> = {
  video: lazyViewer(async () => (await import('./pages/VideoPage')).VideoPage),
  podcast: lazyViewer(async () => (await import('./pages/PodcastPage')).PodcastPage),
  document: lazyViewer(async () => (await import('./pages/DocumentPage')).DocumentPage),
  'scorm-offline': lazyViewer(async () => (await import('./pages/ScormPage')).ScormPage),
  model3d: lazyViewer(async () => (await import('./pages/ModelPage')).ModelPage),
  external: lazyViewer(async () => (await import('./pages/ExternalPage')).ExternalPage),
  edflex: lazyViewer(async () => (await import('./pages/PartnerArticlePage')).PartnerArticlePage),
  'web-content': WebContentPage,
  'external-wbt': WebContentPage,
  h5p: WebContentPage,
};

/** What draws each type of page. */
export const pageViewers: Readonly<Record<string, ComponentType<ContentPageProps>>> = {
  standard: StandardPage,
  flashCards: FlashCardsPage,
  'scratch-card': ScratchCardsPage,
  slideshow: SlideshowPage,
  infographie: InfographicPage,
  'todo-list': TodoListPage,
  ...lazyViewers,
};

/** Fetches what these pages need ahead, so that a line that breaks does not stop the lesson. */
export const preloadPageViewers = (pages: readonly { readonly type?: string }[]): void => {
  // One that fails here is fetched again when it is to be shown.
  for (const type of new Set(pages.map((page) => page.type)))
    lazyViewers[type ?? '']?.preload().catch(() => {});
};
