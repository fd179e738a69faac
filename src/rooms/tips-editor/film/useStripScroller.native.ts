/*
 * Hands out a plain ref; the type's start argument is ignored here.
 */
import { useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import type { UseStripScroller } from './useStripScrollerTypes';

export const useStripScroller: UseStripScroller = () => useRef<ScrollViewInstance>(null);
