/*
 * Edits that give a page contents made elsewhere: a web address, H5P data, or the settings and
 * resources of other services. Each one finds the page by `notionIndex` and an optional page
 * index, then hands `changePage` or `changeOrMakePage` a function that copies the page and sets
 * the new fields. `editOperation` wraps them all, so the functions here only work out the next
 * lesson from the one they get.
 */
import type { AuthoredLesson, AuthoredPage } from '../records';
import { changeOrMakePage, changePage } from './changes';
import { editOperation } from './lessonChanges';
import { replaceOrAdd } from './lists';

// Pages whose contents are made elsewhere.

type PageIndex = number | undefined;

interface WebPageMetadata {
  readonly isSecure?: boolean;
  readonly xframeOptionsAllowed?: boolean;
  /** The site tells who succeeded. */
  readonly useExternalResults?: boolean;
}

const UNKNOWN_SITE: WebPageMetadata = { isSecure: false, xframeOptionsAllowed: true };

export const updateChapterContentUrl = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    contentPageIndex: PageIndex,
    webContentUrl: string,
    metadata?: WebPageMetadata,
  ) => {
    // The flag is split off because it belongs to the lesson, while the rest is stored on the
    // page. Without metadata the site counts as `UNKNOWN_SITE`, which has no flag.
    const { useExternalResults, ...webContentMetadata } = metadata ?? UNKNOWN_SITE;
    const changed = changePage(lesson, notionIndex, contentPageIndex, (page) => ({
      ...page,
      webContentUrl,
      webContentMetadata,
    }));
    // Only a true flag is written. With false or none, the lesson keeps the value it had.
    return useExternalResults ? { ...changed, useExternalResults } : changed;
  },
);

/**
 * With a `lang`, the data becomes that language's entry in `h5pData_i18n` and `h5pData` stays
 * untouched; without one it replaces `h5pData`. Missing data is stored as an empty record.
 */
export const updateNotionH5PData = editOperation(
  ({
    lesson,
    notionIndex,
    contentPageIndex,
    data = {},
    lang,
  }: {
    readonly lesson: AuthoredLesson;
    readonly notionIndex: number;
    readonly contentPageIndex?: PageIndex;
    readonly data?: NonNullable<AuthoredPage['h5pData']>;
    readonly lang?: string;
  }) =>
    changeOrMakePage(lesson, notionIndex, contentPageIndex, (page) =>
      lang
        ? {
            ...page,
            h5pData_i18n: replaceOrAdd(
              page.h5pData_i18n,
              { lang, value: data },
              (entry) => entry.lang === lang,
            ),
          }
        : { ...page, h5pData: data },
    ),
);

/**
 * `Field` ties the type of the value to the field, so a config of the wrong kind does not compile.
 */
const pageField = <Field extends keyof AuthoredPage>(field: Field) =>
  editOperation(
    (lesson: AuthoredLesson, notionIndex: number, contentPageIndex: PageIndex, value: AuthoredPage[Field]) =>
      changePage(lesson, notionIndex, contentPageIndex, (page) => ({ ...page, [field]: value })),
  );

export const updateModel3dConfig = pageField('model3dConfig');
export const updateExternalContentConfig = pageField('externalContentConfig');

/**
 * Replaces `externalContent` whole: nothing of an earlier content is merged in.
 */
export const updateEdflexContent = editOperation(
  ({
    lesson,
    notionIndex,
    contentPageIndex,
    edflexResource,
  }: {
    readonly lesson: AuthoredLesson;
    readonly notionIndex: number;
    readonly contentPageIndex?: PageIndex;
    readonly edflexResource: NonNullable<AuthoredPage['externalContent']>['edflexInfos'];
  }) =>
    changePage(lesson, notionIndex, contentPageIndex, (page) => ({
      ...page,
      externalContent: { type: 'edflex', edflexInfos: edflexResource },
    })),
);
