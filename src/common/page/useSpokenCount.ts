import { useId } from 'react';

/**
 * Says the number of a badge after the name of its control, which stays the same whatever waits there: browsers read the
 * badge as a description, phones the hint.
 */
export const useSpokenCount = (count: number) => {
  const badgeId = useId();
  return {
    badgeId,
    spokenCount: count > 0 ? { 'aria-describedby': badgeId, accessibilityHint: String(count) } : undefined,
  };
};
