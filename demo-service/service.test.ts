/** @jest-environment node */
import { type Service, startService } from './startService';

let service: Service;
let token: string;

const call = async (method: string, path: string, body?: object, headers: Record<string, string> = {}) => {
  const response = await fetch(`${service.url}/api/v1/${path}`, {
    method,
    headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json', ...headers },
    body: body && JSON.stringify(body),
  });
  return { status: response.status, body: await response.json() };
};

const control = (name: string, body: object = {}) =>
  fetch(`${service.url}/__demo/${name}`, { method: 'POST', body: JSON.stringify(body) }).then((answer) =>
    answer.json(),
  );

const signIn = (login: string, password = 'practice-123') => call('POST', 'login', { login, password });

beforeAll(async () => {
  service = await startService();
});
afterAll(() => service.close());
beforeEach(async () => {
  await control('reset');
  token = (await signIn('alex@example.org')).body.token;
});

it.each([
  ['alex@example.org', 'practice-123', 200, { firstName: 'Alex' }],
  ['alex@example.org', 'wrong', 401, {}],
  ['unknown@example.org', 'practice-123', 401, {}],
  ['left@example.org', 'practice-123', 401, { code: '00001', askedForReactivation: false }],
  ['mfa@example.org', 'practice-123', 200, { isMFAValidated: false }],
])('%s with "%s" is answered with %i', async (login, password, status, body) => {
  expect(await signIn(login, password)).toMatchObject({ status, body });
});

it('answers 401 without a session, and 404 for what does not exist', async () => {
  expect((await call('GET', 'nowhere')).status).toBe(404);
  token = 'unknown';
  expect((await call('GET', 'user/lessons/private')).status).toBe(401);
});

it('speaks the reader’s language, and names files by the caller’s address', async () => {
  const { body } = await call('GET', 'user/lessons/private', undefined, { 'accept-language': 'fr' });
  const [lesson] = body.results;
  expect(lesson.title).toBe('Incendie : les premières minutes');
  expect(lesson.title_i18n[0]).toEqual({ lang: 'en', value: 'Fire: the first minutes' });
  expect(lesson.images[0].url.startsWith(`${service.url}/media/`)).toBe(true);
  expect((await fetch(lesson.images[0].url)).status).toBe(200);
});

it('takes an attempt once, however often it is sent, and works out its score', async () => {
  const { body } = await call('GET', 'user/lessons/private');
  const lesson = body.results.find(({ title }: { title: string }) => title === 'Protecting your hearing');
  const [question] = lesson.chapters[0].quizz.questions;
  const good = question.choices.filter((choice: { good: boolean }) => choice.good);
  const record = {
    clientId: 'attempt-1',
    _lessonId: lesson._id,
    answers: [
      { _questionId: question._id, results: good.map(({ value }: { value: number }) => ({ value })) },
    ],
  };
  const first = await call('POST', 'user/active-lessons', record);
  const second = await call('POST', 'user/active-lessons', record);
  expect(second.body._id).toBe(first.body._id);
  expect(second.body).toMatchObject({ score: 10, successRate: 33 });
  expect((await control('state')).created).toEqual({ 'progress/attempt-1': 1 });

  await call('PUT', `user/active-lessons/${first.body._id}/`, {
    ...record,
    achieved: 100,
    stats: { success: true },
  });
  const { body: fetched } = await call('GET', `user/active-lessons?since=${second.body.lastDate}`);
  expect(fetched.results).toEqual([expect.objectContaining({ clientId: 'attempt-1', nbLessonSuccess: 1 })]);
});

it('breaks the line on purpose: an answer is lost, the record is kept', async () => {
  await control('faults', { rate: 1, kinds: ['drop-answer'] });
  await expect(call('POST', 'user/active-lessons', { clientId: 'lost', _lessonId: 'x' })).rejects.toThrow();
  await control('faults', { refuse: 'never' });
  expect((await call('POST', 'user/active-lessons', { clientId: 'never', _lessonId: 'x' })).status).toBe(400);
  expect((await control('state')).created).toEqual({ 'progress/lost': 1 });
});
