/*
 * Answers what the home screen shows: its widgets, the tab that opens first, the banner and the
 * size of the catalogue. The widget switches are made by one factory that looks up a key in the
 * design's home configuration. The first tab also depends on the user's feeds and so goes through
 * the posting and feed rules. The helpers for banner and catalogue take a design or home
 * configuration instead of the state.
 */
import { getDesign } from '@/core/context/design/designSelectors';
import { getImageUrlWithType } from '@/core/model/images';
import type { Images } from '@/core/model/records/common';
import type { Design } from '@/core/model/records/organisation';
import type { AppState } from '@/core/store/state/AppState';
import { hasAnyFeedEnabled } from './socialLearning';

type HomeConfig = NonNullable<Design['homeConfig']>;

export const getHomeConfig = (state: AppState): HomeConfig | undefined => getDesign(state).homeConfig;

/**
 * The default applies only when the entry is missing. For lessonCarousel, no entry gives true, but
 * an empty entry gives false because its flag is not set.
 */
const isWidgetActive =
  (key: string, isActiveWithoutEntry = false) =>
  (state: AppState): boolean => {
    // The cast allows a lookup by text, so the compiler does not check the key: a misspelt one
    // would quietly give the default.
    const entry = (getHomeConfig(state) as Readonly<Record<string, { active?: boolean }>> | undefined)?.[key];
    return entry ? Boolean(entry.active) : isActiveWithoutEntry;
  };

export const isWidgetLessonCarouselActive = isWidgetActive('lessonCarousel', true);
export const isWidgetTracksActive = isWidgetActive('tracks', true);
export const isWidgetTipsActive = isWidgetActive('tips');
export const isWidgetGlobalStatsActive = isWidgetActive('globalStatsWidget');
export const isWidgetRankingActive = isWidgetActive('rankingWidget');
export const isWidgetAuthorActive = isWidgetActive('authorWidget');
export const isWidgetLiveSessionActive = isWidgetActive('currentLiveSessions');
export const isCatalogWidgetEnabled = isWidgetActive('catalog');
export const isWidgetLessonFeaturedActive = isWidgetActive('lessonFeatured');
export const isWidgetRankingSmallActive = isWidgetActive('rankingSmall');
export const isWidgetGlobalStatsSmallActive = isWidgetActive('globalStatsSmall');
export const isWidgetAuthorSmallActive = isWidgetActive('authorSmall');
export const isRecommendedTracksEnabled = isWidgetActive('recommendedTracks');

const NO_BLOCKS: readonly string[] = [];

export const getWidgetCarouselBlocList = (state: AppState): readonly string[] | undefined => {
  const carousel = getHomeConfig(state)?.lessonCarousel;
  // Without a carousel the result is the shared empty list; a carousel without blocList gives
  // undefined.
  return carousel ? carousel.blocList : NO_BLOCKS;
};

/** The tab that opens first; the feed only when the user has one. */
export const getHomePageDefaultTab = (state: AppState) => {
  const name = getDesign(state).defaultHomeRoute?.name;
  // Only 'Flux' is checked; other names pass as they are, and no route gives undefined.
  return name === 'Flux' && !hasAnyFeedEnabled(state) ? 'Content' : name;
};

export const getHomeBannerUrl = (
  design: Design | undefined,
  type: NonNullable<Images[number]['type']>,
): string | undefined => {
  if (!design) return '';
  // An empty list of images counts as no banner and leads to the background image.
  return design.homeBannerImage?.length
    ? getImageUrlWithType(design.homeBannerImage, type)
    : design.backgroundImageUrl;
};

/**
 * 0 counts as not set and gives 10, or 6 on a small screen.
 */
export const getCatalogMaxElementCountOnLargeScreen = (design: Design | undefined): number =>
  design?.homeConfig?.catalog?.maxElementCountOnLargeScreen || 10;
export const getCatalogMaxElementCountOnSmallScreen = (design: Design | undefined): number =>
  design?.homeConfig?.catalog?.maxElementCountOnSmallScreen || 6;

export const getCatalogThumbnail = (homeConfig: HomeConfig | undefined) =>
  homeConfig?.catalog?.thumbnail?.[0];
export const getCatalogThumbnailUrl = (homeConfig: HomeConfig | undefined): string =>
  getCatalogThumbnail(homeConfig)?.url ?? '';
