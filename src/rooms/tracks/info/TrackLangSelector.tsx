/*
 * Lets the learner change the language of a track and fetches its content again in the new one.
 * The choice runs as one chain: store the locale, wait, ask for lessons and track together, then
 * report with a toast.
 */
import { concatMap, delay, forkJoin } from 'rxjs';
import { LanguageChooser } from '@/common/page/choosers/LanguageChooser';
import { changePreferedLocale } from '@/core/language/localeActions';
import { getPreferedLocale } from '@/core/language/localeSelectors';
import { fetchLessonsByTrack } from '@/core/learner-api/lessons/requests';
import { fetchTrack } from '@/core/learner-api/tracks/requests';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Track } from '@/core/model/records/tracks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { buildTrackLangOptions } from '@/i18n/contentLanguages';
import { useTranslate } from '@/i18n/useTranslate';

interface TrackLangSelectorProps {
  /**
   * Its id alone is used here, for the two requests.
   */
  readonly track: Track;
  /** Its languages stand for those of the track. */
  readonly lesson?: DecoratedLesson;
}

/** The new language has to reach the next requests first. */
const PAUSE = 300;

export const TrackLangSelector = ({ track, lesson }: TrackLangSelectorProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const preferred = useAppSelector(getPreferedLocale);
  const options = buildTrackLangOptions(lesson);
  // One language leaves nothing to choose. The return stands after the hooks, which React needs in
  // the same order on each render.
  if (options.length < 2) return null;

  const changeLanguage = (code: string): void => {
    dispatch(changePreferedLocale(code))
      .pipe(
        delay(PAUSE),
        concatMap(() =>
          forkJoin([dispatch(fetchLessonsByTrack(track._id)), dispatch(fetchTrack(track._id))]),
        ),
      )
      .subscribe({
        // forkJoin emits once, when both requests have completed, so there is one toast for the
        // two. A failure of either, or of the locale change, ends in the error below.
        next: () => defaultSuccessToast({ text: t('global-user:lesson.startPage.langChangeSuccess') }),
        error: () => defaultErrorToast({ text: t('global-user:lesson.startPage.langChangeError') }),
      });
  };
  // Until a preference is stored, the first option shows as chosen.
  return (
    <LanguageChooser
      languages={options.map(({ id, label }) => ({ key: id, label }))}
      locale={preferred ?? options[0]?.id}
      onConfirm={changeLanguage}
      maxVisibleItems={3}
    />
  );
};
