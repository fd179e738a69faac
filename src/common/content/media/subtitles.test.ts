/*
 * Runs one WebVTT text with many irregularities through the parser, then looks up moments in its
 * cues.
 */
import { findCueIndex, parseSubtitles } from './subtitles';

/**
 * The 1 and the 4 count cues and aren't spoken; the third cue follows without an empty line.
 */
const SUBTITLES = `WEBVTT

1
00:00:00.200 --> 00:00:03.800
Wet both hands.

NOTE nobody hears this

00:04.000 --> 00:07.500 align:start
<v Anna>Take soap.
And rub.
00:08.000-->00:09.000
Safe &amp; sound, 5&nbsp;kg &lt;here&gt;
4
00:10.000 --> 00:11.000
Done.

STYLE
::cue { color: red }`;

it('reads the cues with their times, and finds the one that is spoken', () => {
  const cues = parseSubtitles(SUBTITLES);
  expect(cues).toEqual([
    { start: 0.2, end: 3.8, text: 'Wet both hands.' },
    { start: 4, end: 7.5, text: 'Take soap.\nAnd rub.' },
    { start: 8, end: 9, text: 'Safe & sound, 5\u00a0kg <here>' },
    { start: 10, end: 11, text: 'Done.' },
  ]);
  // 3.8 and 7.5 still belong to their cues, 3.9 lies between two.
  expect([0, 1, 3.8, 3.9, 4, 7.5].map((time) => findCueIndex(cues, time))).toEqual([-1, 0, 0, -1, 1, 1]);
});
