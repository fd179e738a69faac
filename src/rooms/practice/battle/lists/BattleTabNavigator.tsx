/*
 * Puts the user's battles on three tabs that share one view and differ in the selector and in the
 * words for an empty list. Opening the page asks for a refresh of the battles, while the tabs read
 * from the store. Nothing is handed from the request to the lists directly.
 */
import { BATTLE_LIST_TABS_ROUTES as TABS } from '@/common/navigation/routes';
import { PageRefreshing } from '@/common/page/messages/EmptyList';
import { TabbedPage } from '@/common/page/tabs/TabbedPage';
import { useRefreshes } from '@/common/page/useRefreshes';
import { fetchBattles } from '@/core/learner-api/battles/requests';
import {
  getAllAwaitingOpponentBattles,
  getAllConcludedBattles,
  getAllUserUncompletedBattles,
} from '@/core/model/battle/rules';
import { getUserId } from '@/core/model/user/users';
import { useAppSelector } from '@/core/store/hooks';
import { FlagCheckeredIcon } from '@/design-system/icons/general/FlagCheckeredIcon';
import { HourglassMediumIcon } from '@/design-system/icons/general/HourglassMediumIcon';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { BattleListView } from './BattleListView';

/**
 * Battles in which the user's own part is still open. The selector needs the user id to tell the
 * two sides apart.
 */
const BattleListInProgress = () => {
  const userId = useAppSelector(getUserId);
  const battles = useAppSelector((state) => getAllUserUncompletedBattles(state, userId));
  return <BattleListView battles={battles} placeholder="inProgressPlaceholder" />;
};

/**
 * Concluded is the same for both players, so this selector works without a user id.
 */
const BattleListAchieved = () => (
  <BattleListView battles={useAppSelector(getAllConcludedBattles)} placeholder="achievedPlaceholder" />
);

/**
 * The counterpart of the first list: here it is the opponent's part that is open.
 */
const BattleListWaiting = () => {
  const userId = useAppSelector(getUserId);
  const battles = useAppSelector((state) => getAllAwaitingOpponentBattles(state, userId));
  return <BattleListView battles={battles} placeholder="awaitingPlaceholder" />;
};

/**
 * Kept outside the component so that the array and its components stay the same between renders. A
 * component created during a render would be a new type each time, and React would mount its tab
 * afresh.
 */
const tabs = [
  {
    route: TABS.InProgress,
    titleKey: 'global-user:battleMenu.inProgress',
    Icon: TvlBattleIcon,
    component: BattleListInProgress,
  },
  {
    route: TABS.Achieved,
    titleKey: 'global-user:battleMenu.completed',
    Icon: FlagCheckeredIcon,
    component: BattleListAchieved,
  },
  {
    route: TABS.Waiting,
    titleKey: 'global-user:battleMenu.waiting',
    Icon: HourglassMediumIcon,
    component: BattleListWaiting,
  },
] as const;

/** All battles of the user: to play, finished, and those where the opponent has not played. */
export default function BattleTabNavigator() {
  // The refreshing state goes to the page messages through PageRefreshing, so the three lists need
  // no prop for it.
  const t = useTranslate();
  // Without a line the known ones are shown.
  const refreshing = useRefreshes('battles', '', () => [fetchBattles()]);
  return (
    <PageRefreshing value={refreshing}>
      <TabbedPage routeName="BattleList" title={t('global-user:header.battles')} tabs={tabs} />
    </PageRefreshing>
  );
}
