/*
 * Runs isAnswerValid against a table of question types, each with answers that must pass and
 * answers that must fail, then tests the rules that cut across types. Each table entry supplies
 * the fields handed to makeQuestion, and makeAnswer wraps each list of results into one answer to
 * that question. A further type can be covered by adding an entry. The tests after the table deal
 * with timeouts, unscored questions, forced verdicts and picture areas that share an edge.
 */
import type { AnswerResult } from '../records/progress';
import type { QuizzQuestion } from '../records/questions';
import { makeAnswer, makeQuestion } from '../testing/makers';
import { isAnswerValidAtPoint } from './imageMapAnswers';
import { buildAnswerResult, isAnswerValid } from './questionAnswers';

const choice = (value: number | string): AnswerResult => ({ type: 'choice-ref', value });
const text = (value: string): AnswerResult => ({ type: 'text', value });
/**
 * The left value places the name in a zone: nameAt(500, …) answers the area built by zone(500).
 */
const nameAt = (left: number, value: string): AnswerResult => ({
  type: 'free-text',
  value,
  position: { left, top: 0 },
});
/**
 * Boxes are 100 wide, so zone(0) and zone(100) share an edge while zone(500) and zone(900) lie
 * apart.
 */
const zone = (left: number) => ({ left, top: 0, width: 100, height: 100 });

/**
 * The key serves as both the test title and the question's type, so it must be spelled exactly
 * like a key of CHECKS; an unlisted type would fail its right answers.
 */
const questions: Readonly<
  Record<
    string,
    {
      readonly question: Partial<QuizzQuestion>;
      /**
       * Each inner list is one whole answer. For swipecards, piles 0, 1, 0, 0 against 0, 1, 0, 1
       * give 3 of 4, or 0.75, which is above the 0.7 needed. For gap-fill, the results follow the
       * gaps' order in the text, g2 before g1, not their order in the gaps list.
       */
      readonly right: readonly (readonly AnswerResult[])[];
      /**
       * These are near misses where possible: two of four swipe cards give only 0.5, and 0.69 lies
       * 0.11 from 0.8 where 0.1 is allowed.
       */
      readonly wrong: readonly (readonly AnswerResult[])[];
    }
  >
> = {
  simple: { question: {}, right: [[choice(1)], [choice('1')]], wrong: [[choice(2)]] },
  multiple: {
    question: {
      choices: [
        { _id: 'a', value: 1, good: true },
        { _id: 'b', value: 2 },
        { _id: 'c', value: 3, good: true },
      ],
    },
    right: [[choice(3), choice(1)]],
    wrong: [[choice(1)], [choice(1), choice(2), choice(3)]],
  },
  truefalse: { question: {}, right: [[choice(1)]], wrong: [[choice(2)]] },
  order: {
    question: {
      choices: [
        { _id: 'a', value: 2 },
        { _id: 'b', value: 0 },
        { _id: 'c', value: 1 },
      ],
    },
    right: [[choice(2), choice(0), choice(1)]],
    wrong: [[choice(0), choice(1), choice(2)]],
  },
  swipecards: {
    question: {
      swipeCards: {
        cards: [0, 1, 0, 1].map((pile, index) => ({ _id: `${index}`, name: 'card', choice: pile })),
      },
    },
    right: [[choice(0), choice(1), choice(0), choice(0)]],
    wrong: [[choice(1), choice(1), choice(0), choice(0)]],
  },
  'image-map': {
    question: {
      choices: [{ _id: 'a', value: 1, good: true, position: zone(0) }],
      freeText: {
        acceptedAnswers: [
          { _id: 't', value: 'Paris', position: zone(500) },
          { _id: 'u', value: 'Lutetia', position: zone(500) },
          { _id: 'v', value: 'London', position: zone(900) },
        ],
      },
    },
    right: [
      [choice(1), choice(9999), nameAt(500, 'paris'), nameAt(900, 'London')],
      [choice(1), nameAt(900, 'London'), nameAt(500, 'Lutetia')],
    ],
    wrong: [
      [choice(9999)],
      [choice(1)],
      [choice(1), nameAt(500, 'Paris')],
      [choice(1), nameAt(500, 'London'), nameAt(900, 'London')],
    ],
  },
  'label-matching': {
    question: {
      zones: [{ _id: 'z1', name: 'one' }],
      labels: [
        { _id: 'a', name: 'A', zoneId: 'z1' },
        { _id: 'b', name: 'B', zoneId: '' },
      ],
    },
    right: [[{ value: ' z1 ' }, { value: '' }]],
    wrong: [
      [{ value: 'z1' }, { value: 'z1' }],
      [{ value: '' }, { value: '' }],
    ],
  },
  'gap-fill': {
    question: {
      gapFill: {
        text: 'A $[gap-start](g2)[gap-end] B $[gap-start](g1)[gap-end]',
        gaps: [
          { _id: '1', tag: 'g1', type: 'free-number', freeNumber: { value: 0 } },
          {
            _id: '2',
            tag: 'g2',
            type: 'free-text',
            freeText: { acceptedAnswers: [{ _id: 'x', value: 'Paris' }] },
          },
        ],
      },
    },
    right: [[text(' pariss'), text('0')]],
    wrong: [
      [text('0'), text('Paris')],
      // An emptied gap is no 0.
      [text('Paris'), text('')],
    ],
  },
  'free-number': {
    question: { choices: undefined, freeNumber: { value: 0.8, validationRange: 0.1 } },
    right: [[{ type: 'number', value: 0.7 }], [{ type: 'number', value: '0.9' }]],
    wrong: [[{ type: 'number', value: 0.69 }]],
  },
  'free-text': {
    question: {
      choices: undefined,
      freeText: {
        acceptedAnswers: [{ _id: 'x', value: 'London', value_i18n: [{ lang: 'fr', value: 'Londres' }] }],
      },
    },
    right: [[text('londres')], [text('LONDON ')]],
    wrong: [[text('Paris')], [text('  ')]],
  },
};

