/*
 * Runs the script text of `courseInterface` inside the test and talks to it as a course would,
 * checking answers, error codes and what reaches `tell`. `open` turns a learner's record and a
 * manifest part into both versions of the interface, with one list of reports between them; `play`
 * then makes calls in order and reads the error after each. An interface keeps its state and
 * values between calls, so the rows of a script lean on those before them and can't be shuffled.
 * Where a test needs an unused interface, it opens another.
 */
import type { ScormTracking } from '@/core/model/records/progress';
import { courseInterface } from './courseInterface';

/**
 * Arguments are `unknown` because a course may pass something other than text: the number 80 is
 * accepted as a score and reported as '80'.
 */
type Interface = Readonly<Record<string, (...values: readonly unknown[]) => string>>;
/**
 * Only `set` reports carry an element and a value; the others consist of the method alone.
 */
interface Report {
  readonly method: string;
  readonly element?: string;
  readonly value?: string;
}

/**
 * The text is a row of top-level `const` declarations, which stay local to the function body, so
 * the appended `return` is the only way to reach them. What comes back is untyped, hence the cast
 * in `open`.
 */
const { recall, createCourseInterfaces } = new Function(
  `${courseInterface}; return { recall, createCourseInterfaces };`,
)();

/**
 * The record passes through `recall` first. Without one, `known` is undefined and the course is
 * told 'ab-initio'; with one, however sparse, it is told 'resume'. Both interfaces report into the
 * same `told`, yet each holds its own values, so a test that compares the whole list should drive
 * only one of them.
 */
const open = (tracking?: Partial<ScormTracking>, part: object = {}) => {
  const told: Report[] = [];
  const learner = { id: 'u1', name: "Anne O'Neil" };
  const tell = (report: Report) => told.push(report);
  const { API, API_1484_11 } = createCourseInterfaces({ known: recall(tracking), learner, part, tell }) as {
    API: Interface;
    API_1484_11: Interface;
  };
  return { old: API, recent: API_1484_11, told };
};

/** Calls in order: what is called with what, what it answers, and the error that stands then. */
type Call = readonly [name: string, args: readonly unknown[], answer: string, error?: number];

/**
 * The answer is taken before the error, since the error call tells about the call just made. A row
 * without an error expects 0, which also proves that a success clears the error left by an earlier
 * failure. Name and arguments are compared with themselves so that a failing row shows which call
 * it was.
 */
const play = (api: Interface, errorName: string, calls: readonly Call[]) => {
  for (const [name, args, answer, error = 0] of calls)
    expect([name, args, api[name]?.(...args), api[errorName]?.()]).toEqual([
      name,
      args,
      answer,
      String(error),
    ]);
};

it('answers courses of the older standard as it says', () => {
  const { old, told } = open();
  // A refused call changes nothing: after 'now' is rejected, the interface can still be
  // initialized. Rows of a list must follow without a gap, so with no interactions yet row 1 is
  // refused (1 is not below 0 + 1), while row 0 is taken and the count becomes 1.
  play(old, 'LMSGetLastError', [
    ['LMSGetValue', ['cmi.core.student_name'], '', 301],
    ['LMSInitialize', ['now'], 'false', 201],
    ['LMSInitialize', [''], 'true'],
    ['LMSInitialize', [''], 'false', 101],
    ['LMSGetValue', ['cmi.core.student_name'], "Anne O'Neil"],
    ['LMSGetValue', ['cmi.core.lesson_status'], 'not attempted'],
    ['LMSGetValue', ['cmi.core.entry'], 'ab-initio'],
    ['LMSGetValue', ['cmi.core.nothing'], '', 201],
    ['LMSGetValue', ['cmi.core.lesson_status._children'], '', 202],
    ['LMSGetValue', ['cmi.core.score._count'], '', 203],
    ['LMSGetValue', ['cmi.core.exit'], '', 404],
    ['LMSSetValue', ['cmi.core.student_id', 'me'], 'false', 403],
    ['LMSSetValue', ['cmi.core._children', 'x'], 'false', 402],
    ['LMSSetValue', ['cmi.core.score._count', '1'], 'false', 402],
    ['LMSSetValue', ['cmi.core.score.raw', '180'], 'false', 405],
    ['LMSSetValue', ['cmi.core.lesson_status', 'not attempted'], 'false', 405],
    ['LMSSetValue', ['cmi.interactions.1.id', 'q2'], 'false', 201],
    ['LMSSetValue', ['cmi.interactions.0.id', 'q1'], 'true'],
    ['LMSGetValue', ['cmi.interactions._count'], '1'],
    ['LMSGetValue', ['cmi.interactions.0.id'], '', 404],
    ['LMSSetValue', ['cmi.student_preference.speed', '-101'], 'false', 405],
    ['LMSSetValue', ['cmi.core.score.raw', 80], 'true'],
    ['LMSFinish', [''], 'true'],
    ['LMSCommit', [''], 'false', 301],
  ]);
  // Refused calls leave no report. The 'completed' comes from `LMSFinish` itself: the course wrote
  // values but no status, did not suspend, and the manifest asks for no score. It has to come
  // before 'terminate'.
  expect(told).toEqual([
    { method: 'initialize' },
    { method: 'set', element: 'cmi.interactions.0.id', value: 'q1' },
    { method: 'set', element: 'cmi.core.score.raw', value: '80' },
    { method: 'set', element: 'cmi.core.lesson_status', value: 'completed' },
    { method: 'terminate' },
  ]);
});

