import type { Id } from '@/core/model/records/common';
import { createObjectId } from '@/platform/identifiers/identifiers';
import type { AuthoredQuestion } from '../records';

interface NamedEntry {
  readonly _id: Id;
  readonly name: string;
}

export const createDefaultQuizz = (): { readonly questions: readonly AuthoredQuestion[] } => ({
  questions: [],
});

/** What a diagnostic measures. */
export const createDefaultTheme = (name: string): NamedEntry => ({ name, _id: createObjectId() });

/** A dimension in which the themes of a diagnostic are drawn. */
export const createDefaultAxis = createDefaultTheme;
