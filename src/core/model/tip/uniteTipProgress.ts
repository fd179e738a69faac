import type { Answer } from '../records/progress';
import type { ActiveTip } from '../records/tips';
import { isSame } from '../uniting/isSame';
import { uniteLists } from '../uniting/uniteLists';

/** An answer counts before a question that was only shown; of two, the first. */
const chooseAnswer = (theirs: Answer, mine: Answer): Answer =>
  !theirs.endTimeStamp || (mine.endTimeStamp && mine.endTimeStamp < theirs.endTimeStamp) ? mine : theirs;

/**
 * What one person did with a tip in two places, in one record: that of the service, if it has one. Gives back `theirs`
 * itself when nothing of `mine` is new.
 */
export const uniteTipProgress = (theirs: ActiveTip, mine: ActiveTip): ActiveTip => {
  const isEndNew = mine.completion === 100 && theirs.completion !== 100;
  const united: ActiveTip = {
    ...theirs,
    answers: uniteLists(theirs.answers, mine.answers, {
      keyOf: ({ _questionId }) => _questionId,
      choose: chooseAnswer,
    }),
    ...(isEndNew && { completion: mine.completion, clientEndDate: mine.clientEndDate }),
  };
  return isSame(united, theirs) ? theirs : united;
};
