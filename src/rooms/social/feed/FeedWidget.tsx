/*
 * Maps the type of a feed row to the component that draws it, and renders a row through that map.
 * A row passes on just its data and its common id, so the widgets read whatever else they need
 * themselves. To support another type, an entry in the map is enough.
 */
import type { ComponentType } from 'react';
import type { FeedRow } from '@/core/learner-api/feed/selectors';
import type { TimelineAction } from '@/core/model/records/social';
import { ActivityNewBadgeWidget } from './widgets/ActivityNewBadgeWidget';
import { AutoMemorizationSuggestionWidget } from './widgets/AutoMemorizationSuggestionWidget';
import { AutoRankingWidget } from './widgets/AutoRankingWidget';
import { ActivityCapsulePublishedWidget, ActivityShareCapsuleWidget } from './widgets/capsuleWidgets';
import {
  ActivityShareTipsWidget,
  ActivityTipsNewsPublishedWidget,
  ActivityTipsPublishedWidget,
  ActivityTipsQuestionPublishedWidget,
} from './widgets/tipsWidgets';
import type { FeedWidgetProps } from './widgets/types';

/** What draws each kind of item. The kind without one withdraws another item. */
export const ACTIONS_WIDGET_DATA: {
  /**
   * The keys are optional: a misspelt type does not compile, but a type left out does. Whoever
   * reads the map has to expect undefined.
   */
  readonly [Type in TimelineAction['actionType']]?: { readonly Component: ComponentType<FeedWidgetProps> };
} = {
  'auto-ranking': { Component: AutoRankingWidget },
  'activity-share-capsule': { Component: ActivityShareCapsuleWidget },
  'activity-share-tips': { Component: ActivityShareTipsWidget },
  'activity-capsule-published': { Component: ActivityCapsulePublishedWidget },
  'activity-tips-published': { Component: ActivityTipsPublishedWidget },
  'activity-tips-question-published': { Component: ActivityTipsQuestionPublishedWidget },
  'auto-memorization-suggestion': { Component: AutoMemorizationSuggestionWidget },
  'activity-tips-news-published': { Component: ActivityTipsNewsPublishedWidget },
  'activity-new-badge': { Component: ActivityNewBadgeWidget },
};

export const FeedWidget = ({ item }: { readonly item: FeedRow }) => {
  // A row of type 'auto-ranking' gets AutoRankingWidget; a type without an entry gets undefined
  // and is drawn as nothing, though the row stays in the list. The capital letter is needed, since
  // JSX takes a lower-case name for a built-in element.
  const Component = ACTIONS_WIDGET_DATA[item.type]?.Component;
  return Component ? (
    <Component actions={item.data} timelineActionCommonId={item.timelineActionCommonId} />
  ) : null;
};
