import { getSpecialPlural } from './pluralForms';
import type { TextKey } from './textKeys';

/** One language's texts of one namespace: texts and tables of texts. */
export interface TranslationBundle {
  readonly [key: string]: string | TranslationBundle;
}

interface TranslateOptions {
  /** Chooses the singular or the plural text, and fills the placeholder `count`. */
  readonly count?: number;
  /** Shown when no language has the key. */
  readonly defaultValue?: string;
  /** The placeholders' values, by name. */
  readonly [name: string]: unknown;
}

/** Gives the text of a key, or of the first of several keys that has one. */
export type Translate = <Key extends string>(
  key: TextKey<Key> | readonly string[],
  options?: TranslateOptions,
) => string;

export const DEFAULT_NAMESPACE = 'global-user';
export const FALLBACK_LANGUAGE = 'en';

const bundles = new Map<string, TranslationBundle>();
const listeners = new Set<() => void>();
let language = FALLBACK_LANGUAGE;

const bundleKey = (code: string, namespace: string): string => `${code}/${namespace}`;

const readPath = (bundle: TranslationBundle | undefined, path: readonly string[]): unknown => {
  let value: unknown = bundle;
  for (const key of path) {
    if (typeof value !== 'object' || value === null || !Object.hasOwn(value, key)) return undefined;
    value = (value as TranslationBundle)[key];
  }
  return value;
};

const splitKey = (key: string): { readonly namespace: string; readonly path: readonly string[] } => {
  const colon = key.indexOf(':');
  const namespace = colon < 0 ? DEFAULT_NAMESPACE : key.slice(0, colon);
  return { namespace, path: key.slice(colon + 1).split('.') };
};

/** The present language, its language part ("pt" for "pt-br") and English, each once. */
const getLanguageChain = (): readonly string[] => [
  ...new Set([language, language.split('-')[0] ?? language, FALLBACK_LANGUAGE]),
];

/** Languages that count none like one. */
const SINGULAR_FOR_NONE: ReadonlySet<string | undefined> = new Set(['fr', 'ar']);

const isPlural = (code: string, count: number): boolean =>
  SINGULAR_FOR_NONE.has(code.split('-')[0]) ? Math.abs(count) >= 2 : count !== 1;

const findText = (key: string, count: number | undefined): string | undefined => {
  const { namespace, path } = splitKey(key);
  const lastKey = path.at(-1) ?? '';
  for (const code of getLanguageChain()) {
    const bundle = bundles.get(bundleKey(code, namespace));
    if (count !== undefined && isPlural(code, count)) {
      for (const form of [getSpecialPlural(code, count), 'plural']) {
        const plural = form && readPath(bundle, [...path.slice(0, -1), `${lastKey}_${form}`]);
        if (typeof plural === 'string') return plural;
      }
    }
    const text = readPath(bundle, path);
    if (typeof text === 'string') return text;
  }
  return undefined;
};

const fillPlaceholders = (text: string, values: Readonly<Record<string, unknown>>): string =>
  text.replace(/\{\{-?\s*(\w+)\s*\}\}/g, (_placeholder, name: string) => {
    const value = Object.hasOwn(values, name) ? values[name] : undefined;
    return value === undefined || value === null ? '' : String(value);
  });

const createTranslate = (): Translate => {
  return (key, options = {}) => {
    const keys = typeof key === 'string' ? [key] : key;
    const count = typeof options.count === 'number' ? options.count : undefined;
    for (const candidate of keys) {
      const text = findText(candidate, count);
      if (text !== undefined) return fillPlaceholders(text, options);
    }
    return options.defaultValue ?? splitKey(keys.at(-1) ?? '').path.join('.');
  };
};

let currentTranslate = createTranslate();

const announceChange = (): void => {
  currentTranslate = createTranslate();
  for (const listener of listeners) listener();
};

/** Texts for code outside components. Components take `useTranslate`, which draws them anew in a new language. */
export const translate: Translate = (key, options) => currentTranslate(key, options);

/** A function whose identity changes with the language and the loaded texts. */
export const getTranslate = (): Translate => currentTranslate;

export const subscribeToTranslations = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** Adds a language's texts; the top-level keys given replace the ones there are. */
export const addBundle = (code: string, namespace: string, bundle: TranslationBundle): void => {
  const key = bundleKey(code, namespace);
  bundles.set(key, { ...bundles.get(key), ...bundle });
  announceChange();
};

export const hasBundle = (code: string, namespace = DEFAULT_NAMESPACE): boolean =>
  bundles.has(bundleKey(code, namespace));

export const getLanguage = (): string => language;

export const setLanguage = (code: string): void => {
  if (code === language) return;
  language = code;
  announceChange();
};

/** The whole table at a key, for what reads it in one piece. */
export const translateTable = (key: string): TranslationBundle | undefined => {
  const { namespace, path } = splitKey(key);
  for (const code of getLanguageChain()) {
    const table = readPath(bundles.get(bundleKey(code, namespace)), path);
    if (typeof table === 'object' && table !== null) return table as TranslationBundle;
  }
  return undefined;
};
