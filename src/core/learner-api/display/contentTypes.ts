/*
 * Gives the type of a content page, a question or a quizz its icon and its translated label. One
 * table decides both: a listed type has an icon, and its name also ends the translation key, so
 * 'video' is looked up under activities.video. A type that is not listed gets the question icon
 * and an empty label.
 */
import { FileDocIcon } from '@/design-system/icons/general/FileDocIcon';
import { TvlDiagnosticQuizzIcon } from '@/design-system/icons/product/TvlDiagnosticQuizzIcon';
import { TvlEvaluationIcon } from '@/design-system/icons/product/TvlEvaluationIcon';
import { TvlFlashCardIcon } from '@/design-system/icons/product/TvlFlashCardIcon';
import { TvlFreeNumberIcon } from '@/design-system/icons/product/TvlFreeNumberIcon';
import { TvlFreeTextIcon } from '@/design-system/icons/product/TvlFreeTextIcon';
import { TvlGapFillIcon } from '@/design-system/icons/product/TvlGapFillIcon';
import { TvlH5pIcon } from '@/design-system/icons/product/TvlH5pIcon';
import { TvlHotSpotIcon } from '@/design-system/icons/product/TvlHotSpotIcon';
import { TvlImageIcon } from '@/design-system/icons/product/TvlImageIcon';
import { TvlInfographyIcon } from '@/design-system/icons/product/TvlInfographyIcon';
import { TvlLabelMatchingIcon } from '@/design-system/icons/product/TvlLabelMatchingIcon';
import { TvlOrderIcon } from '@/design-system/icons/product/TvlOrderIcon';
import { TvlPodcastIcon } from '@/design-system/icons/product/TvlPodcastIcon';
import { TvlQcmIcon } from '@/design-system/icons/product/TvlQcmIcon';
import { TvlQcuIcon } from '@/design-system/icons/product/TvlQcuIcon';
import { TvlQuestionIcon } from '@/design-system/icons/product/TvlQuestionIcon';
import { TvlScormIcon } from '@/design-system/icons/product/TvlScormIcon';
import { TvlScratchCardIcon } from '@/design-system/icons/product/TvlScratchCardIcon';
import { TvlStoryLearningIcon } from '@/design-system/icons/product/TvlStoryLearningIcon';
import { TvlSurveyQuizzIcon } from '@/design-system/icons/product/TvlSurveyQuizzIcon';
import { TvlSwipeCardIcon } from '@/design-system/icons/product/TvlSwipeCardIcon';
import { TvlThreeDIcon } from '@/design-system/icons/product/TvlThreeDIcon';
import { TvlTodoListIcon } from '@/design-system/icons/product/TvlTodoListIcon';
import { TvlTrueFalseIcon } from '@/design-system/icons/product/TvlTrueFalseIcon';
import { TvlVideoIcon } from '@/design-system/icons/product/TvlVideoIcon';
import { TvlWebIcon } from '@/design-system/icons/product/TvlWebIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { translate } from '@/i18n/translator';
import { EdflexIcon } from './EdflexIcon';

/**
 * Pages, questions and quizzes share this one set of keys, so a new type must not reuse the name
 * of another kind. An entry here also makes getContentTypeLabel ask for a translation under the
 * same name, so the text has to be added together with the icon; 'edflex' is the exception. Two
 * types may share an icon, as 'web-content' and 'external-wbt' do.
 */
const ICONS: Readonly<Record<string, IconComponent>> = {
  standard: TvlImageIcon,
  video: TvlVideoIcon,
  flashCards: TvlFlashCardIcon,
  infographie: TvlInfographyIcon,
  'web-content': TvlWebIcon,
  slideshow: TvlStoryLearningIcon,
  'scorm-offline': TvlScormIcon,
  'scratch-card': TvlScratchCardIcon,
  'external-wbt': TvlWebIcon,
  document: FileDocIcon,
  podcast: TvlPodcastIcon,
  'todo-list': TvlTodoListIcon,
  model3d: TvlThreeDIcon,
  h5p: TvlH5pIcon,
  edflex: EdflexIcon,
  simple: TvlQcuIcon,
  multiple: TvlQcmIcon,
  truefalse: TvlTrueFalseIcon,
  swipecards: TvlSwipeCardIcon,
  order: TvlOrderIcon,
  'image-map': TvlHotSpotIcon,
  'gap-fill': TvlGapFillIcon,
  satisfaction: TvlSurveyQuizzIcon,
  evaluation: TvlEvaluationIcon,
  'free-number': TvlFreeNumberIcon,
  'free-text': TvlFreeTextIcon,
  'label-matching': TvlLabelMatchingIcon,
  diagnostic: TvlDiagnosticQuizzIcon,
};

/**
 * A missing or empty type stops at the first test and an unknown one finds no entry; both end at
 * the question icon, so callers can render the result without a check. The table's type promises
 * an icon for any string, so the compiler will not point out a type that has none.
 */
export const getContentTypeIcon = (type: string | undefined): IconComponent =>
  (type && ICONS[type]) || TvlQuestionIcon;

/** Partner content has a name of its own. */
export const getContentTypeLabel = (type: string | undefined): string =>
  type && type !== 'edflex' && ICONS[type]
    ? translate(`global-user:lesson.chapter.summary.activities.${type}`)
    : '';
