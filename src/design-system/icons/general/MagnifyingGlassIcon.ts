/*
 * Starts the handle about 82 units from the ring's centre, just past its radius of 80.
 */
import { createIcon } from '../createIcon';
import { disc } from '../shapes';

export const MagnifyingGlassIcon = createIcon({ lines: `${disc(112, 112, 80)}M170 170L224 224` });
