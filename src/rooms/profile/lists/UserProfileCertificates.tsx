/*
 * Shows the certificates that a profile has won, in the same grid as the badges.
 */
import { BadgeGrid } from '@/common/people/badges/BadgeGrid';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getProfileCertificates, getWonCertificateRules } from '@/core/model/user/profileSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { MedalIcon } from '@/design-system/icons/general/MedalIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { refreshUserProfileBadges } from '../profileRefreshes';
import { getListTitleKey } from './listTitles';
import { ProfileListPage } from './ProfileListPage';
import { useProfileList } from './useProfileList';

export default function UserProfileCertificates() {
  const t = useTranslate();
  // Shares its refresh with the badges page, so a change to that request reaches both lists; the
  // selectors tell the two kinds apart.
  const { profileId, isOwn, refreshing } = useProfileList(refreshUserProfileBadges);
  const isLarge = useAppSelector(isLargeScreen);
  // Only rules already won are read, for the owner as for others. `isOwn` therefore changes the
  // title and what the grid is told, not which certificates are listed.
  const rules = useAppSelector((state) => getWonCertificateRules(state, profileId));
  const certificates = useAppSelector((state) => getProfileCertificates(state, profileId));
  return (
    <ProfileListPage
      title={t(getListTitleKey('certificates', isOwn))}
      Icon={MedalIcon}
      isEmpty={!rules.length}
      emptyTextKey="menu-bar.badge.no-badges"
      refreshing={refreshing}
    >
      <BadgeGrid badgeRules={rules} badges={certificates} isOwn={isOwn} columns={isLarge ? 3 : 2} />
    </ProfileListPage>
  );
}
