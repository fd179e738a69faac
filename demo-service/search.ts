/*
 * Builds a test that tells whether a record's texts contain the words searched for, whatever their
 * case or accents.
 */
import { Text } from './content/authored';

/**
 * NFD splits "é" into "e" and a mark, which is then dropped: "Clé" becomes "cle".
 */
const fold = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/\p{Mark}/gu, '')
    .toLowerCase();

const inAllLanguages = (text: unknown): string =>
  fold(text instanceof Text ? `${text.en} ${text.fr}` : String(text ?? ''));

interface SearchQuery {
  readonly textSearch?: string;
  readonly exact?: string;
}

/** Finds records by their texts: all words anywhere, or the words as they stand. */
export const createSearch = ({ textSearch = '', exact }: SearchQuery) => {
  const wanted = fold(textSearch.trim());
  const parts = exact === 'true' ? [wanted] : wanted.split(/\s+/);
  return (...texts: readonly unknown[]): boolean => {
    const all = texts.map(inAllLanguages).join(' ');
    // Without this check an empty search would match every record.
    return wanted !== '' && parts.every((part) => all.includes(part));
  };
};