describe.each(Object.entries(questions))('%s', (type, { question: fields, right, wrong }) => {
  const question = makeQuestion({ ...fields, type: type as QuizzQuestion['type'] });
  const judge = (results: readonly AnswerResult[]) =>
    isAnswerValid(question, makeAnswer(question._id, ...results));

  it('knows right answers from wrong ones', () => {
    expect(right.map(judge)).toEqual(right.map(() => true));
    expect(wrong.map(judge)).toEqual(wrong.map(() => false));
  });

  it('counts neither silence nor the end of the time as right', () => {
    expect(judge([])).toBe(false);
    // What -1 turns into depends on the type. Choice and number results count as an empty answer
    // and are turned down early. Free text and label matching get a 'text' result, which isn't
    // treated as empty, so their own checks must reject the number.
    expect(judge([buildAnswerResult({ question, value: -1 })])).toBe(false);
  });
});

it('takes running out of time for an answer only where -1 is the right one', () => {
  const freezer = (fields: Partial<QuizzQuestion['freeNumber']>) =>
    makeQuestion({ type: 'free-number', choices: undefined, freeNumber: { value: 0, ...fields } });
  const timeOut = makeAnswer('question', { type: 'number', value: -1 });
  // -1 lies within 5 of the expected 0, so the range alone would accept it; the empty-answer rule
  // has to come first.
  expect(isAnswerValid(freezer({ validationRange: 5 }), timeOut)).toBe(false);
  expect(isAnswerValid(freezer({ value: -1 }), timeOut)).toBe(true);
});

it('takes every answer to an unscored question, and every forced one', () => {
  const wrong = makeAnswer('question', choice(2));
  const diagnostic = [{ _id: 'a', value: 1, diagnosticInfos: [{ _id: 'd', _themeId: 'theme' }] }];
  expect(isAnswerValid(makeQuestion({ survey: true }), makeAnswer('question'))).toBe(true);
  expect(isAnswerValid(makeQuestion({ type: 'satisfaction' }), wrong)).toBe(true);
  expect(isAnswerValid(makeQuestion({ type: 'evaluation' }), wrong)).toBe(true);
  expect(isAnswerValid(makeQuestion({ choices: diagnostic }), wrong)).toBe(true);
  expect(isAnswerValid(makeQuestion(), { ...wrong, validation: { isForcedValid: true } })).toBe(true);
  // Even a survey needs an answer record, though the record may have no results, as the first
  // expectation shows.
  expect(isAnswerValid(makeQuestion({ survey: true }), undefined)).toBe(false);
});

it('tells the areas of a picture apart that touch each other, and names from touches', () => {
  // acceptedDistance 0 matters here: '1' and '2' are one changed letter apart, so the default
  // tolerance of one error would accept either name in either area.
  const question = makeQuestion({
    type: 'image-map',
    choices: [{ _id: 'a', value: 1, good: true, position: zone(500) }],
    freeText: {
      acceptedAnswers: [
        { _id: 't', value: '1', acceptedDistance: 0, position: zone(0) },
        { _id: 'u', value: '2', acceptedDistance: 0, position: zone(100) },
      ],
    },
  });
  const isRight = (...results: readonly AnswerResult[]) =>
    isAnswerValid(question, makeAnswer('question', ...results));
  expect(isRight(choice(1), nameAt(0, '1'), nameAt(100, '2'))).toBe(true);
  expect(isRight(choice(1), nameAt(0, '1'), nameAt(100, '1'))).toBe(false);
  // The name '1' would parse to the same integer as choice 1, yet it must not stand in for
  // touching that area.
  expect(isRight(nameAt(0, '1'), nameAt(100, '2'))).toBe(false);
  const answerResults = [nameAt(0, 'one'), nameAt(100, '2')];
  expect(
    [0, 100].map((left) =>
      isAnswerValidAtPoint({ normalizedPoint: { position: zone(left) }, question, answerResults }),
    ),
  ).toEqual([false, true]);
});
