/*
 * Walks through the app at random for a number of steps and counts the distinct faults it meets.
 * After each move it gets back into the signed-in part if needed, then judges what the page shows
 * and what it has thrown. At longer intervals it also checks that loading comes to an end, that
 * marks survive a reload and that going back leads out. Page events fill `thrown` at any time, and
 * `judge` empties it. A fault is reported with a picture and the last moves that led to it.
 */
import path from 'node:path';
import type { Page } from '@playwright/test';
import type { App } from '../../../e2e/support/app';
import { pressBack } from '../../../e2e/support/browserSteps';
import { type Chance, createChance } from './chance';
import { findWrong, readDone, waitForRest, waitUntil } from './eyes';
import { move } from './hands';

export interface Walk {
  readonly email: string;
  readonly seed: number;
  readonly steps: number;
}

const PATIENCE = 20_000;
/** What comes a moment later is no fault. */
const MOMENT = 1500;
const TRAIL = 15;
/** More than the history of any page that people get to. */
const MOST_BACKS = 60;
/**
 * So many presses in a row without a change of address count as stuck, which ends the search
 * before `MOST_BACKS`.
 */
const HUNG_BACKS = 8;
const PICTURES = path.resolve(__dirname, '../../../dist/monkey');

/** Somebody who presses at random, and complains of what nobody should meet. */
class Monkey {
  private readonly chance: Chance;
  private readonly trail: string[] = [];
  private readonly thrown: string[] = [];
  private readonly complaints = new Set<string>();
  private step = 0;

  constructor(
    private readonly app: App,
    private readonly page: Page,
    private readonly who: Walk,
  ) {
    this.chance = createChance(who.seed);
  }

  private note(words: string): void {
    this.trail.push(`${this.step}: ${words} (${this.address})`);
    // Keeps the last 15 moves, so a long walk does not pile up text and a complaint prints only
    // what led to it.
    if (this.trail.length > TRAIL) this.trail.shift();
  }

  private get address(): string {
    const url = this.page.url();
    // Addresses elsewhere stay whole, so they cannot start with `/logged` and pass for the inside
    // of the app.
    return url.startsWith(this.app.url) ? url.slice(this.app.url.length) : url;
  }

  /** Each fault counts once a walk, wherever it was met. */
  private async complain(what: string): Promise<void> {
    if (this.complaints.has(what)) return;
    // Remembered before the first await, so the fault counts even if the picture fails.
    this.complaints.add(what);
    const { email, seed } = this.who;
    const file = path.join(PICTURES, `${email.split('@')[0]}-${seed}-${this.step}.png`);
    await this.page.screenshot({ path: file }).catch(() => {});
    console.log(`\n  ${email}, seed ${seed}, step ${this.step}: ${what}\n    at ${this.address}`);
    for (const line of this.trail) console.log(`      ${line}`);
  }

  private listen(): void {
    this.page.on('pageerror', ({ message, stack }) =>
      this.thrown.push(`${message}\n${stack?.slice(0, 600)}`),
    );
    this.page.on('console', (message) => {
      const text = message.text();
      // Logged errors count only with a stack: the line with `Error` must be followed directly by
      // one that starts with `at`. Plain error messages in the console are passed over.
      if (message.type() === 'error' && /Error\b.*\n\s+at /.test(text)) this.thrown.push(text.slice(0, 600));
    });
    // Once somebody listens for dialogs, Playwright leaves the answer to them, and an unanswered
    // dialog blocks the page.
    this.page.on('dialog', (dialog) => void dialog.accept().catch(() => {}));
    // Links to elsewhere open windows of their own.
    this.page.context().on('page', (other) => void other.close().catch(() => {}));
  }

