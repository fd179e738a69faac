import { useEffect } from 'react';
import { allowRotation } from '@/core/context/screenSizes';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { lockToPortrait, unlockOrientation } from '@/platform/orientation';

/** The phone may turn while somebody looks at something large. Small ones go back to standing upright afterwards. */
export const useFreeOrientation = (isFree = true): void => {
  useEffect(() => {
    if (!isFree) return undefined;
    unlockOrientation().catch(captureException);
    return () => {
      if (!allowRotation()) lockToPortrait().catch(captureException);
    };
  }, [isFree]);
};
