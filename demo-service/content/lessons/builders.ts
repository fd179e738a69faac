import { id } from '../ids';
import { picture, squarePicture } from '../media';
import { COMPANY } from '../organisationIds';
import { type Text, t } from '../text';

type Numbering = () => string;
type Fields = Readonly<Record<string, unknown>>;
/** Parts of a lesson are written without identifiers: they get them when the lesson is put together. */
export type Build<Part> = (next: Numbering) => Part;

export interface Question extends Fields {
  readonly _id: string;
  readonly type: string;
}
export interface Quizz extends Fields {
  readonly _id: string;
  readonly type: string;
  readonly questions: readonly Question[];
}
export interface Chapter extends Fields {
  readonly _id: string;
  readonly contentPages: readonly Fields[];
  readonly entryQuizz?: Quizz;
  readonly quizz?: Quizz;
}

const NO_TEXT = t('', '');

// Questions

type Answers = readonly (readonly [Text, boolean?])[];

const question =
  (type: string, title: Text, explanation: Text, getFields: (next: Numbering) => Fields): Build<Question> =>
  (next) => ({ _id: next(), type, title, explanation, icons: [], ...getFields(next) });

const choices = (next: Numbering, answers: Answers, firstValue = 1) =>
  answers.map(([name, good = false], index) => ({
    _id: next(),
    value: firstValue + index,
    name,
    label: name,
    good,
    icons: [],
  }));

export const simple = (title: Text, answers: Answers, explanation = NO_TEXT) =>
  question('simple', title, explanation, (next) => ({
    choices: choices(next, answers),
    choicesOrderType: 'random',
  }));

export const multiple = (title: Text, answers: Answers, explanation = NO_TEXT) =>
  question('multiple', title, explanation, (next) => ({
    choices: choices(next, answers),
    choicesOrderType: 'random',
  }));

/** The app knows the statement as 0 for true and 1 for false. */
export const trueFalse = (title: Text, isTrue: boolean, explanation = NO_TEXT) =>
  question('truefalse', title, explanation, (next) => ({
    choices: choices(
      next,
      [
        [t('True', 'Vrai'), isTrue],
        [t('False', 'Faux'), !isTrue],
      ],
      0,
    ),
  }));

/** The steps in their right order. */
export const order = (title: Text, steps: readonly Text[], explanation = NO_TEXT) =>
  question('order', title, explanation, (next) => ({
    choices: choices(
      next,
      steps.map((step) => [step]),
    ),
  }));

export const swipeCards = (
  title: Text,
  sides: readonly [Text, Text],
  cards: readonly (readonly [Text, 0 | 1, string])[],
  explanation = NO_TEXT,
) =>
  question('swipecards', title, explanation, (next) => ({
    swipeCards: {
      choices: sides.map((label, value) => ({ value, label })),
      cards: cards.map(([name, choice, sign]) => ({
        _id: next(),
        name,
        choice,
        icons: squarePicture(sign, 'green'),
        contentType: 'image',
      })),
    },
  }));

/** What a choice says about the learner: the theme's place, the axis's place, and how much. */
export type Worth = readonly [theme: number, axis: number, points: number];

const diagnosticId = (kind: 'theme' | 'axis', place: number): string =>
  id('other', (kind === 'theme' ? 80_000_000 : 81_000_000) + place);

/** A question without right or wrong, whose choices add to the themes of its quiz. */
export const diagnosticChoice = (title: Text, answers: readonly (readonly [Text, ...Worth[]])[]) => {
  const worths = answers.map(([, ...worthOfAnswer]) => worthOfAnswer);
  return question('simple', title, NO_TEXT, (next) => ({
    survey: true,
    choicesOrderType: 'ordered',
    choices: choices(
      next,
      answers.map(([name]) => [name]),
    ).map((choice, index) => ({
      ...choice,
      diagnosticInfos: (worths[index] ?? []).map(([theme, axis, points]) => ({
        _id: next(),
        _themeId: diagnosticId('theme', theme),
        _axisId: diagnosticId('axis', axis),
        points,
      })),
    })),
  }));
};

interface ThemeSource {
  readonly name: Text;
  readonly description: Text;
  readonly under: Text;
  readonly over: Text;
}

export const diagnostic = (axes: readonly Text[], themes: readonly ThemeSource[]) => ({
  axes: axes.map((name, place) => ({ _id: diagnosticId('axis', place), name })),
  themes: themes.map(({ name, description, under, over }, place) => ({
    _id: diagnosticId('theme', place),
    name,
    description,
    threshold: 50,
    underThresholdAnalysis: under,
    overThresholdAnalysis: over,
  })),
});

