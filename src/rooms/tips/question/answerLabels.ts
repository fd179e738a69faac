/*
 * Picks the heading above an answer from its position, its votes and whether it was chosen.
 */
import { getDiscussionVotesNb, getNbDiscussions } from '@/core/model/discussion/entries';
import type { StoredDiscussion } from '@/core/store/state/social';
import { translate } from '@/i18n/translator';

/** What stands above an answer: why it is the first, or that the others begin. */
export const getAnswerLabel = (answers: readonly StoredDiscussion[], index: number): string | undefined => {
  const answer = answers[index];
  const count = getNbDiscussions(answers);
  const label = (key: string, shown = count): string =>
    translate(`global-user:comment.${key}`, { count: shown });
  // Comes first, or a chosen answer at index 0 would be called the most rated.
  if (answer?.isSelectedDiscussion) return label('theMostUsedAnswer');
  if (answer && index === 0)
    return label(getDiscussionVotesNb(answer) === 0 ? 'theMostRecentAnswer' : 'theMostRatedAnswer');
  // With a count of 4, index 1 announces 3 others.
  return index === 1 ? label('otherAnswers', count - 1) : undefined;
};
