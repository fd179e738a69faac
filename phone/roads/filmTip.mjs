import assert from 'node:assert/strict';

const TITLE = 'A film from the phone';

/** A tip is filmed, named and published; the service has it with its film. */
export default async ({ start, readService }) => {
  const phone = await start();
  await phone.signIn();
  await phone.openLink('logged/home/edit-tips');
  await phone.sleep(1200);
  await phone.tap(/create|new tip|add/i);
  await phone.tap(/video/i);
  await phone.sleep(1200);
  assert.ok(phone.device.permissions.camera === 'granted', 'the camera was asked for');
  await phone.tap(/record|film/i);
  await phone.sleep(2500);
  await phone.tap(/stop/i);
  await phone.sleep(1500);
  await phone.tap(/validate|continue|confirm/i);
  await phone.sleep(1500);
  await phone.tap(/continue|next/i);
  await phone.type(TITLE, 0);
  await phone.tap(/continue|next/i);
  await phone.tap(/publish|submit/i);
  const isThere = async () => JSON.stringify(await readService()).includes(TITLE);
  for (let wait = 0; wait < 40 && !(await isThere()); wait += 1) await phone.sleep(500);
  assert.ok(await isThere(), 'the service has the tip');
};
