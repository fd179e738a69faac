import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { WrapperLarge, type WrapperLargeProps } from './WrapperLarge';
import { WrapperSmall, type WrapperSmallProps } from './WrapperSmall';

/** The frame of a page around the sign-in, for every window. */
export const CommonLoginViewsWrapper = (props: WrapperLargeProps & WrapperSmallProps) =>
  useAppSelector(isLargeScreen) ? <WrapperLarge {...props} /> : <WrapperSmall {...props} />;
