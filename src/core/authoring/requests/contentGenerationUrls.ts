/*
 * Builds the requests that have lessons, quizzes, cards, images or texts generated or reworked;
 * sending them is left to the caller. Most endpoints come from `generate`, which is called in
 * steps: first with method and path, then with the fields, and the UrlBuilder it returns still
 * waits for the API address and the context. Two endpoints are written out by hand because not all
 * of their arguments go into the body unchanged.
 */
import { memberUrl } from '@/core/back-office/requests/memberUrl';
import type { Id } from '@/core/model/records/common';
import type { UrlBuilder } from '@/core/store/request/types';

// Endpoints that write a lesson, or parts of one, from other material.

interface Generation {
  /**
   * POST is the default in `generate`, so PUT is the one method an endpoint has to state.
   */
  readonly method?: 'PUT';
  readonly path: readonly string[];
}

/** The body holds the arguments under their own names. */
const generate =
  <Fields extends object>({ method, path }: Generation) =>
  (fields: Fields): UrlBuilder =>
    memberUrl(method ?? 'POST', path, { body: fields });

/**
 * Starts with the singular "lesson", unlike the paths written out under "lessons". With
 * memberUrl's prefix, inLesson('card') becomes member/lesson/ai-content-generation/card.
 */
const inLesson = (name: string): readonly string[] => ['lesson', 'ai-content-generation', name];

export interface SourceDocument {
  readonly documentUrl: string;
  readonly mimetype: string;
  readonly documentName: string;
}

export const splitDocumentIntoPagesUrl = generate<SourceDocument>({
  path: ['lessons', 'generation', 'split-document'],
});

/**
 * The body carries pages and a language rather than a document, although the path ends in
 * "from-document".
 */
export const generateCapsuleTitleUrl = generate<{
  readonly pages: readonly unknown[];
  readonly language: string;
}>({ path: ['lessons', 'generation', 'from-document'] });

interface LessonSources {
  readonly iaExtractedDocuments?: readonly unknown[];
  readonly targetPopulation?: string;
  readonly locale: string;
}

/**
 * The identifier belongs in the path, so the rest pattern takes it out and the body gets only the
 * remaining fields.
 */
export const generateLessonWithAIUrl = ({
  lessonId,
  ...body
}: LessonSources & {
  readonly lessonId: Id;
  readonly prompt?: string;
  readonly lessonPlan?: unknown;
  readonly aiExtractedWebpages?: readonly unknown[];
}): UrlBuilder =>
  memberUrl('PUT', ['lesson', lessonId, 'ai-content-generation', 'generate-lesson-with-ai'], { body });

export const generateLessonPlanUrl = generate<
  LessonSources & {
    readonly topic: string;
    readonly level?: string | number;
    readonly aiExtractedWebpages?: readonly unknown[];
  }
>({ method: 'PUT', path: inLesson('generate-lesson-plan') });

export const generateLessonDocumentDataUrl = generate<{ readonly document: unknown }>({
  method: 'PUT',
  path: inLesson('generate-lesson-document-data'),
});

export const extractWebpageUrl = generate<{ readonly webPageUrl: string }>({
  method: 'PUT',
  path: inLesson('extract-webpage'),
});

/**
 * The language is renamed and the lesson's identifier moves to the query; an empty identifier
 * becomes undefined. From { textContent: 'x', language: 'fr', quizzType: 'life' } comes the body {
 * textContent: 'x', quizzType: 'life', knownLangage: 'fr' }.
 */
export const generateQuizzForContentUrl = ({
  language,
  lessonId,
  ...content
}: {
  readonly textContent: string;
  readonly language: string;
  readonly lessonId?: Id;
  readonly quizzType: string;
  readonly prompt?: string;
}): UrlBuilder =>
  memberUrl('POST', inLesson('quizz'), {
    query: { lessonId: lessonId || undefined },
    // The service spells it so.
    body: { ...content, knownLangage: language },
  });

export const generateQuestionFromContentUrl = generate<{
  readonly textContent: string;
  readonly language: string;
  readonly questionTitle?: string;
  readonly questionType: string;
  readonly quizzName: string;
  readonly excludedQuestionTitlesList?: readonly string[];
  readonly userPrompt?: string;
}>({ path: inLesson('quizz-question') });

export const adaptQuestionWithAiUrl = generate<{
  readonly textContent: string;
  readonly currentQuestionType: string;
  readonly targetQuestionType: string;
  readonly questionTitle?: string;
  readonly questionChoices?: readonly unknown[];
  readonly questionExplanation?: string;
  readonly excludedQuestionTitlesList?: readonly string[];
  readonly language: string;
}>({ path: inLesson('adapt-question') });

/**
 * Here the lesson's identifier stays in the body, unlike in generateLessonWithAIUrl.
 */
export const generateCardWithAIUrl = generate<{
  readonly lessonContent: unknown;
  readonly type: string;
  readonly notionMainTitle?: string;
  readonly lessonId: Id;
  readonly language: string;
  readonly notionContext?: unknown;
  readonly prompt?: string;
}>({ path: inLesson('card') });

export const generateMissingImagesForLessonUrl = generate<{
  readonly missingLessonImagesToGenerate: readonly unknown[];
  readonly imageGenerationStyleHint?: string;
  readonly colorPalette?: unknown;
}>({ path: inLesson('generate-missing-images-for-lesson') });

export const saveMissingLessonImagesUrl = generate<{
  readonly missingLessonImagesToSave: readonly unknown[];
}>({ path: inLesson('save-missing-lesson-images') });

/**
 * Sits under "ai" and not under a lesson, so it takes no lesson identifier.
 */
export const modifyTextWithAIUrl = generate<{
  readonly textContent: string;
  readonly modifier: string;
  readonly minWord?: number;
  readonly maxWord?: number;
  readonly customInstructions?: string;
  readonly withMdStyling?: boolean;
}>({ path: ['ai', 'modify-text'] });
