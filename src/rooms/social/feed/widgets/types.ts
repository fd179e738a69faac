import type { TimelineAction } from '@/core/model/records/social';

export interface FeedWidgetProps {
  /** Its date is already written as it is read today. */
  readonly actions: TimelineAction;
  readonly timelineActionCommonId?: string;
}
