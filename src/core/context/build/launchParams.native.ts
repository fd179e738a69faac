import type { LaunchParams } from './types';

/** Phones are started by their users: no hosting page says how. */
export const readLaunchParams = (): LaunchParams => ({});
