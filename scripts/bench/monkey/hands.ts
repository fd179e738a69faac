/*
 * Performs one random action on the page and returns a sentence saying what it did. `move` draws a
 * number, finds the entry of the weighted table that it falls into and hands over to that action.
 * Actions that press or type first ask the page which elements can be reached now, then click on
 * coordinates rather than on elements. The choices come from the `Chance` passed in, so the number
 * and order of draws is part of what a seed repeats.
 */
import type { Page } from '@playwright/test';
import { pressBack, pressForward } from '../../../e2e/support/browserSteps';
import type { Chance } from './chance';

interface Target {
  readonly name: string;
  readonly x: number;
  readonly y: number;
}

const PRESSABLE =
  'button, a[href], [role=button], [role=link], [role=tab], [role=radio], [role=checkbox], [role=switch], [role=menuitem], [role=option], [role=slider]';
const FIELD = 'input:not([type=file]), textarea';

/** What a finger gets to now. */
const findTargets = (page: Page, selector: string): Promise<readonly Target[]> =>
  page.evaluate(
    (wanted) =>
      [...document.querySelectorAll(wanted)].flatMap((element) => {
        const box = element.getBoundingClientRect();
        const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
        const top = document.elementFromPoint(x, y);
        // The point may hit an icon inside the button or something that wraps it, so either may
        // contain the other. `elementFromPoint` gives null outside the window, which leaves out
        // whatever must be scrolled to first.
        const isWithinReach = top && (element.contains(top) || top.contains(element));
        const name = element.getAttribute('aria-label') || element.textContent || '';
        return isWithinReach ? [{ name: name.trim().slice(0, 60), x, y }] : [];
      }),
    selector,
  );

/** Does something, and says what. */
type Move = (page: Page, chance: Chance) => Promise<string>;

const WORDS = ['Monkey', 'é ü ß', '🐒', '12', 'monkey@example.org', '   ', 'a'.repeat(300), '<b>bold</b>'];
const WINDOWS = [
  { width: 390, height: 844 },
  { width: 360, height: 640 },
  { width: 844, height: 390 },
  { width: 744, height: 1133 },
  { width: 1133, height: 744 },
  { width: 1440, height: 900 },
];
const KEYS = ['Enter', 'Escape', 'Tab', ' ', 'ArrowRight', 'ArrowLeft', 'Backspace'];

const press: Move = async (page, chance) => {
  const target = chance.pick(await findTargets(page, PRESSABLE));
  if (!target) return 'found nothing to press';
  await page.mouse.click(target.x, target.y);
  return `pressed "${target.name}"`;
};

const pressTwice: Move = async (page, chance) => {
  const target = chance.pick(await findTargets(page, PRESSABLE));
  if (!target) return 'found nothing to press';
  // From 0 to 249 ms. The second click goes to the same coordinates, even if something else stands
  // there by then.
  const gap = chance.below(250);
  await page.mouse.click(target.x, target.y);
  await page.waitForTimeout(gap);
  await page.mouse.click(target.x, target.y);
  return `pressed "${target.name}" twice within ${gap} ms`;
};

const type: Move = async (page, chance) => {
  const field = chance.pick(await findTargets(page, FIELD));
  // Drawn before the check for a field, so a page without fields uses up the same draws before it
  // falls back to `press`.
  const words = chance.pick(WORDS) ?? '';
  if (!field) return press(page, chance);
  await page.mouse.click(field.x, field.y);
  await page.keyboard.insertText(words);
  if (chance.below(2)) await page.keyboard.press('Enter');
  return `typed "${words.slice(0, 20)}" into "${field.name}"`;
};

const scroll: Move = async (page, chance) => {
  const { width, height } = page.viewportSize() ?? { width: 390, height: 844 };
  // The draw is 0 to 4, so the distance is -400, 0, 400, 800 or 1200: down more often than up.
  const distance = (chance.below(5) - 1) * 400;
  await page.mouse.move(width / 2, height / 2);
  await page.mouse.wheel(0, distance);
  return `scrolled by ${distance}`;
};

const turn: Move = async (page, chance) => {
  const size = chance.pick(WINDOWS) ?? { width: 390, height: 844 };
  await page.setViewportSize(size);
  return `made the window ${size.width} by ${size.height}`;
};

const pressKey: Move = async (page, chance) => {
  const key = chance.pick(KEYS) ?? 'Enter';
  await page.keyboard.press(key);
  return `pressed the key "${key}"`;
};

const travel: Move = async (page, chance) => {
  // Only a draw of 0 goes forward, so three in four go back.
  if (chance.below(4)) {
    await pressBack(page);
    return 'went back';
  }
  await pressForward(page);
  return 'went forward';
};

/** How often each comes, of a hundred moves. */
const MOVES: readonly (readonly [number, Move])[] = [
  [60, press],
  [12, pressTwice],
  [8, type],
  [8, scroll],
  [6, travel],
  [3, turn],
  [3, pressKey],
];

/** Does any one thing that a hand can do. */
export const move: Move = async (page, chance) => {
  // With shares that sum to 100, a draw of 75 passes `press` (15 left) and `pressTwice` (3 left),
  // and 3 is below 8, so it types.
  let rest = chance.below(MOVES.reduce((sum, [share]) => sum + share, 0));
  for (const [share, make] of MOVES) {
    if (rest < share) return make(page, chance);
    rest -= share;
  }
  return press(page, chance);
};
