import { addBundle } from '@/i18n/translator';
import { stringTables } from './stringTables';

interface StringsOptions {
  /** Registers these languages only. */
  readonly onlyLocales?: readonly string[];
}

/** Gives the translator the controls' own texts, looked up as "design-system:KEY". */
export const initCommonI18nBundle = ({ onlyLocales }: StringsOptions): void => {
  for (const code of onlyLocales ?? Object.keys(stringTables)) {
    const table = Object.hasOwn(stringTables, code) ? stringTables[code] : undefined;
    if (table) addBundle(code, 'design-system', table);
  }
};
