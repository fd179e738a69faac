import { captureMessage } from '@/platform/crashReporting/crashReporting';
import type { RequestFailure } from '@/platform/network/types';
import {
  FILLED_FIELDS,
  KEYS_OF_LIST_FIELDS,
  KEYS_OF_LIST_FIELDS_IN_NOTION,
  KEYS_OF_LISTS,
  KEYS_OF_RECORD_FIELDS,
  KEYS_OF_RECORDS,
  KEYS_OF_RESULTS,
  LIST_FIELDS,
} from './recordKinds';

type Fields = Record<string, unknown>;

/** Here null says something: the user answered with nothing, or the place of a change in a document. */
const WITH_MEANT_NULLS: ReadonlySet<string> = new Set(['userInput', 'diffPatch']);

/** Each film or sound has a list of translations, at the same place as the film itself: an empty place stays one. */
const LISTS_BY_PLACE: ReadonlySet<string> = new Set(['audio_i18n', 'video_i18n']);

const reported = new Set<string>();

/** Once for each place: a list of thousands may be broken all along. Names alone, never what people wrote. */
const report = (message: string, place: string): void => {
  const fault = `${message}: ${place}`;
  if (reported.has(fault)) return;
  reported.add(fault);
  captureMessage(message, { place });
};

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const hasKey = (value: unknown, place: string, key: string): boolean => {
  if (isRecord(value) && value[key] !== undefined && value[key] !== null) return true;
  report('The service sent a record without what it is kept by', `${place}.${key}`);
  return false;
};

const keepWhole = (list: readonly unknown[], place: string, key: string): readonly unknown[] =>
  list.every((item) => hasKey(item, place, key)) ? list : list.filter((item) => hasKey(item, place, key));

interface Rules {
  readonly keys: typeof KEYS_OF_LIST_FIELDS;
  readonly lists: ReadonlySet<string>;
}

const readField = (name: string, value: unknown, rules: Rules): unknown => {
  const { keys, lists } = rules;
  if (Array.isArray(value)) {
    if (LISTS_BY_PLACE.has(name)) return value.map((translations) => readFields(translations, rules) ?? []);
    const list = readFields(value, rules) as readonly unknown[];
    const key = name.endsWith('_i18n') ? 'lang' : keys[name];
    // Elsewhere these names may stand for a list of texts.
    return key && (lists.has(name) || list.some(isRecord)) ? keepWhole(list, name, key) : list;
  }
  if (value === null || lists.has(name)) {
    // Many fields are empty texts where there is nothing.
    if (value) report('The service sent something else where a list was expected', name);
    return FILLED_FIELDS.has(name) ? [] : undefined;
  }
  readFields(value, name === 'notion' ? { lists, keys: KEYS_OF_LIST_FIELDS_IN_NOTION } : rules);
  const key = KEYS_OF_RECORD_FIELDS[name];
  return !key || hasKey(value, name, key) ? value : undefined;
};

const readFields = (value: unknown, rules: Rules): unknown => {
  if (Array.isArray(value)) {
    for (const item of value) readFields(item, rules);
    return value.includes(null) ? value.filter((item) => item !== null) : value;
  }
  if (!isRecord(value)) return value;
  for (const name in value) {
    const field = value[name];
    const isRead = typeof field === 'object' ? !WITH_MEANT_NULLS.has(name) : rules.lists.has(name);
    const read = isRead ? readField(name, field, rules) : field;
    if (read !== field) value[name] = read;
  }
  return value;
};

/**
 * The service leaves a field out or sends null for it; the app knows only the first. It works in place: the answer was
 * parsed a moment ago and is nobody's yet, and copies of thousands of lessons would be felt. The field itself stays,
 * without a value, so that it clears what an earlier answer had brought.
 */
export const readNulls = (value: unknown, lists = LIST_FIELDS): unknown =>
  readFields(value, { lists, keys: KEYS_OF_LIST_FIELDS });

const NO_RECORD: RequestFailure = { isNetworkError: false, message: 'The answer holds no such record' };

const readListAnswer = (list: unknown, type: string, key: string): readonly unknown[] => {
  // Taken for an empty list, it would sweep away what the device knows.
  if (!Array.isArray(list)) throw NO_RECORD;
  return keepWhole(list, type, key);
};

/**
 * What the store keeps by a key must have it. In a list one without costs itself alone. Where a single record was asked
 * for or sent, the request has failed: what waits to be sent goes on waiting.
 */
export const readRecords = <Answer>(type: string, answer: Answer): Answer => {
  const listKey = KEYS_OF_LISTS[type];
  if (listKey) return readListAnswer(answer ?? [], type, listKey) as Answer;

  const resultsKey = KEYS_OF_RESULTS[type];
  if (resultsKey && isRecord(answer) && answer.results)
    return { ...answer, results: readListAnswer(answer.results, type, resultsKey) };

  const recordKey = KEYS_OF_RECORDS[type];
  if (recordKey && !hasKey(answer, type, recordKey)) throw NO_RECORD;
  return answer;
};
