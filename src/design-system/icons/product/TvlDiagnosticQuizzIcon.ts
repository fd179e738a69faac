/*
 * Nests a closed pentagon, held in lines, inside the larger body pentagon.
 */
import { createIcon } from '../createIcon';

export const TvlDiagnosticQuizzIcon = createIcon({
  body: 'M128 28L228 102L190 218H66L28 102Z',
  lines: 'M128 84L172 116L152 168H104L88 112Z',
});
