import { LessonHorizontalCardItem } from '@/common/cards/lessons/LessonHorizontalCardItem';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getLessonFromAction } from '@/core/learner-api/feed/selectors';
import type { Lesson } from '@/core/model/records/lessons';
import { useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import type { FeedWidgetProps } from './types';
import { WidgetsWrapper, type WidgetsWrapperProps } from './WidgetsWrapper';

interface CapsuleCommonWidgetProps extends WidgetsWrapperProps {
  readonly lesson: Lesson;
}

const CapsuleCommonWidget = ({ lesson, ...frame }: CapsuleCommonWidgetProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  const Item = isLarge ? LessonHorizontalCardItem : LessonListItem;
  return (
    <WidgetsWrapper {...frame}>
      <Item lesson={lesson} />
    </WidgetsWrapper>
  );
};

/** A lesson that only opens inside a track has its place there. */
export const ActivityCapsulePublishedWidget = ({ actions, timelineActionCommonId }: FeedWidgetProps) => {
  const t = useTranslate();
  const lesson = useAppSelector((state) => getLessonFromAction(state, actions));
  if (!lesson || lesson.onlyAvailableInTracks) return null;
  return (
    <CapsuleCommonWidget
      lesson={lesson}
      title={t('global-user:timelineWidgets.activity-capsule-published.title')}
      date={actions.createdAt}
      timelineActionCommonId={timelineActionCommonId}
    />
  );
};

export const ActivityShareCapsuleWidget = ({ actions }: FeedWidgetProps) => {
  const t = useTranslate();
  const lesson = useAppSelector((state) => getLessonFromAction(state, actions));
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
