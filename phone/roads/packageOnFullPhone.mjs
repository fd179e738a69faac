import { HOME } from '../person.mjs';

const FORKLIFT = '5eed05000000000000000027';

/** What the app leaves free for the phone itself. */
const RESERVE = 200_000_000;

/** A packaged course that has no room on the phone runs at the service. Without a line, the learner hears what would help. */
export default async ({ start, device }) => {
  device.room = RESERVE / 2;
  const phone = await start();
  await phone.signIn();
  await phone.sleep(3000);
  const open = async () => {
    await phone.openLink(`logged/home/start?lessonId=${FORKLIFT}`);
    await phone.tap(/^(Start|Continue|Resume|Restart)$/);
  };
  const findPage = () => phone.diary.requests.findLast((request) => request.startsWith('page '));
  const runs = (address) => phone.waitFor(() => findPage()?.startsWith(address), address, 20_000);
  /** iPhones have no back button. */
  const leave = async () => {
    if (device.os === 'android') return phone.goBack();
    await phone.tap('Summary');
    await phone.tap('Quit the capsule');
    await phone.see(HOME);
    await phone.settle();
  };

  await open();
  // The page that frames it there has no address of its own.
  await runs('page about:blank');
  await leave();

  phone.line.cut();
  await open();
  await phone.see(/^This device is full/);
  phone.line.restore();
  await phone.waitFor(() => !phone.find('Retry'), 'the course at the service', 20_000);
  await leave();

  device.room = 5e10;
  await open();
  await runs('page file');
};
