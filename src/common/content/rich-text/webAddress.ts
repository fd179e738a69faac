// What is an address in a text that people type: it begins with http, https or www, and the signs that end a sentence
// after it are not a part of it. Brackets belong to it in pairs.

const SIGN = String.raw`[^\s<>()[\]]`;
const IN_BRACKETS = String.raw`\(${SIGN}*\)`;
const BEGINNING = String.raw`(?:[Hh][Tt][Tt][Pp][Ss]?:\/\/|[Ww]{3}\.(?=[\w-]+\.))`;

/** A part of a pattern, without a group of its own. */
export const WEB_ADDRESS = String.raw`(?<![\w@./-])${BEGINNING}(?:${SIGN}|${IN_BRACKETS})*(?:[^\s<>()[\].,;:!?'"*_…»”’]|${IN_BRACKETS})`;

/** An address as it is opened: people leave its beginning out. */
export const completeAddress = (address: string): string =>
  /^www\./i.test(address) ? `https://${address}` : address;

/** A link to an address, in the form that authors write. A closing bracket would end it early. */
export const linkToAddress = (address: string): string =>
  `[${address}](${address.replaceAll('(', '%28').replaceAll(')', '%29')})`;
