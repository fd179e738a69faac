/*
 * Turns two kinds of feed item into lesson cards: a published lesson and a shared one. Both
 * resolve the lesson from the item's `actions` through the store, render nothing if a needed part
 * is missing, and hand the rest to a common widget. That widget picks the layout by screen size
 * and passes the frame's properties on to the wrapper. The published card carries comments; the
 * shared one names the sharer instead.
 */
import { StyleSheet, Text, View } from 'react-native';
import { LessonHorizontalCardItem } from '@/common/cards/lessons/LessonHorizontalCardItem';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getLessonFromAction } from '@/core/learner-api/feed/selectors';
import type { Lesson } from '@/core/model/records/lessons';
import { getLessonTrackTitle } from '@/core/model/track/learnerTracks';
import { getEnabledTracks } from '@/core/model/track/rules';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { ItemComments } from './ItemComments';
import { LessonOpinion } from './LessonOpinion';
import type { FeedWidgetProps } from './types';
import { WidgetsWrapper, type WidgetsWrapperProps } from './WidgetsWrapper';

/**
 * Accepts the wrapper's properties as well, so a caller can set title, subtitle, date or footer
 * here.
 */
interface CapsuleCommonWidgetProps extends WidgetsWrapperProps {
  readonly lesson: Lesson;
}

/**
 * `frame` is everything but the lesson. Neither caller below gives an `onPress`, so the body is
 * not wrapped in a button.
 */
const CapsuleCommonWidget = ({ lesson, ...frame }: CapsuleCommonWidgetProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  // Looked up among the enabled tracks; without a title the line above the lesson is left out.
  const trackTitle = useAppSelector((state) => getLessonTrackTitle(getEnabledTracks(state), lesson));
  return (
    <WidgetsWrapper {...frame}>
      <View style={isLarge && styles.spaced}>
        {trackTitle && (
          <Text numberOfLines={1} style={styles.track}>
            {trackTitle}
          </Text>
        )}
        {isLarge ? (
          // Its own lines say what others think of the lesson.
          <LessonHorizontalCardItem lesson={lesson} />
        ) : (
          <>
            <LessonListItem lesson={lesson} />
            <LessonOpinion lesson={lesson} />
          </>
        )}
      </View>
    </WidgetsWrapper>
  );
};

/** A lesson that only opens inside a track has its place there. */
export const ActivityCapsulePublishedWidget = ({ actions, timelineActionCommonId }: FeedWidgetProps) => {
  const t = useTranslate();
  const lesson = useAppSelector((state) => getLessonFromAction(state, actions));
  // Comes after the hooks, and drops the comments together with the card.
  if (!lesson || lesson.onlyAvailableInTracks) return null;
  return (
    <CapsuleCommonWidget
      lesson={lesson}
      title={t('global-user:timelineWidgets.activity-capsule-published.title')}
      date={actions.createdAt}
      footer={<ItemComments timelineActionCommonId={timelineActionCommonId} />}
    />
  );
};

export const ActivityShareCapsuleWidget = ({ actions }: FeedWidgetProps) => {
  const t = useTranslate();
  const lesson = useAppSelector((state) => getLessonFromAction(state, actions));
  // Needed as much as the lesson: the subtitle is built from `sharer.alias`, so without a sharer
  // there is no card.
  const sharer = actions.data?.sourceUser;
  if (!lesson || !sharer) return null;
  return (
    <CapsuleCommonWidget
      lesson={lesson}
      title={t('global-user:timelineWidgets.activity-capsule-shared.title')}
      subtitle={t('global-user:timelineWidgets.activity-capsule-shared.subtitle', {
        shareName: sharer.alias,
      })}
      date={actions.createdAt}
    />
  );
};

/**
 * `spaced` is applied on large screens alone, between the track title and the card.
 */
const styles = StyleSheet.create({
  spaced: { gap: 8 },
  track: { ...Look.type.hint, color: Look.color.hint },
});
