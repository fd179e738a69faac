/** @jest-environment node */
import { type Demo, type Device, startDemo } from './testing/client';

let demo: Demo;
let alex: Device;

beforeAll(async () => {
  demo = await startDemo();
});
afterAll(() => demo.close());
// One service runs for all tests, so the reset is what lets them reuse client ids and count
// created records from nothing.
beforeEach(async () => {
  await demo.turn('reset');
  alex = await demo.signIn('alex');
});

const FIRE = '5eed05000000000000000001';
const HEARING = '5eed05000000000000000002';
const LIFTING = '5eed05000000000000000004';

/**
 * The client ids let a test pick out its own attempts from those that the demo brings along.
 */
const getAttempts = async (since = ''): Promise<readonly { clientId: string; lastDate: string }[]> =>
  (await alex.call('GET', `user/active-lessons?since=${since}`)).body.results;

it('answers 401 without a session, and 404 for what does not exist', async () => {
  expect((await alex.call('GET', 'nowhere')).status).toBe(404);
  // `connect` gives a device that has not signed in. The two calls differ only in their path: a
  // private one needs a session, a public one does not.
  expect((await demo.connect('unknown').call('GET', 'user/lessons/private')).status).toBe(401);
  expect((await demo.connect('unknown').call('GET', 'public/cgu')).status).toBe(200);
});

it('answers pages of this machine, and no page of the web', async () => {
  // Calls `fetch` directly, because the test has to choose the origin header itself.
  const ask = async (path: string, origin: string) =>
    (await fetch(`${demo.url}${path}`, { headers: { origin } })).status;
  expect(await ask('/__demo/state', 'http://localhost:8081')).toBe(200);
  expect(await ask('/__demo/state', 'https://elsewhere.example')).toBe(403);
  // Browsers send the word "null" as the origin of pages without one of their own, such as
  // sandboxed frames, so it must not pass for a missing header.
  expect(await ask('/__demo/state', 'null')).toBe(403);
  expect(await ask('/socket.io/?EIO=4&transport=polling', 'https://elsewhere.example')).toBe(403);
});

// An expected array names entries that must be in the answer, in any order and among others; an
// expected object names fields that the body must have. An empty array would ask for an empty
// answer.
it.each([
  ['user/lessons/most-recent', [FIRE]],
  ['user/lessons/private/access', [FIRE]],
  ['user/user-groups/demo', [{ demo: true }]],
  ['user/timeline-actions/group-by-feeds', { mainFeed: expect.any(Array) }],
  ['preview/tracks/playlist/', { results: [{ trackType: 'favorite-playlist' }] }],
  ['user/notification-history', [{ seen: false }]],
])('%s is a fixed path, no identifier', async (path, expected) => {
  const { body } = await alex.call('GET', path);
  if (typeof expected === 'object' && !Array.isArray(expected)) expect(body).toMatchObject(expected);
  else expect(body).toEqual(expected.length ? expect.arrayContaining(expected.map(asPart)) : []);
});
/**
 * Objects are compared by the fields given here, while plain ids must be equal. The test above may
 * use this constant before its line, since its callback runs only once the whole module has
 * loaded.
 */
const asPart = (item: unknown) => (typeof item === 'object' ? expect.objectContaining(item as object) : item);

it('speaks the reader’s language, and names files by the caller’s address', async () => {
  // The header decides the language of `title`, while `title_i18n` still carries the others.
  const { body } = await alex.call('GET', 'user/lessons/private', undefined, { 'accept-language': 'fr' });
  const [lesson] = body.results;
  expect(lesson.title).toBe('Incendie : les premières minutes');
  expect(lesson.title_i18n[0]).toEqual({ lang: 'en', value: 'Fire: the first minutes' });
  // The address must be one that the caller can reach, which the fetch after it proves.
  expect(lesson.images[0].url.startsWith(`${demo.url}/media/`)).toBe(true);
  expect((await fetch(lesson.images[0].url)).status).toBe(200);
});

