import { addBundle, DEFAULT_NAMESPACE, FALLBACK_LANGUAGE } from './translator';

/** English lies beneath every other language. It is a download of its own, so that it comes beside the boot. */
export const loadFirstTexts = async (): Promise<void> => {
  const { default: texts } = await import('./bundles/en.json');
  addBundle(FALLBACK_LANGUAGE, DEFAULT_NAMESPACE, texts);
};
