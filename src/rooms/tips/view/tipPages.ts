import type { ActiveTip, Tip } from '@/core/model/records/tips';
import { tipsHasFirstQuestionBeenAnswered } from '@/core/model/tip/activity';
import { getTipQuestion } from '@/core/model/tip/getters';

/** A product sheet is one page; the answers to a question have no end to reach, so nothing is counted there. */
export const getNbrOfPages = (tip: Tip): number => {
  if (tip.tipsType === 'product-sheet') return 1;
  if (tip.tipsType === 'question') return 0;
  return getTipQuestion(tip) ? 3 : 2;
};

export const hasEndPanel = ({ tipsType }: Tip): boolean =>
  tipsType !== 'question' && tipsType !== 'product-sheet';

/** A tip with a question ends once that is answered. */
export const isLastPageOpen = (tip: Tip, record: ActiveTip | undefined): boolean =>
  getNbrOfPages(tip) < 3 || tipsHasFirstQuestionBeenAnswered(record);
