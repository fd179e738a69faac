import { isOwnFile } from '@/platform/ownFiles/types';
import { isAnswerable } from '../quiz/draftQuestion';
import type { DraftQuestion } from '../records/questions';
import type { Tip } from '../records/tips';
import { getTipContent, getTipQuestion, getTipTitle, getTipVideo, getTipVideoMetaData } from './getters';

// What a tip needs before it can be published.

/** A question without a type was never begun. One that was begun must be answerable. */
export const isTipQuestionValid = (question: DraftQuestion | null | undefined): boolean =>
  !question?.type || question.type === 'no-question' || isAnswerable(question);

export const tipHasAllRequiredQuizzData = (tip: Tip): boolean =>
  isTipQuestionValid(getTipQuestion(tip) as DraftQuestion | null);

export const tipHasQuestionName = (tip: Tip): boolean => Boolean(getTipTitle(tip).trim());

export const tipHasAllRequiredNotionData = (tip: Tip): boolean =>
  tipHasQuestionName(tip) && Boolean(getTipContent(tip).trim());

export const tipHasAllRequiredVideoMetaData = (tip: Tip): boolean => {
  const { assets, timeline } = getTipVideoMetaData(tip) ?? {};
  return tip.tipsType !== 'tips' || Boolean(assets?.length && timeline?.length);
};

export const tipHasAllRequiredNotionAndVideoMetaData = (tip: Tip): boolean =>
  tipHasAllRequiredNotionData(tip) && tipHasAllRequiredVideoMetaData(tip);

/** Others can't see what lies on this device alone. */
export const tipHasUploadedContent = (tip: Tip): boolean => {
  if (tip.tipsType === 'question') return true;
  if (tip.tipsType === 'tips')
    return (
      !isOwnFile(getTipVideo(tip)?.coverImageUrl) &&
      (getTipVideoMetaData(tip)?.assets ?? []).every(({ url }) => url)
    );
  const image = tip.notion?.icons?.find(({ type }) => type === 'original');
  return !image || Boolean(image.url);
};

/** Its author has nothing to add; its files may still be on the way. */
export const isTipComplete = (tip: Tip): boolean =>
  tip.tipsType === 'question'
    ? tipHasQuestionName(tip)
    : [tipHasAllRequiredVideoMetaData, tipHasAllRequiredQuizzData, tipHasAllRequiredNotionData].every(
        (isMet) => isMet(tip),
      );
