import type { ReactNode } from 'react';
import { type LazyScreen, lazyScreen } from '@/common/navigation/lazyScreen';
import type { QuestionType } from '@/core/model/records/questions';
import { QuestionChoices } from './choice/QuestionChoices';
import { QuestionLoading } from './QuestionLoading';
import type { QuestionComponentProps } from './questionProps';
import { QuestionTrueFalse } from './true-false/QuestionTrueFalse';

type QuestionView = (props: QuestionComponentProps) => ReactNode;

const lazyQuestion = (load: () => Promise<QuestionView>): LazyScreen =>
  lazyScreen(async () => ({ default: await load() }), QuestionLoading);

const lazyViews = {
  order: lazyQuestion(async () => (await import('./order/QuestionOrderWrapper')).QuestionOrderWrapper),
  swipecards: lazyQuestion(async () => (await import('./swipe-cards/QuestionSwipeCards')).QuestionSwipeCards),
  'gap-fill': lazyQuestion(async () => (await import('./gap-fill/GapFill')).GapFill),
  'free-number': lazyQuestion(async () => (await import('./free/QuestionFreeNumber')).QuestionFreeNumber),
  'free-text': lazyQuestion(async () => (await import('./free/QuestionFreeText')).QuestionFreeText),
  evaluation: lazyQuestion(async () => (await import('./scale/EvaluationQuestion')).EvaluationQuestion),
  satisfaction: lazyQuestion(async () => (await import('./scale/QuestionSatisfaction')).QuestionSatisfaction),
  'image-map': lazyQuestion(async () => (await import('./image-map/ImageMapQuestion')).ImageMapQuestion),
  'label-matching': lazyQuestion(
    async () => (await import('./label-matching/QuestionLabelMatching')).QuestionLabelMatching,
  ),
} as const;

/** What draws each type of question. The types that most quizzes are made of come with the player. */
export const questionViews: Readonly<Record<QuestionType, QuestionView>> = {
  truefalse: QuestionTrueFalse,
  simple: QuestionChoices,
  multiple: QuestionChoices,
  ...lazyViews,
};

const isLazy = (type: string): type is keyof typeof lazyViews => Object.hasOwn(lazyViews, type);

/** Fetches what these questions need ahead, so that a line that breaks does not stop the quiz. */
export const preloadQuestionViews = (questions: readonly { readonly type: string }[]): void => {
  for (const type of new Set(questions.map((question) => question.type))) {
    // One that fails here is fetched again when it is to be shown.
    if (isLazy(type)) lazyViews[type].preload().catch(() => {});
  }
};
