import type { IconComponent } from '@/design-system/icons/types';

/** Height of the bar and of each row. */
export const SELECT_HEIGHT = 40;
export const MENU_LIST_MAX_ITEMS_DISPLAYED = 5;
export const MULTI_SELECT_OPTIONS_NB_LABEL = '99+';
export const NOOP = (): void => {};

export interface SelectOption {
  /** An empty one can't be chosen. */
  readonly value?: string | number;
  readonly label?: string;
  readonly color?: string;
  readonly Icon?: IconComponent;
}