it('answers courses of the newer standard as it says, and lets them go on', () => {
  const { recent, told } = open({
    lesson_location: '4',
    suspend_data: 'abc',
    total_time: 'PT50M',
    interactions: [{ id: 'q1', objectives: [{ id: 'o1' }] }],
    objectives: [{ id: 'o1', score: { scaled: '0.5' } }],
  });
  // `cmi.total_time` stays at the former PT50M even after a session time is set, because the new
  // sum is only reported and not read back within the sitting.
  play(recent, 'GetLastError', [
    ['Terminate', [''], 'false', 112],
    ['SetValue', ['cmi.location', '1'], 'false', 132],
    ['Initialize', [''], 'true'],
    ['GetValue', ['cmi.entry'], 'resume'],
    ['GetValue', ['cmi.location'], '4'],
    ['GetValue', ['cmi.suspend_data'], 'abc'],
    ['GetValue', ['cmi.interactions._count'], '1'],
    ['GetValue', ['cmi.interactions.0.objectives.0.id'], 'o1'],
    ['GetValue', ['cmi.objectives.0.score.scaled'], '0.5'],
    ['GetValue', ['cmi.total_time'], 'PT50M'],
    ['SetValue', ['cmi.session_time', 'PT15M0.5S'], 'true'],
    ['GetValue', ['cmi.total_time'], 'PT50M'],
    ['SetValue', ['cmi.exit', 'suspend'], 'true'],
    ['Commit', [''], 'true'],
    ['Terminate', [''], 'true'],
    ['GetValue', ['cmi.location'], '', 123],
    ['Initialize', [''], 'false', 104],
  ]);
  // PT50M is 3000 seconds and PT15M0.5S is 900.5; together 3900.5, which is 1 hour, 5 minutes and
  // 0.5 seconds.
  expect(told).toContainEqual({ method: 'set', element: 'cmi.total_time', value: 'PT1H5M0.5S' });
  // Somebody who means to come back has not finished.
  expect(told.map(({ element }) => element)).not.toContain('cmi.completion_status');
});

