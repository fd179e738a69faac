import { memo } from '@/helpers/memo';

interface Cue {
  /** Seconds. */
  readonly start: number;
  readonly end: number;
  readonly text: string;
}

const TIMING = /^(?:(\d+):)?(\d{2}):(\d{2}[.,]\d{3})\s+-->\s+(?:(\d+):)?(\d{2}):(\d{2}[.,]\d{3})/;

const toSeconds = (hours: string | undefined, minutes: string | undefined, seconds: string | undefined) =>
  Number(hours ?? 0) * 3600 + Number(minutes) * 60 + Number(seconds?.replace(',', '.'));

/** The lines of a WebVTT text with their times. What is no cue is left out. */
export const parseSubtitles = memo((text: string): readonly Cue[] =>
  text.split(/\r?\n\r?\n/).flatMap((block) => {
    const lines = block.trim().split(/\r?\n/);
    const index = lines.findIndex((line) => TIMING.test(line));
    const [, startHours, startMinutes, startSeconds, endHours, endMinutes, endSeconds] =
      TIMING.exec(lines[index] ?? '') ?? [];
    const words = lines
      .slice(index + 1)
      .join('\n')
      .replace(/<[^>]*>/g, '');
    if (!startSeconds || !words) return [];
    return {
      start: toSeconds(startHours, startMinutes, startSeconds),
      end: toSeconds(endHours, endMinutes, endSeconds),
      text: words,
    };
  }),
);

/** What is being said at a moment, both ends of a cue included; -1 in a silence. */
export const findCueIndex = (cues: readonly Cue[], seconds: number): number =>
  cues.findIndex(({ start, end }) => start <= seconds && seconds <= end);
