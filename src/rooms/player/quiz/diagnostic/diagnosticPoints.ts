/*
 * Adds up diagnostic points, both those the learner picked and those that could be reached. Each
 * choice is broken into worths of one axis, one theme and some points, which a table gathers by
 * axis and then theme. Both sides go through selectedQuestions with the same record, so what was
 * reached and what was possible cover the same questions.
 */
import { getAnswerResults } from '@/core/model/answers/questionAnswers';
import { selectedQuestions } from '@/core/model/quiz/rules';
import type { Id } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import type { Choice, Quizz, QuizzQuestion } from '@/core/model/records/questions';
import { memo } from '@/helpers/memo';

/** Points of each theme on each axis: axis, then theme, both in the author's order. */
type PointTable = ReadonlyMap<Id, ReadonlyMap<Id, number>>;

interface Worth {
  readonly axisId: Id;
  readonly themeId: Id;
  readonly points: number;
}

/**
 * Entries without an axis or a theme are dropped, since they have no cell in the table. Missing
 * points count as 0.
 */
const getWorths = ({ diagnosticInfos = [] }: Choice): readonly Worth[] =>
  diagnosticInfos.flatMap(({ _axisId, _themeId, points = 0 }) =>
    _axisId && _themeId ? [{ axisId: _axisId, themeId: _themeId, points }] : [],
  );

class Table {
  readonly rows = new Map<Id, Map<Id, number>>();

  constructor({ diagnostic }: Quizz) {
    // Each known cell starts at 0, so themes without points still appear. A Map keeps the place of
    // a key when its value changes, which preserves this order.
    for (const axis of diagnostic?.axes ?? [])
      this.rows.set(axis._id, new Map(diagnostic?.themes?.map(({ _id }) => [_id, 0])));
  }

  change({ axisId, themeId, points }: Worth, combine: (known: number, points: number) => number): void {
    // An axis or theme that the quiz doesn't declare is added at the end instead of being lost.
    const row = this.rows.get(axisId) ?? new Map<Id, number>();
    this.rows.set(axisId, row.set(themeId, combine(row.get(themeId) ?? 0, points)));
  }
}

const add = (known: number, points: number): number => known + points;

/** The most that one question can give: all its choices together where several may be picked, else the best one. */
const getQuestionMaxima = (quizz: Quizz, question: QuizzQuestion): PointTable => {
  const table = new Table(quizz);
  // Cells start at 0, so a best choice of -1 gives 0 here. Adding does let negative points
  // through: 4 and -1 give 3.
  const combine = question.type === 'multiple' ? add : Math.max;
  for (const worth of (question.choices ?? []).flatMap(getWorths)) table.change(worth, combine);
  return table.rows;
};

/** What each theme could reach, on the axis where it can reach most. */
export const getDiagnosticMaximaGraph = memo(
  (quizz: Quizz, record: LessonActive | undefined): ReadonlyMap<Id, number> => {
    const table = new Table(quizz);
    for (const question of selectedQuestions(quizz, record)) {
      for (const [axisId, row] of getQuestionMaxima(quizz, question))
        for (const [themeId, points] of row) table.change({ axisId, themeId, points }, add);
    }
    const maxima = new Map<Id, number>();
    // Axes are compared, not added: a theme that can reach 6 on one and 4 on another has a maximum
    // of 6. The 0 keeps a negative total from becoming a divisor.
    for (const row of table.rows.values())
      for (const [themeId, points] of row) maxima.set(themeId, Math.max(0, points, maxima.get(themeId) ?? 0));
    return maxima;
  },
);

/** What the choices of the learner are worth. */
export const getPickedWorths = memo((quizz: Quizz, record: LessonActive | undefined): readonly Worth[] =>
  selectedQuestions(quizz, record).flatMap((question) =>
    (getAnswerResults(record, question._id) ?? []).flatMap((result) => {
      // Matched by strict equality on the value. An answer that fits no choice is worth nothing.
      const choice = question.choices?.find(({ value }) => value === result.value);
      return choice ? getWorths(choice) : [];
    }),
  ),
);

export const getPoints = (quizz: Quizz, record: LessonActive | undefined): PointTable => {
  const table = new Table(quizz);
  for (const worth of getPickedWorths(quizz, record)) table.change(worth, add);
  return table.rows;
};