/** What is set in turn, and the error of each. */
it.each<[string, readonly (readonly [name: string, value: string, error?: number])[]]>([
  [
    'the course as a whole',
    [
      ['', '1', 351],
      ['cmi.nothing', '1', 401],
      ['cmi.learner_name', 'me', 404],
      ['cmi._version', '2', 404],
      ['cmi.objectives._count', '2', 404],
      ['cmi.score.scaled', '1.5', 407],
      ['cmi.score.scaled', 'much', 406],
      ['cmi.progress_measure', '-0.1', 407],
      ['cmi.completion_status', 'passed', 406],
      ['cmi.session_time', '10:00', 406],
      ['cmi.learner_preference.audio_level', '-1', 407],
      ['cmi.learner_preference.language', 'en-GB'],
      ['cmi.learner_preference.audio_captioning', '2', 406],
      ['cmi.comments_from_learner.0.comment', '{lang=en}Fine'],
      ['cmi.comments_from_learner.0.comment', '{lang=?}Fine', 406],
      ['cmi.comments_from_learner.0.timestamp', '2026-02-30T25:00', 406],
      ['cmi.comments_from_learner.0.timestamp', '2026-02-03T10:00:00Z'],
      ['cmi.comments_from_lms.0.comment', 'No', 404],
      ['adl.nav.request', 'continue'],
      ['adl.nav.request', '{target=intro}choice'],
      ['adl.nav.request', 'away', 406],
      ['adl.nav.request_valid.continue', 'true', 404],
    ],
  ],
  [
    'objectives: a name first, which stays and is given once',
    [
      ['cmi.objectives.1.id', 'b', 351],
      ['cmi.objectives.0.success_status', 'passed', 408],
      ['cmi.objectives.0.id', 'urn:', 406],
      ['cmi.objectives.0.id', 'a'],
      ['cmi.objectives.0.id', 'a'],
      ['cmi.objectives.0.id', 'b', 351],
      ['cmi.objectives.1.id', 'a', 351],
      ['cmi.objectives.1.id', 'b'],
      ['cmi.objectives.1.progress_measure', '0.4'],
      ['cmi.objectives.1.score.scaled', '-2', 407],
    ],
  ],
  [
    'answers: of the form that the type of the question has',
    [
      ['cmi.interactions.0.type', 'choice', 408],
      ['cmi.interactions.0.id', 'q'],
      ['cmi.interactions.0.learner_response', 'true', 408],
      ['cmi.interactions.0.type', 'true-false'],
      ['cmi.interactions.0.learner_response', 'maybe', 406],
      ['cmi.interactions.0.learner_response', 'true'],
      ['cmi.interactions.0.correct_responses.0.pattern', 'true'],
      ['cmi.interactions.0.correct_responses.1.pattern', 'false', 351],
      ['cmi.interactions.0.objectives.0.id', 'a'],
      ['cmi.interactions.0.objectives.1.id', 'a', 351],
      ['cmi.interactions.0.result', '0.5'],
      ['cmi.interactions.0.result', 'wrong', 406],
      ['cmi.interactions.0.latency', 'PT', 406],
      ['cmi.interactions.1.id', 'q'],
      ['cmi.interactions.1.type', 'choice'],
      ['cmi.interactions.1.learner_response', 'a[,]b'],
      ['cmi.interactions.1.correct_responses.0.pattern', 'a'],
      ['cmi.interactions.1.correct_responses.1.pattern', 'a', 351],
      ['cmi.interactions.1.correct_responses.1.pattern', 'a[,]b'],
      ['cmi.interactions.2.id', 'r'],
      ['cmi.interactions.2.type', 'numeric'],
      ['cmi.interactions.2.learner_response', 'four', 406],
      ['cmi.interactions.2.correct_responses.0.pattern', '3.5[:]'],
      ['cmi.interactions.3.id', 's'],
      ['cmi.interactions.3.type', 'performance'],
      ['cmi.interactions.3.learner_response', 'pull', 406],
      ['cmi.interactions.3.correct_responses.0.pattern', '{order_matters=false}1[.]pull[,]2[.]turn'],
    ],
  ],
])('takes what the newer standard takes: %s', (_case, values) => {
  const { recent } = open();
  recent.Initialize?.('');
  // The rows share one interface and run in order. Objective 1 is refused while the list is empty
  // and accepted once row 0 has its name; giving row 0 the same name again is fine, another name
  // is 351.
  const errors = values.map(([name, value]) => {
    const answer = recent.SetValue?.(name, value);
    return [name, value, answer === 'true' ? undefined : Number(recent.GetLastError?.())];
  });
  // Rows that leave out the error give undefined here, the same as an accepted call gives above.
  expect(errors).toEqual(values.map(([name, value, error]) => [name, value, error]));
});

