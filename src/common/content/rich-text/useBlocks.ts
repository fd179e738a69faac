import { useEffect, useState } from 'react';
import { getPlainText } from './plainText';
import type { Block } from './textTypes';

type Parse = (text: string) => readonly Block[];

const RETRY_PAUSE = 3000;
/** Everything that could mean more than its letters. */
const MARKUP = /[\\`*_~[\]#>|$&+]|^\s*(?:-|\d+[.)])\s|^\s*[-=]{2,}|:\/\/|www\.|\w@\w/m;

let parser: Parse | undefined;
let loading: Promise<Parse> | undefined;

/** The reader of markdown comes with the first text that needs it. */
export const loadMarkdown = (): Promise<Parse> => {
  loading ??= import('./markdown').then(
    ({ parseMarkdown }) => {
      parser = parseMarkdown;
      return parseMarkdown;
    },
    (error: unknown) => {
      loading = undefined;
      throw error;
    },
  );
  return loading;
};

const readPlain: Parse = (text) =>
  text
    .split(/\n\s*\n/)
    .filter((part) => part.trim())
    .map((part) => ({ kind: 'paragraph', content: [{ kind: 'text', text: part.trim() }] }));

/** What a text says. Its bare words stand there until they can be read. */
export const useBlocks = (text: string): readonly Block[] => {
  const [parse, setParse] = useState<Parse | undefined>(() => parser);
  const isPlain = !MARKUP.test(text);
  const isWaiting = !isPlain && !parse;

  useEffect(() => {
    if (!isWaiting) return undefined;
    let isGone = false;
    let timer: ReturnType<typeof setTimeout>;
    const attempt = (): void => {
      loadMarkdown().then(
        (loaded) => !isGone && setParse(() => loaded),
        () => {
          if (!isGone) timer = setTimeout(attempt, RETRY_PAUSE);
        },
      );
    };
    attempt();
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [isWaiting]);

  if (isPlain) return readPlain(text);
  return parse ? parse(text) : readPlain(getPlainText(text));
};
