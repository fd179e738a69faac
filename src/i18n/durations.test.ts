/*
 * Repeats one rounding for 50 ms of real time and expects a single answer.
 */
import { humanize } from './durations';

const MINUTE = 60_000;

it('rounds a half in one way, whatever the clock does meanwhile', () => {
  const texts = new Set<string>();
  for (const end = Date.now() + 50; Date.now() < end; ) texts.add(humanize(90 * MINUTE));
  expect([...texts]).toEqual(['2 hours']);
});
