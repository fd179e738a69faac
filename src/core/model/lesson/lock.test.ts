/*
 * Checks getLessonLock against a table of lessons, each with the reason, opening day and lessons
 * to do that are expected. Every case gets a fresh state from stateFor, which holds three visible
 * lessons, three learner's records and one campaign, while the lesson under test is built apart
 * and passed in directly. The ids used in the table have to match those in that state.
 */
import { Map } from 'immutable';
import type { Lesson } from '../records/lessons';
import type { Track } from '../records/tracks';
import { byId, makeLesson, makeRecord, makeState } from '../testing/makers';
import { getLessonLock } from './lock';

const DAY = 24 * 3600 * 1000;
const inDays = (days: number): string => new Date(Date.now() + days * DAY).toISOString();

/**
 * Builds a condition that asks for the lessons with these ids; without ids the list is empty,
 * which must lock nothing.
 */
const needs = (...ids: readonly string[]) => ({
  completion: { capsules: ids.map((_id) => ({ _id })) },
});
/**
 * The id has to match the track in stateFor. Its group starts now, so startsIn is also the number
 * of days from today: 5 opens in 5 days, -2 has already begun.
 */
const campaignIn = (startsIn: number) => ({
  accessingCampaigns: [{ _campaignId: 'campaign', startsIn }],
});

/** "failed" was finished without success, "passed" once with it and is taken again, "new" was never begun. */
const stateFor = (integrationType?: string) => {
  const failed = makeRecord({ _lessonId: 'failed', achieved: 100, stats: { success: false } });
  const passed = makeRecord({ _lessonId: 'passed', nbLessonSuccess: 1 });
  // Has a record but no lesson in the state, so the learner did it and can't see it any more. It
  // must not block, in contrast to "hidden", which has neither a lesson nor a record and leads to
  // "noAccess".
  const withdrawn = makeRecord({ _lessonId: 'withdrawn', achieved: 100 });
  return makeState({
    lessonsPrivate: {
      lessonsPrivate: byId(...['new', 'failed', 'passed'].map((_id) => makeLesson({ _id }))),
    },
    lessonsActive: { lessonsActive: Map({ failed, passed, withdrawn }) },
    tracks: {
      tracks: byId({
        _id: 'campaign',
        campaignConfig: { campaignGroups: [{ _groupId: 'group', startDate: inDays(0) }] },
      } as unknown as Track),
    },
    userGroups: { userGroups: byId({ _id: 'group' }) },
    appParams: { parameters: { urlLaunchParams: { integrationType } } },
  });
};

interface Expected {
  readonly opensIn?: number;
  readonly toDo?: readonly string[];
  /**
   * Not an expectation but an input: the integration type with which the state is built.
   */
  readonly launch?: string;
}

type Case = readonly [what: string, lesson: Partial<Lesson>, reason: string, expected?: Expected];

/**
 * Where a campaign and a date both lie ahead, the later one counts: 7 and 2 days give 7. A
 * campaign still to come also goes before lessons to do, so that case expects "date" with no list.
 */
const cases: readonly Case[] = [
  ['no mode', {}, 'open'],
  ['always', { activationMode: 'always' }, 'open'],
  ['code', { activationMode: 'code' }, 'code'],
  ['live', { activationMode: 'live' }, 'live'],
  ['live, taken at a date', { activationMode: 'live', registrationMode: 'session' }, 'live'],
  ['lms', { activationMode: 'lms' }, 'lms'],
  ['lms in a packaged course', { activationMode: 'lms' }, 'open', { launch: 'sco' }],
  ['a mode to come', { activationMode: 'telepathy' as Lesson['activationMode'] }, 'unknown'],
  ['date without a day', { activationMode: 'date' }, 'open'],
  ['date reached', { activationMode: 'date', activationCondition: { startDate: inDays(-1) } }, 'open'],
  [
    'date to come',
    { activationMode: 'date', activationCondition: { startDate: inDays(3) } },
    'date',
    { opensIn: 3 },
  ],
  [
    'date to come in a preview',
    { activationMode: 'date', activationCondition: { startDate: inDays(3) } },
    'open',
    { launch: 'preview' },
  ],
  ['campaign to come', { campaignConfig: campaignIn(5) }, 'date', { opensIn: 5 }],
  ['campaign begun', { campaignConfig: campaignIn(-2) }, 'open'],
  [
    'campaign before the date',
    {
      activationMode: 'date',
      activationCondition: { startDate: inDays(7) },
      campaignConfig: campaignIn(2),
    },
    'date',
    { opensIn: 7 },
  ],
  [
    'campaign before what must be done',
    { activationMode: 'completion', activationCondition: needs('new'), campaignConfig: campaignIn(2) },
    'date',
    { opensIn: 2 },
  ],
  ['nothing to complete', { activationMode: 'completion', activationCondition: needs() }, 'open'],
  [
    'one of two completed',
    { activationMode: 'completion', activationCondition: needs('failed', 'new') },
    'completion',
    { toDo: ['new'] },
  ],
  [
    'done without success',
    { activationMode: 'success', activationCondition: needs('failed') },
    'success',
    { toDo: ['failed'] },
  ],
  [
    'all but one done, of which one was withdrawn since',
    { activationMode: 'completion', activationCondition: needs('passed', 'withdrawn', 'new') },
    'completion',
    { toDo: ['new'] },
  ],
  [
    'one that the learner cannot see',
    { activationMode: 'completion', activationCondition: needs('new', 'hidden') },
    'noAccess',
  ],
  ['hidden until a code comes', { visibilityMode: 'code' }, 'open'],
  [
    'hidden until a day',
    { visibilityMode: 'date', visibilityCondition: { startDate: inDays(3) } },
    'date',
    { opensIn: 3 },
  ],
  [
    'hidden until others are done',
    { visibilityMode: 'completion', visibilityCondition: needs('new') },
    'completion',
    { toDo: ['new'] },
  ],
];

// Each case is wrapped with its name because it.each spreads a row into arguments: the name fills
// %s and the whole tuple arrives as the second argument.
it.each(cases.map((one) => [one[0], one] as const))('%s', (_what, [, lesson, reason, expected = {}]) => {
  const { opensIn, toDo = [], launch } = expected;
  const lock = getLessonLock(stateFor(launch), makeLesson(lesson));
  // An open lesson has no lock at all, so "open" stands for undefined here and is not a reason of
  // its own.
  expect(lock?.reason ?? 'open').toBe(reason);
  expect(lock?.lessonsToDo.map(({ _id }) => _id) ?? []).toEqual(toDo);
  // The dates are made when the table is built, a little before this check, so 3 days have shrunk
  // to about 2.9999 and are rounded back to 3. Without an opening date the value stays undefined,
  // which matches a missing opensIn.
  const days = lock?.opensAt && Math.round((lock.opensAt.getTime() - Date.now()) / DAY);
  expect(days).toBe(opensIn);
});
