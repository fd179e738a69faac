/** @jest-environment node */
import { io, type Socket } from 'socket.io-client';
import { type Demo, type Device, startDemo } from './testing/client';

/**
 * Rooms and private talks go by these ids, so MIA must be the person behind the token that signing
 * in as 'mia' gives, or joins with both would come back empty.
 */
const ALEX = '5eed03000000000000000001';
const SAM = '5eed03000000000000000003';
const MIA = '5eed03000000000000000006';
const LESSON = '5eed05000000000000000002';
/**
 * Context id of the coaching talk; isCoached looks up the group by it and needs one of the two
 * people among its coaches and one among its learners.
 */
const APPRENTICES = '5eed04000000000000000004';

/**
 * One service runs for all tests, so what one test writes is still there for the next. That is why
 * discussion and comment ids are not reused between tests.
 */
let demo: Demo;
let devices: Readonly<Record<'alex' | 'mia' | 'sam', Device>>;
/**
 * Holds the sockets in the order they were opened; besides the clean-up, a test below relies on
 * the last entry being the newest.
 */
const sockets: Socket[] = [];

beforeAll(async () => {
  demo = await startDemo();
  devices = { alex: await demo.signIn('alex'), mia: await demo.signIn('mia'), sam: await demo.signIn('sam') };
});
afterAll(async () => {
  // Clients go first: one that merely lost its server would keep trying to reconnect.
  for (const socket of sockets) socket.disconnect();
  await demo.close();
});

/**
 * With forceNew each call gets a connection of its own; otherwise sockets for different namespaces
 * would share one.
 */
const open = (namespace: string): Socket => {
  const socket = io(`${demo.url}${namespace}`, { transports: ['websocket'], forceNew: true });
  sockets.push(socket);
  return socket;
};

/**
 * Hears only what arrives after the call, so it must be called before the request that causes the
 * event. If nothing comes, the promise stays open and the test runs into its timeout.
 */
const next = <Message>(socket: Socket, event: string): Promise<Message> =>
  new Promise((resolve) => socket.once(event, resolve));

interface Discussion {
  readonly _id: string;
  readonly comments: readonly { readonly _id: string }[];
}

it('tells a lesson’s room what is new and what is gone', async () => {
  const { alex, mia } = devices;
  const socket = open('/v1/learner/dicussions');
  const join = { _userId: MIA, _lessonId: LESSON, token: mia.token, lastSyncTimestamp: 0, context: {} };
  // Waiting for the answer makes sure the join is remembered before Alex writes.
  expect(await socket.emitWithAck('join-discussion', join)).toEqual([]);

  const discussion = { _id: 'd1', _lessonId: LESSON, _notionId: 'page', title: 'Which door?', comments: [] };
  const created = next<Discussion>(socket, 'updated');
  await alex.call('POST', 'users/comments/discussions', discussion);
  // The request holds no userName; the service adds the writer's.
  expect(await created).toMatchObject({ _id: 'd1', userName: 'Alex Martin' });

  await mia.call('POST', 'users/comments/discussions/d1/comment', {
    _id: 'c1',
    type: 'comment',
    body: 'Left',
  });
  // The message about c1 may still arrive after this line, so the first one heard can be that of
  // c1 or of c2. The check therefore asks only for c1, which stands in both.
  const answered = next<Discussion>(socket, 'updated');
  const reply = { _id: 'c2', type: 'comment', body: 'Thank you' };
  await alex.call('POST', 'users/comments/discussions/d1/comment', reply);
  // The same reply again, as after a lost answer: the list below must hold c2 once.
  await alex.call('POST', 'users/comments/discussions/d1/comment', reply);
  expect((await answered).comments.map(({ _id }) => _id)).toContain('c1');
  // Same id with a new title and an empty comment list: the title changes, the two comments must
  // stay.
  await alex.call('POST', 'users/comments/discussions', { ...discussion, title: 'Which door, please?' });
  const [kept] = await socket.emitWithAck('join-discussion', join);
  expect(kept).toMatchObject({ title: 'Which door, please?', comments: [{ _id: 'c1' }, { _id: 'c2' }] });

  const remove = 'users/comments/c2/discussions/d1/remove';
  // Alex wrote c2, so Mia may not remove it.
  expect((await mia.call('DELETE', remove)).status).toBe(403);
  const removed = next(socket, 'remove-comment');
  await alex.call('DELETE', remove);
  expect(await removed).toEqual({ commentId: 'c2', discussionId: 'd1' });
  // With lastSyncTimestamp 0 every removal in the room counts as newer, so a client that missed
  // the event still learns of it.
  expect(await socket.emitWithAck('sync-discussions', join)).toEqual([
    { commentId: 'c2', discussionId: 'd1' },
  ]);
});

