import assert from 'node:assert/strict';

const EMERGENCY_PLAN = '5eed05000000000000000025';

/** A web page that the line lost comes by itself when there is one. In full screen the back button leaves only that. */
export default async ({ start, device }) => {
  const phone = await start();
  const hasPage = () => phone.boxes().some(({ node }) => node.viewName === 'RNCWebView');
  await phone.signIn();
  await phone.openLink(`logged/home/start?lessonId=${EMERGENCY_PLAN}`);
  await phone.see('Start');
  phone.line.cut();
  await phone.tap('Start');
  await phone.see('No Internet connection');
  phone.line.restore();
  await phone.waitFor(() => hasPage() && !phone.find('Retry'), 'the page');

  await phone.tap('Open in fullscreen.');
  await phone.waitFor(() => !phone.find('Continue'), 'the full screen');
  if (device.os === 'ios') return;
  await phone.goBack();
  await phone.see('Continue');
  assert(phone.find('The emergency plan'), 'the lesson was left');
};
