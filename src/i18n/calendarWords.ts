const capitalize = (text: string): string => text.charAt(0).toLocaleUpperCase() + text.slice(1);

/** "Yesterday" in a language; not every phone's engine knows. */
const nameDay = (code: string, offset: number): string | undefined =>
  typeof Intl.RelativeTimeFormat === 'function'
    ? capitalize(new Intl.RelativeTimeFormat(code, { numeric: 'auto' }).format(offset, 'day'))
    : undefined;

/** How dates near today are written. The date library has words for it in English alone, with an American clock. */
export const getCalendarFormats = (code: string) => {
  const near = (offset: number): string => {
    const name = nameDay(code, offset);
    return name ? `[${name}] LT` : 'dddd LT';
  };
  return {
    lastWeek: 'dddd LT',
    lastDay: near(-1),
    sameDay: near(0),
    nextDay: near(1),
    nextWeek: 'dddd LT',
    sameElse: 'L',
  };
};
