/*
 * Joins open strokes at shared points such as 142,71 and 200,160, without a closed body.
 */
import { createIcon } from '../createIcon';

export const HandshakeIcon = createIcon({
  lines:
    'M32 105L66 71L114 84L142 71L190 71L224 105M142 71L97 115a19 19 0 0 0 27 26L152 119L200 160M49 122L56 146L114 194L149 201L200 160L211 119',
});
