/*
 * Shows a profile's badges, certificates left out, in a grid. `useProfileList` settles whose
 * profile it is and refreshes it; the rules and the badges are then read for that profile and meet
 * in `BadgeGrid`.
 */
import { BadgeGrid } from '@/common/people/badges/BadgeGrid';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import {
  getProfileBadgeRulesWithoutCertificates,
  getProfileBadgesWithoutCertificates,
} from '@/core/model/user/profileSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { MedalIcon } from '@/design-system/icons/general/MedalIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { refreshUserProfileBadges } from '../profileRefreshes';
import { getListTitleKey } from './listTitles';
import { ProfileListPage } from './ProfileListPage';
import { useProfileList } from './useProfileList';

/** Its owner sees what is still to be won as well. */
export default function UserProfileBadges() {
  const t = useTranslate();
  const { profileId, isOwn, refreshing } = useProfileList(refreshUserProfileBadges);
  const isLarge = useAppSelector(isLargeScreen);
  // The last argument is true on somebody else's profile, where only won badges are to be seen.
  const rules = useAppSelector((state) => getProfileBadgeRulesWithoutCertificates(state, profileId, !isOwn));
  const badges = useAppSelector((state) => getProfileBadgesWithoutCertificates(state, profileId));
  // Emptiness goes by the rules, not by the badges: an owner who has won nothing still gets the
  // grid.
  return (
    <ProfileListPage
      title={t(getListTitleKey('badges', isOwn))}
      Icon={MedalIcon}
      isEmpty={!rules.length}
      emptyTextKey="menu-bar.badge.no-badges"
      refreshing={refreshing}
    >
      <BadgeGrid badgeRules={rules} badges={badges} isOwn={isOwn} columns={isLarge ? 3 : 2} />
    </ProfileListPage>
  );
}
