import { fontTokens } from '@/design-system/typography/fontTokens';
import { Colors } from './colors';

const { neutral, red, green } = Colors;

const fontFamily = fontTokens.family.inter;

/**
 * What screens draw with, by what it is for. The values behind the roles change here, for all screens at once; a control
 * that has states takes them from `Tokens`.
 */
export const Look = {
  color: {
    /** Titles and running text. */
    text: neutral[950],
    /** Facts, explanations, whatever stands beside the matter. */
    hint: neutral[800],
    /** Marks and icons that may be overlooked. Too pale for words. */
    faint: neutral[600],
    line: '#E2E5E9',
    softLine: '#ECEEF0',
    /** Cards, sheets, fields, and pages on which one reads or answers. */
    surface: '#FFFFFF',
    /** Under cards. */
    page: '#F5F6F8',
    /** Under a row or a key that is pointed at or pressed. */
    touched: neutral[100],
    danger: red[700],
    success: green[800],
    /** Stars, trophies and first places; then words about them, and the ground of these words. */
    gold: '#FFB510',
    goldText: '#8A5A00',
    softGold: '#FDF0D5',
    /** Until the organisation's own colour is known. */
    brand: '#00B1D0',
  },
  /** Tell kinds apart that stand side by side. Words in them can be read on white. */
  kind: {
    cyan: '#0C7F8F',
    blue: '#2B6CB0',
    violet: '#6246EA',
    purple: '#A8388C',
    brick: '#C2452D',
    ochre: '#9B6A00',
    green: '#2F7D5B',
  },
  medal: { gold: '#FFC31D', silver: '#B5B5B5', bronze: '#FF8465' },
  /** From the worst to the best of five. */
  grades: ['#C21A4C', '#E0703A', '#EDB945', '#7FB93F', '#0C9267'] as const,
  /** At the start, after a third, by half time, at the end. */
  timeLeft: ['#67B22E', '#67B22E', '#F0C816', '#EA212E'],
  confetti: ['#FFB510', '#4781C4', '#4BB543', '#E96768', '#8A5FD0'] as const,
  /** A size of type with its line. */
  type: {
    fact: { fontFamily, fontSize: 12, lineHeight: 16 },
    hint: { fontFamily, fontSize: 14, lineHeight: 20 },
    text: { fontFamily, fontSize: 16, lineHeight: 22 },
    title: { fontFamily, fontSize: 18, lineHeight: 24 },
    headline: { fontFamily, fontSize: 24, lineHeight: 30 },
    display: { fontFamily, fontSize: 32, lineHeight: 40 },
    /** Read from across a room: a session's code, a countdown. */
    board: { fontFamily, fontSize: 56, lineHeight: 64 },
    countdown: { fontFamily, fontSize: 96, lineHeight: 116 },
  },
  corner: {
    /** Chips, tags, small marks. */
    chip: 8,
    /** Fields, answers, thumbnails. */
    field: 12,
    /** Cards, sheets, dialogs. */
    card: 16,
    /** Half circles at both ends, whatever the height. */
    round: 999,
  },
};
