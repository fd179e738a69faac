import assert from 'node:assert/strict';
import { findFaults } from '../screen/faults.mjs';

const TOO_HIGH = /higher than what holds it/;

/** What stands before the whole app ends at the system's bars, and a field that grows gets the room for it. */
export default async ({ start, device }) => {
  const phone = await start();
  await phone.signIn();
  await phone.openLink('logged/home/start?lessonId=5eed05000000000000000001');
  await phone.tap(/comments$/);
  const field = await phone.waitFor(() => phone.findFields().at(-1), 'the field of a comment');
  phone.views.focus(field.node);
  await phone.settle();
  assert.deepEqual(
    findFaults(phone).filter((fault) => TOO_HIGH.test(fault)),
    [],
  );
  phone.views.blur();

  await phone.openLink('logged/settings');
  await phone.scrollToAndTap('All legal information');
  await phone.see('Terms of use');
  const { page } = await phone.see(/^legal information$/i);
  assert.ok(page.y >= device.insets.top, `the title of the terms stands at ${page.y}, under the clock`);
};
