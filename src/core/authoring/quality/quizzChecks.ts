/*
 * Judges a quiz of a chapter as a whole. A builder bound to one quiz key reads that quiz, asks a
 * diagnostic one for enough themes with names and descriptions, and turns each finding into a
 * line. VALID comes last in every result, also for a missing quiz.
 */
import { QUIZZ_TYPES, type QuizzName } from '@/core/model/quiz/vocabularies';
import type { AuthoredChapter, AuthoredTheme } from '../records';
import {
  buildQualityReportLine,
  error,
  type Finding,
  holds,
  type QualityCheck,
  type QualityReportLine,
  VALID,
  warning,
} from './reportLines';

type Themes = readonly (AuthoredTheme | null | undefined)[] | undefined;

const LEAST_THEMES = 3;

/**
 * An empty name or a null theme counts as unnamed. A missing list gives undefined and not false.
 */
export const hasAnyUndefinedThemeName = (themes: Themes): boolean | undefined =>
  themes?.some((theme) => !theme?.name);

export const hasAnyUndefinedThemeDescription = (themes: Themes): boolean | undefined =>
  themes?.some((theme) => !theme?.description);

interface QuizzArgument {
  readonly chapter: AuthoredChapter;
  readonly chapterIndex?: number;
  readonly quizzKey?: QuizzName;
}

/**
 * The findings add up: an unnamed theme without a description brings both an error and a warning.
 */
const judgeThemes = (themes: Themes): readonly Finding[] => [
  ...(holds(themes, LEAST_THEMES) ? [] : [error('QUIZZ_DIAGNOSTIC_NOT_ENOUGH_THEME')]),
  ...(hasAnyUndefinedThemeName(themes) ? [error('QUIZZ_DIAGNOSTIC_THEME_NAME_NO_LABEL')] : []),
  ...(hasAnyUndefinedThemeDescription(themes)
    ? [warning('QUIZZ_DIAGNOSTIC_THEME_DESCRIPTION_NO_LABEL')]
    : []),
];

/** Its questions have checks of their own. */
export const buildChapterQuizzCheck =
  ({ key }: { readonly key: QuizzName }): QualityCheck<QuizzArgument, readonly QualityReportLine[]> =>
  ({ chapter, chapterIndex, quizzKey }) => {
    const quizz = chapter[key];
    const findings = quizz?.type === QUIZZ_TYPES.DIAGNOSTIC ? judgeThemes(quizz.diagnostic?.themes) : [];
    // Only real findings get the quizzType; the closing line goes without.
    return [...findings.map((finding) => ({ ...finding, quizzType: quizzKey })), VALID].map((finding) =>
      buildQualityReportLine({ ...finding, editType: 'QUIZZ', chapterIndex }),
    );
  };
