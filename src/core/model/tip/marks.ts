import type { EditableTip } from '@/core/store/state/tips';

/** What its author wanted for the tip as it was. Once it changes, nothing half-written may go out. */
export const withoutMarks = ({
  _canBeSaved,
  _canBePublished,
  tipsDidChange,
  isLoading,
  ...tip
}: EditableTip): EditableTip => tip;
