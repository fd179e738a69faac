import type { ComponentType } from 'react';
import { lazyScreen } from '@/common/navigation/lazyScreen';

/** A part of a screen that is a download of its own, and that is given properties. */
export const lazyView = <Props extends object>(
  load: () => Promise<{ readonly default: ComponentType<Props> }>,
): ComponentType<Props> =>
  lazyScreen(load as () => Promise<{ readonly default: ComponentType<never> }>) as ComponentType<Props>;
