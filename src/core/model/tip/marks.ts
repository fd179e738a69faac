import type { EditableTip } from '@/core/store/state/tips';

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
