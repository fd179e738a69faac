/*
 * Grades small handmade questions with getQuestionQualityReport and compares the codes it reports
 * with expected lists. findCodes supplies a title unless the case sets one, cuts off the common
 * beginning of the codes and drops lines without a code, so an empty list means that nothing was
 * remarked on. Tables cover the question types, the gaps of a gap-fill and diagnostic choices.
 * Single tests then cover neutral quizzes and the place given in a line.
 */
import type { AuthoredGap, AuthoredQuestion, AuthoredQuizz } from '../records';
import { getQuestionQualityReport } from './questionReport';

/**
 * Both choices carry a name, so the check on choice names stays silent and a case shows only what
 * it is about. The wrong one simply has no good flag.
 */
const good = { name: 'Left', good: true };
const bad = { name: 'Right' };
const QUESTIONS = 'errors.chapter.quizz.questions.';

/** What holds the question back or could be better, without the common beginning of the codes. */
const findCodes = (question: AuthoredQuestion, quizz?: AuthoredQuizz): readonly string[] =>
  getQuestionQualityReport({ question: { title: 'Where?', ...question }, quizz }).flatMap(
    ({ code }) => code?.replace(QUESTIONS, '') ?? [],
  );

// The order of the expected codes counts, as toEqual compares lists item by item. Several rows sit
// just past a limit or on it: 61 characters, 49 characters, and a range of 5, which is fine for
// the value 6 but too wide for 5. Rows with an empty title replace the default one; swipecards and
// gap-fill then report no titleEmpty, because their title is not checked.
it.each<[string, AuthoredQuestion, readonly string[]]>([
  ['sound', { choices: [good, bad] }, []],
  ['blank title', { title: '   ', choices: [good, bad] }, []],
  ['no title', { title: '', choices: [good, bad] }, ['titleEmpty']],
  ['long title', { title: 'x'.repeat(61), choices: [good, bad] }, ['titleTooLong']],
  ['short explanation', { explanation: 'x'.repeat(49), choices: [good, bad] }, ['explanation.tooShort']],
  ['one choice', { choices: [good] }, ['choice.empty']],
  ['nothing right', { choices: [bad, bad] }, ['choice.noCorrectChoice']],
  ['survey', { survey: true, choices: [bad, bad] }, []],
  ['satisfaction', { type: 'satisfaction', choices: [bad, bad] }, []],
  ['themes', { choices: [{ ...bad, diagnosticInfos: [{ _themeId: 't' }] }, bad] }, []],
  ['images', { contentType: 'image', choices: [{ ...good, icons: [{}] }, bad] }, ['imageEmpty']],
  ['true or false', { type: 'truefalse', choices: [{ good: true }, {}] }, []],
  [
    'true or false of an image',
    { type: 'truefalse', contentType: 'image', choices: [{ good: true }, {}] },
    ['trueFalse.iconEmpty'],
  ],
  ['order', { type: 'order' }, []],
  [
    'image map by name',
    { type: 'image-map', icons: [{}], freeText: { acceptedAnswers: [{ value: 'door' }] } },
    [],
  ],
  ['image map', { type: 'image-map' }, ['imageMap.noImage', 'imageMap.noChoice']],
  [
    'labels',
    { type: 'label-matching', icons: [{}], zones: [{}], labels: [{}, { name: '   ' }] },
    ['label-matching.noLabelName'],
  ],
  ['unnamed labels', { type: 'label-matching', icons: [{}], zones: [{}], labels: [{}] }, []],
  ['number', { type: 'free-number', freeNumber: { value: 6, validationRange: 5 } }, []],
  [
    'wide number',
    { type: 'free-number', freeNumber: { value: 5, validationRange: 5 } },
    ['free-number.validationRangeTooHigh'],
  ],
  ['negative number', { type: 'free-number', freeNumber: { value: -5, validationRange: 1 } }, []],
  ['no number', { type: 'free-number' }, ['free-number.valueTooLow']],
  ['no text', { type: 'free-text', freeText: { acceptedAnswers: [{}] } }, ['free-text.noAcceptedAnswer']],
  ['no cards', { type: 'swipecards', title: '' }, ['swipeCard.noCard', 'swipeCard.choices.notEnough']],
  ['no gaps', { type: 'gap-fill', title: '' }, ['gapFill.textEmpty', 'gapFill.noGap']],
  ['empty list of gaps', { type: 'gap-fill', gapFill: { text: 'So', gaps: [] } }, ['gapFill.notEnoughGap']],
])('finds in a question, %s: %#', (_case, question, codes) => {
  // No quiz is passed, so whatever exempts a question here comes from the question itself.
  expect(findCodes(question)).toEqual(codes);
});

