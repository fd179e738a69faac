import type { Id } from '@/core/model/records/common';

const SERVICES = {
  'tavolen-capsule': 'lesson',
  'tavolen-tips': 'tips',
  'tavolen-chat-button': 'button',
} as const;

/** What stands under a message: a lesson, a tip, or an answer to press. */
export interface MessageEmbed {
  readonly kind: (typeof SERVICES)[keyof typeof SERVICES];
  /** The content's id, or the button's text. */
  readonly value: Id;
}

const EMBED = /^@\[(tavolen-capsule|tavolen-tips|tavolen-chat-button)\]\((.+)\)\s*$/gm;

/** Longer than any word or address that somebody means. Chinese, Japanese and Korean lines end anywhere. */
const ENDLESS_WORD = /[^\s\u2e80-\u9fff\uac00-\ud7af\uff00-\uffef]{2000,}/g;
const ZERO_WIDTH_SPACE = '\u200b';

/** A browser takes seconds to find the lines of a word without end, and answers nobody meanwhile. */
const breakEndlessWords = (text: string): string =>
  text.replace(ENDLESS_WORD, (word) => word.replace(/.{100}/gu, `$&${ZERO_WIDTH_SPACE}`));

export const splitMessage = (
  body: string,
): { readonly text: string; readonly embeds: readonly MessageEmbed[] } => ({
  text: breakEndlessWords(body.replace(EMBED, '').trim()),
  embeds: [...body.matchAll(EMBED)].map(([, service, value = '']) => ({
    kind: SERVICES[service as keyof typeof SERVICES],
    value,
  })),
});
