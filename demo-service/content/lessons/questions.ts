import type { Box } from '../../../src/core/model/records/common';
import type * as records from '../../../src/core/model/records/questions';
import type { Scene, Sign } from '../../media/drawings';
import { type Authored, NO_TEXT, Text, t } from '../authored';
import { scene, squarePicture } from '../media';

/** Gives the next identifier of the lesson. */
export type Numbering = () => string;

/** Parts of a lesson are written without identifiers: they get them when the lesson is put together. */
export type Build<Part> = (next: Numbering) => Part;

export type Question = Authored<records.QuizzQuestion>;
type Choice = Authored<records.Choice>;
type QuestionFields = Omit<Partial<Question>, '_id' | 'type'>;

/** A text, and whether it is a right answer. */
type Answers = readonly (readonly [Text, boolean?])[];

const question =
  (
    type: records.QuestionType,
    title: Text,
    explanation: Text,
    getFields: (next: Numbering) => QuestionFields,
  ): Build<Question> =>
  (next) => ({ _id: next(), type, title, explanation, icons: [], ...getFields(next) });

const choices = (next: Numbering, answers: Answers, firstValue = 1): readonly Choice[] =>
  answers.map(([name, good = false], index) => ({
    _id: next(),
    value: firstValue + index,
    name,
    label: name,
    good,
    icons: [],
  }));

const withChoices =
  (type: 'simple' | 'multiple') =>
  (title: Text, answers: Answers, explanation = NO_TEXT): Build<Question> =>
    question(type, title, explanation, (next) => ({
      choices: choices(next, answers),
      choicesOrderType: 'random',
    }));

export const simple = withChoices('simple');
export const multiple = withChoices('multiple');

/** The app knows the statement as 0 for true and 1 for false. */
export const trueFalse = (title: Text, isTrue: boolean, explanation = NO_TEXT): Build<Question> =>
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
export const order = (title: Text, steps: readonly Text[], explanation = NO_TEXT): Build<Question> =>
  question('order', title, explanation, (next) => ({
    choices: choices(
      next,
      steps.map((step) => [step]),
    ),
  }));

/** Each card with the side that it belongs to. */
export const swipeCards = (
  title: Text,
  sides: readonly [Text, Text],
  cards: readonly (readonly [Text, 0 | 1, Sign])[],
  explanation = NO_TEXT,
): Build<Question> =>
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

const scale = (type: 'satisfaction' | 'evaluation', title: Text, steps: readonly Text[]): Build<Question> =>
  question(type, title, NO_TEXT, (next) => ({
    survey: true,
    choicesOrderType: 'ordered',
    choices: choices(
      next,
      steps.map((step) => [step]),
    ),
  }));

export const satisfaction = (title: Text): Build<Question> =>
  scale('satisfaction', title, [
    t('Very unhappy', 'Très insatisfait'),
    t('Unhappy', 'Insatisfait'),
    t('So-so', 'Moyen'),
    t('Happy', 'Satisfait'),
    t('Very happy', 'Très satisfait'),
  ]);

export const evaluation = (title: Text): Build<Question> =>
  scale(
    'evaluation',
    title,
    ['1', '2', '3', '4', '5'].map((step) => t(step, step)),
  );

export const freeNumber = (
  title: Text,
  value: number,
  validationRange = 0,
  explanation = NO_TEXT,
): Build<Question> =>
  question('free-number', title, explanation, () => ({ freeNumber: { value, validationRange } }));

export const freeText = (
  title: Text,
  accepted: readonly Text[],
  acceptedDistance = 1,
  explanation = NO_TEXT,
): Build<Question> =>
  question('free-text', title, explanation, (next) => ({
    freeText: { acceptedAnswers: accepted.map((value) => ({ _id: next(), value, acceptedDistance })) },
  }));

/** A place on a scene, in the units of its drawing. The canvas of the app has ten to each of them. */
export type Place = readonly [left: number, top: number, width: number, height: number];

const toBox = ([left, top, width, height]: Place): Box => ({
  left: left * 10,
  top: top * 10,
  width: width * 10,
  height: height * 10,
});

interface ImageMapSource {
  readonly title: Text;
  readonly scene: Scene;
  /** Places to touch, and whether they are meant. */
  readonly places?: readonly (readonly [Text, boolean, Place])[];
  /** Places whose name is typed. */
  readonly named?: readonly (readonly [Text, Place])[];
  readonly explanation?: Text;
  readonly allowedAttempt?: number;
}

export const imageMap = ({
  title,
  scene: name,
  places = [],
  named = [],
  explanation = NO_TEXT,
  allowedAttempt = 1,
}: ImageMapSource): Build<Question> =>
  question('image-map', title, explanation, (next) => ({
    icons: scene(name),
    allowedAttempt,
    choices: places.map(([label, good, place], index) => ({
      _id: next(),
      value: index + 1,
      name: label,
      label,
      good,
      icons: [],
      position: toBox(place),
    })),
    ...(named.length && {
      freeText: {
        acceptedAnswers: named.map(([value, place]) => ({
          _id: next(),
          value,
          acceptedDistance: 1,
          position: toBox(place),
        })),
      },
    }),
  }));

export const labelMatching = (
  title: Text,
  sceneName: Scene,
  /** A label, where it belongs, and what is to be seen there. */
  places: readonly (readonly [Text, Place, Text])[],
  surplus: readonly Text[] = [],
  explanation = NO_TEXT,
): Build<Question> =>
  question('label-matching', title, explanation, (next) => {
    const zones = places.map(([, place, name]) => ({ _id: next(), name, position: toBox(place) }));
    return {
      icons: scene(sceneName),
      zones,
      labels: [
        ...zones.map(({ _id }, index) => ({ _id: next(), name: places[index]?.[0] ?? NO_TEXT, zoneId: _id })),
        ...surplus.map((name) => ({ _id: next(), name, zoneId: '' })),
      ],
      quizzConfig: { isLabelRandomized: true, shouldShowZonesName: false },
    };
  });

/** What belongs into a gap: one of some words, a typed text or a typed number. */
export type GapSource = Answers | Text | number;

/** The gaps stand in the text as `{name}`. */
export const gapFill = (
  title: Text,
  text: Text,
  gaps: Readonly<Record<string, GapSource>>,
  explanation = NO_TEXT,
): Build<Question> => {
  const mark = (line: string): string => line.replace(/\{(\w+)\}/g, '$[gap-start]($1)[gap-end]');
  return question('gap-fill', title, explanation, (next) => ({
    gapFill: {
      text: t(mark(text.en), mark(text.fr)),
      tolerateErrors: true,
      gaps: Object.entries(gaps).map(([tag, expected]) => {
        const gap = { _id: next(), tag };
        if (typeof expected === 'number')
          return { ...gap, type: 'free-number' as const, freeNumber: { value: expected } };
        if (expected instanceof Text) {
          const acceptedAnswers = [{ _id: next(), value: expected, acceptedDistance: 1 }];
          return { ...gap, type: 'free-text' as const, freeText: { acceptedAnswers } };
        }
        // Lists of words made by an older editor have another type, and the app takes both.
        const type = tag.startsWith('old') ? ('wordset' as const) : ('text' as const);
        return { ...gap, type, choices: choices(next, expected) };
      }),
    },
  }));
};
