import assert from 'node:assert/strict';
import { HOME } from '../person.mjs';

const FORKLIFT = '5eed05000000000000000027';
const LOCKOUT = '5eed05000000000000000091';
const SPILL = '5eed05000000000000000093';

/** Packaged courses run from the phone, without a line too: they go on where one stopped, and their result counts. */
export default async ({ start, readService }) => {
  const phone = await start();
  const open = async (lesson) => {
    await phone.openLink(`logged/home/start?lessonId=${lesson}`);
    await phone.tap(/^(Start|Continue|Resume|Restart)$/);
    const getCourse = () => phone.views.getPage()?.document.querySelector('iframe')?.contentDocument;
    const isReady = () => getCourse()?.querySelector('h1') && getCourse().readyState === 'complete';
    await phone.waitFor(isReady, 'the course');
    return getCourse();
  };
  /** iPhones have no back button. */
  const leave = async () => {
    if (phone.device.os === 'android') return phone.goBack();
    await phone.tap('Summary');
    await phone.tap('Quit the capsule');
    await phone.see(HOME);
    await phone.settle();
  };
  const getTracking = async (lesson) =>
    (await readService()).progress.findLast(({ _lessonId }) => _lessonId === lesson)?.scormTrackings?.[0];

  await phone.signIn();
  const lockout = await open(LOCKOUT);
  lockout.querySelector('button').click();
  phone.line.cut();
  // This course says where the learner is only while it is closed.
  await leave();
  await open(LOCKOUT);
  assert.equal(phone.views.getPage().courseState.tracking?.lesson_location, '1');
  await leave();
  phone.line.restore();

  // Whoever clears the phone's room can play the course again, which is then brought anew.
  await phone.openLink('logged/settings');
  await phone.scrollToAndTap('Clear storage');
  await phone.tap('Clear storage');
  await phone.see(/successfully cleared/);
  await open(LOCKOUT);
  await leave();

  const forklift = await open(FORKLIFT);
  for (const box of forklift.querySelectorAll('input')) box.click();
  forklift.querySelector('button').click();
  await phone.see(/The capsule is validated/);
  for (let wait = 0; wait < 40 && !(await getTracking(FORKLIFT)); wait += 1) await phone.sleep(500);
  assert.equal((await getTracking(FORKLIFT))?.completion, 'completed');

  // The manifest says which parts there are and where they lie. The lesson goes on after the last one.
  const spill = await open(SPILL);
  assert.match(spill.location.href, /pages\/part\.html\?at=first$/);
  const { document } = phone.views.getPage();
  // A part that has just come takes no press.
  await phone.sleep(400);
  document.querySelector('nav button:last-child').click();
  const findAnswer = () =>
    document.querySelector('iframe')?.contentDocument?.querySelector('button:last-child');
  (await phone.waitFor(findAnswer, 'the second part')).click();
  await phone.see(/The capsule is validated/);
};
