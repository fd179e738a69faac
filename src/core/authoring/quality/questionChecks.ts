/*
 * Builds the checks that judge one question and gathers them, with their limits filled in, in one
 * table. A builder takes its limits, if it has some, and returns a function from a question and
 * its place to report lines. All but the diagnostic check go through checkQuestion, which runs the
 * judge and stamps the edit type and the place on its finding. The checks share no state, and the
 * caller decides which of them suit a question's type.
 */
import { NEUTRAL_QUESTION_TYPES, QUIZZ_TYPES } from '@/core/model/quiz/vocabularies';
import type { AuthoredChoice, AuthoredQuestion, AuthoredQuizz } from '../records';
import { checkQuestion, type QuestionPlace } from './questionLines';
import {
  buildQualityReportLine,
  error,
  holds,
  judgeText,
  needs,
  type QualityCheck,
  type QualityReportLine,
  VALID,
  warning,
} from './reportLines';

interface QuestionArgument extends QuestionPlace {
  readonly question: AuthoredQuestion;
}
/**
 * Without a quiz, the exemption for neutral quizzes can't apply and the diagnostic check has
 * nothing to look for.
 */
interface QuestionInQuizz extends QuestionArgument {
  readonly quizz?: AuthoredQuizz;
}
type QuestionCheck = QualityCheck<QuestionArgument>;

interface LeastItems {
  readonly minItemCount: number;
}

/**
 * Only a truly empty title counts as empty: the tests let a title of three spaces pass and expect
 * a finding for ''.
 */
export const buildQuestionTitleCheck = (limits: { readonly maxLength: number }): QuestionCheck =>
  checkQuestion(({ question }) =>
    judgeText(question.title, limits, {
      empty: error('QUESTION_TITLE_EMPTY'),
      tooLong: warning('QUESTION_TITLE_TOOLONG'),
    }),
  );

/**
 * No finding is given for an empty explanation, because a question may go without one. Only the
 * length of a written one is remarked on, and as a warning.
 */
export const buildQuestionExplanationCheck = (limits: {
  readonly maxLength: number;
  readonly minLength: number;
}): QuestionCheck =>
  checkQuestion(({ question }) =>
    judgeText(question.explanation, limits, {
      tooLong: warning('QUESTION_EXPLANATION_TOO_LONG'),
      tooShort: warning('QUESTION_EXPLANATION_TOO_SHORT'),
    }),
  );

/**
 * One right choice is enough and several are fine. A missing list counts as having none.
 */
const hasGoodChoice = ({ choices }: AuthoredQuestion): boolean => Boolean(choices?.some(({ good }) => good));

/** Its choices measure themes, so none of them is right or wrong. */
const isDiagnostic = (question: AuthoredQuestion): boolean =>
  Boolean(question.choices?.[0]?.diagnosticInfos?.[0]?._themeId) && !hasGoodChoice(question);

/**
 * One exemption is enough. The set is widened to strings so that a question type outside it can be
 * looked up too. For themes, only the first entry of the first choice is read, so a themed first
 * choice frees the whole question even when the second has no theme.
 */
const needsGoodChoice = ({ question, quizz }: QuestionInQuizz): boolean =>
  !(
    question.survey ||
    quizz?.isNeutral ||
    (question.type && (NEUTRAL_QUESTION_TYPES as ReadonlySet<string>).has(question.type)) ||
    isDiagnostic(question)
  );

/**
 * The count is judged first and hides the other finding: a single right choice is reported as a
 * list that is too short, and so is a single wrong one. Two wrong choices get as far as the second
 * test and fail there unless the question is exempt.
 */
export const buildQuestionChoicesCheck = ({ minItemCount }: LeastItems): QualityCheck<QuestionInQuizz> =>
  checkQuestion((argument: QuestionInQuizz) =>
    holds(argument.question.choices, minItemCount)
      ? needs(
          hasGoodChoice(argument.question) || !needsGoodChoice(argument),
          error('QUESTION_NO_CORRECT_CHOICE'),
        )
      : error('QUESTION_CHOICE_LIST_EMPTY'),
  );

/**
 * Only the first entry of diagnosticInfos counts, and points of 0 are treated like missing points.
 */
const isMeasured = ({ diagnosticInfos }: AuthoredChoice): boolean =>
  Boolean(diagnosticInfos?.[0]?._themeId && diagnosticInfos[0].points);

