import type { Answer, AnswerResult, LessonActive } from '../../src/core/model/records/progress';
import { Text } from '../content/authored';
import type { Chapter } from '../content/lessons/builders';
import type { Question } from '../content/lessons/questions';
import type { Progress } from '../data';

const ENTRY_POINTS = 5;
const END_POINTS = 10;
const SUCCESS_POINTS = 10;
const NO_ANSWER = -1;

const inAllLanguages = (text: unknown): readonly string[] =>
  (text instanceof Text ? [text.en, text.fr] : [String(text)]).map((version) => version.toLowerCase());

/** Where anything goes there is nothing to compare: an answer is enough. */
export const isRight = (question: Question, results: readonly AnswerResult[] = []): boolean => {
  if (!results.length || results.some(({ value }) => value === NO_ANSWER)) return false;
  const choices = question.choices ?? [];
  const values = results.map(({ value }) => Number(value));
  switch (question.type) {
    case 'simple':
    case 'multiple':
    case 'truefalse': {
      const good = choices.filter((choice) => choice.good).map(({ value }) => value);
      return good.length === values.length && good.every((value) => values.includes(value));
    }
    case 'order':
      return choices.length === values.length && choices.every(({ value }, index) => value === values[index]);
    case 'free-number': {
      const { value = Number.NaN, validationRange = 0 } = question.freeNumber ?? {};
      return Math.abs((values[0] ?? Number.NaN) - value) <= validationRange;
    }
    case 'free-text': {
      const typed = String(results[0]?.value).trim().toLowerCase();
      return (question.freeText?.acceptedAnswers ?? []).some(({ value }) =>
        inAllLanguages(value).includes(typed),
      );
    }
    default:
      return true;
  }
};

interface Scored {
  readonly question: Question;
  readonly points: number;
}

/** The questions that the attempt had to answer, with what each is worth. */
const getQuestions = (chapters: readonly Chapter[], drawn: readonly string[]): readonly Scored[] =>
  chapters.flatMap(({ entryQuizz, quizz }) =>
    [
      { part: entryQuizz, byDefault: ENTRY_POINTS },
      { part: quizz, byDefault: END_POINTS },
    ].flatMap(({ part, byDefault }) => {
      const questions = part?.questions ?? [];
      const isDrawn = Boolean(part?.questionNumber) && questions.some(({ _id }) => drawn.includes(_id));
      return questions
        .filter(({ _id, survey }) => !survey && (!isDrawn || drawn.includes(_id)))
        .map((question) => ({ question, points: question.points ?? byDefault }));
    }),
  );

const USUAL_TIME = 45_000;

/** What a quick answer earns on top: always in a session, elsewhere where the question says so. */
const getBonus = (
  { maxDelay, areBonusPointsEnabled }: Question,
  { startTimeStamp, endTimeStamp }: Answer,
  isInSession: boolean,
): number => {
  if (!startTimeStamp || !endTimeStamp || !(isInSession || (maxDelay && areBonusPointsEnabled))) return 0;
  const share = (endTimeStamp - startTimeStamp) / (maxDelay || USUAL_TIME);
  if (share < 1 / 4.5) return 2;
  return share < 1 / 3 ? 1 : 0;
};

/** Points and share of right answers of an attempt. */
export const evaluate = (
  chapters: readonly Chapter[] | undefined,
  { entryQuizzAnswers = [], answers = [], drawQuestions = [], _lessonSessionId }: Partial<LessonActive>,
) => {
  const questions = getQuestions(chapters ?? [], drawQuestions);
  const given = [...entryQuizzAnswers, ...answers];
  const right = questions.flatMap(({ question, points }) => {
    const answer = given.find(({ _questionId }) => _questionId === question._id);
    return answer && (answer.validation?.isForcedValid || isRight(question, answer.results))
      ? [points + getBonus(question, answer, Boolean(_lessonSessionId))]
      : [];
  });
  return {
    score: right.reduce((sum, points) => sum + points, 0),
    successRate: questions.length ? Math.round((right.length / questions.length) * 100) : 100,
  };
};

type Counted = Pick<Progress, 'score' | 'nbLessonSuccess'>;

export const getPoints = ({ score = 0, nbLessonSuccess = 0 }: Counted): number =>
  score + nbLessonSuccess * SUCCESS_POINTS;

/** What a person's attempts have brought since the demo began. */
export const sumPoints = (records: readonly Progress[], personId: string): number =>
  records
    .filter(({ _userId }) => _userId === personId)
    .reduce((sum, record) => sum + getPoints(record) - (record.countedPoints ?? 0), 0);
