/*
 * What VideoChooser is given: the tip whose film it shows and changes.
 */
import type { EditableTip } from '@/store/state/tips';

export interface VideoChooserProps {
  readonly tip: EditableTip;
}