it('takes an attempt once, however often it is sent, and works out its score', async () => {
  const { body: lesson } = await alex.call('GET', `user/lessons/${HEARING}`);
  const [question] = lesson.chapters[0].quizz.questions;
  // Sending all the good choices makes this one question right and leaves the others unanswered.
  const good = question.choices.filter((choice: { good: boolean }) => choice.good);
  const results = good.map(({ value }: { value: number }) => ({ value }));
  const record = {
    clientId: 'attempt-1',
    _lessonId: HEARING,
    answers: [{ _questionId: question._id, results }],
  };
  const { points } = (await alex.call('GET', 'member/users/me')).body;
  const first = await alex.call('POST', 'user/active-lessons', record);
  // The same `clientId` marks this as the same attempt, so it must return the first `_id` and
  // leave `lastDate` as it was.
  const second = await alex.call('POST', 'user/active-lessons', record);
  // One right answer of three gives Math.round(100 / 3), which is 33.
  expect(second.body).toMatchObject({ _id: first.body._id, score: 10, successRate: 33 });
  expect(second.body.lastDate).toBe(first.body.lastDate);
  expect(await demo.turn('state', { kind: 'created' })).toEqual({ 'progress/attempt-1': 1 });

  const finished = { ...record, achieved: 100, stats: { success: true } };
  // The finished attempt is sent twice, once under the service's id and once under the client's.
  // Both must lead to the same record, and the success may be counted only once.
  await alex.call('PUT', `user/active-lessons/${first.body._id}/`, finished);
  await alex.call('PUT', `user/active-lessons/attempt-1/`, finished);
  expect(await getAttempts(second.body.lastDate)).toMatchObject([
    { clientId: 'attempt-1', nbLessonSuccess: 1 },
  ]);
  // A copy that waited somewhere takes back neither the end nor an answer.
  const old = await alex.call('PUT', `user/active-lessons/attempt-1/`, { ...record, answers: [] });
  expect(old.body).toMatchObject({ achieved: 100, score: 10, answers: record.answers });
  // Of the 20 points, 10 are the score and the rest is for finishing. Sending the attempt again
  // and the late copy must not change that sum.
  expect((await alex.call('GET', 'member/users/me')).body.points).toBe(points + 20);
});

it('counts time once, though the device never heard that it arrived', async () => {
  const activity = { type: 'learn', startDate: '2026-01-05T09:00:00.000Z' };
  // Returns the id of the activity, which shows whether the service added a new one or recognised
  // one it had.
  const send = async (fields: object) =>
    (await alex.call('POST', 'user/me/user-activity', { ...activity, ...fields })).body._id;
  // Both calls have the same type and start, so the longer duration belongs to the same activity.
  // The second call waits for the first, as the array's items are evaluated in order.
  const ids = [await send({ duration: 10_000 }), await send({ duration: 20_000 })];
  // Another start makes another activity, even with the same type.
  const next = await send({ duration: 5000, startDate: '2026-01-05T10:00:00.000Z' });
  expect(ids[1]).toBe(ids[0]);
  expect(next).not.toBe(ids[0]);
});

