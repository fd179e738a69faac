import { courseInterface } from './courseInterface';
import { findFirstPart } from './firstPart';

type Interface = Readonly<Record<string, (...values: readonly unknown[]) => string>>;

const open = (tracking?: object) => {
  const told: { method: string; element?: string; value?: string }[] = [];
  const create = new Function(`${courseInterface}; return createCourseInterfaces;`)();
  const learner = { id: 'u1', name: "Anne O'Neil" };
  const { API, API_1484_11 } = create(tracking, learner, false, (report: never) => told.push(report)) as {
    API: Interface;
    API_1484_11: Interface;
  };
  return { old: API, recent: API_1484_11, told };
};

/** Calls in order: what is called with what, what it answers, and the error that stands then. */
type Call = readonly [name: string, args: readonly unknown[], answer: string, error?: number];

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
    ['LMSSetValue', ['cmi.core.score.raw', '180'], 'false', 405],
    ['LMSSetValue', ['cmi.core.lesson_status', 'not attempted'], 'false', 405],
    ['LMSSetValue', ['cmi.interactions.1.id', 'q2'], 'false', 201],
    ['LMSSetValue', ['cmi.interactions.0.id', 'q1'], 'true'],
    ['LMSGetValue', ['cmi.interactions._count'], '1'],
    ['LMSSetValue', ['cmi.core.score.raw', 80], 'true'],
    ['LMSFinish', [''], 'true'],
    ['LMSCommit', [''], 'false', 301],
  ]);
  expect(told).toEqual([
    { method: 'initialize' },
    { method: 'set', element: 'cmi.interactions.0.id', value: 'q1' },
    { method: 'set', element: 'cmi.core.score.raw', value: '80' },
    { method: 'set', element: 'cmi.core.lesson_status', value: 'completed' },
    { method: 'terminate' },
  ]);
});

it('answers courses of the newer standard as it says, and lets them go on', () => {
  const { recent, told } = open({ lesson_location: '4', suspend_data: 'abc', interactions: [{ id: 'q1' }] });
  play(recent, 'GetLastError', [
    ['Terminate', [''], 'false', 112],
    ['SetValue', ['cmi.location', '1'], 'false', 132],
    ['Initialize', [''], 'true'],
    ['GetValue', ['cmi.entry'], 'resume'],
    ['GetValue', ['cmi.location'], '4'],
    ['GetValue', ['cmi.suspend_data'], 'abc'],
    ['GetValue', ['cmi.interactions._count'], '1'],
    ['GetValue', ['cmi.score.scaled'], '', 403],
    ['GetValue', ['cmi.session_time'], '', 405],
    ['GetValue', ['cmi.nothing'], '', 401],
    ['GetValue', [''], '', 301],
    ['SetValue', ['cmi.score.scaled', '1.5'], 'false', 407],
    ['SetValue', ['cmi.score.scaled', 'much'], 'false', 406],
    ['SetValue', ['cmi.learner_name', 'me'], 'false', 404],
    ['SetValue', ['cmi.interactions.1.type', 'choice'], 'false', 408],
    ['SetValue', ['cmi.session_time', 'PT1H5M'], 'true'],
    ['SetValue', ['cmi.exit', 'suspend'], 'true'],
    ['Commit', [''], 'true'],
    ['Terminate', [''], 'true'],
    ['GetValue', ['cmi.location'], '', 123],
    ['Initialize', [''], 'false', 104],
  ]);
  // Somebody who means to come back has not finished.
  expect(told.map(({ element }) => element)).not.toContain('cmi.completion_status');
});

it('starts with the part that the manifest names first', () => {
  const manifest = `<manifest><organizations default="b">
    <organization identifier="a"><item identifierref="one"/></organization>
    <organization identifier="b"><item identifier="x"><item identifierref="two"/></item></organization>
    </organizations><resources><resource identifier="one" href="1.html"/>
    <resource href="sub/2.html?a=1&amp;b=2" identifier="two"/></resources></manifest>`;
  expect(findFirstPart(manifest)).toBe('sub/2.html?a=1&b=2');
  expect(findFirstPart('<manifest/>')).toBeUndefined();
});
