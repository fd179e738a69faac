/*
 * Gives the web and phone choosers one shared props type.
 */
import type { EditableTip } from '@/core/store/state/tips';

export interface VideoChooserProps {
  readonly tip: EditableTip;
}
