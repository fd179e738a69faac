import { Colors } from './colors';

const { neutral, red, green } = Colors;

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
    danger: red[700],
    success: green[700],
  },
  /** A size of type with its line. */
  type: {
    fact: { fontSize: 12, lineHeight: 16 },
    hint: { fontSize: 14, lineHeight: 20 },
    text: { fontSize: 16, lineHeight: 22 },
    title: { fontSize: 18, lineHeight: 24 },
    headline: { fontSize: 24, lineHeight: 30 },
    display: { fontSize: 32, lineHeight: 40 },
    /** Read from across a room: a session's code, a countdown. */
    board: { fontSize: 56, lineHeight: 64 },
    countdown: { fontSize: 96, lineHeight: 116 },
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
