import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { Page } from '@playwright/test';

type Texts = { readonly [key: string]: string | Texts };

const listKeys = (texts: Texts, start = ''): readonly string[] =>
  Object.entries(texts).flatMap(([key, text]) =>
    typeof text === 'string' ? [start + key] : listKeys(text, `${start}${key}.`),
  );

const readTexts = (file: string): Texts =>
  JSON.parse(readFileSync(path.resolve(__dirname, '../../../src', file), 'utf8')) as Texts;

/** A key of one word is a word like others. */
const textKeys: ReadonlySet<string> = new Set(
  ['i18n/bundles/en.json', 'design-system/strings/tables/en.json']
    .flatMap((file) => listKeys(readTexts(file)))
    .filter((key) => key.includes('.')),
);

const NOT_FOR_PEOPLE =
  /\bundefined\b|\bNaN\b|\bInvalid date\b|\[object \w+\]|\b(?:global-user|design-system):/i;

const findInText = (text: string): string | undefined =>
  NOT_FOR_PEOPLE.exec(text)?.[0] ?? text.split(/[\s"“”()]+/).find((word) => textKeys.has(word));

interface View {
  readonly text: string;
  /** Labels, placeholders and what stands in fields. */
  readonly labels: readonly string[];
  readonly isTurning: boolean;
}

/** What a person sees and hears of the page. */
const look = (page: Page): Promise<View> =>
  page.evaluate(() => {
    const isVisible = (element: Element): boolean =>
      element.checkVisibility({ checkOpacity: true, checkVisibilityCSS: true });
    const wheels = document.querySelectorAll('[role=progressbar]:not([aria-valuenow]), #splash');
    return {
      // biome-ignore lint/performance/useDomNodeTextContent: what is hidden is not seen.
      text: document.body.innerText.trim(),
      labels: [...document.querySelectorAll('[aria-label], [placeholder]')]
        .filter(isVisible)
        .flatMap((element) => [
          element.getAttribute('aria-label') ?? '',
          element.getAttribute('placeholder') ?? '',
        ]),
      isTurning: [...wheels].some(isVisible),
    };
  });

/** What should never be seen, in a few words. */
export const findWrong = async (page: Page): Promise<string | undefined> => {
  const { text, labels, isTurning } = await look(page);
  const found = [text, ...labels].map(findInText).find(Boolean);
  if (found) return `shows "${found}"`;
  return !text && !labels.some(Boolean) && !isTurning ? 'shows nothing' : undefined;
};

export const waitUntil = async (
  page: Page,
  isSo: () => Promise<boolean>,
  patience: number,
): Promise<boolean> => {
  const end = Date.now() + patience;
  while (Date.now() < end) {
    if (await isSo()) return true;
    await page.waitForTimeout(250);
  }
  return false;
};

export const waitForRest = (page: Page, patience: number): Promise<boolean> =>
  waitUntil(page, async () => !(await look(page)).isTurning, patience);

interface Done {
  readonly names: readonly string[];
  /** How many controls show such a mark, on or off. Those of an open panel are gone after a reload, and so is the panel. */
  readonly controls: number;
}

/** What the page says that somebody has done: answers that were judged, and marks on what others wrote. */
export const readDone = (page: Page): Promise<Done> =>
  page.evaluate(() => {
    const find = (selector: string): readonly Element[] =>
      [...document.querySelectorAll(selector)].filter(
        (element) => element.checkVisibility() && !element.closest('[aria-hidden=true], [inert]'),
      );
    const getName = (element: Element): string =>
      element.getAttribute('aria-label') || element.textContent || '';
    // What is chosen but not confirmed yet may go, and so may filters.
    if (location.pathname.includes('/capsule/'))
      return { names: find('[aria-checked=true][aria-disabled=true]').map(getName), controls: 0 };
    const marks = find('[aria-pressed]').filter((element) => /^(Like|Useful|Pinned)/.test(getName(element)));
    const favorites = find('[role=button]').filter((element) => getName(element) === 'Remove from favorites');
    return {
      names: [...marks.filter((element) => element.ariaPressed === 'true'), ...favorites].map(getName),
      controls: marks.length,
    };
  });
