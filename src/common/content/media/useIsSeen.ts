import { useIsScreenCovered, useIsScreenInFront } from '@/common/page/screenInFront';
import { isAppLeft } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';

/** Whether somebody can see what plays on this screen. */
export const useIsSeen = (): boolean => {
  const isScreenInFront = useIsScreenInFront();
  const isCovered = useIsScreenCovered();
  // A phone that only shows its own controls for a moment still shows the film.
  const isLeft = useAppSelector(isAppLeft);
  return isScreenInFront && !isCovered && !isLeft;
};