/**
 * Values run from 0 and !value is true only for 0, so the first word is the right one. It also
 * shows that a value of 0 counts as given, since six such words pass.
 */
const words = (count: number) =>
  Array.from({ length: count }, (_, value) => ({ value, label: 'word', good: !value }));

// The rows with words(1), words(6) and words(7) mark the limits: too few, accepted, too many. In
// the row with an added {}, the gap as a whole is judged before its words, so missingValues comes
// before labelEmpty.
it.each<[AuthoredGap, readonly string[]]>([
  [{ type: 'text' }, ['noChoice']],
  [{ choices: [] }, ['noCorrectChoice']],
  [{ type: 'text', choices: words(1) }, ['notEnoughChoices']],
  [{ type: 'wordset', choices: words(6) }, []],
  [{ type: 'text', choices: words(7) }, ['tooManyChoices']],
  [{ type: 'text', choices: [...words(2), {}] }, ['missingValues', 'labelEmpty']],
  [{ type: 'free-text', freeText: { acceptedAnswers: [] } }, ['noCorrectChoice']],
  [{ type: 'free-text' }, []],
  [{ type: 'free-number' }, []],
])('the gap %j', (gap, codes) => {
  // The text and the single gap keep the checks on the whole gap-fill silent, which leaves only
  // what is said about the gap. The const assertion keeps the type a literal.
  const question = { type: 'gap-fill', gapFill: { text: 'So', gaps: [gap] } } as const;
  expect(findCodes(question)).toEqual(codes.map((code) => `gapFill.${code}`));
});

const withTheme = { ...bad, diagnosticInfos: [{ _themeId: 't', points: 2 }] };
const withoutPoints = { ...bad, diagnosticInfos: [{ _themeId: 't' }] };

// The number is how many errors come before the closing VALID. In the first row the second choice
// has no theme. In the second row the search stops at the first choice, which lacks only points,
// so the one after it is not looked at.
it.each([
  [[withTheme, bad], 1],
  [[withoutPoints, bad], 0],
  [[withTheme, withTheme], 0],
])('a diagnostic measures by themes %#', (choices, count) => {
  // Only the lines of the diagnostic check carry the quiz's own type. The others carry the key
  // entryQuizz, so the filter singles them out.
  const lines = getQuestionQualityReport({
    question: { title: 'Where?', choices },
    quizz: { type: 'diagnostic' },
    quizzKey: 'entryQuizz',
  }).filter(({ quizzType }) => quizzType === 'diagnostic');
  expect(lines.map(({ status }) => status)).toEqual([...Array(count).fill('ERROR'), 'VALID']);
});

// The neutral flag takes two ways: through the quiz into the check on choices, and as
// isNeutralQuiz into the check on numbers. Both questions are faulted when no quiz is given.
it('exempts the questions of a neutral quiz', () => {
  const quizz = { isNeutral: true };
  expect(findCodes({ choices: [bad, bad] }, quizz)).toEqual([]);
  expect(findCodes({ type: 'free-number' }, quizz)).toEqual([]);
});

it('counts answers from 1 and gives a question without a lesson no place', () => {
  // The unnamed choice stands at index 0 and is reported as choice 1.
  const [line] = getQuestionQualityReport({
    question: { title: 'Where?', choices: [{ good: true }, bad] },
  }).filter(({ code }) => code?.endsWith('labelEmpty'));
  // toEqual treats a key set to undefined like an absent one, so this holds whether or not the
  // line keeps empty place fields.
  expect(line).toEqual({
    status: 'ERROR',
    editType: 'QUESTION',
    code: `${QUESTIONS}choice.labelEmpty`,
    choiceIndex: 1,
  });
  expect(getQuestionQualityReport({ question: undefined })).toEqual([]);
});
