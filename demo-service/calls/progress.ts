/*
 * Saves and lists the attempts people make at lessons. Each new, changed or archived attempt
 * passes through save, which finds the stored one, unites it with what was sent, scores the whole,
 * puts the record in place and then brings the results of a session up to date. Articles and
 * partners' courses have no answers to score, so they are settled by the time since they were
 * opened. A partner's course that is over also ends in save.
 */
import { uniteAttempts } from '../../src/core/model/progress/uniteAttempts';
import type { LessonActive } from '../../src/core/model/records/progress';
import { newId } from '../content/ids';
import type { Fields, Progress } from '../data';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { findLesson } from '../lessons';
import { evaluate } from '../rules/scoring';
import { updateSessionResults } from '../sessions';

/** Reading and saving work by either identifier, and only among one's own attempts. */
const find = ({ data, person }: Call, key: unknown): Progress | undefined =>
  key
    ? data.records.progress.find(
        ({ _id, clientId, _userId }) => _userId === person._id && (_id === key || clientId === key),
      )
    : undefined;

/**
 * Both are needed: an attempt that was finished but failed is no success. The empty default lets
 * save ask about a stored attempt that does not exist.
 */
const isSuccess = ({ achieved, stats }: Partial<LessonActive> = {}): boolean =>
  achieved === 100 && stats?.success === true;

/** The time of all activities that name the attempt. */
const sumTime = ({ data }: Call, clientId: string): number =>
  data
    .getKept('activity')
    .filter(({ _lessonActiveCid }) => _lessonActiveCid === clientId)
    .reduce((sum, { duration }) => sum + (Number(duration) || 0), 0);

/** Who takes a lesson again has passed it all the same. */
const countSuccesses = ({ data, person }: Call, lessonId: string): number =>
  Math.max(
    0,
    ...data.records.progress
      .filter(({ _userId, _lessonId }) => _userId === person._id && _lessonId === lessonId)
      .map(({ nbLessonSuccess = 0 }) => nbLessonSuccess),
  );

/**
 * Saves an attempt. The same client identifier is always the same attempt, however often it comes. An older copy of it takes
 * back neither an answer nor its end.
 */
const save = (call: Call, isArchived = false): Progress => {
  const { data, person, params, body } = call;
  const sent = body as Partial<LessonActive>;
  // The identifier in the path goes first. When it is missing or unknown, the clientId in the body
  // can still lead to the stored attempt, which the archive route without an identifier relies on.
  const known = find(call, params.id) ?? find(call, sent.clientId);
  // Stored identifiers win over sent ones, so an attempt cannot move to another lesson or change
  // its own name later.
  const clientId = String(known?.clientId ?? sent.clientId ?? '');
  const lessonId = String(known?._lessonId ?? sent._lessonId ?? '');
  if (!clientId || !lessonId) throw new Refusal(400, { message: 'An attempt names its lesson and itself' });

  const whole = known ? uniteAttempts(known, { ...sent, clientId } as LessonActive) : sent;
  // Getting back the very same object means that nothing was added. Booleans compare as 0 and 1,
  // so the last condition fails only when an attempt not yet archived is to be archived; that one
  // goes on, and the others return with their lastDate unchanged.
  if (known && whole === known && Boolean(known.isArchived) >= isArchived) return known;
  const lastDate = data.now();
  // Later fields win: the scoring replaces what was sent, and the fields after it are settled
  // here. timeSpent never falls: with 90 stored and activities of 60, it stays 90. A new attempt
  // starts from the successes already reached in that lesson, say 2, and becomes 3 if it succeeds;
  // saving it again leaves 3, because the stored attempt was a success already. isHistory and
  // countedPoints come from the stored record alone.
  const record: Progress = {
    ...whole,
    ...evaluate(findLesson(lessonId), whole),
    _id: known?._id ?? newId(),
    clientId,
    _userId: person._id,
    _lessonId: lessonId,
    startDate: known?.startDate ?? lastDate,
    lastDate,
    timeSpent: Math.max(known?.timeSpent ?? 0, sumTime(call, clientId)),
    nbLessonSuccess:
      (known?.nbLessonSuccess ?? countSuccesses(call, lessonId)) +
      (isSuccess(whole) && !isSuccess(known) ? 1 : 0),
    isArchived: known?.isArchived || isArchived || undefined,
    isHistory: known?.isHistory,
    countedPoints: known?.countedPoints,
  };
  const { progress } = data.records;
  // The new record takes the place of the old one, so an attempt is never listed twice. indexOf
  // works by identity, which holds because find returned the object from this very array.
  if (known) progress[progress.indexOf(known)] = record;
  else {
    progress.push(record);
    data.countCreated(`progress/${clientId}`);
  }
  // The array was altered directly and not through data.keep, so the change has to be reported
  // here.
  data.changed();
  if (record._lessonSessionId) updateSessionResults(call, record);
  return record;
};

