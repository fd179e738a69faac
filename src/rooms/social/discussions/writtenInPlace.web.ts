import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';

/** Small windows have no room for a field between other things: one writes on a page made for it. */
export const useIsWrittenInPlace = (): boolean => useAppSelector(isLargeScreen);
