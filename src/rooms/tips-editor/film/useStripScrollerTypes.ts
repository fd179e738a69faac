import type { RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** For a list that runs sideways. `start` is where it opens in a browser; phones take it from `contentOffset`. */
export type UseStripScroller = (start?: number) => RefObject<ScrollViewInstance | null>;
