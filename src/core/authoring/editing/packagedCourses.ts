/*
 * Edits the packaged course of a page, either the one in `scormContent` or the one a language has
 * in `scormContent_i18n`. The edits hand a function from old course to new one to `changeCourse`
 * or `changeCourseInLocale`, so they name just the fields they replace and the rest is carried
 * over. A course that is missing is treated as an empty one. For a language the order matters:
 * `updateScormContentInLocale` makes the entry, and `updateScormInfosInLocale` later fills in the
 * facts of the package, doing nothing while there is no such entry.
 */
import type { Thunk } from '@/core/store/types';
import type { AuthoredScorm } from '../mediaRecords';
import type { AuthoredLesson, AuthoredPage } from '../records';
import { changePage } from './changes';
import { editOperation, getOldVersion, updateLocalLesson } from './lessonChanges';

// The packaged course of a page, one for all languages and, where given, one for each.

type PageIndex = number | undefined;

interface CoursePlace {
  readonly lesson: AuthoredLesson;
  readonly notionIndex: number;
  readonly contentPageIndex?: PageIndex;
}

interface PackageInfos {
  readonly scoHtmlHref?: string;
  readonly launchUrl?: string;
}

/**
 * Builds new page and course objects and leaves the old ones as they are. The first setting
 * written to a page without a course also creates its `scormContent`.
 */
const changeCourse = (
  { lesson, notionIndex, contentPageIndex }: CoursePlace,
  change: (course: AuthoredScorm) => AuthoredScorm,
): AuthoredLesson =>
  changePage(lesson, notionIndex, contentPageIndex, (page) => ({
    ...page,
    scormContent: change(page.scormContent ?? {}),
  }));

/** Changes the course of a language that has one. */
const changeCourseInLocale = (
  page: AuthoredPage,
  locale: string,
  change: (course: AuthoredScorm) => AuthoredScorm,
): AuthoredPage => ({
  ...page,
  scormContent_i18n: page.scormContent_i18n?.map((entry) =>
    entry.lang === locale ? { ...entry, value: change(entry.value ?? {}) } : entry,
  ),
});

/**
 * Without a `type` the course is stored as 'package'. The other fields stay, including `url` and
 * `launchUrl` of a former package, until `updateScormInfos` replaces them.
 */
export const updateScormContent = editOperation(
  ({
    file,
    type = 'package',
    ...place
  }: CoursePlace & { readonly file: AuthoredScorm['file']; readonly type?: string }) =>
    changeCourse(place, (course) => ({ ...course, file, type })),
);

export const updateScormContentInLocale = editOperation(
  ({
    lesson,
    notionIndex,
    contentPageIndex,
    scormLocale,
    file,
    type,
  }: CoursePlace & {
    readonly scormLocale: string;
    readonly file: AuthoredScorm['file'];
    readonly type?: string;
  }) =>
    changePage(lesson, notionIndex, contentPageIndex, (page) => {
      // `file` and `type` come after the spread, so they win over those copied from an earlier
      // course. There is no default here: a `type` left out overwrites the former one with
      // undefined.
      const setFile = (course: AuthoredScorm): AuthoredScorm => ({ ...course, file, type });
      const { scormContent, scormContent_i18n: entries = [] } = page;
      // The check has to come first, because `changeCourseInLocale` maps over existing entries and
      // would drop the file of a language that has none. An existing entry keeps its own settings
      // and takes nothing more from the general course.
      if (entries.some(({ lang }) => lang === scormLocale)) {
        return changeCourseInLocale(page, scormLocale, setFile);
      }
      // A first package of a language starts with the settings of the one for all.
      const entry = { lang: scormLocale, value: setFile(scormContent ?? {}) };
      // Given `scormContent` { url: 'u', showControls: true } and the language 'fr', the list
      // gains { lang: 'fr', value: { url: 'u', showControls: true, file, type } }. From then on
      // the two courses change separately.
      return { ...page, scormContent_i18n: [...entries, entry] };
    }),
);

/**
 * Takes the facts first and the course later, so that the general course and that of a language
 * share one change. `file` becomes an object with nothing but the address, and a missing
 * `scoHtmlHref` or `launchUrl` clears the value of the former package.
 */
