/*
 * Lists the people of one coaching group and lets the user switch between sides and groups. The
 * side and group on show are worked out at each render from the user's choice and from what the
 * store holds, so a choice that has vanished falls back by itself. A selection from outside
 * overrides that choice once, when it changes; after that the user can browse freely. A pressed
 * row hands its pair, side included, to the caller.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { Chooser } from '@/common/page/choosers/Chooser';
import { PillTabs } from '@/common/page/tabs/PillTabs';
import { useRefreshes } from '@/common/page/useRefreshes';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { useFocusedDiscussionRoom } from '@/rooms/social/discussions/useDiscussionRoom';
import { type CoachingSide, getCoachingContext, getPairKey, type Pair } from './coachingSelectors';
import { fetchMilestonesByUserGroup } from './milestoneRequests';
import { PersonRow } from './PersonRow';

/**
 * The order of the keys is the order of the tabs, and it makes coaches the first side shown.
 */
const SIDES = { coaches: 'coachesGroups', learners: 'learnersGroups' } as const;

const TITLES = {
  coaches: 'global-user:coaching.tabs.myCoaches',
  learners: 'global-user:coaching.tabs.myLearners',
} as const;

interface PeopleListProps {
  /** Whom the screen shows at the moment, where there is room for both. */
  readonly selected?: Pair;
  readonly onSelect: (pair: Pair) => void;
}

const NOBODY: readonly Id[] = [];

/** The user's coaches and learners, one group at a time. */
export const PeopleList = ({ selected, onSelect }: PeopleListProps) => {
  const t = useTranslate();
  const coaching = useAppSelector((state) => state.coaching);
  // Sides without groups drop out. With learners only, this is ['learners'], and a heading takes
  // the place of the tabs.
  const sides = (Object.keys(SIDES) as CoachingSide[]).filter((side) => !coaching[SIDES[side]].isEmpty());
  const [chosenSide, setChosenSide] = useState<CoachingSide>();
  const [chosenGroupId, setChosenGroupId] = useState<Id>();
  // The key of the selection that the list last turned to. Without it each render would jump back
  // to the selected person, and no other group could be opened.
  const [followed, setFollowed] = useState('');
  const selectedKey = selected ? getPairKey(selected) : '';
  if (selected && selectedKey !== followed) {
    // A notification shows somebody else beside the list: it turns to where that person is.
    setFollowed(selectedKey);
    setChosenSide(selected.side);
    setChosenGroupId(selected.groupId);
  }

  // A chosen side counts only while it still has groups. With no groups at all, 'coaches' keeps
  // the lookups below valid.
  const side = chosenSide && sides.includes(chosenSide) ? chosenSide : (sides[0] ?? 'coaches');
  const groups = coaching[SIDES[side]];
  // A group chosen on one side stays chosen on the other if it is there too; otherwise the first
  // group of that side shows.
  const group = groups.get(chosenGroupId ?? '') ?? groups.first();
  const groupId = group?._id;

  useFocusedDiscussionRoom(groupId ? { context: getCoachingContext(groupId) } : undefined);
  // Only the counts depend on it.
  useRefreshes('milestones', groupId ?? '', () => (groupId ? [fetchMilestonesByUserGroup(groupId)] : []));

  // The key changes with side and group, so the list is mounted anew and starts at its top.
  return (
    <FlatList
      key={`${side} ${groupId}`}
      data={group?.userList ?? NOBODY}
      keyExtractor={(id) => id}
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <View style={styles.head}>
          {sides.length === 1 && (
            <Text role="heading" aria-level={2} style={styles.side}>
              {t(TITLES[side])}
            </Text>
          )}
          {sides.length > 1 && (
            <PillTabs
              tabs={sides.map((key) => ({ key, title: t(TITLES[key]) }))}
              activeKey={side}
              onChange={(key) => setChosenSide(key as CoachingSide)}
            />
          )}
          {group && (
            <Chooser
              items={[...groups.values()]}
              selectedId={groupId}
              placeholder={t('global-user:coaching.bottomSheet.title')}
              onChoose={setChosenGroupId}
            />
          )}
        </View>
      }
      renderItem={({ item: personId }) => {
        // An id without user data gets no row. getFirstPair passes over such people too, so the
        // page doesn't open with somebody who is missing here.
        const person = coaching.userData.get(personId);
        if (!person || !groupId) return null;
        const pair = { groupId, personId, side };
        return (
          <PersonRow
            pair={pair}
            person={person}
            isSelected={
              selected?.groupId === groupId && selected.personId === personId && selected.side === side
            }
            onPress={() => onSelect(pair)}
          />
        );
      }}
    />
  );
};

const styles = StyleSheet.create({
  list: { gap: 4, padding: 16, paddingBottom: 32 },
  head: { gap: 12, marginBottom: 8 },
  side: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
});
