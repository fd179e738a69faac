/** The web, mail, telephone, and the stores of apps. */
const SAFE_SCHEMES: ReadonlySet<string> = new Set([
  'http:',
  'https:',
  'mailto:',
  'tel:',
  'sms:',
  'market:',
  'itms-apps:',
]);

/** Any other kind of address could run something, or reach into another app. */
export const isSafeAddress = (url: string, base?: string): boolean => {
  try {
    return SAFE_SCHEMES.has(new URL(url, base).protocol);
  } catch {
    return false;
  }
};

export const refuseUnsafe = (url: string, base?: string): void => {
  if (!isSafeAddress(url, base)) throw new Error('This kind of address is not opened.');
};
