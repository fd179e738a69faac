/*
 * Walks through the app's screens for a video tip, then asks the service again and again until an
 * entry bears the title typed on the phone. That title is the only link between the two sides, so
 * it must differ from the names the service already holds.
 */
import assert from 'node:assert/strict';

const TITLE = 'A film from the phone';

/** A tip is filmed, cut, named and published; the service has it, and its film. */
export default async ({ start, readService }) => {
  const phone = await start();
  await phone.signIn();
  await phone.openLink('logged/home/edit-tips');
  await phone.tap('Create a tip');
  await phone.tap('Video tips');
  await phone.tap('Continue');
  await phone.see(/^Press the button to start recording/);
  await phone.settle();
  await phone.tap(/^Press the button to start recording/);
  const { camera, microphone } = phone.device.permissions;
  assert.deepEqual([camera, microphone], ['granted', 'granted']);
  await phone.see(/to stop the current video sequence/);
  await phone.sleep(3000);
  await phone.tap(/to stop the current video sequence/);
  await phone.see('Delete');
  await phone.tap('Validate');
  await phone.tap('Next');
  await phone.see('Title');
  for (const [place, text] of [TITLE, 'Worth a look'].entries()) {
    await phone.type(text, place);
    await phone.goBack();
  }
  await phone.tap('Continue');
  await phone.tap('Publish the tip');
  const findTip = async () =>
    Object.values((await readService()).kept)
      .flatMap(Object.values)
      .find(({ notion }) => notion?.name === TITLE);
  for (let wait = 0; wait < 40 && !(await findTip()); wait += 1) await phone.sleep(500);
  // If no tip came within the 40 waits of half a second, JSON.stringify gives undefined, which
  // assert.match rejects as well.
  assert.match(JSON.stringify(await findTip()), /\.(mp4|mov)/, 'the tip at the service');
};