/**
 * Whatever answers come with the request are saved too. Later saves keep the mark, as save never
 * takes isArchived back.
 */
const archive = (call: Call): Fields => {
  save(call, true);
  return {};
};

/** The latest attempt at each lesson, or in each session. */
const list = ({ data, person, query }: Call, key: '_lessonId' | '_lessonSessionId') => {
  const latest = new Map<string, Progress>();
  for (const record of data.records.progress) {
    const { _userId, isArchived, type, _lessonSessionId, lastDate } = record;
    if (_userId !== person._id || isArchived || type === 'battle') continue;
    // Work done in a session appears only in the list by session, and work done alone only in the
    // list by lesson.
    if (Boolean(_lessonSessionId) !== (key === '_lessonSessionId')) continue;
    const place = String(record[key]);
    // Dates are compared as text. As archived attempts were skipped above, an older one that is
    // not archived can stand for its lesson.
    if (lastDate > (latest.get(place)?.lastDate ?? '')) latest.set(place, record);
  }
  // The text "null" means no limit, just like a missing value. The limit applies after the latest
  // was chosen, so a lesson whose latest attempt is too old is left out altogether.
  const since = query.since === 'null' ? '' : (query.since ?? '');
  return { results: [...latest.values()].filter(({ lastDate }) => lastDate > since) };
};

const READING_TIME = 15_000;
const COURSE_TIME = 20_000;

/** An article counts as read a moment after it was opened. */
const checkReading = ({ data, person, query }: Call) => {
  // The attempt is part of the key, so the same article opened in another attempt starts its time
  // again.
  const key = `${person._id}/${query.lessonActiveId}/${query.resourceId}`;
  // The first question about an article records its opening and gets "started". After 14 seconds
  // that is still the answer; from 15 seconds on it is "completed".
  const opened = data.find('article', key) ?? data.keep('article', key, { openedAt: Date.now() });
  const isRead = Date.now() - Number(opened.openedAt) >= READING_TIME;
  return { data: [{ attributes: { status: isRead ? 'completed' : 'started' } }] };
};

/** A partner's course is passed a moment after it was opened. */
const followOutside = (call: Call) => {
  const clientId = call.params.clientId ?? '';
  const opened = call.data.find('outside', clientId);
  const isOver = opened && Date.now() - Number(opened.openedAt) >= COURSE_TIME;
  const record = find(call, clientId);
  // A course that was never opened has no time to count and is not over. An attempt already at 100
  // is returned without another save, so its lastDate stays.
  if (!record || !isOver || record.achieved === 100) return { results: record ? [record] : [] };
  const result = {
    achieved: 100,
    score: 10,
    stats: { ...record.stats, success: true, progressInPercent: 100 },
  };
  // The stored record serves as the body, and its clientId leads save back to the same attempt.
  return { results: [save({ ...call, body: { ...record, ...result } })] };
};

export const progressCalls = [
  route('GET', '{seg}/active-lessons', (call) => list(call, '_lessonId')),
  route('GET', '{seg}/active-lessons/sessions', (call) => list(call, '_lessonSessionId')),
  route('POST', 'user/active-lessons', (call) => save(call)),
  route('PUT', 'user/active-lessons/{id}', (call) => save(call)),
  route('POST', 'user/active-lessons/archive/{id}', archive),
  route('POST', 'user/active-lessons/archive', archive),
  route('GET', 'user/active-lessons/{id}', (call) => {
    const record = find(call, call.params.id);
    if (!record) throw new Refusal(404, { message: 'No such attempt' });
    return record;
  }),
  route('GET', '{seg}/external-tracking', () => ({ results: [] })),
  route('GET', '{seg}/external-tracking-one-content/{lessonId}/{clientId}/{resourceId}', followOutside),
  route('GET', 'user/edflex/token', () => ({ token: 'demo' })),
  route('GET', 'user/edflex/resource-activity', checkReading),
];
