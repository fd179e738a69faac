/** @jest-environment node */
import { io } from 'socket.io-client';
import { type Demo, type Device, startDemo } from './testing/client';

const CUSTOMER_SERVICE = '5eed04000000000000000002';
const PATH = 'member/tips/doors';

let demo: Demo;
/**
 * Three devices signed in once for both tests. Leo writes; Mia and Sam differ in whether they may
 * see a tip of the customer service.
 */
let people: Readonly<Record<'leo' | 'mia' | 'sam', Device>>;

beforeAll(async () => {
  demo = await startDemo();
  people = { leo: await demo.signIn('leo'), mia: await demo.signIn('mia'), sam: await demo.signIn('sam') };
});
afterAll(() => demo.close());

const tip = { tipsType: 'information', status: 'completed', notion: { name: 'Which door?' } };

it('shows a community’s tip to its people alone, wherever somebody looks', async () => {
  const { leo, mia, sam } = people;
  const { _id } = (await leo.call('PUT', PATH, tip)).body;
  // Gives four answers: whether each of the three lists mentions the tip, and whether it opens by
  // its own address. The lists are searched as text, with the quotes, so their different shapes do
  // not matter.
  const findIn = async (reader: Device) => {
    const paths = ['user/tips', 'user/tips/search?textSearch=Which door', 'user/timeline-actions'];
    const lists = await Promise.all(paths.map((path) => reader.call('GET', path)));
    return [
      ...lists.map(({ body }) => JSON.stringify(body).includes('"doors"')),
      (await reader.call('GET', 'user/tips/doors')).status === 200,
    ];
  };
  expect(await findIn(sam)).toEqual([true, true, true, true]);
  // The same path saves the same tip again, now for one group. Sam, who saw it everywhere a moment
  // ago, must lose it in all four places.
  await leo.call('PUT', PATH, { ...tip, _accessingUserGroupIds: [CUSTOMER_SERVICE] });
  expect(await findIn(sam)).toEqual([false, false, false, false]);
  expect(await findIn(mia)).toEqual([true, true, true, true]);
  const talk = { _id: 'talk', _tipsId: _id, title: 'Which one?' };
  const write = async (writer: Device) =>
    (await writer.call('POST', 'users/comments/discussions', talk)).status;
  // Mia's attempt has to go through, as the discussion she writes is the one counted over the
  // socket below.
  expect([await write(sam), await write(mia)]).toEqual([404, 200]);
  const socket = io(`${demo.url}/v1/learner/dicussions`, { transports: ['websocket'], forceNew: true });
  // The token travels with the message rather than the connection, so one socket can ask for both
  // people. Sam gets an empty list, not an error.
  const read = async ({ token }: Device) =>
    (await socket.emitWithAck('join-discussion', { _tipsId: _id, token })).length;
  expect([await read(sam), await read(mia)]).toEqual([0, 1]);
  socket.disconnect();
  const { results } = (await leo.call('GET', 'user/tips/doors/users')).body;
  const names = results.map(({ firstName }: { firstName: string }) => firstName);
  expect([names.includes('Mia'), names.includes('Sam')]).toEqual([true, false]);
});

it('calls a question by its own name: the same one for ever, another one by another', async () => {
  const choices = [
    { value: 0, name: 'Top' },
    { value: 1, name: 'Bottom', good: true },
  ];
  // Saves the tip with this one question and gives back the id that the service chose for it.
  const save = async (question: object): Promise<string> => {
    const notion = { name: 'Doors', quizz: { questions: [question] } };
    return (await people.leo.call('PUT', PATH, { ...tip, notion })).body.notion.quizz.questions[0]._id;
  };
  const first = await save({ type: 'simple', title: 'Which shelf?', choices });
  // A new title with the same choices keeps the id.
  expect(await save({ type: 'simple', title: 'Which shelf is it?', choices })).toBe(first);
  const [top, bottom] = choices;
  const reword = (name: string) => ({
    type: 'simple',
    title: 'Which shelf?',
    choices: [top, { ...bottom, name }],
  });
  // Now the title stays and a choice is reworded, first with a slip and then back again. Neither
  // step may change the id.
  expect(await save(reword('Botttom'))).toBe(first);
  expect(await save(reword('Bottom'))).toBe(first);
  const other = { type: 'simple', title: 'Which door?', choices: [{ value: 0, name: 'Left', good: true }] };
  // Title and choices are both different here, so the id sent along does not count and the
  // question gets a new one.
  const second = await save({ ...other, _id: first });
  expect(second).not.toBe(first);
  // Sent again because the answer got lost.
  expect(await save({ ...other, _id: first })).toBe(second);
});
