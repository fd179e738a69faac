import type { ComponentType } from 'react';
import { type LazyScreen, lazyScreen } from '@/common/navigation/lazyScreen';
import { ModalLoading, PortalLoading } from './ModalLoading';

type Load<Name extends string> = () => Promise<Readonly<Record<Name, ComponentType<never>>>>;

/** One modal of a module, as a download of its own. The app waits behind a dimmed screen for one that is late. */
export const lazyModal = <Name extends string>(load: Load<Name>, name: Name): LazyScreen =>
  lazyScreen(async () => ({ default: (await load())[name] }), ModalLoading);

/** One that a screen raises: whoever is tired of waiting for it goes back to the screen. */
export const lazyPortal = <Name extends string>(load: Load<Name>, name: Name): LazyScreen =>
  lazyScreen(async () => ({ default: (await load())[name] }), PortalLoading);
