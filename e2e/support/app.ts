/*
 * Gives each test a running app: the fixture at the end starts a service, puts a web server in
 * front of it and wraps both with the browser page in one object. Tests use that object in three
 * ways: they act in the page as a learner, call the service's API as some person, or read the
 * service's whole state through its `__demo` addresses. The last two bypass the page, so they also
 * work while it is busy, signed out or closed.
 */
import { test as base, expect, type Page } from '@playwright/test';
import { startService } from '../../demo-service/startService';
import { startAppServer } from './appServer';

export { expect };

export const LESSONS = { FIRE: 1, HEARING: 2, LIFTING: 4 } as const;

/**
 * Pads the number to 18 digits after the prefix: 1 becomes `5eed05000000000000000001`, 24
 * characters in all.
 */
export const lessonId = (number: number): string => `5eed05${String(number).padStart(18, '0')}`;

/**
 * Most fields may be missing, and callers have to allow for it: a record without `isHistory`, for
 * example, counts as one that is not history.
 */
interface StoredRecord {
  readonly _lessonId: string;
  readonly clientId: string;
  readonly attemptNumber?: number;
  readonly achieved?: number;
  readonly isHistory?: boolean;
  readonly score?: number;
  readonly timeSpent?: number;
  readonly stats?: { readonly success?: boolean };
  readonly scormTrackings?: readonly object[];
  readonly answers?: readonly { readonly _questionId: string; readonly results: readonly object[] }[];
}

interface ServiceState {
  readonly progress: readonly StoredRecord[];
  readonly created: Readonly<Record<string, number>>;
}

/** The app in a browser beside a service of its own, so that tests don't see each other's records. */
export class App {
  constructor(
    readonly page: Page,
    readonly url: string,
    readonly serviceUrl: string,
  ) {}

  /** Turns one of the service's switches: `offline`, `faults`, ... */
  async turn(name: string, settings: object = {}): Promise<void> {
    await fetch(`${this.serviceUrl}/__demo/${name}`, { method: 'POST', body: JSON.stringify(settings) });
  }

  /**
   * Signs in anew at each call and uses the token just for that, so the session in the page is not
   * touched. The answer has to be JSON, or the promise rejects.
   */
  private async call(name: string, path: string, options: RequestInit = {}): Promise<object> {
    const api = `${this.serviceUrl}/api/v1`;
    const body = JSON.stringify({ token: `login-${name}` });
    const headers = { 'content-type': 'application/json' };
    const session = await fetch(`${api}/login-with-token`, { method: 'POST', headers, body });
    const { token } = (await session.json()) as { readonly token: string };
    // `headers` comes after the spread and replaces any that `options` brings, so the
    // authorization can't get lost.
    const answer = await fetch(`${api}/${path}`, {
      ...options,
      headers: { ...headers, authorization: `Bearer ${token}` },
    });
    return answer.json() as Promise<object>;
  }

  /** What the service answers to somebody. */
  read(path: string, name = 'alex'): Promise<object> {
    return this.call(name, path);
  }

  /** What somebody else sends meanwhile. */
  write(path: string, record: object, name = 'ada'): Promise<object> {
    return this.call(name, path, { method: 'PUT', body: JSON.stringify(record) });
  }

  private async getState(): Promise<ServiceState> {
    const answer = await fetch(`${this.serviceUrl}/__demo/state`, { method: 'POST', body: '{}' });
    return answer.json() as Promise<ServiceState>;
  }

  /** How often the service took each record as a new one. */
  async getCreated(): Promise<readonly (readonly [string, number])[]> {
    return Object.entries((await this.getState()).created);
  }

  /** What the service holds of a lesson, the latest attempt last. */
  async getRecords(lesson: number): Promise<readonly StoredRecord[]> {
    // Filters by lesson only, not by person: records of several learners would come together, in
    // the order in which the service lists them.
    return (await this.getState()).progress.filter(({ _lessonId }) => _lessonId === lessonId(lesson));
  }

  async getLatestRecord(lesson: number): Promise<StoredRecord | undefined> {
    // Undefined as long as the service has no record of the lesson, so polling callers need `?.`.
    return (await this.getRecords(lesson)).at(-1);
  }

  async signIn(password?: string, email?: string): Promise<void> {
    await this.page.goto(this.url);
    await this.typeAccount(password, email);
  }

  /**
   * The form asks in two steps. The password field is found by its type, as it has no textbox
   * role, and `fill` waits until it has come.
   */
  async typeAccount(password = 'practice-123', email = 'alex@example.org'): Promise<void> {
    await this.page.getByRole('textbox').fill(email);
    await this.page.keyboard.press('Enter');
    await this.page.locator('input[type=password]').fill(password);
    await this.page.keyboard.press('Enter');
  }

  async signInToHome(): Promise<void> {
    await this.signIn();
    // Returns only when the home screen shows, so that a following `openLesson` doesn't interrupt
    // the sign-in.
    await expect(this.page.getByText('When someone collapses').first()).toBeVisible();
  }

  async openLesson(lesson: number): Promise<void> {
    await this.page.goto(`${this.url}/logged/home/start?lessonId=${lessonId(lesson)}`);
  }

  /**
   * A string matches parts of a name, whatever the case: "Start" also finds "Restart". Where
   * several match, the last in the document is taken; pass an anchored pattern where that matters.
   */
  button(name: string | RegExp) {
    return this.page.getByRole('button', { name }).last();
  }
}

export const test = base.extend<{ app: App }>({
  app: async ({ page }, use) => {
    // The service comes first because the app server needs its address. After the test they end in
    // reverse, so nothing is passed on to a service that has gone.
    const service = await startService({ port: 0 });
    const server = await startAppServer(service.url);
    await use(new App(page, server.url, service.url));
    // A page that is still there calls again and again, and the servers would wait for it.
    await page.close();
    await server.close();
    await service.close();
  },
});
