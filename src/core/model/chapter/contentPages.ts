/*
 * Reads content pages and what a learner's record says about them. The first half picks names,
 * pictures, videos, sounds and subtitles from a page that may be missing, with a fallback for
 * each. The second half matches the record to a page by its id, for views and for ticked tasks.
 * Task counts go through getTodoListTracking, which brings the record in line with the page's
 * present list before anything is compared.
 */
import { getImageUrlWithType } from '@/core/model/images';
import type { Id, Images } from '../records/common';
import type { ContentPage } from '../records/lessons';
import type { LessonActive, TodoListTracking } from '../records/progress';
import type { FlashCard } from './flashCards';

/** A chapter is its own first page, so every rule here takes chapters too. */
export type Page = Partial<ContentPage>;
type MaybePage = Page | null | undefined;
type ImageType = NonNullable<Images[number]['type']>;
type Video = NonNullable<ContentPage['video']>[number];

export const getContentPageName = (page: MaybePage): string => page?.name || '';
export const getContentPageContent = (page: MaybePage): string => page?.content || '';
export const getContentPageType = (page: MaybePage) => page?.type;
export const getContentPageScormIndexName = (page: MaybePage) => page?.scormContent?.indexName;
/**
 * The fallback is a new object on each call, so the result can't be compared by identity when the
 * page has no list.
 */
export const getContentPageTodoList = (page: MaybePage): NonNullable<ContentPage['todoList']> =>
  page?.todoList ?? {};
export const getContentPageSlideshow = (page: MaybePage): NonNullable<ContentPage['slideshow']> =>
  page?.slideshow ?? [];

/**
 * A position outside the slideshow gives no icons to choose from instead of throwing.
 */
export const getContentPageSlideImage = (page: MaybePage, position: number, type: ImageType = 'site') =>
  getImageUrlWithType(getContentPageSlideshow(page)[position]?.icons, type);

/**
 * Any size of a slide's picture matches the address. The result is -1 when no slide has it.
 */
export const getContentPageSlideImageIndex = (page: MaybePage, url: string): number =>
  getContentPageSlideshow(page).findIndex(({ icons }) => icons?.some((image) => image.url === url));

/**
 * Keeps one entry for each slide, also where there is no address, so positions still match the
 * slides.
 */
export const getSlideshowImageUrls = (page: MaybePage): readonly (string | undefined)[] =>
  getContentPageSlideshow(page).map(({ icons }) => getImageUrlWithType(icons));

/**
 * An empty type falls back to the default just as a missing one does.
 */
export const getContentPageImage = (page: MaybePage, type?: ImageType, fallbackType?: ImageType) =>
  getImageUrlWithType(page?.icons, type || 'mobile', fallbackType || 'original');

/**
 * Reads the ratio of the 'original' picture alone; other sizes are not consulted.
 */
export const getContentPageImageRatio = (page: MaybePage): number | undefined =>
  page?.icons?.find(({ type }) => type === 'original')?.ratio;

export const getContentPageFlashCards = (page: MaybePage): readonly FlashCard[] | undefined =>
  page?.flashCards;
export const getContentPageFirstFlashCards = (page: MaybePage): FlashCard | undefined =>
  page?.flashCards?.[0];

/** Slides or cards that are gone through one by one. Other pages have none. */
export const countPageItems = (page: MaybePage): number => {
  // The type decides, not the data: a slideshow page that also carries cards counts its slides.
  if (page?.type === 'slideshow') return getContentPageSlideshow(page).length;
  const hasCards = page?.type === 'flashCards' || page?.type === 'scratch-card';
  return hasCards ? (page.flashCards?.length ?? 0) : 0;
};

// Media

interface DescribedVideo {
  readonly videoMetaData?: { readonly subType?: string; readonly subtitles?: string };
}

const isAudioDescribed = ({ videoMetaData }: DescribedVideo): boolean =>
  videoMetaData?.subType === 'audio-description';

/**
 * Takes the first entry whatever it is, so this can be the audio-described version.
 */
export const getContentPageFirstVideo = (page: MaybePage): Video | undefined => page?.video?.[0];
export const getContentPageAudioDescriptionVideo = (page: MaybePage): Video | undefined =>
  page?.video?.find(isAudioDescribed);
export const getContentPageVideoOfType = (video: Video | undefined, service: string): string | null =>
  video?.type === service ? video.value : null;
/**
 * Subtitles come from the first video without audio description, which need not be the first of
 * the list.
 */
export const getContentPageVideoSubtitles = (
  page: { readonly video?: readonly DescribedVideo[] } | null | undefined,
): string | undefined => page?.video?.find((video) => !isAudioDescribed(video))?.videoMetaData?.subtitles;
export const getContentPageAudioUrl = (page: MaybePage): string | undefined => page?.audio?.[0]?.value;
export const getContentPageAudioDuration = (page: MaybePage): number | undefined =>
  page?.audio?.[0]?.duration;
