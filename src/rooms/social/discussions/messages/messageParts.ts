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

export const splitMessage = (
  body: string,
): { readonly text: string; readonly embeds: readonly MessageEmbed[] } => ({
  text: body.replace(EMBED, '').trim(),
  embeds: [...body.matchAll(EMBED)].map(([, service, value = '']) => ({
    kind: SERVICES[service as keyof typeof SERVICES],
    value,
  })),
});
