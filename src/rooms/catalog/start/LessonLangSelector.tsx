/*
 * Lets someone who was launched straight into a lesson choose its language. The choice is saved as
 * the preferred locale first; then the cache is invalidated, and the lesson and its chapters are
 * fetched again. A toast tells how it ended.
 */
import { concatMap, delay, forkJoin, tap } from 'rxjs';
import { LanguageChooser } from '@/common/page/choosers/LanguageChooser';
import { isLaunchedLesson } from '@/core/context/launch/launch';
import { changePreferedLocale } from '@/core/language/localeActions';
import { getPreferedLocale } from '@/core/language/localeSelectors';
import { invalidateCache } from '@/core/learner-api/invalidateCache';
import { fetchLessonChapters, fetchLessonWithLang } from '@/core/learner-api/lessons/requests';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { buildLessonLangOptions } from '@/i18n/contentLanguages';
import { useTranslate } from '@/i18n/useTranslate';

/** The new language has to reach the next requests first. */
const PAUSE = 10;

/** The languages of a lesson, for those who came for it alone: they have no settings to choose one in. */
export const LessonLangSelector = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const preferred = useAppSelector(getPreferedLocale);
  const isLaunched = useAppSelector((state) => isLaunchedLesson(state, lesson._id));
  const options = buildLessonLangOptions(lesson);
  // With a single language there is nothing to choose, so the chooser appears from two on.
  if (!isLaunched || options.length < 2) return null;

  // The order matters: invalidating or fetching before the locale has changed could bring back
  // texts in the old language. The lesson request is given the code, the one for the chapters is
  // not.
  const changeLanguage = (code: string): void => {
    dispatch(changePreferedLocale(code))
      .pipe(
        delay(PAUSE),
        tap(() => dispatch(invalidateCache())),
        concatMap(() =>
          forkJoin([
            dispatch(fetchLessonWithLang(lesson._id, code)),
            dispatch(fetchLessonChapters(lesson._id)),
          ]),
        ),
      )
      .subscribe({
        // `forkJoin` emits once, after both requests have completed, so there is one toast. A
        // failure in any earlier step lands in `error` as well.
        next: () => defaultSuccessToast({ text: t('global-user:lesson.startPage.langChangeSuccess') }),
        error: () => defaultErrorToast({ text: t('global-user:lesson.startPage.langChangeError') }),
      });
  };
  return (
    <LanguageChooser
      languages={options.map(({ id, label }) => ({ key: id, label }))}
      locale={preferred ?? options[0]?.id}
      onConfirm={changeLanguage}
    />
  );
};
