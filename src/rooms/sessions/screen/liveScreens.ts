import { lazyScreen } from '@/common/navigation/lazyScreen';
import type { LiveScreenProps } from './types';

/** What a session shows that its presenter leads step by step. */
export const LiveContentContainer = lazyScreen<LiveScreenProps>(() => import('../live/LiveContentContainer'));
