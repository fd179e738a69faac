import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { FrameLocator, Locator, Page } from '@playwright/test';

type Told = readonly unknown[];

/** A learning system at a site of its own, which shows the app in a frame and notes what it is told. */
export class HostPage {
  readonly frame: FrameLocator;

  constructor(
    readonly page: Page,
    private readonly url: string,
    private readonly told: readonly Told[],
  ) {
    this.frame = page.frameLocator('iframe');
  }

  open(app: string): Promise<unknown> {
    return this.page.goto(`${this.url}?app=${encodeURIComponent(app)}`);
  }

  /** As a browser does that has put the tab away. */
  async reloadFrame(): Promise<void> {
    await this.page.frames()[1]?.evaluate(() => window.location.reload());
  }

  button(name: string | RegExp): Locator {
    return this.frame.getByRole('button', { name }).last();
  }

  /** What was said of one thing, in its order. */
  heard(type: string): readonly unknown[] {
    return this.told
      .filter(([name]) => name === type)
      .map(([, ...said]) => (said.length > 1 ? said : said[0]));
  }
}

/** "127.0.0.1" is another site than the "localhost" of the app: the browser keeps the two apart. */
export const startHostPage = async (page: Page, name = '127.0.0.1') => {
  const server = createServer((request, response) => {
    const app = new URL(request.url ?? '', 'http://host').searchParams.get('app') ?? '';
    response.writeHead(200, { 'content-type': 'text/html' }).end(
      `<iframe src="${app.replaceAll('&', '&amp;')}" style="width: 100%; height: 95vh"></iframe>
      <script>addEventListener('message', ({ data }) => data?.type && tell(data))</script>`,
    );
  });
  await new Promise<void>((resolve) => {
    server.listen(0, name, resolve);
  });
  const told: Told[] = [];
  await page.exposeFunction('tell', ({ type, ...said }: { readonly type: string }) =>
    told.push([type, ...Object.values(said)]),
  );
  const host = new HostPage(page, `http://${name}:${(server.address() as AddressInfo).port}`, told);
  const close = (): void => {
    server.close();
    server.closeAllConnections();
  };
  return { host, close };
};