const scale = (type: string, title: Text, steps: readonly Text[]) =>
  question(type, title, NO_TEXT, (next) => ({
    survey: true,
    choicesOrderType: 'ordered',
    choices: choices(
      next,
      steps.map((step) => [step]),
    ),
  }));

export const satisfaction = (title: Text) =>
  scale('satisfaction', title, [
    t('Very unhappy', 'Très insatisfait'),
    t('Unhappy', 'Insatisfait'),
    t('So-so', 'Moyen'),
    t('Happy', 'Satisfait'),
    t('Very happy', 'Très satisfait'),
  ]);

export const evaluation = (title: Text) =>
  scale('evaluation', title, [t('1', '1'), t('2', '2'), t('3', '3'), t('4', '4'), t('5', '5')]);

export const freeNumber = (title: Text, value: number, validationRange = 0, explanation = NO_TEXT) =>
  question('free-number', title, explanation, () => ({ freeNumber: { value, validationRange } }));

export const freeText = (
  title: Text,
  accepted: readonly Text[],
  acceptedDistance = 1,
  explanation = NO_TEXT,
) =>
  question('free-text', title, explanation, (next) => ({
    freeText: { acceptedAnswers: accepted.map((value) => ({ _id: next(), value, acceptedDistance })) },
  }));

type Zone = readonly [left: number, top: number, width: number, height: number];
const toBox = ([left, top, width, height]: Zone) => ({ left, top, width, height });

export const imageMap = (title: Text, sign: string, zones: readonly (readonly [Text, boolean, Zone])[]) =>
  question('image-map', title, NO_TEXT, (next) => ({
    icons: picture(sign, 'yellow'),
    choices: choices(
      next,
      zones.map(([name, good]) => [name, good]),
    ).map((choice, index) => ({
      ...choice,
      position: toBox(zones[index]?.[2] ?? [0, 0, 0, 0]),
    })),
  }));

export const labelMatching = (
  title: Text,
  sign: string,
  zones: readonly (readonly [Text, Zone])[],
  surplus: readonly Text[] = [],
) =>
  question('label-matching', title, NO_TEXT, (next) => {
    const placed = zones.map(([name, zone]) => ({ _id: next(), name, position: toBox(zone) }));
    return {
      icons: picture(sign, 'blue'),
      zones: placed,
      labels: [
        ...placed.map(({ _id, name }) => ({ _id: next(), name, zoneId: _id })),
        ...surplus.map((name) => ({ _id: next(), name, zoneId: '' })),
      ],
      quizzConfig: { isLabelRandomized: true, shouldShowZonesName: false },
    };
  });

export interface GapSource {
  readonly tag: string;
  /** A list to choose from, a typed text or a typed number. */
  readonly words?: Answers;
  readonly text?: Text;
  readonly number?: number;
}

/** The gaps stand in the text as `{tag}`. */
export const gapFill = (title: Text, text: Text, gaps: readonly GapSource[], explanation = NO_TEXT) => {
  const mark = (line: string): string => line.replace(/\{(\w+)\}/g, '$[gap-start]($1)[gap-end]');
  return question('gap-fill', title, explanation, (next) => ({
    gapFill: {
      text: t(mark(text.en), mark(text.fr)),
      tolerateErrors: true,
      gaps: gaps.map(({ tag, words, text: expected, number }) => {
        const gap = { _id: next(), tag };
        if (words) return { ...gap, type: 'wordset', choices: choices(next, words) };
        if (number !== undefined) return { ...gap, type: 'free-number', freeNumber: { value: number } };
        return {
          ...gap,
          type: 'free-text',
          freeText: { acceptedAnswers: [{ _id: next(), value: expected, acceptedDistance: 1 }] },
        };
      }),
    },
  }));
};

// Quizzes, pages, chapters

export const quizz =
  (questions: readonly Build<Question>[], fields: Fields = {}): Build<Quizz> =>
  (next) => ({
    _id: next(),
    type: 'question-list',
    ...fields,
    questions: questions.map((build) => build(next)),
  });

export const page =
  (type: string, name: Text, content: Text, fields: Fields = {}): Build<Fields> =>
  (next) => ({ _id: next(), type, name, content, icons: [], ...fields });

