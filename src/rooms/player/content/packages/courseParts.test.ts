/*
 * Runs the scripts for packages of several parts inside Jest and checks what they read from a
 * manifest and what they tell the app. They exist only as text, so they are evaluated once and two
 * functions are taken out. The first test compares a parsed manifest with the parts expected. The
 * others go through play, which takes the place of page and app: reports go in through tell, and
 * what playParts passes on lands in record and calls.
 */
import { courseInterface } from './courseInterface';
import { courseManifest } from './courseManifest';
import { courseParts } from './courseParts';

interface Part {
  readonly id: string;
  readonly address: string;
}
interface Report {
  readonly method: string;
  readonly element?: string;
  readonly value?: string;
}

/**
 * The three texts share one function body, because courseParts calls helpers such as recall and
 * readTime that it doesn't declare itself.
 */
const { readManifest, playParts } = new Function(
  `${courseInterface}; ${courseManifest}; ${courseParts}; return { readManifest, playParts };`,
)() as {
  readonly readManifest: (text: string) => readonly Part[];
  readonly playParts: (options: object) => () => void;
};

/**
 * Both xml:base values count: 1.html becomes course/pages/1.html, and ../2.html becomes
 * course/2.html.
 */
const manifest = (contents: string, files: string): string =>
  `<manifest xmlns="a" xmlns:adlcp="b" xmlns:imsss="c" xml:base="course/"><organizations default="b">${contents}</organizations>
    <resources xml:base="pages/">${files}</resources></manifest>`;

it('reads the parts of the usual table of contents, their addresses and what they ask for', () => {
  const text = manifest(
    `<organization identifier="a"><item identifier="other" identifierref="one"/></organization>
    <organization identifier="b"><item identifier="chapter"><title>Chapter</title>
      <item identifier="x" identifierref="one" parameters="?at=1&amp;b=2"><title>X</title>
        <adlcp:dataFromLMS>go</adlcp:dataFromLMS>
        <adlcp:completionThreshold completedByMeasure="true" minProgressMeasure="0.75"/>
        <imsss:sequencing IDRef="all"><imsss:objectives><imsss:primaryObjective objectiveID="main"/></imsss:objectives></imsss:sequencing>
      </item>
      <item identifier="y" identifierref="two" parameters="#end"><adlcp:masteryscore>80</adlcp:masteryscore></item>
      <item identifier="z" identifierref="missing"/>
    </item></organization>
    <imsss:sequencingCollection><imsss:sequencing ID="all">
      <imsss:limitConditions attemptAbsoluteDurationLimit="PT1H"/>
      <imsss:objectives><imsss:primaryObjective satisfiedByMeasure="true"/><imsss:objective objectiveID="side"/></imsss:objectives>
    </imsss:sequencing></imsss:sequencingCollection>`,
    `<resource identifier="one" href="1.html?a=0"/><resource identifier="two" href="../2.html" adlcp:scormType="asset"/>`,
  );
  // The chapter names no file and z points to no resource, so neither becomes a part. The side
  // objective and the time limit of x come from the shared sequencing that its IDRef names.
  expect(readManifest(text)).toMatchObject([
    {
      id: 'x',
      title: 'X',
      address: 'course/pages/1.html?a=0&at=1&b=2',
      launchData: 'go',
      completionThreshold: '0.75',
      objectives: ['main', 'side'],
      passingScore: '1.0',
      maxTimeAllowed: 'PT1H',
    },
    { id: 'y', address: 'course/2.html#end', masteryScore: '80', isAsset: true },
  ]);
  expect(readManifest(manifest('', '<resource href="only.html"/>'))).toMatchObject([
    { address: 'course/pages/only.html' },
  ]);
  expect(readManifest('')).toEqual([]);
});

/** Plays three parts by their tells: what is open, and what the app knows. */
const play = (tracking?: object) => {
  const record: Record<string, string> = {};
  const calls: string[] = [];
  let part = '';
  let tell: (report: Report) => void = () => {};
  document.body.innerHTML = '';
  const close = playParts({
    parts: [{ id: 'a' }, { id: 'b' }, { id: 'c', passingScore: '0.5' }],
    tracking,
    look: { back: 'Back', next: 'Next' },
    // playParts opens a part before it returns, so part and tell are set by then. Each opening
    // replaces tell, so set and end speak for the part that is open now.
    show: (opened: Part, _known: unknown, hear: typeof tell) => {
      part = opened.id;
      tell = hear;
      return () => {};
    },
    tellApp: ({ method, element, value }: Report) => {
      calls.push(method);
      // Keeps the last value of each element. Commit and terminate carry none and show up in calls
      // alone.
      if (element && value) record[element] = value;
    },
  });
  return {
    record,
    calls,
    close,
    getPart: () => part,
    set: (element: string, value: string) => tell({ method: 'set', element, value }),
    end: () => {
      tell({ method: 'terminate' });
      // After terminate, playParts moves on in a timeout, so the next part opens only when the
      // timers run.
      jest.runAllTimers();
    },
    press: (name: string) => {
      // Passes the 350 ms in which a new part ignores presses. The clock then stands still, so the
      // second click comes after 0 ms and is dropped.
      jest.advanceTimersByTime(400);
      const buttons = [...document.querySelectorAll('button')];
      const button = buttons.find((one) => [one.getAttribute('aria-label'), one.textContent].includes(name));
      button?.click();
      // A double press goes no further.
      button?.click();
    },
  };
};

describe('a package of several parts', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('goes on when a part has ended, and is completed after all of them', () => {
    const course = play();
    course.set('cmi.score.scaled', '0.5');
    course.set('cmi.completion_status', 'completed');
    course.end();
    expect([course.getPart(), course.record['cmi.completion_status']]).toEqual(['b', 'incomplete']);
    // It says nothing of itself, and has been read.
    course.press('Next');
    // This one has to be answered.
    course.press('Next');
    // Part c has a passing score and no result yet, so Next opens it again instead of ending the
    // course.
    expect([course.getPart(), course.calls.includes('terminate')]).toEqual(['c', false]);
    course.set('cmi.score.scaled', '1');
    course.set('cmi.success_status', 'passed');
    course.end();
    expect(course.calls.at(-1)).toBe('terminate');
    // Part b has no score and stays out of the mean: (0.5 + 1) / 2 = 0.75.
    expect(course.record).toMatchObject({
      'cmi.completion_status': 'completed',
      'cmi.success_status': 'passed',
      'cmi.score.scaled': '0.75',
    });
  });

  it('is resumed in the part that was left, with all answers in one list', () => {
    const first = play();
    first.set('cmi.interactions.0.id', 'q1');
    first.press('Next');
    first.set('cmi.interactions.0.id', 'q2');
    first.set('cmi.location', '7');
    // Both parts call their answer number 0; the second one gets row 1 of the shared list.
    expect(first.record).toMatchObject({ 'cmi.interactions.0.id': 'q1', 'cmi.interactions.1.id': 'q2' });
    first.close();

    const second = play({ suspend_data: first.record['cmi.suspend_data'] });
    expect(second.getPart()).toBe('b');
    second.press('Back');
    expect(second.getPart()).toBe('a');
    // A course may ask for another part itself.
    second.set('adl.nav.request', '{target=c}choice');
    // Part a was over when it was left, so without the request this would lead to b.
    second.end();
    expect(second.getPart()).toBe('c');
  });
});
