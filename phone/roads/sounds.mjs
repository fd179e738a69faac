import assert from 'node:assert/strict';

const PODCAST = '5eed05000000000000000031';
const VOICE = 'calm-on-the-phone.mp3';

/** A podcast waits visibly, goes on in the dark, obeys the lock screen, and is silent where nobody could stop it. */
export default async ({ start, device }) => {
  // No copy comes to a full phone: the podcast depends on its line.
  device.room = 0;
  const phone = await start();
  const { media } = device;
  const isHeard = () => media.getHeard().includes(VOICE);
  const hear = (when) => phone.waitFor(isHeard, `the podcast ${when}`);
  const hearNothing = (when) => phone.waitFor(() => !isHeard(), `silence ${when}`);
  await phone.signIn();
  device.mediaLength = 30;
  device.mediaDelay = 3000;
  await phone.openLink(`logged/home/start?lessonId=${PODCAST}`);
  await phone.tap('Start');
  await phone.tap(/^Play /);
  await phone.see(/^Pause /, 1000);
  assert(!isHeard(), 'it is still on its way');
  device.mediaDelay = 0;
  await hear('when it has come');

  phone.setAppState('background');
  media.leave();
  await phone.sleep(600);
  assert(isHeard(), 'in the dark');
  media.pressOnLockScreen();
  await hearNothing('after a press on the lock screen');
  phone.setAppState('active');
  await phone.tap(/^Play /);
  await hear('after the next press');

  await phone.openLink('logged/home/tips/list/by-category');
  await hearNothing('below another screen');
  await phone.openLink(`logged/home/start?lessonId=${PODCAST}`);
  await phone.tap(/^(Continue|Resume)/);
  await hear('on the way back');
  const isOpen = () => !phone.find('Continue')?.props.accessibilityState?.disabled;
  await phone.waitFor(isOpen, 'the way on', 40_000);
};
