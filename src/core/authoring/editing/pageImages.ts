/*
 * Stores the picture of a page, its credit and the switch that turns its icons off.
 * `updateImageAndCredit` takes the video off the page, while the other setters leave it.
 * `removeChapterImage` reuses that operation with an empty list, so the credit and a video go too.
 * Its work is deferred: nothing is dispatched before a subscription, and a second subscription
 * dispatches again.
 */
import { defer, map, type Observable, of } from 'rxjs';
import type { Thunk } from '@/core/store/types';
import type { AuthoredImages, AuthoredLesson, AuthoredPage } from '../records';
import { changePage } from './changes';
import { editOperation } from './lessonChanges';
import { withoutFields } from './paths';
import { getNotion } from './places';

// The picture of a page. A page shows a picture or a video.

type PageIndex = number | undefined;

/**
 * Page position 0 is the chapter itself, so this changes the chapter and none of its
 * `contentPages`. Credit and video stay as they were.
 */
export const updateNotionImage = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, icons: AuthoredImages) =>
    changePage(lesson, notionIndex, 0, (page) => ({ ...page, icons })),
);

/**
 * A credit left out is stored as undefined, so that the new picture doesn't carry the credit of
 * the former one.
 */
export const updateImageAndCredit = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    contentPageIndex: PageIndex,
    icons: AuthoredImages,
    iconCredits?: string,
  ) =>
    changePage(lesson, notionIndex, contentPageIndex, (page) => ({
      ...withoutFields(page, ['video']),
      icons,
      iconCredits,
    })),
);

export const updateChapterIconCredits = editOperation(
  (lesson: AuthoredLesson, notionIndex: number, iconCredits?: string) =>
    changePage(lesson, notionIndex, 0, (page) => ({ ...page, iconCredits })),
);

/** Removes the picture once somebody subscribes. */
export const removeChapterImage =
  (lesson: AuthoredLesson, notionIndex: number, contentPageIndex?: PageIndex): Thunk<Observable<undefined>> =>
  (dispatch) =>
    defer(() => of(dispatch(updateImageAndCredit(lesson, notionIndex, contentPageIndex, [])))).pipe(
      map(() => undefined),
    );

/**
 * A page that can't be found and a page without the field both count as having their icons
 * enabled.
 */
export const isChapterIconsDisabled = (
  lesson: AuthoredLesson,
  notionIndex: number,
  contentPageIndex?: PageIndex,
): boolean => getNotion(lesson, notionIndex, contentPageIndex)?.iconsDisabled ?? false;

/**
 * Fixes the state when the operation is made, so callers pass just the place of the page.
 */
const setIconsDisabled = (iconsDisabled: boolean) =>
  editOperation((lesson: AuthoredLesson, notionIndex: number, contentPageIndex?: PageIndex) =>
    changePage(lesson, notionIndex, contentPageIndex, (page): AuthoredPage => ({ ...page, iconsDisabled })),
  );

export const enableChapterIcons = setIconsDisabled(false);
export const disableChapterIcons = setIconsDisabled(true);