/** The first unfinished choice decides, and one that lacks nothing but its points is let through. */
export const buildQuestionDiagnosticCheck =
  (): QualityCheck<QuestionInQuizz, readonly QualityReportLine[]> =>
  ({ question, quizz, chapterIndex, questionIndex }) => {
    // Outside a diagnostic quiz nothing is searched, so the report comes down to the closing VALID
    // line.
    const unfinished =
      quizz?.type === QUIZZ_TYPES.DIAGNOSTIC
        ? question.choices?.find((choice) => !isMeasured(choice))
        : undefined;
    const lacksTheme = unfinished && !unfinished.diagnosticInfos?.[0]?._themeId;
    // VALID closes the list even after an error, so a reader must look at every line and not just
    // the last. This check builds its lines itself because it returns a list, and because
    // quizzType here is the quiz's own type, not the key found in the place.
    return [...(lacksTheme ? [error('QUIZZ_DIAGNOSTIC_NOT_ENOUGH_THEME')] : []), VALID].map((finding) =>
      buildQualityReportLine({
        ...finding,
        editType: 'QUESTION',
        chapterIndex,
        questionIndex,
        quizzType: quizz?.type,
      }),
    );
  };

/**
 * Taking the parameter type from error keeps the accepted codes in step with it. The result is a
 * builder without arguments, so the three image checks are set up like the others.
 */
const buildImageCheck = (name: Parameters<typeof error>[0]) => (): QuestionCheck =>
  checkQuestion(({ question }) => needs(holds(question.icons), error(name)));

export const buildQuestionTrueFalseWithImageCheck = buildImageCheck('QUESTION_TRUE_FALSE_ICON_EMPTY');
export const buildQuestionImageMapImageCheck = buildImageCheck('QUESTION_IMAGE_MAP_NO_IMAGE');
export const buildQuestionLabelMatchingImageCheck = buildImageCheck('QUESTION_LABEL_MATCHING_NO_IMAGE');

/** The learner touches a zone or names what is shown. */
export const buildQuestionImageMapChoicesCheck = ({ minItemCount }: LeastItems): QuestionCheck =>
  checkQuestion(({ question }) =>
    needs(
      holds(question.choices, minItemCount) || holds(question.freeText?.acceptedAnswers, minItemCount),
      error('QUESTION_IMAGE_MAP_NO_CHOICE'),
    ),
  );

export const buildQuestionLabelMatchingLabelsCheck = ({ minItemCount }: LeastItems): QuestionCheck =>
  checkQuestion(({ question }) =>
    needs(holds(question.labels, minItemCount), error('QUESTION_LABEL_MATCHING_NO_LABELS')),
  );

/**
 * Only a name that is there but blank fails. With [{}, { name: '   ' }] the second label is at
 * fault, while [{}] passes, as does a missing list.
 */
export const buildQuestionLabelMatchingLabelsNameCheck = (): QuestionCheck =>
  checkQuestion(({ question }) =>
    needs(
      !question.labels?.some(({ name }) => name?.trim() === ''),
      error('QUESTION_LABEL_MATCHING_NO_LABEL_NAME'),
    ),
  );

export const buildQuestionLabelMatchingZonesCheck = ({ minItemCount }: LeastItems): QuestionCheck =>
  checkQuestion(({ question }) =>
    needs(holds(question.zones, minItemCount), error('QUESTION_LABEL_MATCHING_NO_ZONES')),
  );

/**
 * The numbers live here and the builders stay free of them. The tests lean on some of them: a
 * title of 61 characters is too long, an explanation of 49 too short, and one choice too few.
 */
export const QUESTION_QUALITY = {
  title: buildQuestionTitleCheck({ maxLength: 60 }),
  explanation: buildQuestionExplanationCheck({ maxLength: 300, minLength: 50 }),
  choices: buildQuestionChoicesCheck({ minItemCount: 2 }),
  diagnostic: buildQuestionDiagnosticCheck(),
  trueFalseWithImage: buildQuestionTrueFalseWithImageCheck(),
  imageMapImage: buildQuestionImageMapImageCheck(),
  imageMapChoices: buildQuestionImageMapChoicesCheck({ minItemCount: 1 }),
  labelMatchingImage: buildQuestionLabelMatchingImageCheck(),
  labelMatchingLabels: buildQuestionLabelMatchingLabelsCheck({ minItemCount: 1 }),
  labelMatchingLabelsName: buildQuestionLabelMatchingLabelsNameCheck(),
  labelMatchingZones: buildQuestionLabelMatchingZonesCheck({ minItemCount: 1 }),
};
