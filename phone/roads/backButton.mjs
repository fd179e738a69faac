import assert from 'node:assert/strict';

/** One of each kind of thing that can lie over a screen, and how it is opened. */
const OVERLAYS = [
  ['a sheet of filters', 'logged/home/explore', /^Filters/],
  ['a select', 'logged/settings', /^English$/],
  ['a chooser', 'logged/rankings/group', /^Warehouse team$/],
  ['a menu', 'logged/home/start?lessonId=5eed05000000000000000004', /more|options|menu/i],
  ['a side panel', 'logged/home/chatbot', /^Chat history$/],
  ['a dialog', 'logged/home/memorize/start', /^Filter quizzes$/],
];

/** Enough to know a screen again. Further down, lists fill while one looks. */
const readTop = (phone) => phone.readTexts().slice(0, 6).join('|');

/** The phone's back button closes what lies on top, and nothing else. */
export default async ({ start, device }) => {
  const phone = await start();
  await phone.signIn();
  for (const [kind, address, opener] of OVERLAYS) {
    await phone.openLink(address);
    await phone.see(opener);
    await phone.sleep(800);
    const before = readTop(phone);
    await phone.tap(opener);
    await phone.waitFor(() => readTop(phone) !== before, `${kind} at ${address}`);
    await phone.sleep(700);
    await phone.goBack();
    await phone.waitFor(() => readTop(phone) === before, `${address} without ${kind}`, 5000);
    assert.equal(device.isAppLeft, false, `${kind}: the app was left`);
  }
};
