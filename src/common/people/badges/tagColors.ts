import { Look } from '@/design-system/tokens/look';
/** Dark enough to be read on their own tint. */
export const SUCCESS = '#1d7a3c';
export const DANGER = '#b3261e';
export const NEUTRAL = Look.color.hint;
