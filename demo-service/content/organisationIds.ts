/*
 * Fixes the ids of two organisations for several files to share.
 */
import { id } from './ids';

export const COMPANY = id('organisation', 1);
export const CARE = id('organisation', 2);