it('keeps earlier attempts apart, and everybody’s own', async () => {
  const record = { clientId: 'first', _lessonId: LIFTING, answers: [] };
  // The order matters: the first attempt has to be archived before the second begins, or there
  // would be no earlier one to keep apart.
  await alex.call('POST', 'user/active-lessons', record);
  await alex.call('POST', 'user/active-lessons/archive', record);
  await alex.call('POST', 'user/active-lessons', { ...record, clientId: 'second' });
  // The pattern also lets "history-4" through, so the test fails if that attempt turns up in the
  // list beside "second".
  const ofLifting = (await getAttempts()).filter(({ clientId }) => /first|second|history-4/.test(clientId));
  expect(ofLifting.map(({ clientId }) => clientId)).toEqual(['second']);
  // This path lists the archived attempt and not the current one.
  expect((await alex.call('GET', `user/lessons/${LIFTING}/lessons-active`)).body).toMatchObject([
    { clientId: 'first' },
  ]);

  const mia = await demo.signIn('mia');
  // A client id is looked up among the caller's own attempts, so Mia doesn't find Alex's.
  expect((await mia.call('GET', 'user/active-lessons/second')).status).toBe(404);
  // Mia sends the client id that Alex has archived. She must get a record of her own, without the
  // archived mark of his.
  expect((await mia.call('POST', 'user/active-lessons', record)).body.isArchived).toBeUndefined();
  // Asks for the attempts of a person named by id: Mia is refused, while Sam may see them.
  const spied = `user/lessons/${LIFTING}/lessons-active?userId=5eed03000000000000000001`;
  expect((await mia.call('GET', spied)).status).toBe(403);
  expect((await (await demo.signIn('sam')).call('GET', spied)).status).toBe(200);
});

it('tells a device of the tips that changed since it asked last', async () => {
  const tips: readonly { updatedAt: string }[] = (await alex.call('GET', 'user/tips')).body;
  const dates = tips.map(({ updatedAt }) => updatedAt).sort();
  // With the second latest date as the limit, only the latest tip may come back. A tip changed
  // exactly at `since` is therefore left out.
  const { body } = await alex.call('GET', `user/tips?since=${dates.at(-2)}`);
  expect(body).toEqual([expect.objectContaining({ updatedAt: dates.at(-1) })]);
});

it('tells a device of a new favourite as of a changed lesson', async () => {
  const { results } = (await alex.call('GET', 'user/lessons/private')).body;
  // Starting from the newest change, no lesson is newer by itself, so whatever comes back later is
  // due to the favourite.
  const since = results
    .map(({ lastUpdate }: { lastUpdate: string }) => lastUpdate)
    .sort()
    .at(-1);
  const tracks: readonly { _id: string }[] = (await alex.call('GET', 'user/tracks/200/1')).body.results;
  const known = tracks.map(({ _id }) => _id).join(',');
  // Both parameters are needed: the tracks the device already knows and the time of its last
  // question.
  const path = `user/lessons/private?alreadyAccessedTracksIds=${known}&since=${since}`;
  // Of a track that the device doesn't know yet, it gets all.
  expect((await alex.call('GET', `user/lessons/private?since=${since}`)).body.results).not.toEqual([]);
  // The empty answer is the starting point; without it the single lesson below would prove
  // nothing.
  expect((await alex.call('GET', path)).body.results).toEqual([]);
  const [favourites] = (await alex.call('GET', 'user/tracks/playlist')).body.results;
  await alex.call('PUT', `user/lessons/${FIRE}/add-to-playlist/${favourites._id}`);
  const [changed, ...others] = (await alex.call('GET', path)).body.results;
  expect(changed).toMatchObject({ _id: FIRE, _accessingTrackIds: expect.arrayContaining([favourites._id]) });
  expect(others).toEqual([]);

  // The playlist is Alex's, so Mia may not add to it.
  const mia = await demo.signIn('mia');
  expect((await mia.call('PUT', `user/lessons/${FIRE}/add-to-playlist/${favourites._id}`)).status).toBe(403);
});

it('keeps one date of a lesson for everybody where only one may be taken, and lets them change it', async () => {
  const [first, second] = ['5eed08000000000000000005', '5eed08000000000000000006'];
  // Returns only the status, as the four calls below differ in nothing else.
  const press = async (session: string, action: string) =>
    (await alex.call('POST', `user/lesson-sessions/${session}/${action}`)).status;
  // Alex also has a place in a date of this lesson that anybody may add to another.
  expect(await press(second, 'register')).toBe(403);
  // Alex starts with a place in `first`, which blocks `second`. Giving it up frees the way, and
  // then `second` blocks `first` in turn.
  expect(await press(first, 'unregister')).toBe(200);
  expect(await press(second, 'register')).toBe(200);
  expect(await press(first, 'register')).toBe(403);
});

