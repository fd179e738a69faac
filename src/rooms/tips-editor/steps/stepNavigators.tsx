/*
 * Declares the step lists for four kinds of tip and gives each list a navigator component. The
 * order within a list is the order of editing, and the last entry is where the footer publishes.
 * Names must differ within a list, since getStepPlace takes the first match.
 */
import { TIPS_EDIT_TABS_ROUTES as STEPS } from '@/common/navigation/routes';
import {
  tipHasAllRequiredNotionAndVideoMetaData,
  tipHasAllRequiredNotionData,
  tipHasAllRequiredQuizzData,
  tipHasAllRequiredVideoMetaData,
  tipHasQuestionName,
} from '@/core/model/tip/completeness';
import { TipsEditContentRoot } from '../content/TipsEditContentRoot';
import { TipsVideoEditStep } from '../film/TipsVideoEditStep';
import { TipsEditPreviewRoot } from '../preview/TipsEditPreviewRoot';
import { TipsQuestionEditContentRoot } from '../question/TipsQuestionEditContentRoot';
import type { EditStep } from './editSteps';
import { StepNavigator } from './StepNavigator';

/**
 * Shared by the information and web video lists, where it comes second. Its validator guards
 * publishing there, as no step follows it.
 */
const preview: EditStep = {
  stepName: STEPS.Step2,
  component: TipsEditPreviewRoot,
  validator: tipHasAllRequiredQuizzData,
};

const tipsInformationSteps: readonly EditStep[] = [
  { stepName: STEPS.Step1, component: TipsEditContentRoot, validator: tipHasAllRequiredNotionData },
  preview,
];

const tipsWebVideoSteps: readonly EditStep[] = [
  {
    stepName: STEPS.Step1,
    component: TipsEditContentRoot,
    validator: tipHasAllRequiredNotionAndVideoMetaData,
  },
  preview,
];

/**
 * Three steps, so the preview has its own entry under Step3. The first has no footer and its way
 * on is in the header. The footer also checks the quiz data on each step it serves, so the last
 * step needs both that and the notion data.
 */
const tipsVideoSteps: readonly EditStep[] = [
  {
    stepName: STEPS.Step1,
    component: TipsVideoEditStep,
    validator: tipHasAllRequiredVideoMetaData,
    hasNoFooter: true,
  },
  { stepName: STEPS.Step2, component: TipsEditContentRoot, validator: tipHasAllRequiredQuizzData },
  { stepName: STEPS.Step3, component: TipsEditPreviewRoot, validator: tipHasAllRequiredNotionData },
];

/**
 * With a single step there is no next: the footer offers publishing at once and the header leaves
 * out the step indicator.
 */
const tipsQuestionSteps: readonly EditStep[] = [
  { stepName: STEPS.Step1, component: TipsQuestionEditContentRoot, validator: tipHasQuestionName },
];

export const TipsInformationEditTabNavigator = () => <StepNavigator steps={tipsInformationSteps} />;
export const TipsVideoEditTabNavigator = () => <StepNavigator steps={tipsVideoSteps} />;
export const TipsWebVideoEditTabNavigator = () => <StepNavigator steps={tipsWebVideoSteps} />;
export const TipsQuestionEditTabNavigator = () => <StepNavigator steps={tipsQuestionSteps} />;
