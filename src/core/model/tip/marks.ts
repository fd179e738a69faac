import type { EditableTip } from '@/core/store/state/tips';
import { isTipComplete } from './completeness';

// What its author wants to become of a tip that waits on this device.

/** The tip alone, without what its author wants to become of it, and where it came from. */
export const withoutMarks = ({
  _canBeSaved,
  _canBePublished,
  tipsDidChange,
  isLoading,
  isBeingDeleted,
  madeFrom,
  sentAs,
  savedHere,
  clash,
  ...tip
}: EditableTip): EditableTip => tip;

export type TipPlan = 'writing' | 'save' | 'publish' | 'delete';

/** Others read it, as it was when its author was last done with it. */
export const isReadByOthers = ({ status }: Pick<EditableTip, 'status'>): boolean => status === 'completed';

/** There are changes that its author neither saved nor published. */
export const hasOpenChanges = ({ tipsDidChange }: EditableTip): boolean => Boolean(tipsDidChange);

/** Others read it already, or will as soon as it can go. */
export const isForReaders = (tip: EditableTip): boolean =>
  isReadByOthers(tip) || Boolean(tip._canBePublished);

/** What is to be done with a tip as it stands. While it is "writing", nothing of it leaves the device. */
export const getTipPlan = (tip: EditableTip): TipPlan => {
  if (tip.isBeingDeleted) return 'delete';
  // An app that ended in the middle says nothing: readers get no half sentence, and a draft is kept as it is.
  if (hasOpenChanges(tip)) return isForReaders(tip) ? 'writing' : 'save';
  if (tip._canBePublished && isTipComplete(tip)) return 'publish';
  return tip._canBeSaved && (!isReadByOthers(tip) || isTipComplete(tip)) ? 'save' : 'writing';
};

/** The same once its author is done with the changes. What they made incomplete again is kept as a draft. */
export const getPlanWhenDone = (tip: EditableTip): TipPlan =>
  getTipPlan({ ...tip, tipsDidChange: false, _canBeSaved: true });

/** Readers wait for its author, who was interrupted in the middle or left it incomplete. */
export const isHeldBack = (tip: EditableTip): boolean =>
  getTipPlan(tip) === 'writing' && (hasOpenChanges(tip) || Boolean(tip._canBeSaved || tip._canBePublished));
