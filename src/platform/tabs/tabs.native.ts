import type { TabMessage } from './types';

// A phone runs the app once.

export const tellOtherTabs = (_message: TabMessage): void => {};

export const hearOtherTabs = (_listener: (message: TabMessage) => void): void => {};

export const startTabAnew = (): void => {};

export const isFollowingOtherTab = (): boolean => false;

export const holdInThisTab =
  (_name: string): (() => void) =>
  () => {};

export const lookAtOtherTabs = async (): Promise<void> => {};

export const isHeldByOtherTab = (_name: string): boolean => false;

export const inOneTab = <Result>(_name: string, work: () => Promise<Result>): Promise<Result> => work();
