import type { TranslationBundle } from './translator';

/** An organisation's own texts by language code, each with the shape of that language's texts. */
export type TextOverrides = Readonly<Record<string, unknown>>;

const isTable = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Lays an organisation's texts over the app's. What is no text, which a configuration may hold, is left out. */
export const overrideTexts = (texts: TranslationBundle, override: unknown): TranslationBundle => {
  if (!isTable(override)) return texts;
  const merged = new Map<string, string | TranslationBundle>(Object.entries(texts));
  for (const [key, value] of Object.entries(override)) {
    const known = merged.get(key);
    if (typeof value === 'string') merged.set(key, value);
    else if (isTable(value)) merged.set(key, overrideTexts(typeof known === 'object' ? known : {}, value));
  }
  merged.delete('__proto__');
  return Object.fromEntries(merged);
};

export const getOverride = (overrides: TextOverrides, code: string): unknown =>
  Object.hasOwn(overrides, code) ? overrides[code] : undefined;
