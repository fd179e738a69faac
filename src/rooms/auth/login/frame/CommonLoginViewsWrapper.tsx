import { useState } from 'react';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { WrapperLarge, type WrapperLargeProps } from './WrapperLarge';
import { WrapperSmall, type WrapperSmallProps } from './WrapperSmall';

/** A page keeps the frame that it came with: another one would begin anew what is half typed, and send codes again. */
export const useHasLargeFrame = (): boolean => {
  const isLarge = useAppSelector(isLargeScreen);
  const [hasLargeFrame] = useState(isLarge);
  return hasLargeFrame;
};

/** The frame of a page around the sign-in, for every window. */
export const CommonLoginViewsWrapper = (props: WrapperLargeProps & WrapperSmallProps) =>
  useHasLargeFrame() ? <WrapperLarge {...props} /> : <WrapperSmall {...props} />;
