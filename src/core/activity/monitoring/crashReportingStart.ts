/*
 * Starts crash reporting with an environment label looked up by app flavour; a flavour that the
 * table does not list counts as production.
 */
import { MULTI_ACCOUNT_APP_FLAVORS } from '@/core/context/build/flavours';
import { startCrashReporting } from '@/platform/crashReporting/crashReporting';

const { RC, BETA, ALPHA, PREPRO } = MULTI_ACCOUNT_APP_FLAVORS;
/**
 * ALPHA and PREPRO share a label, so the environment alone cannot tell their reports apart.
 */
const ENVIRONMENTS: Readonly<Record<string, string>> = {
  [RC]: 'rc',
  [BETA]: 'beta',
  [ALPHA]: 'alpha',
  [PREPRO]: 'alpha',
};

/** Outside development builds every crash is reported. */
export const startMonitoring = (release: string, flavour: string, reportUrl: string): void =>
  startCrashReporting({
    isEnabled: process.env.NODE_ENV === 'production',
    reportUrl,
    release,
    environment: ENVIRONMENTS[flavour] ?? 'production',
  });
