import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import type { UseStripScroller } from './useStripScrollerTypes';

export const useStripScroller: UseStripScroller = () => useRef<ScrollView>(null);