describe('on a bad line', () => {
  // A broken connection rejects the call; turning that into "lost" lets a test compare it with
  // statuses like any other outcome.
  const send = (clientId: string) =>
    alex.call('POST', 'user/active-lessons', { clientId, _lessonId: FIRE }).then(
      ({ status }) => status,
      () => 'lost',
    );

  it('loses an answer and keeps the record, or applies a request twice: it counts once', async () => {
    // A rate of 1 strikes at every request, so the outcome doesn't depend on chance.
    await demo.turn('faults', { rate: 1, kinds: ['drop-answer'] });
    expect(await send('lost')).toBe('lost');
    await demo.turn('faults', { rate: 1, kinds: ['twice'] });
    expect(await send('twice')).toBe(200);
    await demo.turn('faults', { refuse: 'never' });
    expect(await send('never')).toBe(400);
    // The record whose answer got lost is there all the same, the request applied twice has
    // created one record, and the refused one has left none.
    const { created } = await demo.turn('state');
    expect(created).toEqual({ 'progress/lost': 1, 'progress/twice': 1 });
  });

  it('has the same troubles for the same seed', async () => {
    const play = async (seed: number) => {
      // Setting the faults again with a seed starts their sequence anew, which is why `play` does
      // it at each run.
      await demo.turn('faults', { seed, rate: 0.6, maxDelay: 1 });
      const answers: unknown[] = [];
      // The requests go one after another, since sending them together could change the order in
      // which they meet the faults.
      for (let index = 0; index < 12; index += 1) answers.push(await send(`${index}`));
      return answers;
    };
    const troubles = await play(7);
    // At least three different outcomes are wanted, or two equal runs would say little about the
    // seed.
    expect(new Set(troubles).size).toBeGreaterThan(2);
    expect(await play(7)).toEqual(troubles);
    expect(await play(8)).not.toEqual(troubles);
  });

  it('is cut off for as long as a test wants', async () => {
    await demo.turn('offline', { seconds: 60 });
    expect(await send('offline')).toBe('lost');
    // Zero seconds ends the minute begun above, so the test needn't wait for it.
    await demo.turn('offline', { seconds: 0 });
    // The prepared answer holds for one request: "refused" is sent first and uses it up, and
    // "taken" gets through.
    await demo.turn('answer', { method: 'POST', path: 'user/active-lessons', status: 503, times: 1 });
    expect([await send('refused'), await send('taken')]).toEqual([503, 200]);
  });
});

it('takes an upload where it offered a place, once, and gives back any part of it', async () => {
  const { body } = await alex.call('GET', 'user/profile/picture/signed-upload-url?mimeType=image/png');
  const upload = () => fetch(body.signedRequest, { method: 'PUT', body: 'a picture' });
  // The second upload begins after the first has ended and finds the place used, hence 403.
  expect([(await upload()).status, (await upload()).status]).toEqual([200, 403]);
  // Both ends of a range are included: in the 9 bytes of "a picture", positions 2 to 4 are "pic".
  const part = await fetch(body.url, { headers: { range: 'bytes=2-4' } });
  expect([part.status, part.headers.get('content-range'), await part.text()]).toEqual([
    206,
    'bytes 2-4/9',
    'pic',
  ]);

  // An uploaded file becomes the profile picture only when its address is saved in the profile.
  await alex.call('PUT', 'user/profile', { fields: { thumbnail_url: body.url } });
  expect((await alex.call('GET', 'user/profile/me')).body.img).toMatchObject([{ url: body.url }]);
});