  private async signIn(): Promise<void> {
    await this.page.context().clearCookies();
    await this.app.signIn(undefined, this.who.email);
    await this.page.waitForURL(/\/logged\//, { timeout: PATIENCE });
    await waitForRest(this.page, PATIENCE);
  }

  private get isInside(): boolean {
    return this.address.startsWith('/logged');
  }

  /** Outside of the app there is nothing to judge. */
  private async stayInside(): Promise<void> {
    if (this.isInside) return;
    // It may be on its way home: only who is asked for their address is signed out.
    const field = this.page.getByRole('textbox');
    // Settled means one of three: inside, on another site, or at a visible text field that asks
    // for the address.
    const isDecided = async () =>
      this.isInside || !this.page.url().startsWith(this.app.url) || (await field.isVisible());
    if (!(await waitUntil(this.page, isDecided, PATIENCE)))
      await this.complain('the address is that of the sign-in, the page is not');
    // Looks again after a moment, since a redirect may still be under way when the wait ends.
    await this.page.waitForTimeout(MOMENT);
    if (this.isInside) return;
    if (this.page.url().startsWith(this.app.url) && (await field.isVisible())) {
      this.note('was signed out');
      await this.signIn();
    } else {
      await this.page.goto(this.app.url);
      // Starts over from the front page, which may lead inside or to the sign-in. The call repeats
      // until one of the two is reached.
      await this.stayInside();
    }
  }

  private async judge(): Promise<void> {
    // `splice(0)` takes all errors out at once, so one thrown while these are reported waits for
    // the next call and none is handled twice.
    for (const error of this.thrown.splice(0)) await this.complain(`threw ${error}`);
    if (!(await findWrong(this.page))) return;
    await this.page.waitForTimeout(MOMENT);
    // Only the second look can lead to a complaint, so a flicker shorter than the wait is ignored.
    const still = await findWrong(this.page);
    // Its own way back may have led out of the app meanwhile.
    if (still && this.isInside) await this.complain(still);
  }

  private async expectRest(): Promise<void> {
    if (!(await waitForRest(this.page, PATIENCE)))
      await this.complain(`a wheel turns for ever: ${this.address}`);
  }

  /** Whoever goes back again and again gets out of everything. */
  private async expectWayOut(): Promise<void> {
    let stays = 0;
    for (let back = 0; back < MOST_BACKS && stays < HUNG_BACKS; back += 1) {
      const before = this.page.url();
      await pressBack(this.page);
      await this.page.waitForTimeout(300);
      if (!this.page.url().startsWith(this.app.url)) return;
      // Any change of address sets the count back to 0, so slow progress through a long history is
      // not taken for being stuck.
      stays = this.page.url() === before ? stays + 1 : 0;
    }
    await this.complain(`"Back" does not lead away: ${this.address}`);
  }

  private async expectKept(): Promise<void> {
    await this.expectRest();
    const done = await readDone(this.page);
    const before = this.page.url();
    await this.page.reload();
    this.note('loaded the page anew');
    await this.expectRest();
    // With nothing marked before, or another address after the reload, there is nothing to
    // compare.
    if (!done.names.length || this.page.url() !== before) return;
    let now = await readDone(this.page);
    // Reads `now` when called, so the complaint below lists what was missing at the last poll, not
    // right after the reload.
    const findMissing = () => done.names.filter((name) => !now.names.includes(name));
    const isKept = async () => {
      now = await readDone(this.page);
      return !findMissing().length;
    };
    // Fewer controls than before mean that a panel closed with the reload and took its marks
    // along, which is no loss.
    if ((await waitUntil(this.page, isKept, PATIENCE)) || now.controls < done.controls) return;
    await this.complain(`gone after a reload: ${findMissing().join(', ')}`);
  }

  private async takeStep(): Promise<void> {
    this.note(await move(this.page, this.chance));
    await this.page.waitForTimeout(50 + this.chance.below(250));
    await this.stayInside();
    await this.judge();
    if (this.step % 25 === 0) await this.expectRest();
    if (this.step % 60 === 0) await this.expectKept();
    // Step 300 is a multiple of 25, 60 and 150, so all three checks run there in this order. This
    // one comes last because it leaves the app, and `stayInside` has to bring the page back for
    // the next move.
    if (this.step % 150 === 0) {
      await this.expectWayOut();
      await this.stayInside();
    }
  }

  /** Gives the number of its complaints. */
  async walk(): Promise<number> {
    // Listens before signing in, so errors thrown on the way in are kept for the first `judge`.
    this.listen();
    await this.signIn();
    for (this.step = 1; this.step <= this.who.steps; this.step += 1) {
      // A failed step costs only itself and the walk goes on. The sign-in above stands outside of
      // this, so its failure ends the walk.
      try {
        await this.takeStep();
      } catch (error) {
        // The page went away under its hands: links to files and to elsewhere do that.
        const message = error instanceof Error ? (error.message.split('\n')[0] ?? '') : String(error);
        if (!/context was destroyed|navigat|ERR_ABORTED/i.test(message)) await this.complain(message);
        await this.page.waitForTimeout(MOMENT);
      }
    }
    return this.complaints.size;
  }
}

export const walkAtRandom = (app: App, page: Page, walk: Walk): Promise<number> =>
  new Monkey(app, page, walk).walk();
