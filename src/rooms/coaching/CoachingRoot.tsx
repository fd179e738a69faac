import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDrawerRoute } from '@/common/navigation/navigationService';
import { goToCoachingContentPage, goToDefaultHomeRoute } from '@/common/navigation/navigationThunks';
import { MainScreenHeader } from '@/common/page/MainScreenHeader';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { startTeachingActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import { isDesktop } from '@/core/context/appContextSelectors';
import { coachingEnabled, getMainColor } from '@/core/context/design/designSelectors';
import { refreshDiscussionWatchers } from '@/core/learner-api/discussions/watchers';
import { hasCoachingGroups } from '@/core/model/user/managedGroups';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { alpha } from '@/design-system/design/colorRules';
import { HandshakeIcon } from '@/design-system/icons/general/HandshakeIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { type CoachingParams, getPairKey, isKnownPair, type Pair, toPair } from './coachingSelectors';
import { PairView } from './PairView';
import { PeopleList } from './PeopleList';

interface CoachingRootProps {
  readonly route: { readonly params?: CoachingParams };
}

const getFirstPair = (coaching: AppState['coaching']): Pair | undefined => {
  const group = coaching.coachesGroups.first() ?? coaching.learnersGroups.first();
  const personId = group?.userList?.find((id) => coaching.userData.has(id));
  return group && personId ? { groupId: group._id, personId } : undefined;
};

/** The user's coaches and learners; beside them, in a large window, what they have in common with one of them. */
export default function CoachingRoot({ route: { params = {} } }: CoachingRootProps) {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isWide = useAppSelector(isDesktop);
  const mainColor = useAppSelector(getMainColor);
  const isEnabled = useAppSelector(coachingEnabled);
  // Right after a sign-in nobody knows yet what the organisation offers.
  const isForbidden = useAppSelector((state) => !state.memberDesign.allDesigns.isEmpty()) && !isEnabled;
  const hasGroups = useAppSelector(hasCoachingGroups);
  const coaching = useAppSelector((state) => state.coaching);
  const { activeTab } = params;
  const named = toPair(params);
  const isNamedKnown = useAppSelector((state) => isKnownPair(state, named));
  const getNamed = (): Pair | undefined => (isNamedKnown ? named : undefined);
  // The address holds the choice: a reload shows the same person.
  const chosen = named ? getNamed() : getFirstPair(coaching);

  useScreenActivity(startTeachingActivity, !isEnabled);
  useEffect(() => {
    if (isEnabled) dispatch(refreshDiscussionWatchers()).subscribe({ error: captureException });
    else if (isForbidden) dispatch(goToDefaultHomeRoute());
  }, [dispatch, isEnabled, isForbidden]);

  const select = ({ groupId, personId, side }: Pair): void => {
    if (isWide)
      navigation.setParams({
        userGroupId: groupId,
        targetUserId: personId,
        side,
        activeTab: undefined,
      } as never);
    else dispatch(goToCoachingContentPage(groupId, personId, undefined, side));
  };
  const renderContent = () => {
    if (!hasGroups)
      return coaching.status === 'loading' ? (
        <ActivityIndicator size="large" color={mainColor} style={styles.message} />
      ) : (
        <ListMessage Icon={HandshakeIcon} title={t('global-user:track.loadingInacessibleTitle')} />
      );
    if (!isWide) return <PeopleList onSelect={select} />;
    return (
      <View style={styles.columns}>
        <View style={[styles.card, styles.people]}>
          <PeopleList selected={chosen} onSelect={select} />
        </View>
        <View style={[styles.card, styles.pair]}>
          {chosen && <PairView key={getPairKey(chosen)} pair={chosen} activeTab={activeTab} />}
        </View>
      </View>
    );
  };
  if (isForbidden) return null;
  return (
    <View style={[styles.page, isWide && { backgroundColor: alpha(mainColor, 0.06) }]}>
      <MainScreenHeader
        title={t('global-user:header.coaching')}
        showMenuButton={isDrawerRoute({ routeName: 'Coaching', navigation })}
      />
      {renderContent()}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  message: { flex: 1 },
  columns: {
    flex: 1,
    width: '100%',
    maxWidth: 1280,
    flexDirection: 'row',
    alignSelf: 'center',
    gap: 20,
    padding: 24,
  },
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Look.color.softLine,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
  },
  people: { width: 360 },
  pair: { flex: 1 },
});
