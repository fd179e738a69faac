/*
 * Puts the two rankings, by group and by lesson, as tabs on one page.
 */
import { RANKINGS_TABS_ROUTES } from '@/common/navigation/routes';
import { TabbedPage } from '@/common/page/tabs/TabbedPage';
import { startSocialActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import { useTranslate } from '@/i18n/useTranslate';
import { RankingByGroupRoot } from './RankingByGroupRoot';
import { RankingByLessonRoot } from './RankingByLessonRoot';

/**
 * Kept outside the component, so the page gets the same array on every render.
 */
const tabs = [
  {
    route: RANKINGS_TABS_ROUTES.ByGroup,
    titleKey: 'global-user:ranking.RankingByGroup',
    component: RankingByGroupRoot,
  },
  {
    route: RANKINGS_TABS_ROUTES.ByCapsule,
    titleKey: 'global-user:ranking.RankingByCapsule',
    component: RankingByLessonRoot,
  },
] as const;

/** Who has most points, in a group or in a lesson. */
export default function RankingTabNavigator() {
  const t = useTranslate();
  // Called for the page as a whole, since neither of the two boards reports an activity itself.
  useScreenActivity(startSocialActivity);
  return <TabbedPage routeName="Rankings" title={t('global-user:header.rankings')} tabs={tabs} />;
}