// Each row gets a fresh interface, so only the usual values of the model can answer. An empty list
// still has a count, '0', but a list inside a row that doesn't exist has none. A known element
// with neither a value nor a usual one gives 403, and names of the older standard are unknown
// here, 401.
it.each([
  ['', '', 301],
  ['cmi.nothing', '', 401],
  ['cmi.core.lesson_status', '', 401],
  ['cmi.learner_name._children', '', 301],
  ['cmi.score._count', '', 301],
  ['cmi.objectives.0.id', '', 301],
  ['cmi.objectives._count', '0', 0],
  ['cmi.interactions.0.objectives._count', '', 301],
  ['cmi.score._children', 'scaled,raw,min,max', 0],
  ['cmi.score.scaled', '', 403],
  ['cmi.location', '', 403],
  ['cmi.launch_data', '', 403],
  ['cmi.scaled_passing_score', '', 403],
  ['cmi.session_time', '', 405],
  ['cmi.exit', '', 405],
  ['cmi.total_time', 'PT0S', 0],
  ['cmi.success_status', 'unknown', 0],
  ['adl.nav.request', '_none_', 0],
  ['adl.nav.request_valid.continue', 'unknown', 0],
  ['adl.nav.request_valid.choice.{target=intro}', 'unknown', 0],
])('says what stands in the newer standard before anything was written: %s', (name, answer, error) => {
  const { recent } = open();
  recent.Initialize?.('');
  expect([recent.GetValue?.(name), Number(recent.GetLastError?.())]).toEqual([answer, error]);
});

it('judges by what the manifest asks for, in place of the course', () => {
  // The two objectives fill rows 0 and 1 from the start, which is why the course may set the
  // status of row 1 without naming it first.
  const newer = open(undefined, { passingScore: '0.6', completionThreshold: '1', objectives: ['a', 'b'] });
  play(newer.recent, 'GetLastError', [
    ['Initialize', [''], 'true'],
    ['GetValue', ['cmi.scaled_passing_score'], '0.6'],
    ['GetValue', ['cmi.objectives._count'], '2'],
    ['SetValue', ['cmi.objectives.1.success_status', 'passed'], 'true'],
    ['SetValue', ['cmi.score.scaled', '0.5'], 'true'],
    ['SetValue', ['cmi.success_status', 'passed'], 'true'],
    ['GetValue', ['cmi.success_status'], 'failed'],
    ['SetValue', ['cmi.score.scaled', '0.6'], 'true'],
    ['Terminate', [''], 'true'],
  ]);
  // A later report replaces an earlier one for the same element, so this holds the last word on
  // each. Success was reported as 'failed' at a score of 0.5 and is judged again on `Terminate`,
  // where 0.6 reaches the 0.6 needed. The name of objective 0 is there although the course never
  // touched it: the first report about any objective sends all names ahead.
  const results = Object.fromEntries(newer.told.map(({ element, value }) => [element, value]));
  expect(results).toMatchObject({ 'cmi.objectives.0.id': 'a', 'cmi.success_status': 'passed' });

  // In the older version the score is compared only at the end, so 'completed' is first reported
  // as the course said it.
  const older = open(undefined, { masteryScore: '70' });
  play(older.old, 'LMSGetLastError', [
    ['LMSInitialize', [''], 'true'],
    ['LMSGetValue', ['cmi.student_data.mastery_score'], '70'],
    ['LMSSetValue', ['cmi.core.score.raw', '69'], 'true'],
    ['LMSSetValue', ['cmi.core.lesson_status', 'completed'], 'true'],
    ['LMSFinish', [''], 'true'],
  ]);
  // The last report is 'terminate', so the verdict is the one before it: 69 is below 70, and
  // 'failed' overrides the 'completed' sent earlier.
  expect(older.told.at(-2)).toMatchObject({ element: 'cmi.core.lesson_status', value: 'failed' });
});

it('has not completed a silent course that is left at once', () => {
  const { old, told } = open();
  // The interface measures the sitting with `Date.now()`, so the clock must be under control
  // before the course is initialized.
  jest.useFakeTimers();
  old.LMSInitialize?.('');
  old.LMSFinish?.('');
  // Nothing was written and no time has passed, which counts as a glance, so no status is
  // reported.
  expect(told.map(({ method }) => method)).toEqual(['initialize', 'terminate']);

  // A terminated interface can't be initialized again, so the longer sitting needs its own.
  const longer = open();
  longer.old.LMSInitialize?.('');
  // A minute is well over the 10 seconds of `GLANCE`, so the same silence now counts as completed.
  jest.advanceTimersByTime(60_000);
  longer.old.LMSFinish?.('');
  expect(longer.told).toContainEqual({
    method: 'set',
    element: 'cmi.core.lesson_status',
    value: 'completed',
  });
  // Gives the tests that follow the real clock back.
  jest.useRealTimers();
});