it('shows a talk between two people to them alone', async () => {
  const { alex, mia, sam } = devices;
  const context = { type: 'coaching-session', _id: APPRENTICES };
  // Names only the receiver; the joins below can match only if the service notes Alex as _userId.
  const talk = { _id: 'd2', _receiverId: SAM, context, title: 'How was my week?' };
  await alex.call('POST', 'users/comments/discussions', talk);
  const socket = open('/v1/learner/dicussions');
  // One socket can play several people, because a private room goes by the token in the join and
  // not by the connection.
  const enter = async (join: object): Promise<readonly Discussion[]> =>
    socket.emitWithAck('join-discussion', { context, ...join });
  const written = expect.objectContaining({ _id: 'd2' });
  // Sam names the pair the other way round than the talk holds it; isBetween accepts both orders.
  expect(await enter({ _userId: SAM, _receiverId: ALEX, token: sam.token })).toContainEqual(written);
  // Without a receiver, Sam gets the talks of this group in which he is either side.
  expect(await enter({ _userId: SAM, token: sam.token })).toContainEqual(written);
  // Mia's token does not belong to the _userId she claims, so nothing is shown.
  expect(await enter({ _userId: SAM, _receiverId: ALEX, token: mia.token })).toEqual([]);
  expect(await enter({ _userId: MIA, token: mia.token })).toEqual([]);

  const answer = { _id: 'c3', type: 'comment', body: 'Well done' };
  const path = 'users/comments/discussions/d2/comment';
  expect((await mia.call('POST', path, answer)).status).toBe(403);
  expect((await sam.call('POST', path, answer)).status).toBe(200);
  // A new id, so this opens a talk instead of answering one.
  const spied = await mia.call('POST', 'users/comments/discussions', { ...talk, _id: 'd3' });
  expect(spied.status).toBe(403);
});

it('speaks as the assistant itself, and lets nobody write into another’s chat', async () => {
  const { alex, mia } = devices;
  const chat = { _receiverId: ALEX, context: { type: 'chatbot', _id: 'k' }, title: 'Hello?' };
  // A client claims the assistant's role for its own text.
  const forged = { ...chat, _id: 'd4', userConversationRole: 'assistant' };
  const write = (writer: Device) => writer.call('POST', 'users/comments/discussions', forged);
  expect((await write(mia)).status).toBe(403);
  expect((await write(alex)).body).toMatchObject({ _id: 'd4', title: 'Hello?' });
  // The second write by Alex meets a discussion already kept; the role must be missing there too.
  expect((await write(alex)).body.userConversationRole).toBeUndefined();
});

it('brings a live session to everybody in its room', async () => {
  const { alex, sam } = devices;
  const request = { _lessonId: LESSON, presenters: [SAM], creationDate: '2025-06-01T08:00:00.000Z' };
  const { body: session } = await sam.call('POST', 'user/lesson-sessions', request);
  // Asking again with the same request gives the session already open, not a second one.
  expect((await sam.call('POST', 'user/lesson-sessions', request)).body._id).toBe(session._id);

  const learner = open('/v1/learner/learning-session');
  const joined = next(learner, 'updated');
  learner.emit('join-lesson-session', { roomId: session._id, userId: ALEX });
  expect(await joined).toMatchObject({ _id: session._id, resultData: { users: 1 } });

  const shown = next(learner, 'updated');
  const statusData = { presenterScreen: 'finished', clientScreen: 'finished', _currentChapterId: null };
  // The presenter's socket need not join: the status message names the session itself.
  open('/v1/member/learning-session').emit('statusUpdate', { room: session._id, statusData });
  // The service works out progress; it was not sent.
  expect(await shown).toMatchObject({ statusData: { ...statusData, progress: 100 } });

  await alex.call('POST', `user/lesson-sessions/${session._id}/register`);
  const signed = next(learner, 'updated');
  const record = { clientId: 'live', _lessonId: LESSON, _lessonSessionId: session._id, answers: [] };
  await alex.call('POST', 'user/active-lessons', { ...record, signature: { signatureBase64: 'ink' } });
  expect(await signed).toMatchObject({
    registrationData: [{ _id: ALEX, isSigned: true }],
    resultData: { rankings: [{ userId: ALEX, rank: 1 }] },
  });
});

it('counts a class without digital content for those who have signed, once it is over', async () => {
  const { alex, mia, sam } = devices;
  const _lessonId = '5eed05000000000000000073';
  const request = { _lessonId, presenters: [SAM], isSignedSession: true };
  const { body: session } = await sam.call('POST', 'user/lesson-sessions', request);
  const record = { _lessonId, _lessonSessionId: session._id, answers: [] };
  const signature = { signatureBase64: 'ink' };
  // Points before the class, to compare with those after it.
  const { points } = (await mia.call('GET', 'user/profile/me')).body;
  await mia.call('POST', 'user/active-lessons', { ...record, clientId: 'signed', signature });
  await alex.call('POST', 'user/active-lessons', { ...record, clientId: 'unsigned' });
  const shown = next(open('/v1/learner/learning-session'), 'updated');
  sockets.at(-1)?.emit('join-lesson-session', { roomId: session._id, userId: MIA });
  // The join itself causes an 'updated'. It must be used up here, or the next listener would take
  // it for the end of the session.
  await shown;
  // Must stand before the presenter's socket is opened, which would then be the last in the list.
  const ended = next(sockets.at(-1) as Socket, 'updated');
  const statusData = { presenterScreen: 'finished', clientScreen: 'finished' };
  open('/v1/member/learning-session').emit('statusUpdate', { room: session._id, statusData });
  // A status update has no acknowledgement, so this message is the sign that the records can be
  // read.
  await ended;
  expect((await mia.call('GET', 'user/active-lessons/signed')).body).toMatchObject({ achieved: 100 });
  expect((await mia.call('GET', 'user/profile/me')).body.points).toBe(points + 10);
  expect((await alex.call('GET', 'user/active-lessons/unsigned')).body.achieved).toBeUndefined();
});

it('survives messages that make no sense', async () => {
  const socket = open('/v1/learner/dicussions');
  for (const event of ['join-discussion', 'sync-discussions', 'leave-discussion']) socket.emit(event, null);
  // Events of one socket arrive in order, so an answer here shows that the null messages before it
  // broke nothing. A text becomes a join without keys, which matches no discussion.
  expect(await socket.emitWithAck('join-discussion', 'nonsense')).toEqual([]);
});