interface ChapterSource {
  readonly title: Text;
  readonly description?: Text;
  readonly sign?: string;
  readonly pages?: readonly Build<Fields>[];
  readonly entryQuizz?: Build<Quizz>;
  readonly quizz?: Build<Quizz>;
  readonly fields?: Fields;
}

/** A chapter is its own first page. */
export const chapter =
  ({
    title,
    description = NO_TEXT,
    sign = 'book-open',
    pages = [],
    entryQuizz,
    quizz: endQuizz,
    fields,
  }: ChapterSource) =>
  (next: Numbering): Chapter => {
    const _id = next();
    const [first, ...others] = pages.map((build) => build(next));
    return {
      ...first,
      _id,
      mainTitle: title,
      description,
      iconsPreview: picture(sign),
      hasContent: Boolean(first),
      contentPages: others,
      ...(entryQuizz && { entryQuizz: entryQuizz(next) }),
      ...(endQuizz && { quizz: endQuizz(next) }),
      ...fields,
    };
  };

interface LessonSource {
  readonly number: number;
  readonly title: Text;
  readonly summary: Text;
  readonly sign: string;
  readonly colour?: string;
  readonly categories: readonly number[];
  readonly minutes?: number;
  readonly author?: number;
  readonly chapters: readonly Build<Chapter>[];
  readonly fields?: Fields;
}

const FIRST_DAY = Date.UTC(2025, 1, 1);
const ENTRY_POINTS = 5;
const END_POINTS = 10;
const COMPLETION_POINTS = 10;

/** What a perfect run brings: of a quiz that draws its questions only the drawn ones count. */
const countQuizzPoints = (quizz: Chapter['quizz'], byDefault: number): number =>
  (quizz?.questions ?? [])
    .slice(0, (quizz?.questionNumber as number | undefined) || undefined)
    .reduce(
      (sum, { survey, points }) => sum + (survey ? 0 : ((points as number | undefined) ?? byDefault)),
      0,
    );

const countPoints = (chapters: readonly Chapter[]): number =>
  chapters.reduce(
    (sum, { entryQuizz, quizz: endQuizz }) =>
      sum + countQuizzPoints(entryQuizz, ENTRY_POINTS) + countQuizzPoints(endQuizz, END_POINTS),
    0,
  );

const DAY = 86_400_000;

export const lesson = ({
  number,
  title,
  summary,
  sign,
  colour = 'blue',
  categories,
  minutes = 4,
  author = 4,
  chapters: sources,
  fields = {},
}: LessonSource) => {
  let part = 0;
  const next = (): string => {
    part += 1;
    return id('other', number * 100_000 + part);
  };
  const chapters = sources.map((build) => build(next));
  const countQuestions = ({ entryQuizz, quizz: endQuizz }: Chapter): number =>
    (entryQuizz?.questions.length ?? 0) + (endQuizz?.questions.length ?? 0);
  return {
    _id: id('lesson', number),
    number,
    title,
    summary,
    status: 'online',
    version: 1,
    lastUpdate: new Date(FIRST_DAY + number * DAY).toISOString(),
    lang: 'en',
    langs: ['en', 'fr'],
    type: 'digital-tavolen',
    images: picture(sign, colour),
    _creatorId: id('person', author),
    _ownerId: COMPANY,
    categories: categories.map((category) => id('category', category)),
    duration: minutes * 60,
    nbNotions: chapters.reduce((sum, item) => sum + item.contentPages.length + (item.hasContent ? 1 : 0), 0),
    nbQuestions: chapters.reduce((sum, item) => sum + countQuestions(item), 0),
    chapters,
    visibilityMode: 'always',
    activationMode: 'always',
    registrationMode: 'none',
    sessionCreationSettings: { mode: 'global-config', restrictedUserGroupIds: [] },
    disableLiveCreationInApp: false,
    onlyAvailableInTracks: false,
    rank: number,
    barcodes: [{ barCodeType: 'qr', value: `LESSON${number}` }],
    playMode: 'standard',
    points: countPoints(chapters) + COMPLETION_POINTS,
    maxRetry: 5,
    rankingMode: 'lessonBestScore',
    validationParams: { type: 'score-success-with-threshold', threshold: 0.6 },
    metrics: {
      score: 3.6 + (number % 5) * 0.3,
      ratings: 3 + (number % 9),
      view: 40 + number * 3,
      share: number % 6,
    },
    score: 3.6 + (number % 5) * 0.3,
    ...fields,
  };
};

export type Lesson = ReturnType<typeof lesson>;
