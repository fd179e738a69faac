/*
 * Shows the leading entries of a ranking carried by a feed item, with comments below. The entries
 * are read from `actions`, cut to three and ranked by their position; avatars from the store turn
 * each score into a level. With no entries the card is not rendered at all, comments included.
 */
import { View } from 'react-native';
import { RankingItem } from '@/common/people/ranking/RankingItem';
import { areProfilePagesEnabled, getDesign } from '@/core/context/design/designSelectors';
import { getRankingFromActions } from '@/core/learner-api/feed/selectors';
import { getAvatarLevelForPoints } from '@/core/model/user/avatars';
import { getUserId } from '@/core/model/user/users';
import { useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { ItemComments } from './ItemComments';
import type { FeedWidgetProps } from './types';
import { WidgetsWrapper } from './WidgetsWrapper';

const SHOWN = 3;

/** The three best, in the order in which the service names them. */
export const AutoRankingWidget = ({ actions, timelineActionCommonId }: FeedWidgetProps) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const userId = useAppSelector(getUserId);
  const avatars = useAppSelector((state) => state.avatars.avatars);
  const canOpenProfiles = useAppSelector(areProfilePagesEnabled);
  // A missing ranking or score map becomes an empty list. `slice` keeps the order received and
  // copies, so the source list is not changed; five entries give ranks 1, 2 and 3, two entries
  // give 1 and 2.
  const entries = getRankingFromActions(actions)?.scoreMap?.slice(0, SHOWN) ?? [];
  // Has to stay below the hooks, which React needs in the same order on each render.
  if (!entries.length) return null;
  return (
    <WidgetsWrapper
      title={t('global-user:timelineWidgets.auto-ranking.title')}
      date={actions.createdAt}
      isTitleStrong
      footer={<ItemComments timelineActionCommonId={timelineActionCommonId} />}
    >
      <View>
        {entries.map((entry, index) => {
          const level = getAvatarLevelForPoints(avatars, entry.score);
          return (
            <RankingItem
              key={entry._userId}
              // It names one level, however high.
              note={`${t('global-user:level', { count: 1 })} ${level}`}
              entry={entry}
              rank={index + 1}
              isCurrentUser={entry._userId === userId}
              disabled={!canOpenProfiles}
              design={design}
            />
          );
        })}
      </View>
    </WidgetsWrapper>
  );
};
