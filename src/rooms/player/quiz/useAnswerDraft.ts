import { useState } from 'react';
import type { AnswerResult } from '@/core/model/records/progress';

type Results = readonly AnswerResult[];

const NO_RESULTS: Results = [];

/** By attempt and question. */
const drafts = new Map<string, Results>();

/**
 * The answer that is being made. A question leaves the screen while another page covers it: whoever comes back finds what they
 * had chosen or written. Without a key nothing is kept.
 */
export const useAnswerDraft = (key: string | undefined) => {
  const [results, setResults] = useState<Results>(() => drafts.get(key ?? '') ?? NO_RESULTS);
  const change = (changed: Results): void => {
    if (key) drafts.set(key, changed);
    setResults(changed);
  };
  /** It has been given. What the screen shows stays until the answer is stored. */
  const forget = (): void => {
    if (key) drafts.delete(key);
  };
  return { results, change, forget, clear: () => change(NO_RESULTS) };
};
