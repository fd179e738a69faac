/*
 * Turns the attempts that the store holds for a lesson into labelled choices for an iterative
 * quiz. The list, the labels and the index come from one ordered array, so a position means the
 * same attempt in each of them. The attempt under review is looked up in the whole history
 * instead.
 */
import { getLessonsActiveHistoryAchieved } from '@/core/model/progress/recordSelectors';
import type { Id } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import type { Quizz } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import dayjs from '@/i18n/dates';
import { useTranslate } from '@/i18n/useTranslate';
import { getIterationNumber, listIterations } from './iterations';

/**
 * Localised day.js tokens: a short date and then the time, in the manner of the current locale.
 */
export const DATE_FORMAT = 'll LT';

interface HistoryItem {
  readonly label: string;
  readonly value: Id;
}

interface IterativeHistory {
  readonly iterations: readonly LessonActive[];
  /**
   * In the same order as iterations, with the id of the attempt as the value.
   */
  readonly historicItems: readonly HistoryItem[];
  /** Of the attempt under review; -1 when it is not among them. */
  readonly currentIndex: number;
  /**
   * Found by id in the uncut history: it can be set while currentIndex is -1, when
   * iterativeMaxRetry has cut the attempt from the list.
   */
  readonly currentLessonActiveHistory?: LessonActive;
}

/** The learner's earlier attempts, ready to be listed. */
export const useIterativeHistoryInformation = (
  lessonId: Id,
  quizz: Quizz,
  reviewedLessonActiveId?: Id,
): IterativeHistory => {
  const t = useTranslate();
  const history = useAppSelector((state) => getLessonsActiveHistoryAchieved(state, lessonId));
  const iterations = listIterations(history, quizz);
  return {
    iterations,
    historicItems: iterations.map((record, index) => ({
      label: t('global-user:lesson.chapter.quizz.iterative.historyItemLabel', {
        iterationDateHour: dayjs(record.lastDate).format(DATE_FORMAT),
        iterationNumber: getIterationNumber(record, index),
      }),
      value: record._id ?? '',
    })),
    currentIndex: iterations.findIndex(({ _id }) => _id === reviewedLessonActiveId),
    currentLessonActiveHistory: reviewedLessonActiveId ? history.get(reviewedLessonActiveId) : undefined,
  };
};
