/*
 * Shows the certificates that a profile has won, as a grid inside the shared list page. The
 * refresh passed to useProfileList is the one for badges, and two selectors then read the
 * certificates and their rules from the store for the same profile id.
 */
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { MedalIcon } from '@/design-system/icons/general/MedalIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { useAppSelector } from '@/store/hooks';
import { BadgeGrid } from '../badges/BadgeGrid';
import { refreshUserProfileBadges } from '../profileRefreshes';
import { getProfileCertificates, getWonCertificateRules } from '../profileSelectors';
import { getListTitleKey } from './listTitles';
import { ProfileListPage } from './ProfileListPage';
import { useProfileList } from './useProfileList';

export default function UserProfileCertificates() {
  const t = useTranslate();
  const { profileId, isOwn, isLoading } = useProfileList(refreshUserProfileBadges);
  const isLarge = useAppSelector(isLargeScreen);
  // The rules, not the certificates, decide whether the page counts as empty; the certificates
  // only go along to the grid.
  const rules = useAppSelector((state) => getWonCertificateRules(state, profileId));
  const certificates = useAppSelector((state) => getProfileCertificates(state, profileId));
  return (
    <ProfileListPage
      title={t(getListTitleKey('certificates', isOwn))}
      Icon={MedalIcon}
      isEmpty={!rules.length}
      emptyTextKey="menu-bar.badge.no-badges"
      isLoading={isLoading}
    >
      <BadgeGrid badgeRules={rules} badges={certificates} columns={isLarge ? 3 : 2} />
    </ProfileListPage>
  );
}
