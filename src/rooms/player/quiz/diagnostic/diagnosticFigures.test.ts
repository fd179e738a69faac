/*
 * Checks the diagnostic figures and the label geometry against small quizzes whose points can be
 * added up by hand. The shared fixture has one single-choice and one multiple-choice question over
 * three themes on one axis.
 */
import { makeAnswer, makeQuestion, makeQuizz, makeRecord } from '@/core/model/testing/makers';
import {
  computePointRatio,
  getDiagnosticAllQuizzGraphData,
  getDiagnosticGraphData,
  getThemeAnalysis,
  listAnalysedThemes,
} from './diagnosticFigures';
import { getDiagnosticMaximaGraph } from './diagnosticPoints';
import { getOrientation, getThemeAngle, wrapName } from './radarGeometry';

const worth = (value: number, _themeId: string, points: number, _axisId = 'axis') => ({
  _id: `${value}`,
  value,
  diagnosticInfos: [{ _id: 'info', _axisId, _themeId, points }],
});
const pick = (value: number) => ({ type: 'choice-ref', value }) as const;

const single = makeQuestion({
  _id: 'single',
  choices: [worth(1, 'T1', 2), worth(2, 'T1', 5), worth(3, 'T2', 3)],
});
const several = makeQuestion({
  _id: 'several',
  type: 'multiple',
  choices: [worth(1, 'T1', 1), worth(2, 'T2', 2), worth(3, 'T2', 4)],
});
const themes = ['T1', 'T2', 'T3'].map((_id) => ({ _id, name: _id }));
const diagnostic = { axes: [{ _id: 'axis', name: 'Axis' }], themes };
const quizz = makeQuizz([single, several], { type: 'diagnostic', diagnostic });
/**
 * The question 'single' is answered twice with different choices. The expected values hold with
 * the entry answer, worth 5, and not with the other one, worth 2.
 */
const record = makeRecord({
  entryQuizzAnswers: [makeAnswer('single', pick(2))],
  answers: [makeAnswer('single', pick(1)), makeAnswer('several', pick(1), pick(3))],
});

it('measures what was picked against what could be reached', () => {
  // T1 can reach 5 from the best single choice plus 1, and T2 can reach 3 plus 2 + 4. T3 has no
  // choice but keeps its place with 0.
  expect(Object.fromEntries(getDiagnosticMaximaGraph(quizz, record))).toEqual({ T1: 6, T2: 9, T3: 0 });
  expect(getDiagnosticGraphData(quizz, record)).toEqual([
    {
      axeId: 'axis',
      axeData: [
        { x: 'T1', y: 1 },
        { x: 'T2', y: 4 / 9 },
        { x: 'T3', y: 0 },
      ],
    },
  ]);
  // T1 has 5 + 1 of 6, and T2 has 4 of 9, rounded to 44. T3 is absent because no picked choice
  // names it.
  expect(computePointRatio(quizz, record)).toEqual({ T1: 100, T2: 44 });
});

it('never counts below nothing, and only the questions that were drawn', () => {
  const bad = makeQuestion({ _id: 'bad', choices: [worth(1, 'T1', -5), worth(2, 'T1', -1)] });
  const drawn = { ...quizz, questions: [bad, single], random: true, questionNumber: 1 };
  const maximaOf = (questionId: string) =>
    getDiagnosticMaximaGraph(drawn, makeRecord({ drawQuestions: [questionId] })).get('T1');
  // Both choices of 'bad' cost points, so its maximum stops at 0 instead of -1.
  expect([maximaOf('bad'), maximaOf('single')]).toEqual([0, 5]);
});

it('joins the quizzes of a lesson in one outline', () => {
  const bare = makeQuizz([single], { type: 'diagnostic' });
  const [series, ...others] = getDiagnosticAllQuizzGraphData([quizz, bare, quizz], makeRecord());
  // The quiz without a diagnostic adds nothing, so two times three themes remain.
  expect([series?.axeData.length, others]).toEqual([6, []]);
  expect(getDiagnosticAllQuizzGraphData([bare], makeRecord())).toEqual([]);
});

it('explains the weakest themes first, by the side of the threshold that was reached', () => {
  const texts = { underThresholdAnalysis: 'under', overThresholdAnalysis: 'over' };
  const theme = (_id: string, percentage?: number, threshold?: number) => ({
    _id,
    name: _id,
    percentage,
    threshold,
    ...texts,
  });
  const listed = listAnalysedThemes([
    theme('a', 80, 50),
    theme('b', 20, 50),
    theme('c', 20),
    theme('d'),
    theme('e', 50, 50),
  ]);
  // 'd' has no percentage and drops out. 'c' has no threshold, and 'e' stands exactly on its own,
  // so both count as over.
  expect(listed.map((one) => [one._id, getThemeAnalysis(one)])).toEqual([
    ['b', 'under'],
    ['c', 'over'],
    ['e', 'over'],
    ['a', 'over'],
  ]);
});

it('writes a long name on three short lines', () => {
  // 'skills' would need a fourth line, because 10 + 6 letters is not below 16.
  expect(wrapName(' Time management and team, leadership skills')).toEqual([
    'Time management',
    'and team',
    'leadership',
  ]);
  const orientations = [0, 1, 2, 3].map((index) => getOrientation(getThemeAngle(index, 4)));
  expect(orientations).toEqual(['top', 'right', 'bottom', 'left']);
});
