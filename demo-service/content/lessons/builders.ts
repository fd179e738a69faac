/*
 * Turns short authored descriptions into complete lesson records. Pages, quizzes and chapters are
 * first described as functions that wait for a numbering; lesson() creates that numbering, runs
 * them in order and so gives the parts their identifiers. Counts and points are then worked out
 * from the finished chapters, which keeps them in step with the content. In each builder the
 * caller's extra fields are spread over the defaults, so a special case needs to state only what
 * differs.
 */
import type * as lessons from '../../../src/core/model/records/lessons';
import type * as questions from '../../../src/core/model/records/questions';
import type { Sign } from '../../media/drawings';
import { type Authored, NO_TEXT, type Text } from '../authored';
import { id } from '../ids';
import { coverPicture, picture, portrait } from '../media';
import { COMPANY } from '../organisationIds';
import { people } from '../people';
import type { Build, Numbering, Question } from './questions';

type Quizz = Omit<Authored<questions.Quizz>, 'questions'> & { readonly questions: readonly Question[] };
type Page = Authored<lessons.ContentPage>;
type PageFields = Omit<Partial<Page>, '_id' | 'type' | 'name' | 'content'>;

/**
 * The three parts are declared anew so that they use the authored forms of this module, with
 * questions that still know their right answers.
 */
export type Chapter = Omit<Authored<lessons.Chapter>, 'entryQuizz' | 'quizz' | 'contentPages'> & {
  readonly contentPages: readonly Page[];
  readonly entryQuizz?: Quizz;
  readonly quizz?: Quizz;
};

/**
 * Without the properties that Lesson declares itself. As the extra fields of a lesson have this
 * type, they can not replace its title, rank, categories or chapters.
 */
type LessonFields = Omit<Authored<lessons.Lesson>, 'title' | 'rank' | 'categories' | 'chapters'>;

export interface Lesson extends LessonFields {
  readonly title: Text;
  /** The lesson's number. */
  readonly rank: number;
  readonly categories: readonly string[];
  readonly chapters: readonly Chapter[];
}

/**
 * The quiz takes its own identifier before its questions take theirs. The questions are set after
 * the extra fields, so those can change the type but not the questions.
 */
export const quizz =
  (
    sources: readonly Build<Question>[],
    fields: Partial<Omit<Quizz, '_id' | 'questions'>> = {},
  ): Build<Quizz> =>
  (next) => ({
    _id: next(),
    type: 'question-list',
    ...fields,
    questions: sources.map((build) => build(next)),
  });

export const page =
  (type: lessons.PageType, name: Text, content: Text, fields: PageFields = {}): Build<Page> =>
  (next) => ({ _id: next(), type, name, content, icons: [], ...fields });

interface ChapterSource {
  readonly title: Text;
  readonly description?: Text;
  readonly sign?: Sign;
  readonly colour?: string;
  readonly pages?: readonly Build<Page>[];
  readonly entryQuizz?: Build<Quizz>;
  readonly quizz?: Build<Quizz>;
  readonly fields?: Partial<Chapter>;
}

/** A chapter is its own first page. */
export const chapter =
  ({
    title,
    description = NO_TEXT,
    sign = 'book',
    colour,
    pages = [],
    entryQuizz,
    quizz: endQuizz,
    fields,
  }: ChapterSource): Build<Chapter> =>
  (next) => {
    // Taken before the pages and quizzes are built, so a chapter's number is lower than those of
    // its parts.
    const _id = next();
    // The first page takes a number as well, but the chapter's _id replaces it below; that number
    // stays unused.
    const [first, ...others] = pages.map((build) => build(next));
    // The first page is merged into the chapter and the rest go to contentPages. With three pages,
    // two are listed there. With none, first is undefined, spreading it adds nothing and
    // hasContent is false.
    return {
      ...first,
      _id,
      mainTitle: title,
      description,
      iconsPreview: coverPicture(sign, colour),
      hasContent: Boolean(first),
      contentPages: others,
      ...(entryQuizz && { entryQuizz: entryQuizz(next) }),
      ...(endQuizz && { quizz: endQuizz(next) }),
      ...fields,
    };
  };

/**
 * Points for a question that names none of its own; a survey question brings 0 in any case.
 */
