/*
 * Gathers the controls' translated texts under language codes. Several codes share a table: no and
 * nn use nb, and zh uses zhCn. Regional codes such as pt-BR also stand in lower case, because
 * object keys match only in their exact case.
 */
import type { TranslationBundle } from '@/i18n/translator';
import ar from './tables/ar.json';
import da from './tables/da.json';
import de from './tables/de.json';
import el from './tables/el.json';
import en from './tables/en.json';
import es from './tables/es.json';
import fi from './tables/fi.json';
import fr from './tables/fr.json';
import hu from './tables/hu.json';
import it from './tables/it.json';
import ja from './tables/ja.json';
import ko from './tables/ko.json';
import nb from './tables/nb.json';
import nl from './tables/nl.json';
import pl from './tables/pl.json';
import pt from './tables/pt.json';
import ptBr from './tables/pt-br.json';
import ro from './tables/ro.json';
import ru from './tables/ru.json';
import sv from './tables/sv.json';
import tr from './tables/tr.json';
import uk from './tables/uk.json';
import vi from './tables/vi.json';
import zhCn from './tables/zh-cn.json';
import zhHk from './tables/zh-hk.json';
import zhTw from './tables/zh-tw.json';

/**
 * Adds the design-system namespace to the text-key types. Its shape is taken from the English
 * table, so a key added to en.json is known without an edit here; this declaration doesn't compare
 * the other tables with it.
 */
declare module '@/i18n/textKeys' {
  interface NamespaceTexts {
    readonly 'design-system': typeof en;
  }
}

/** Each language code's table. Slovak has none: its readers get English. */
export const stringTables: Readonly<Record<string, TranslationBundle>> = {
  ar,
  da,
  de,
  el,
  en,
  es,
  fi,
  fr,
  hu,
  it,
  ja,
  ko,
  nl,
  nb,
  no: nb,
  nn: nb,
  pl,
  'pt-br': ptBr,
  'pt-BR': ptBr,
  pt,
  ro,
  ru,
  sv,
  tr,
  uk,
  vi,
  zh: zhCn,
  'zh-cn': zhCn,
  'zh-CN': zhCn,
  'zh-hk': zhHk,
  'zh-HK': zhHk,
  'zh-tw': zhTw,
  'zh-TW': zhTw,
};
