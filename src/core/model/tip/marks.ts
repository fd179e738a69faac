import type { EditableTip } from '@/core/store/state/tips';

/** The tip alone, without what its author wants to become of it. */
export const withoutMarks = ({
  _canBeSaved,
  _canBePublished,
  tipsDidChange,
  isLoading,
  isBeingDeleted,
  ...tip
}: EditableTip): EditableTip => tip;
