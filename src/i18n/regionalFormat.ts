import type { PluginFunc } from 'dayjs';
import { getRegionalTag } from './region';

type Options = Intl.DateTimeFormatOptions;

const TIME: Options = { timeStyle: 'short' };
const DAY: Options = { day: 'numeric', month: 'long', year: 'numeric' };

/** The parts that a pattern stands for, each written on its own. */
const PATTERNS: Readonly<Record<string, readonly Options[]>> = {
  LT: [TIME],
  L: [{ day: '2-digit', month: '2-digit', year: 'numeric' }],
  LL: [DAY],
  ll: [{ ...DAY, month: 'short' }],
  LLL: [DAY, TIME],
  LLLL: [{ ...DAY, weekday: 'long' }, TIME],
  'D MMM': [{ day: 'numeric', month: 'short' }],
  // Written in one piece: not every language has a comma there.
  'D MMM, LT': [{ day: 'numeric', month: 'short', hour: 'numeric', minute: '2-digit' }],
  'ddd D MMM': [{ weekday: 'short', day: 'numeric', month: 'short' }],
};

const KNOWN_PATTERN = /\[[^\]]*\]|\b(?:ddd D MMM|D MMM, LT|D MMM|LT|L{1,4}|ll)\b/g;

// Counts and points stand beside dates, and are written in these digits.
const ALL: Options = { numberingSystem: 'latn', calendar: 'gregory' };

/** Short times are written "07:05" in some languages and "7:05" in others, also behind a day. */
const getHour = (tag: string): Options['hour'] =>
  new Intl.DateTimeFormat(tag, { ...ALL, ...TIME }).format(new Date(2000, 0, 1, 7)).includes('07')
    ? '2-digit'
    : 'numeric';

const formatters = new Map<string, readonly Intl.DateTimeFormat[]>();

const getFormatters = (code: string, pattern: string): readonly Intl.DateTimeFormat[] => {
  const tag = getRegionalTag(code);
  const key = `${tag} ${pattern}`;
  const known = formatters.get(key);
  if (known) return known;
  const made = (PATTERNS[pattern] ?? []).map(
    (options) =>
      new Intl.DateTimeFormat(tag, { ...ALL, ...options, ...(options.hour && { hour: getHour(tag) }) }),
  );
  formatters.set(key, made);
  return made;
};

/**
 * Day, month and time in the order, the case and the clock of the user's language and region, which the device knows
 * better than the date library.
 */
export const regionalFormat: PluginFunc = (_options, Dayjs) => {
  const { format } = Dayjs.prototype;
  Dayjs.prototype.format = function formatRegionally(template) {
    if (!template || !this.isValid()) return format.call(this, template);
    const date = this.toDate();
    const filled = template.replace(KNOWN_PATTERN, (pattern) => {
      if (pattern.startsWith('[')) return pattern;
      const parts = getFormatters(this.locale(), pattern).map((formatter) => formatter.format(date));
      return `[${parts.join(' ').replaceAll('\u202f', ' ')}]`;
    });
    return format.call(this, filled);
  };
};