const setInfos =
  (infos: PackageInfos, url: string) =>
  (course: AuthoredScorm): AuthoredScorm => ({
    ...course,
    indexName: infos.scoHtmlHref,
    file: { url },
    url,
    launchUrl: infos.launchUrl,
  });

export const updateScormInfos = editOperation(
  (
    lesson: AuthoredLesson,
    notionIndex: number,
    contentPageIndex: PageIndex,
    infos: PackageInfos,
    url: string,
  ) => changeCourse({ lesson, notionIndex, contentPageIndex }, setInfos(infos, url)),
);

/** The package is known some time after its upload: by then the lesson in the store is the newer one. */
export const updateScormInfosInLocale =
  ({
    lesson,
    notionIndex,
    contentPageIndex,
    scormInfos,
    scormUrl,
    scormLocale,
  }: CoursePlace & {
    readonly scormInfos: PackageInfos;
    readonly scormUrl: string;
    readonly scormLocale: string;
  }): Thunk<ReturnType<ReturnType<typeof updateLocalLesson>>> =>
  (dispatch, getState) => {
    // The lesson passed in serves when the store yields none. The positions are applied to the
    // stored lesson, so they must still lead to the same page there.
    const stored = getOldVersion({ getState, lessonId: lesson._id }) ?? lesson;
    return dispatch(
      updateLocalLesson(
        changePage(stored, notionIndex, contentPageIndex, (page) =>
          page.scormContent_i18n?.some(({ lang }) => lang === scormLocale)
            ? changeCourseInLocale(page, scormLocale, setInfos(scormInfos, scormUrl))
            : page,
        ),
      ),
    );
  };

/** A text that holds no number leaves the course without a maximum. */
export const updateScormMaxScore = editOperation(
  ({ maxScore, ...place }: CoursePlace & { readonly maxScore: string | number }) => {
    // `parseInt` reads the leading digits and ignores what follows: '80 points' gives 80 and
    // '79.9' gives 79. 'none' gives NaN, which is turned into undefined below.
    const scormMaxScore = Number.parseInt(String(maxScore), 10);
    return changeCourse(place, (course) => ({
      ...course,
      scormMaxScore: Number.isNaN(scormMaxScore) ? undefined : scormMaxScore,
    }));
  },
);

/**
 * Makes an operation for a single field. The type parameter ties the value to the field, so an
 * operation made for `showControls` accepts just what that field can hold.
 */
const courseField = <Field extends keyof AuthoredScorm>(field: Field) =>
  editOperation(
    (lesson: AuthoredLesson, notionIndex: number, contentPageIndex: PageIndex, value: AuthoredScorm[Field]) =>
      changeCourse({ lesson, notionIndex, contentPageIndex }, (course) => ({ ...course, [field]: value })),
  );

export const updateScormValidationThreshold = courseField('validationThreshold');
export const updateScormCloseButtonPosition = courseField('closeButtonPosition');
export const showControlsInScormModule = courseField('showControls');

/**
 * One user agent is kept per platform. Spreading the former map first preserves those of other
 * platforms, and spreading undefined adds nothing, so the first one needs no special case.
 */
export const updateScormUserAgent = editOperation(
  ({
    useragent,
    platform,
    ...place
  }: CoursePlace & { readonly useragent: string; readonly platform: string }) =>
    changeCourse(place, (course) => ({
      ...course,
      useragents: { ...course.useragents, [platform]: useragent },
    })),
);

export const updateScormDevicePermissionAsked = editOperation(
  ({ permissionKey, ...place }: CoursePlace & { readonly permissionKey: string }) =>
    changeCourse(place, (course) => {
      const asked = course.devicePermissionsToAsk ?? [];
      // Works as a switch: 'camera' on an empty list gives ['camera'], and the same call again
      // gives []. Callers therefore can't repeat it to make sure that a permission is asked for.
      const devicePermissionsToAsk = asked.includes(permissionKey)
        ? asked.filter((key) => key !== permissionKey)
        : [...asked, permissionKey];
      return { ...course, devicePermissionsToAsk };
    }),
);
