import { type BrowserContext, errors, type Page } from '@playwright/test';
import { placedLessons } from '../../demo-service/content/tracks';
import { type App, LESSONS, lessonId } from './app';

interface KillSettings {
  readonly kills: number;
  readonly seed: number;
}

export interface SeenAnswer {
  readonly lesson: number;
  readonly questionId: string;
}

const LATEST_KILL_MS = 400;

/** The same moments for the same seed. */
const createMoments = (seed: number) => {
  let state = seed;
  return (limit: number): number => {
    state = (state * 48_271) % 2_147_483_647;
    return state % limit;
  };
};

/** The question that the page's address names. */
const getQuestionId = (page: Page): string => {
  const [, id, chapter, question] =
    /capsule\/(\w+)\/chapters\/(\d+)\/end-quizz\/questions\/(\d+)/.exec(page.url()) ?? [];
  const found = placedLessons.find(({ _id }) => _id === id)?.chapters[Number(chapter)]?.quizz?.questions;
  return String(found?.[Number(question)]?._id);
};

/** Answers one question, or reaches the end of the lesson, and ends the page at whatever moment it is then. */
const playAndKill = async (
  app: App,
  page: Page,
  lesson: number,
  moment: number,
): Promise<SeenAnswer | undefined> => {
  await page.goto(`${app.url}/logged/home/start?lessonId=${lessonId(lesson)}`);
  // A button that waits for the learner's records may be another one once they are there.
  await page
    .getByRole('button', { name: /^(Restart|Continue|Start)$/, disabled: false })
    .first()
    .click();
  const open = page
    .getByRole('radio', { disabled: false })
    .or(page.getByRole('checkbox', { disabled: false }));
  const next = page.getByRole('button', { name: 'Next', exact: true }).last();
  const reading = page.getByRole('button', { name: 'Continue' }).last();
  await open.first().or(next).or(reading).first().waitFor();
  // The last page died on its way to the end: there the lesson goes on.
  if (page.url().endsWith('/finish')) {
    await page.close();
    return undefined;
  }
  if (await reading.isVisible()) {
    await reading.click();
    await open.first().waitFor();
  }

  let seen: SeenAnswer | undefined;
  if (await next.isVisible()) {
    // Everything was answered when the last page died: only the end was not reached.
    await next.click();
    await page.getByText('My progress').waitFor();
  } else {
    await open.first().click();
    const questionId = getQuestionId(page);
    await page.getByRole('button', { name: 'Confirm' }).click();
    await page.waitForTimeout(moment);
    if (await next.isVisible()) seen = { lesson, questionId };
  }
  await page.close({ runBeforeUnload: false });
  return seen;
};

interface Played {
  /** Those whose feedback was shown. */
  readonly answers: readonly SeenAnswer[];
  /** What was waited for in vain, one message a page. */
  readonly hungPages: readonly string[];
}

/** Plays through lessons while the page dies again and again. */
export const playWithKills = async (
  app: App,
  context: BrowserContext,
  { kills, seed }: KillSettings,
): Promise<Played> => {
  const getMoment = createMoments(seed);
  const lessons = Object.values(LESSONS);
  const answers: SeenAnswer[] = [];
  const hungPages: string[] = [];
  for (let kill = 0; kill < kills; kill += 1) {
    const lesson = lessons[kill % lessons.length] ?? LESSONS.FIRE;
    const page = await context.newPage();
    try {
      const answer = await playAndKill(app, page, lesson, getMoment(LATEST_KILL_MS));
      if (answer) answers.push(answer);
    } catch (error) {
      if (!(error instanceof errors.TimeoutError)) throw error;
      hungPages.push(`${new URL(page.url()).pathname}: ${error.message}`);
      await page.close();
    }
  }
  return { answers, hungPages };
};

/** How often the service holds an answer to a question that was given since the demo began. */
export const countKeptAnswers = async (app: App, { lesson, questionId }: SeenAnswer): Promise<number> => {
  const records = (await app.getRecords(lesson)).filter(({ isHistory }) => !isHistory);
  return records
    .flatMap(({ answers = [] }) => answers)
    .filter(({ _questionId }) => _questionId === questionId).length;
};

/** How many answers the service holds a second time within the same attempt at a lesson. */
export const countDoubledAnswers = async (app: App): Promise<number> => {
  const records = (await Promise.all(Object.values(LESSONS).map((lesson) => app.getRecords(lesson)))).flat();
  const places = records.flatMap(({ _lessonId, attemptNumber, answers = [] }) =>
    answers.map(({ _questionId }) => `${_lessonId} ${attemptNumber} ${_questionId}`),
  );
  return places.length - new Set(places).size;
};
