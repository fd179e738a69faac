/*
 * Lets one person work on two devices and checks that neither version is lost silently. The page
 * in the browser is one device, and plain requests to the service play the other. Each test leaves
 * an edit unfinished, changes the same thing through the requests, and then returns to the page.
 */
import { type App, expect, test } from './support/app';

const MILESTONES =
  'logged/coaching/coaching-content?userGroupId=5eed04000000000000000005&targetUserId=5eed03000000000000000002&activeTab=milestones';

type Fields = Readonly<Record<string, unknown>>;
/**
 * Some answers are an object and others a list; the combined type lets a caller read either
 * without a cast.
 */
type Call = (method: string, path: string, body?: Fields) => Promise<Fields & readonly Fields[]>;

/** The same person on another device, of which nothing but its requests matters. */
const startOtherDevice = async ({ serviceUrl }: App): Promise<Call> => {
  let token = '';
  const call: Call = async (method, path, body) => {
    // The token is read anew at each call, so the one assigned after the login serves the calls
    // that follow.
    const headers = { authorization: `Bearer ${token}`, 'content-type': 'application/json' };
    const answer = await fetch(`${serviceUrl}/api/v1/${path}`, {
      method,
      headers,
      body: JSON.stringify(body),
    });
    return answer.json();
  };
  token = String(
    (await call('POST', 'login', { login: 'alex@example.org', password: 'practice-123' })).token,
  );
  return call;
};

/** Longer than a page needs to send what it has. */
const REST = 8000;

test('a draft left half-written stays behind the tip that was published elsewhere, until its author chooses', async ({
  app,
  page,
}) => {
  test.setTimeout(120_000);
  await app.signInToHome();
  const call = await startOtherDevice(app);
  const findTip = async () =>
    (await call('GET', 'member/tips')).find(({ notion }) => (notion as Fields).name === 'Two ways out');
  // As long as the tip does not exist this gives two undefined values instead of failing, so it
  // can be polled.
  const getTip = async () => {
    const { status, notion } = (await findTip()) ?? {};
    return [status, (notion as Fields | undefined)?.content];
  };
  const openOwnTips = () => page.goto(`${app.url}/logged/edit-tips`);

  await openOwnTips();
  await app.button('Create a tip').click();
  await app.button('Information tips').click();
  await page.getByLabel('Title').fill('Two ways out');
  await page.getByLabel('Content').fill('First words');
  await app.button('Save tips as draft').click();
  await expect.poll(getTip).toEqual(['draft', 'First words']);
  await app.button(/Two ways out/).click();
  await page.getByLabel('Content').fill('Half a sen');
  // Gives the page a moment to keep the half sentence before it is left.
  await page.waitForTimeout(500);
  await page.goto('about:blank');

  const tip = await findTip();
  // The other fields of the notion are copied, since the request sends the tip as a whole.
  const notion = { ...(tip?.notion as Fields), content: 'Better words' };
  await call('PUT', `member/tips/${tip?.cid}`, { ...tip, notion, status: 'completed' });
  await openOwnTips();
  // If the page were to send its old draft over the published tip, it would do so within this
  // time.
  await page.waitForTimeout(REST);
  expect(await getTip()).toEqual(['completed', 'Better words']);

  await app.button(/Two ways out.*Changed elsewhere/).click();
  await app.button('This device’s version').click();
  await expect(page.getByLabel('Content')).toHaveValue('Half a sen');
  // Opening the version of this device must not publish it; that takes the button below.
  expect(await getTip()).toEqual(['completed', 'Better words']);
  await page.getByLabel('Content').fill('Whole sentences');
  await app.button('Save updates').click();
  await expect.poll(getTip).toEqual(['completed', 'Whole sentences']);
});

test('an edit of a milestone that was given up comes back beside what another device changed since', async ({
  app,
  page,
}) => {
  test.setTimeout(120_000);
  await app.signInToHome();
  const call = await startOtherDevice(app);
  const edit = () => page.getByRole('button', { name: 'Edit' }).first().click();
  const place = page.getByRole('textbox', { name: 'Where' });
  await page.goto(`${app.url}/${MILESTONES}`);
  await edit();
  // Remembered to compare with at the end, when the edit is discarded.
  const planned = await place.inputValue();
  await place.fill('Hall 5');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();

  const milestones = await call('GET', 'user/milestones/5eed04000000000000000005');
  // Each milestone gets the link, so it does not matter which of them the page shows first.
  for (const milestone of milestones)
    await call('PUT', `user/milestones/${milestone._id}`, { ...milestone, link: 'example.org/room' });
  // What is only begun is kept some seconds later.
  await page.waitForTimeout(REST);
  await page.reload();
  await expect(page.getByText('example.org/room').first()).toBeVisible();
  await edit();
  await expect(page.getByRole('textbox', { name: 'Link' })).toHaveValue('example.org/room');
  // Both changes stand side by side: the link from the other device and the place typed here.
  await expect(place).toHaveValue('Hall 5');
  await app.button('Discard changes').click();
  await expect(place).toHaveValue(planned);
});
