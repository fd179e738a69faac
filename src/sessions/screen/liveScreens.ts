import { lazyScreen } from '@/app/navigation/lazyScreen';
import type { SessionScreenProps } from './types';

export interface LiveScreenProps extends SessionScreenProps {
  readonly isPresenter: boolean;
}

/** What a session shows that its presenter leads step by step. */
export const LiveContentContainer = lazyScreen<LiveScreenProps>(
  () => import('@/app/navigation/ScreenInPreparation'),
);
