import { linkToAddress, WEB_ADDRESS } from '@/common/content/rich-text/webAddress';
import type { Id } from '@/core/model/records/common';

// A message names lessons, tips and people. Its author sees "[Safety first]" and "@Ann Lee" while writing; what is sent
// says which lesson and which Ann.

export type LinkKind = 'lesson' | 'tips' | 'user';

export interface LinkedContent {
  readonly kind: LinkKind;
  readonly id: Id;
  readonly title: string;
}

export const MARKERS = { lesson: '#', tips: '#', user: '@' } as const satisfies Record<LinkKind, string>;
const EMBED_SERVICES = { lesson: 'tavolen-capsule', tips: 'tavolen-tips', user: undefined } as const;

/** Brackets in a title would end the link early. */
export const createLink = (kind: LinkKind, id: Id, title: string): LinkedContent => ({
  kind,
  id,
  title: title.replace(/[[\]\n]/g, ' ').trim(),
});

const getShownForm = ({ kind, title }: LinkedContent): string =>
  kind === 'user' ? `@${title}` : `[${title}]`;

export interface LinkSearch {
  readonly marker: '#' | '@';
  readonly text: string;
  /** Where the marker stands. */
  readonly start: number;
}

/** A title may hold a sign as well. */
const isInLink = (text: string, position: number, linked: readonly LinkedContent[]): boolean =>
  linked.map(getShownForm).some((form) => {
    const start = text.lastIndexOf(form, position);
    return start >= 0 && position < start + form.length;
  });

/** What is being looked for at the cursor: all from the last marker on, unless it stands in a finished link. */
export const findLinkSearch = (
  text: string,
  cursor: number,
  linked: readonly LinkedContent[],
): LinkSearch | undefined => {
  const before = text.slice(0, cursor);
  const start = Math.max(before.lastIndexOf('#'), before.lastIndexOf('@'));
  // Inside a word it belongs to an address or a number.
  if (start < 0 || /[\p{L}\p{N}/]/u.test(before.charAt(start - 1))) return undefined;
  const search = before.slice(start + 1);
  if (search.includes('\n') || isInLink(text, start, linked)) return undefined;
  return { marker: before.charAt(start) === '@' ? '@' : '#', text: search, start };
};

interface Written {
  readonly text: string;
  readonly cursor: number;
}

/** Puts the chosen content in the place of what was searched for. */
export const insertLink = (
  text: string,
  { start, text: searched }: LinkSearch,
  link: LinkedContent,
): Written => {
  const before = `${text.slice(0, start)}${getShownForm(link)} `;
  return { text: before + text.slice(start + 1 + searched.length).replace(/^ /, ''), cursor: before.length };
};

const escapePattern = (text: string): string => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** What is a link already stays as it is. */
const ADDRESS = String.raw`(?<!\]\()${WEB_ADDRESS}`;

/** The text as it is sent: with its links, its addresses to press, and a card for each lesson and tip that it names. */
export const toMarkup = (text: string, linked: readonly LinkedContent[]): string => {
  const links = new Map(linked.map((link) => [getShownForm(link), link]));
  // The longest name first: "@Ann" must not be found in "@Ann Lee".
  const forms = [...links.keys()].sort((one, other) => other.length - one.length).map(escapePattern);
  const used = new Set<LinkedContent>();
  const marked = text.replace(new RegExp([...forms, ADDRESS].join('|'), 'g'), (found) => {
    const link = links.get(found);
    if (!link) return linkToAddress(found);
    used.add(link);
    return `[${link.title}](${link.kind}-${link.id})`;
  });
  const cards = [...used].flatMap(({ kind, id }) => {
    const service = EMBED_SERVICES[kind];
    return service ? [`\n\n@[${service}](${id})\n`] : [];
  });
  return marked + cards.join('');
};
