import { newId } from '../content/ids';
import { placedLessons } from '../content/tracks';
import type { Data, Fields, Progress } from '../data';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { evaluate } from '../rules/scoring';

const find = (data: Data, key: unknown): Progress | undefined =>
  data.records.progress.find(({ _id, clientId }) => _id === key || clientId === key);

const isSuccess = ({ achieved, stats }: Fields): boolean =>
  achieved === 100 && (stats as { success?: boolean } | undefined)?.success === true;

/** Saves an attempt. The same client identifier is always the same attempt, however often it comes. */
const save = ({ data, body, personId }: Call, key: unknown = body.clientId): Progress => {
  const { progress } = data.records;
  const known = find(data, key) ?? find(data, body.clientId);
  const now = new Date().toISOString();
  const lesson = placedLessons.find(({ _id }) => _id === body._lessonId);
  const clientId = String(known?.clientId ?? body.clientId ?? newId());
  const record: Progress = {
    ...known,
    ...body,
    ...evaluate(lesson, body),
    _id: known?._id ?? newId(),
    clientId,
    _userId: personId,
    _lessonId: String(body._lessonId ?? known?._lessonId),
    startDate: known?.startDate ?? now,
    lastDate: now,
    nbLessonSuccess:
      Number(known?.nbLessonSuccess ?? 0) + (isSuccess(body) && !isSuccess(known ?? {}) ? 1 : 0),
  };
  if (known) progress[progress.indexOf(known)] = record;
  else {
    progress.push(record);
    data.countCreated(`progress/${clientId}`);
  }
  data.changed();
  return record;
};

const archive = (call: Call): Fields => {
  const record = save(call, call.params.id);
  call.data.records.progress[call.data.records.progress.indexOf(record)] = { ...record, isArchived: true };
  return {};
};

const list = ({ data, personId, query }: Call, hasSession: boolean) => {
  const since = query.since && query.since !== 'null' ? query.since : '';
  return {
    results: data.records.progress.filter(
      (record) =>
        record._userId === personId &&
        !record.isArchived &&
        record.type !== 'battle' &&
        Boolean(record._lessonSessionId) === hasSession &&
        record.lastDate > since,
    ),
  };
};

export const progressCalls = [
  route('GET', '{seg}/active-lessons', (call) => list(call, false)),
  route('GET', '{seg}/active-lessons/sessions', (call) => list(call, true)),
  route('POST', 'user/active-lessons', (call) => save(call)),
  route('PUT', 'user/active-lessons/{id}', (call) => save(call, call.params.id)),
  route('POST', 'user/active-lessons/archive/{id}', archive),
  route('POST', 'user/active-lessons/archive', archive),
  route('GET', 'user/active-lessons/{id}', ({ data, params }) => {
    const record = find(data, params.id);
    if (!record) throw new Refusal(404);
    return record;
  }),
  route('GET', '{seg}/external-tracking', () => ({ results: [] })),
  route('GET', '{seg}/external-tracking-one-content/{lessonId}/{clientId}/{resourceId}', () => ({
    results: [],
  })),
  route('GET', 'user/edflex/token', () => ({ token: 'demo' })),
  route('GET', 'user/edflex/resource-activity', () => ({ data: [{ attributes: { status: 'completed' } }] })),
];
