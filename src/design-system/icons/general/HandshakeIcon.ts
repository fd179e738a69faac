import { createIcon } from '../createIcon';

export const HandshakeIcon = createIcon({
  lines:
    'M16 100L56 60L112 76L144 60L200 60L240 100M144 60L92 112a22 22 0 0 0 32 30L156 116L212 164M36 120L44 148L112 204L152 212L212 164L224 116',
});
