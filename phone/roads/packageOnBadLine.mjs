/*
 * Opens a packaged course first without a line and then with one, deletes one of its pages while
 * the app is closed, and opens it again. The page is deleted between two runs, so the second start
 * has to notice the loss by itself.
 */
import assert from 'node:assert/strict';
import fs from 'node:fs';
import path from 'node:path';
import { HOME } from '../person.mjs';

const FORKLIFT = '5eed05000000000000000027';

/** A packaged course waits for the line and says so, and comes anew when the phone has lost a part of it. */
export default async ({ start, device }) => {
  const open = async (phone) => {
    await phone.openLink(`logged/home/start?lessonId=${FORKLIFT}`);
    await phone.tap(/^(Start|Continue|Resume|Restart)$/);
  };
  const getCourse = (phone) => phone.views.getPage()?.document.querySelector('iframe')?.contentDocument;
  // Takes the first directory among the offline files. It is looked up anew each time, so the last
  // check holds even if the course comes back under another folder name.
  const findFolder = () => {
    const files = path.join(device.folder, 'documents/offline');
    const [name] = fs
      .readdirSync(files)
      .filter((entry) => fs.statSync(path.join(files, entry)).isDirectory());
    return path.join(files, name);
  };

  const first = await start();
  await first.signIn();
  await first.sleep(3000);
  first.line.cut();
  await open(first);
  await first.see('No Internet connection');
  await first.see('Retry');
  first.line.restore();
  await first.waitFor(() => getCourse(first)?.querySelector('h1'), 'the course', 40_000);
  first.kill();

  // Picks a page at the top of the folder whose name doesn't begin with tavolen.
  const lost = fs.readdirSync(findFolder()).find((name) => /^(?!tavolen).+\.html$/.test(name));
  fs.rmSync(path.join(findFolder(), lost));
  const second = await start();
  await second.see(HOME, 40_000);
  await second.sleep(1000);
  await open(second);
  await second.waitFor(() => getCourse(second)?.querySelector('h1'), 'the course again', 40_000);
  assert.ok(fs.existsSync(path.join(findFolder(), lost)), 'the page that was lost');
};
