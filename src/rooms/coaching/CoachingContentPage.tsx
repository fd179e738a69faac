import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainScreenHeader } from '@/common/page/MainScreenHeader';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { startTeachingActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import { isDesktop } from '@/core/context/appContextSelectors';
import { coachingEnabled, getMainColor } from '@/core/context/design/designSelectors';
import { getUserName } from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Tag } from '@/design-system/earlier/Tag';
import { HandshakeIcon } from '@/design-system/icons/general/HandshakeIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import {
  COACHING_TABS,
  type CoachingParams,
  getCoachingGroup,
  getCoachingPerson,
  getPairKey,
  isCoachOfUser,
  isKnownPair,
  type Pair,
  toPair,
} from './coachingSelectors';
import { fetchUserMilestones } from './milestoneRequests';
import { PairView } from './PairView';

const PersonHeader = ({ pair }: { readonly pair: Pair }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor) ?? Look.color.text;
  const person = useAppSelector((state) => getCoachingPerson(state, pair.personId));
  const group = useAppSelector((state) => getCoachingGroup(state, pair.groupId));
  const isCoach = useAppSelector((state) => isCoachOfUser(state, pair));
  if (!person) return null;
  return (
    <View style={styles.person}>
      <ProfilePictureButton profile={person} size={36} fallbackToAvatar disableAccessibility />
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <Body role="heading" {...{ 'aria-level': 2 }} type="bold-1" numberOfLines={1} style={styles.name}>
            {getUserName(person) ?? person.alias}
          </Body>
          {isCoach && (
            <Tag size="small" variant="secondary" color={mainColor}>
              {t('global-user:coaching.tag.coach')}
            </Tag>
          )}
        </View>
        <Body type="regular-3" numberOfLines={1} color={Tokens.color.text.neutral.secondary}>
          {group?.title}
        </Body>
      </View>
    </View>
  );
};

interface CoachingContentPageProps {
  readonly route: { readonly params?: CoachingParams };
}

/** What the user has in common with one person, on a small screen. */
export default function CoachingContentPage({ route: { params = {} } }: CoachingContentPageProps) {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isWide = useAppSelector(isDesktop);
  const isEnabled = useAppSelector(coachingEnabled);
  const { activeTab } = params;
  const pair = toPair(params);
  const isKnown = useAppSelector((state) => isKnownPair(state, pair));
  const mainColor = useAppSelector(getMainColor);
  const isLoading = useAppSelector(({ coaching }) => coaching.status === 'loading');
  // A large window shows the list as well.
  const belongsBesideList = isEnabled && (isWide || !pair);

  useScreenActivity(startTeachingActivity, !isEnabled);
  const { userGroupId, targetUserId } = params;
  const isListOpen = useEffectEvent(() => activeTab === COACHING_TABS.MILESTONES);
  useEffect(() => {
    if (!userGroupId || !targetUserId || isListOpen()) return undefined;
    // Whoever comes by a notification has no list behind them that knew how many milestones wait.
    const request = fetchUserMilestones({ groupId: userGroupId, personId: targetUserId });
    const fetching = dispatch(request).subscribe({ error: () => {} });
    return () => fetching.unsubscribe();
  }, [dispatch, userGroupId, targetUserId]);
  useEffect(() => {
    if (!belongsBesideList) return;
    const { routes, index } = navigation.getState() ?? { routes: [], index: 0 };
    // Whoever came from the list finds it where it was, and not a second time above itself.
    const move = routes[index - 1]?.name === 'Coaching' ? StackActions.popTo : StackActions.replace;
    navigation.dispatch(move('Coaching', params));
  }, [belongsBesideList, navigation, params]);

  return (
    <View style={styles.page}>
      <MainScreenHeader customRender={() => isKnown && pair && <PersonHeader pair={pair} />} />
      {pair && isKnown && !belongsBesideList && (
        <PairView key={getPairKey(pair)} pair={pair} activeTab={activeTab} />
      )}
      {!isKnown &&
        (isLoading ? (
          <ActivityIndicator size="large" color={mainColor} style={styles.message} />
        ) : (
          <ListMessage Icon={HandshakeIcon} title={t('global-user:track.loadingInacessibleTitle')} />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  message: { flex: 1 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, paddingEnd: 12 },
  texts: { flex: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
});
