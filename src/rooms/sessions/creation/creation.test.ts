/*
 * Pins down which optional fields the request writers fill in and which they leave out. `write`
 * calls writeSessionRequest with fixed ids and a base form, so a case names just the fields it
 * changes; writeLiveSessionRequest is called directly.
 */
import { writeLiveSessionRequest, writeSessionRequest } from './sessionRequest';

const form = { title: 'Fire drill', isSigned: false, onlyQuestions: false };
const write = (type: 'basic' | 'live', more: object) =>
  writeSessionRequest('L', 'me', type, { ...form, ...more });

it.each([
  [{}, undefined],
  [{ hours: 0, minutes: 0 }, undefined],
  [{ hours: 2 }, 2 * 3_600_000],
  [{ hours: 0, minutes: 10 }, 600_000],
])('says how long a session of %j lasts only when it is known', (more, duration) => {
  // Absent and zero times both give undefined, while 10 minutes give 10 * 60,000 = 600,000 ms.
  expect(write('basic', more).duration).toBe(duration);
});

it('has live options for live sessions alone, and a ranking rule only when somebody chose', () => {
  expect(write('basic', { hasRanking: true })).toEqual({
    _lessonId: 'L',
    presenters: ['me'],
    title: 'Fire drill',
    hasLive: false,
    isSignedSession: false,
  });
  expect(write('live', {}).liveOptions).toEqual({ playAllContents: true });
  expect(write('live', { hasRanking: false, onlyQuestions: true }).liveOptions).toEqual({
    playAllContents: false,
    forceEnableRanking: false,
  });
});

it('asks for signatures in a lesson that is only played live when they are wanted', () => {
  const options = { onlyQuestions: false };
  // This looks for the key itself, so sending `isSignedSession: false` would fail here too.
  expect(writeLiveSessionRequest('L', 'me', { ...options, isSigned: false })).not.toHaveProperty(
    'isSignedSession',
  );
  expect(writeLiveSessionRequest('L', 'me', { ...options, isSigned: true })).toMatchObject({
    isSignedSession: true,
    isAttendanceSession: true,
  });
});
