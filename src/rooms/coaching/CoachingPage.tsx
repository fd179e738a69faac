/*
 * Shows the list of people and what the user shares with one of them, together in a wide window
 * and one at a time in a small one. The route params name the pair; without both ids the first
 * pair that the store can show stands in. On a wide screen a chosen row only rewrites the params,
 * and the next render finds the pair from them, while a small one dispatches a navigation instead.
 * The state kept here is a single flag, which decides whether a window that has shrunk shows the
 * person or the list.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDrawerRoute } from '@/common/navigation/navigationService';
import { goToCoachingContentPage } from '@/common/navigation/navigationThunks';
import { useWayBack } from '@/common/navigation/useWayBack';
import { MainScreenHeader } from '@/common/page/MainScreenHeader';
import { EmptyList } from '@/common/page/messages/EmptyList';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { useRefreshes } from '@/common/page/useRefreshes';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { fetchAllCoachingGroups } from '@/core/learner-api/coaching/requests';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { alpha } from '@/design-system/design/colorRules';
import { HandshakeIcon } from '@/design-system/icons/general/HandshakeIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import {
  type CoachingParams,
  getFirstPair,
  getPairKey,
  getPairSide,
  isKnownPair,
  type Pair,
  toPair,
} from './coachingSelectors';
import { PairView } from './PairView';
import { PeopleList } from './PeopleList';
import { PersonHeader } from './PersonHeader';

interface CoachingPageProps {
  readonly params: CoachingParams;
  /** Opened for one person: a small window shows nobody else. */
  readonly isOfPerson?: boolean;
}

/**
 * The user's coaches and learners, and what they have in common with one of them: side by side in a large window, one or
 * the other in a small one. When the window turns, the same person stays, with whatever is open or being written there.
 */
export const CoachingPage = ({ params, isOfPerson = false }: CoachingPageProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isWide = useAppSelector(isDesktop);
  const mainColor = useAppSelector(getMainColor);
  const coaching = useAppSelector((state) => state.coaching);
  // The address holds the choice: a reload shows the same person.
  const named = toPair(params);
  const isNamedKnown = useAppSelector((state) => isKnownPair(state, named));
  // A named pair that the store doesn't know gives undefined, not the first pair, so an outdated
  // link ends in the missing message and not with somebody else.
  const found = named ? (isNamedKnown ? named : undefined) : getFirstPair(coaching);
  // An address may leave out the side. Without one filled in here, no row in PeopleList would
  // count as selected, as each row compares its own side with that of the selection.
  const side = useAppSelector((state) => found && getPairSide(state, found));
  const pair: Pair | undefined = found && { ...found, side };

  /** Whoever was with somebody in a large window still is when it has become small. */
  const [wasWithPerson, setWasWithPerson] = useState(false);
  // Set while rendering, so React renders again at once with the new value. The check of the flag
  // itself is what ends the repetition.
  if (isWide && pair && !wasWithPerson) setWasWithPerson(true);
  const hasPair = isWide || isOfPerson || wasWithPerson;
  const isPairAlone = hasPair && !isWide;
  // A page opened for one person has no list behind it, so there is nothing to close towards.
  const canCloseHere = isPairAlone && !isOfPerson;
  // The flag stays false afterwards, because only a wide window with a pair sets it again.
  const closeHere = (): void => setWasWithPerson(false);
  useWayBack(closeHere, canCloseHere);

  const select = ({ groupId, personId, side: chosenSide }: Pair): void => {
    // setParams merges into the current params, so an activeTab that is already there also holds
    // for the next person.
    if (isWide)
      navigation.setParams({ userGroupId: groupId, targetUserId: personId, side: chosenSide } as never);
    else dispatch(goToCoachingContentPage(groupId, personId, undefined, chosenSide));
  };
  const hasNobody = coaching.coachesGroups.isEmpty() && coaching.learnersGroups.isEmpty();
  // Asks for the groups only while both sides are empty; once one group is in the store, this
  // gives no requests.
  const refreshing = useRefreshes('coachingGroups', '', () => (hasNobody ? [fetchAllCoachingGroups()] : []));
  const renderMissing = () => (
    <EmptyList refreshing={refreshing}>
      <ListMessage Icon={HandshakeIcon} title={t('global-user:track.loadingInacessibleTitle')} />
    </EmptyList>
  );
  // The list and the pair keep their places among the children in both layouts, so React keeps
  // PairView mounted when the window turns. For the same reason a small window hides the list with
  // a style and doesn't remove it: its chosen side and group survive until the person is closed.
  return (
    <View style={[styles.page, isWide && { backgroundColor: alpha(mainColor, 0.06) }]}>
      <MainScreenHeader
        title={t('global-user:header.coaching')}
        showMenuButton={!isPairAlone && isDrawerRoute({ routeName: 'Coaching', navigation })}
        onBackPress={canCloseHere ? closeHere : undefined}
        customRender={isPairAlone ? () => pair && <PersonHeader pair={pair} /> : undefined}
      />
      {hasNobody || (isPairAlone && !pair) ? (
        renderMissing()
      ) : (
        <View style={isWide ? styles.columns : styles.alone}>
          {(isWide || !isOfPerson) && (
            <View style={isWide ? [styles.card, styles.people] : [styles.alone, isPairAlone && styles.away]}>
              <PeopleList selected={isWide ? pair : undefined} onSelect={select} />
            </View>
          )}
          {hasPair && (
            <View style={isWide ? [styles.card, styles.alone] : styles.alone}>
              {pair && <PairView key={getPairKey(pair)} pair={pair} activeTab={params.activeTab} />}
              {named && !pair && renderMissing()}
            </View>
          )}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  columns: {
    flex: 1,
    width: '100%',
    maxWidth: 1280,
    flexDirection: 'row',
    alignSelf: 'center',
    gap: 20,
    padding: 24,
  },
  alone: { flex: 1 },
  away: { display: 'none' },
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Look.color.softLine,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
  },
  people: { width: 360 },
});