/**
 * Null means that there is no page; a page without subtitles gives an empty string.
 */
export const getContentPageAudioSubtitles = (page: MaybePage): string | null =>
  page ? (page.audio?.[0]?.audioMetaData?.subtitles ?? '') : null;

/**
 * The raw string keeps the backslashes for the regular expression. Hours are required:
 * `00:00:01.000` fits.
 */
const CUE_TIME = String.raw`\d{2}:\d{2}:\d{2}\.\d{3}`;
/**
 * Matches a timing line together with its line break, so that no blank line is left behind. The
 * global flag makes replace take out every such line.
 */
const CUE_LINE = new RegExp(`${CUE_TIME} --> ${CUE_TIME}\\r?\\n`, 'g');

/** Leaves what is spoken. */
const cleanSubtitles = (subtitles: string): string =>
  subtitles
    .replace(/WEBVTT\s*\n/, '')
    .replace(CUE_LINE, '')
    .replace(/^\d+\r?\n/gm, '')
    .trim();

/** Everything on the page that a search may find. */
export const getContentPageFullTextContent = (page: MaybePage): string =>
  [
    page?.name,
    page?.content,
    cleanSubtitles(getContentPageFirstVideo(page)?.videoMetaData?.subtitles ?? ''),
    getContentPageAudioSubtitles(page),
  ]
    .filter(Boolean)
    .map((text) => ` ${text}`)
    .join('');

/** Its media must be seen to the end the first time. */
export const getContentPageMustViewFirstTime = (page: MaybePage): boolean =>
  (page?.type === 'video' || page?.type === 'podcast') && Boolean(page.mustViewMediaContentFirstTime);

// Progress

interface PageProgress {
  readonly lessonActive: LessonActive | null | undefined;
  readonly contentPageId: Id | undefined;
}

/**
 * A record can hold several views of one page; the two checks below are content with one that
 * fits.
 */
const findViews = ({ lessonActive, contentPageId }: PageProgress) =>
  (lessonActive?.viewedContentPages ?? []).filter(({ _contentPageId }) => _contentPageId === contentPageId);

export const hasSeenContentPage = (progress: PageProgress): boolean =>
  findViews(progress).some(({ viewed }) => viewed);
export const hasSeenContentPageMedia = (progress: PageProgress): boolean =>
  findViews(progress).some(({ hasSeenMedia }) => hasSeenMedia);

/**
 * A task without the flag is mandatory.
 */
export const countMandatoryTasks = (todoList: ContentPage['todoList']): number =>
  (todoList?.tasks ?? []).filter(({ optional }) => !optional).length;

export const getNbrOfMandatoryTasksInContentPage = (page: MaybePage): number =>
  page?.type === 'todo-list' ? countMandatoryTasks(page.todoList) : 0;

/**
 * What the learner ticked of the page's list. Authors change lists that learners have begun: a task that is gone, or
 * optional by now, must not stand in anybody's way.
 */
export const getTodoListTracking = (
  page: MaybePage,
  lessonActive: LessonActive | null | undefined,
): TodoListTracking | undefined => {
  if (page?.type !== 'todo-list') return undefined;
  const tracking = lessonActive?.todoListTrackings?.find(({ _contentPageId }) => _contentPageId === page._id);
  // Looks tasks up by guid, because the order of the author's list may differ from the order in
  // the record.
  const tasks = new Map(page.todoList?.tasks?.map((task) => [task.guid, task]));
  return (
    tracking && {
      ...tracking,
      tasksTracking: tracking.tasksTracking?.flatMap((tracked) => {
        // The flag of the present list replaces the recorded one, and a task that has gone is
        // dropped. With a and b ticked, and the list now holding just an optional a, what remains
        // is a as optional, so no mandatory task counts as done and none is asked for.
        const task = tasks.get(tracked.guid);
        return task ? { ...tracked, optional: task.optional } : [];
      }),
    }
  );
};

export const getNbrOfMandatoryTasksDoneInContentPage = (
  page: MaybePage,
  lessonActive: LessonActive | null | undefined,
): number =>
  (getTodoListTracking(page, lessonActive)?.tasksTracking ?? []).filter(
    ({ optional, done }) => done && !optional,
  ).length;

/**
 * An exact comparison is enough because removed and optional tasks are out of both counts. With
 * three tasks of which one is optional, two ticks are needed. A page of another type compares 0
 * with 0 and passes.
 */
export const hasDoneAllMandatoryTasksInContentPage = (
  page: MaybePage,
  lessonActive: LessonActive | null | undefined,
): boolean =>
  getNbrOfMandatoryTasksInContentPage(page) === getNbrOfMandatoryTasksDoneInContentPage(page, lessonActive);
