import assert from 'node:assert/strict';

const DOWNLOADING = 'Video and image download in progress';

/** One of each kind of thing that can lie over a screen, and how it is opened. */
const OVERLAYS = [
  ['a sheet of filters', 'logged/home/explore', /^Filters/],
  ['a select', 'logged/settings', /^English$/],
  ['a chooser', 'logged/rankings/group', /^Apprentices$/],
  ['a menu', 'logged/home/start?lessonId=5eed05000000000000000004', 'Capsule options'],
  ['a side panel', 'logged/home/chatbot', /^Chat history$/],
  ['a dialog', 'logged/home/memorize/start', /^Filter quizzes$/],
];

/** The phone's back button closes what lies on top, and nothing else. */
export default async ({ start, device }) => {
  // iPhones have no such button.
  if (device.os === 'ios') return;
  const phone = await start();
  await phone.signIn();
  for (const [kind, address, opener] of OVERLAYS) {
    await phone.openLink(address);
    await phone.see(opener);
    await phone.settle();
    const before = phone.readTexts();
    // What lies on top comes last. Lists below may still fill, and grow when the downloads' banner goes.
    const readTop = () =>
      phone
        .readTexts()
        .filter((text) => !before.includes(text) && text !== DOWNLOADING)
        .at(-1);
    await phone.tap(opener);
    await phone.waitFor(readTop, `${kind} at ${address}`);
    await phone.settle();
    const onTop = readTop();
    await phone.goBack();
    const isClosed = () => phone.find(opener) && !phone.find(onTop);
    await phone.waitFor(isClosed, `${address} without ${kind} (${onTop})`, 5000);
    assert.equal(device.isAppLeft, false, `${kind}: the app was left`);
  }
};
