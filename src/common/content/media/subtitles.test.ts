import { findCueIndex, parseSubtitles } from './subtitles';

const SUBTITLES = `WEBVTT

1
00:00:00.200 --> 00:00:03.800
Wet both hands.

NOTE nobody hears this

00:04.000 --> 00:07.500 align:start
<v Anna>Take soap.
And rub.`;

it('reads the cues with their times, and finds the one that is spoken', () => {
  const cues = parseSubtitles(SUBTITLES);
  expect(cues).toEqual([
    { start: 0.2, end: 3.8, text: 'Wet both hands.' },
    { start: 4, end: 7.5, text: 'Take soap.\nAnd rub.' },
  ]);
  expect([0, 1, 3.8, 3.9, 4, 7.5].map((time) => findCueIndex(cues, time))).toEqual([-1, 0, 0, -1, 1, 1]);
});
