/** The general builds, in which the user chooses among several organisations. Any other flavour is one organisation's. */
export const MULTI_ACCOUNT_APP_FLAVORS = {
  PREPRO: 'tavolen-prepro',
  TRAINING: 'tavolen-training',
  ALPHA: 'tavolen-tavolenalpha',
  BETA: 'tavolen-tavolenbeta',
  RC: 'tavolen-tavolenrc',
} as const;

export const MULTI_ACCOUNT_APP_FLAVORS_SET: ReadonlySet<string> = new Set(
  Object.values(MULTI_ACCOUNT_APP_FLAVORS),
);

export const isMultiAccountApp = (flavour: string | undefined): boolean =>
  flavour !== undefined && MULTI_ACCOUNT_APP_FLAVORS_SET.has(flavour);
