import { Text } from '../content/text';
import type { PlacedLesson } from '../content/tracks';
import type { Fields, Progress } from '../data';

const ENTRY_POINTS = 5;
const END_POINTS = 10;

interface Result {
  readonly value?: unknown;
}
interface Answer {
  readonly _questionId: string;
  readonly results?: readonly Result[];
}
interface Choice {
  readonly value: number;
  readonly good: boolean;
}
type Question = Fields & { readonly _id: string; readonly type: string };

const inAllLanguages = (text: unknown): readonly string[] =>
  (text instanceof Text ? [text.en, text.fr] : [String(text)]).map((version) => version.toLowerCase());

const getNumber = (value: unknown): number => Number(value);

/** What a right answer to the question looks like. Where anything goes, there is nothing to compare. */
export const isRight = (question: Question, results: readonly Result[] = []): boolean => {
  if (!results.length || results.some(({ value }) => value === -1)) return false;
  const choices = (question.choices ?? []) as readonly Choice[];
  const values = results.map(({ value }) => getNumber(value));
  switch (question.type) {
    case 'simple':
    case 'multiple':
    case 'truefalse': {
      const good = choices.filter((choice) => choice.good).map(({ value }) => value);
      return good.length === values.length && good.every((value) => values.includes(value));
    }
    case 'order':
      return choices.every(({ value }, index) => value === values[index]);
    case 'free-number': {
      const { value, validationRange = 0 } = question.freeNumber as {
        value: number;
        validationRange?: number;
      };
      return Math.abs((values[0] ?? Number.NaN) - value) <= validationRange;
    }
    case 'free-text': {
      const { acceptedAnswers } = question.freeText as { acceptedAnswers: readonly { value: unknown }[] };
      const typed = String(results[0]?.value).trim().toLowerCase();
      return acceptedAnswers.some(({ value }) => inAllLanguages(value).includes(typed));
    }
    default:
      return true;
  }
};

const getPoints = (question: Question, byDefault: number): number =>
  question.survey ? 0 : ((question.points as number | undefined) ?? byDefault);

/** Points and share of right answers of an attempt. */
export const evaluate = (lesson: PlacedLesson | undefined, record: Fields) => {
  const answers = [
    ...((record.entryQuizzAnswers ?? []) as readonly Answer[]),
    ...((record.answers ?? []) as readonly Answer[]),
  ];
  let score = 0;
  let right = 0;
  let asked = 0;
  for (const { entryQuizz, quizz } of lesson?.chapters ?? []) {
    for (const [part, points] of [
      [entryQuizz, ENTRY_POINTS],
      [quizz, END_POINTS],
    ] as const) {
      for (const question of part?.questions ?? []) {
        asked += 1;
        const answer = answers.find(({ _questionId }) => _questionId === question._id);
        if (!answer || !isRight(question, answer.results)) continue;
        right += 1;
        score += getPoints(question, points);
      }
    }
  }
  return { score, successRate: asked ? Math.round((right / asked) * 100) : 100 };
};

const SUCCESS_BONUS = 10;

/** What a person's attempts have brought since the demo began. */
export const sumPoints = (records: readonly Progress[], personId: string): number =>
  records
    .filter(({ _userId, isHistory }) => _userId === personId && !isHistory)
    .reduce(
      (sum, { score, nbLessonSuccess }) =>
        sum + (Number(score) || 0) + (Number(nbLessonSuccess) || 0) * SUCCESS_BONUS,
      0,
    );
