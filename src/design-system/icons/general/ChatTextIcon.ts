/*
 * Keeps the closed bubble in lines with its two text rows, without a body.
 */
import { createIcon } from '../createIcon';

export const ChatTextIcon = createIcon({ lines: 'M32 56H224V192H96L56 224V192H32ZM96 108H160M96 140H160' });
