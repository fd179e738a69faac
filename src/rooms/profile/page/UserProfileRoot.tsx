/*
 * Turns the route's parameters into a profile key, then shows that profile's header, information
 * and one of two tabs. Opening it starts the refreshes through `useProfileOpening`, while
 * everything drawn is read from the store, so parts that are already there can be shown during
 * loading. The states exclude each other in order: refused, failed without a known profile, and
 * shown, where the tab area decides for itself between loader, failure and content. On the own
 * profile, unseen badges are also marked as read.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isDrawerRoute } from '@/common/navigation/navigationService';
import type { ParamsOf } from '@/common/navigation/screenParams';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { PageHeader } from '@/common/page/PageHeader';
import { startIntrospectionActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { markBadgeAsRead } from '@/core/learner-api/badges/requests';
import { getOwnBadgesNotAknowledged } from '@/core/model/user/ownBadges';
import { getProfileData, getRightProfileId, hasProfilePart } from '@/core/model/user/profileSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { LockSimpleIcon } from '@/design-system/icons/general/LockSimpleIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { USER_PROFILE_TABS, type UserProfileTab } from '../stats/profileStats';
import { ContentTab } from './ContentTab';
import { ProfileInformation } from './ProfileInformation';
import { ProfileTabHeader } from './ProfileTabHeader';
import { ProgressTab } from './ProgressTab';
import { TabLoader } from './TabLoader';
import { useProfileOpening } from './useProfileOpening';

/** Whoever looks at the own profile has seen the badges on it. */
const BadgesToSee = () => {
  const dispatch = useAppDispatch();
  const unseen = useAppSelector(getOwnBadgesNotAknowledged);
  // Sends one request for each unseen badge, and runs again when the selector returns another
  // list, so badges that arrive while the profile is open are covered too.
  useEffect(() => {
    for (const { _id } of unseen) dispatch(markBadgeAsRead(_id));
  }, [dispatch, unseen]);
  // Draws nothing; as a component of its own it can be mounted for the own profile alone, which a
  // hook could not be.
  return null;
};

interface UserProfileProps {
  /**
   * Either 'me' or the id of somebody else; selectors and refreshes both work with this key.
   */
  readonly profileKey: string;
  readonly initialTab?: UserProfileTab;
  readonly isFirst: boolean;
}

const UserProfile = ({ profileKey, initialTab, isFirst }: UserProfileProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const profile = useAppSelector((state) => getProfileData(state, profileKey));
  const { isLoading, isRefused, isOffline, isGone, retry } = useProfileOpening(profileKey);
  // The tab the route asked for last, kept apart from the selected one so that a new request can
  // be told from an old one.
  const [askedTab, setAskedTab] = useState(initialTab);
  const [selectedTab, setSelectedTab] = useState<UserProfileTab>(initialTab ?? USER_PROFILE_TABS.PROGRESS);
  // Follows a new route parameter during rendering, without first drawing the old tab. Opened with
  // tab A, the reader may press B: `initialTab` still equals `askedTab`, so B stays. Only when the
  // route then asks for another tab is the selection replaced. Without updating `askedTab` the
  // condition would stay true and the component would render endlessly.
  if (initialTab && initialTab !== askedTab) {
    setAskedTab(initialTab);
    setSelectedTab(initialTab);
  }
  const isProgress = selectedTab === USER_PROFILE_TABS.PROGRESS;
  // The parts looked for depend on the selected tab, so switching tabs can lead from content to a
  // loader or a failure without a new request.
  const hasStats = useAppSelector((state) =>
    hasProfilePart(state, profileKey, isProgress ? 'progressStats' : 'contentStats'),
  );
  const hasList = useAppSelector((state) =>
    hasProfilePart(state, profileKey, isProgress ? 'badges' : 'lessons'),
  );
  const isOwn = profileKey === 'me';
  const isKnown = Boolean(profile?._id);
  // A profile that is already known stays on screen when a refresh fails; a refusal hides it even
  // then.
  const isShown = !isRefused && (isKnown || isLoading);

  // The order matters. While loading, the loader gives way as soon as the figures and the profile
  // are there, without waiting for the remaining parts. After that, the whole tab fails only if
  // both figures and list are missing, or the profile itself. If just the list came, the tab is
  // drawn and the failure takes the place of the figures alone.
  const renderTab = () => {
    if (isLoading && !(hasStats && isKnown)) return <TabLoader tab={selectedTab} />;
    const failure = <LoadFailure isOffline={isOffline} onRetry={retry} />;
    if (!(hasStats || hasList) || !profile?._id) return failure;
    const Tab = isProgress ? ProgressTab : ContentTab;
    return (
      <Tab profileId={profile._id} statsFailure={!hasStats && failure} isOwn={isOwn} isLarge={isLarge} />
    );
  };

  const renderContent = () => {
    // Has to come first: `isShown` is false for a refusal as well, and the next branch would offer
    // a general failure instead. A profile that is gone (status 404) is not counted as refused by
    // the hook and so reaches that next branch, which passes it on through `isGone`.
    if (isRefused)
      return (
        <ListMessage
          Icon={LockSimpleIcon}
          title={t('global-user:userProfile.noAccess.title')}
          text={t('global-user:userProfile.noAccess.text')}
        />
      );
    if (!isShown) return <LoadFailure isOffline={isOffline} isRefused={isGone} onRetry={retry} />;
    return (
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={isLarge ? styles.largeContent : styles.content}
      >
        <ProfileInformation profile={profile} isOwn={isOwn} isLarge={isLarge} />
        <View style={isLarge ? styles.card : styles.content}>
          <ProfileTabHeader selectedTab={selectedTab} onTabPress={setSelectedTab} isLarge={isLarge} />
          <View style={[styles.tab, isLarge && styles.largeTab]}>{renderTab()}</View>
        </View>
      </ScrollView>
    );
  };
  return (
    <View style={styles.page}>
      {isOwn && <BadgesToSee />}
      <PageHeader
        showMenuButton={isFirst}
        invertedColors={!isLarge && isShown}
        style={!isLarge && isShown && styles.flatHeader}
      />
      <DesktopLayout isDesktopScreen={isLarge}>{renderContent()}</DesktopLayout>
    </View>
  );
};

/** Somebody's profile: the reader's own, or a colleague's. */
export default function UserProfileRoot() {
  const navigation = useNavigation();
  // The route may have been opened without parameters; the selector then gets an undefined id to
  // choose the key from.
  const { profileId, initialTab } = (useRoute().params ?? {}) as ParamsOf<'UserProfile'>;
  const profileKey = useAppSelector((state) => getRightProfileId(state, profileId));
  useScreenActivity(startIntrospectionActivity, profileKey !== 'me');
  // The key remounts everything when another profile is opened, so the selected tab and the hook's
  // failure status do not carry over from one person to the next. The requested tab is matched
  // against the known values; an unknown one becomes undefined, and the progress tab opens.
  return (
    <UserProfile
      key={profileKey}
      profileKey={profileKey}
      initialTab={Object.values(USER_PROFILE_TABS).find((tab) => tab === initialTab)}
      isFirst={isDrawerRoute({ routeName: 'UserProfile', navigation })}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  flatHeader: { boxShadow: 'none', elevation: 0 },
  content: { flexGrow: 1 },
  largeContent: { gap: 20, paddingVertical: 30, paddingHorizontal: 4 },
  card: {
    overflow: 'hidden',
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  tab: {
    flexGrow: 1,
    minHeight: 320,
    paddingVertical: 20,
    paddingHorizontal: 16,
    backgroundColor: Look.color.page,
  },
  largeTab: { padding: 24 },
});
