import { readSigns } from '@/common/content/rich-text/signs';
import { memo } from '@/helpers/memo';

interface Cue {
  /** Seconds. */
  readonly start: number;
  readonly end: number;
  readonly text: string;
}

/** In lines: nobody reads more at once. */
const LONGEST = 20;
const TIMING = /^\s*(?:(\d+):)?(\d{2}):(\d{2}[.,]\d{3})\s*-->\s*(?:(\d+):)?(\d{2}):(\d{2}[.,]\d{3})/;

const toSeconds = (hours: string | undefined, minutes: string | undefined, seconds: string | undefined) =>
  Number(hours ?? 0) * 3600 + Number(minutes) * 60 + Number(seconds?.replace(',', '.'));

/** What follows the times, to the next empty line or the next times. A number right above those counts their cue. */
const readWords = (lines: readonly string[]): string => {
  const end = lines.findIndex((line) => !line.trim() || TIMING.test(line));
  const isCounted = TIMING.test(lines[end] ?? '') && /^\s*\d+\s*$/.test(lines[end - 1] ?? '');
  const words = lines.slice(0, end < 0 ? undefined : end - (isCounted ? 1 : 0));
  return readSigns(words.join('\n').replace(/<[^>]*>/g, '')).trim();
};

/** The lines of a WebVTT text with their times. What is no cue is left out. */
export const parseSubtitles = memo((text: string): readonly Cue[] => {
  const lines = text.split(/\r\n|\n|\r/);
  return lines.flatMap((line, index) => {
    const [times, startHours, startMinutes, startSeconds, endHours, endMinutes, endSeconds] =
      TIMING.exec(line) ?? [];
    const words = times && readWords(lines.slice(index + 1, index + 1 + LONGEST));
    if (!words) return [];
    return {
      start: toSeconds(startHours, startMinutes, startSeconds),
      end: toSeconds(endHours, endMinutes, endSeconds),
      text: words,
    };
  });
});

/** What is being said at a moment, both ends of a cue included; -1 in a silence. */
export const findCueIndex = (cues: readonly Cue[], seconds: number): number =>
  cues.findIndex(({ start, end }) => start <= seconds && seconds <= end);