const ENTRY_POINTS = 5;
const END_POINTS = 10;
const COMPLETION_POINTS = 10;
const DAY = 86_400_000;
/**
 * Months count from 0 here, so this is the first of February. Each lesson is dated as many days
 * later as its number: lesson 28 falls on the first of March.
 */
const FIRST_DAY = Date.UTC(2025, 1, 1);

/** What a perfect run brings: of a quiz that draws its questions only the drawn ones count. */
const countQuizzPoints = (quizz: Quizz | undefined, byDefault: number): number =>
  (quizz?.questions ?? [])
    .slice(0, quizz?.questionNumber || undefined)
    .reduce((sum, { survey, points = byDefault }) => sum + (survey ? 0 : points), 0);

/**
 * The sum starts with the points for completing, so a lesson without questions still brings 10.
 * With two entry and three closing questions at default points it is 10 + 10 + 30 = 50.
 */
const countPoints = (chapters: readonly Chapter[]): number =>
  chapters.reduce(
    (sum, { entryQuizz, quizz: endQuizz, scormContent }) =>
      sum +
      countQuizzPoints(entryQuizz, ENTRY_POINTS) +
      countQuizzPoints(endQuizz, END_POINTS) +
      (scormContent?.scormMaxScore ?? 0),
    COMPLETION_POINTS,
  );

interface LessonSource {
  readonly number: number;
  readonly title: Text;
  readonly summary: Text;
  readonly sign: Sign;
  readonly colour?: string;
  readonly categories: readonly number[];
  readonly minutes?: number;
  readonly author?: number;
  readonly coAuthors?: readonly number[];
  readonly chapters: readonly Build<Chapter>[];
  readonly fields?: Partial<LessonFields>;
}

/**
 * Gives a list of one or none, so an unknown person drops out of the authors when the lists are
 * joined. The trim removes the space left by an empty last name.
 */
const showAuthor = (personId: string) =>
  people
    .filter(({ _id }) => _id === personId)
    .map(({ _id, firstName, lastName }) => ({
      _id,
      alias: firstName,
      userImg: portrait(`${firstName} ${lastName}`.trim()),
    }));

/**
 * The extra fields come last and win even over computed values such as points; metrics keeps the
 * computed score regardless.
 */
export const lesson = ({
  number,
  title,
  summary,
  sign,
  colour = 'blue',
  categories,
  minutes = 4,
  author = 4,
  coAuthors = [],
  chapters: sources,
  fields = {},
}: LessonSource): Lesson => {
  // Starts again for each lesson, so editing one does not shift the identifiers of others. Lesson
  // 57 begins at 5_700_001. Within a lesson, a new page or question shifts the parts after it.
  // Lesson numbers below 900 stay under the range from 90_000_000 that the history uses.
  let part = 0;
  const next: Numbering = () => {
    part += 1;
    return id('other', number * 100_000 + part);
  };
  // Must run just once: building again would go on counting and give the same parts other
  // identifiers.
  const chapters = sources.map((build) => build(next));
  // Counts the questions a quiz holds, even if it draws fewer of them, unlike the points.
  const countQuestions = ({ entryQuizz, quizz: endQuizz }: Chapter): number =>
    (entryQuizz?.questions.length ?? 0) + (endQuizz?.questions.length ?? 0);
  // Varies by number between 3.6 and 4.8, without chance: 57 % 5 is 2, which gives 4.2.
  const score = 3.6 + (number % 5) * 0.3;
  return {
    _id: id('lesson', number),
    title,
    summary,
    status: 'online',
    version: 1,
    lastUpdate: new Date(FIRST_DAY + number * DAY).toISOString(),
    lang: 'en',
    // Those besides its own.
    langs: ['fr'],
    type: 'digital-tavolen',
    images: picture(sign, colour),
    _creatorId: id('person', author),
    authors: [author, ...coAuthors].flatMap((person) => showAuthor(id('person', person))),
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
    points: countPoints(chapters),
    maxRetry: 5,
    rankingMode: 'lessonBestScore',
    validationParams: { type: 'score-success-with-threshold', threshold: 0.6 },
    metrics: { score, ratings: 3 + (number % 9), view: 40 + number * 3, share: number % 6 },
    score,
    ...fields,
  };
};
