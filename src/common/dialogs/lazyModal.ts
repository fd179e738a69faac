import type { ComponentType } from 'react';
import { type LazyScreen, lazyScreen } from '@/common/navigation/lazyScreen';
import { ModalLoading } from './ModalLoading';

/** One modal of a module, as a download of its own. The app waits behind a dimmed screen for one that is late. */
export const lazyModal = <Name extends string>(
  load: () => Promise<Readonly<Record<Name, ComponentType<never>>>>,
  name: Name,
): LazyScreen => lazyScreen(async () => ({ default: (await load())[name] }), ModalLoading);
