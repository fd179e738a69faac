import type { ControlSize } from '@/design-system/tokens/tokens';

/** Side of the quantity field and of its buttons, and size of their icons. */
export const QUANTITY_SIZES = {
  large: { side: 44, fontStep: 300, icon: 24 },
  medium: { side: 40, fontStep: 200, icon: 20 },
  small: { side: 32, fontStep: 100, icon: 16 },
} as const satisfies Record<ControlSize, unknown>;