it('gives a badge for what somebody has done, once, and makes certificates for their holder alone', async () => {
  const getBadges = async (): Promise<readonly { ruleType: string; _badgeId: string }[]> =>
    (await alex.call('GET', 'user/profile/me/badges')).body;
  const isWon = async () => (await getBadges()).some(({ ruleType }) => ruleType === 'pointsWon1000');
  // Alex must start without this badge, or the attempt below couldn't be shown to bring it.
  expect(await isWon()).toBe(false);
  const { body: lesson } = await alex.call('GET', `user/lessons/${HEARING}`);
  // Answers each question with all its good choices, so that the attempt brings full points.
  const answers = lesson.chapters[0].quizz.questions.map(
    ({ _id, choices }: { _id: string; choices: readonly { good: boolean }[] }) => ({
      _questionId: _id,
      results: choices.filter(({ good }) => good),
    }),
  );
  await alex.call('POST', 'user/active-lessons', {
    clientId: 'last-points',
    _lessonId: HEARING,
    answers,
    achieved: 100,
    stats: { success: true },
  });
  expect(await isWon()).toBe(true);
  // Reading the badges twice must give the same list: asking for them may not award anything
  // again.
  expect(await getBadges()).toEqual(await getBadges());
  const [certificate] = (await getBadges()).filter(({ ruleType }) => ruleType === 'certifCapsule');
  const path = `user/badges/${certificate?._badgeId}/certification.pdf`;
  expect((await alex.call('GET', path)).status).toBe(200);
  // For Mia it is as if the certificate did not exist: 404, not 403.
  expect((await (await demo.signIn('mia')).call('GET', path)).status).toBe(404);
});

it('asks again what somebody has finished, and counts what they still know', async () => {
  const nora = await demo.signIn('nora');
  // Nora has nothing to revise, which gives an empty list and no error.
  expect((await nora.call('GET', 'user/revision/questions')).body).toEqual([]);
  const { body: questions } = await alex.call('GET', 'user/revision/questions');
  const question = questions.find(({ type }: { type: string }) => type === 'simple');
  const { value } = question.choices.find(({ good }: { good?: boolean }) => good);
  const getPoints = async (): Promise<number> => (await alex.call('GET', 'user/profile/me')).body.points;
  const before = await getPoints();
  const answer = { _questionId: question._id, _lessonId: question._lessonId, results: [{ value }] };
  // The same question is answered once rightly and once with no results. Only the first can bring
  // a point, as `isRight` wants at least one result.
  const revision = { startTimeStamp: 1, endTimeStamp: 2, answers: [answer, { ...answer, results: [] }] };
  await alex.call('POST', 'user/revision', revision);
  // The revision is sent again unchanged, yet the points rise by 1 and not by 2.
  await alex.call('POST', 'user/revision', revision);
  expect(await getPoints()).toBe(before + 1);
});

it('shows somebody’s drafts to nobody else', async () => {
  const iris = await demo.signIn('iris');
  const { _id } = (await iris.call('GET', 'member/users/me')).body;
  await iris.call('PUT', 'member/tips/half-written', { tipsType: 'information', status: 'draft' });
  // Counts by `cid`, so other tips on the profile make no difference.
  const countFor = async (reader: Device) =>
    (await reader.call('GET', `user/profile/${_id}/tips`)).body.filter(
      ({ cid }: { cid: string }) => cid === 'half-written',
    ).length;
  // Both ask for Iris's profile; the draft is there for her and missing for Alex.
  expect([await countFor(iris), await countFor(alex)]).toEqual([1, 0]);
});

it('counts one mood of a person about a tip, the latest', async () => {
  const getCounts = async () => (await alex.call('GET', 'user/tips/note-1')).body.metrics;
  // The tip may have moods already, so the test compares with the counts at the start.
  const { likes, usefulls } = await getCounts();
  // "like" replaces "usefull": likes end one higher, and usefulls are back where they began.
  for (const moodType of ['usefull', 'like']) await alex.call('POST', 'user/tips/note-1/rate', { moodType });
  expect(await getCounts()).toMatchObject({ likes: likes + 1, usefulls });
  await alex.call('DELETE', 'user/tips/note-1/rate?moodType=like');
  expect(await getCounts()).toMatchObject({ likes, usefulls });
});
