import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
/** Dark enough to be read on their own tint. */
export const SUCCESS = Tokens.color.text.success.secondary;
export const DANGER = Tokens.color.text.danger.secondary;
export const NEUTRAL = Look.color.hint;
