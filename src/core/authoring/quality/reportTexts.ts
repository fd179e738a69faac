import { addBundle, FALLBACK_LANGUAGE, hasBundle, translate } from '@/i18n/translator';
import type { QualityReportLine } from './reportLines';
import texts from './reportTexts.en.json';

const NAMESPACE = 'lesson-editor';

// An editor that brings its own texts has them loaded by now.
if (!hasBundle(FALLBACK_LANGUAGE, NAMESPACE)) addBundle(FALLBACK_LANGUAGE, NAMESPACE, texts);

/** Speaks of chapters, pages and questions from 1. A line that found nothing has nothing to say. */
export const generateLessonQuestionQualityText = (
  line?: (QualityReportLine & { readonly quizzName?: string }) | null,
): string => {
  if (!line) return translate(`${NAMESPACE}:errors.chapter.quizz.questions.default`);
  if (!line.code) return '';
  const { questionIndex = 0, contentPageIndex = 0, chapterIndex = 0, choiceIndex = 0, quizzName } = line;
  return translate(`${NAMESPACE}:${line.code}`, {
    questionIndex: questionIndex + 1,
    quizzName,
    contentPageIndex: contentPageIndex + 1,
    chapterIndex: chapterIndex + 1,
    choiceIndex,
  });
};
