/*
 * Lists the user's groups as a radio group and writes the chosen one into the feed filter of the
 * store. The store is the only place that knows the active group: a press dispatches updateFilter,
 * the selector then yields the new id, and the rows redraw from it. Only the search text is local
 * state, and it narrows the rows without touching the filter. Each row gets its active flag and
 * press handler from the chooser and reads colours and the main feed setting itself.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { GROUP_FILTER } from '@/common/people/groups/GroupChooserButton';
import { GroupNewsDot } from '@/common/people/groups/GroupNewsDot';
import { getFilters } from '@/core/context/appContextSelectors';
import { filterGroupsByNameSearch, getFluxUserGroups } from '@/core/context/configuration/groups';
import { isMasterFeedEnabled } from '@/core/context/configuration/socialLearning';
import { getDesign } from '@/core/context/design/designSelectors';
import { updateFilter } from '@/core/context/filterActions';
import { FILTER_KEYS } from '@/core/learner-api/lists/filterKeys';
import { MAIN_FEED_ID } from '@/core/model/feed/feedItems';
import type { UserGroup } from '@/core/model/records/organisation';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * The search field appears only above this number: 8 groups show none, 9 groups do.
 */
const GROUPS_WITHOUT_SEARCH = 8;

interface GroupItemProps {
  readonly group: UserGroup;
  /**
   * Decided by the chooser from the store, so a row never keeps a selection of its own.
   */
  readonly isActive: boolean;
  readonly onPress: () => void;
}

const GroupItem = ({ group, isActive, onPress }: GroupItemProps) => {
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // Tells whether there is a main feed to go back to. Without one, the active row shows no cross
  // and its news dot stays on the group's own id.
  const canLeave = useAppSelector(isMasterFeedEnabled);
  // Shared by the title and the cross, so both stay readable on the main colour that fills the
  // active row.
  const color = isActive ? mainColorText : Look.color.text;
  return (
    <Pressable
      role="radio"
      aria-checked={isActive}
      onPress={onPress}
      style={({ pressed }) => [
        styles.group,
        isActive && { backgroundColor: mainColor },
        pressed && styles.pressed,
      ]}
    >
      <Text numberOfLines={1} style={[styles.name, { color }]}>
        {group.title}
      </Text>
      {/* What is new in the open group is on the screen. A press on it leads back to the main feed. */}
      <GroupNewsDot groupId={isActive && canLeave ? MAIN_FEED_ID : group._id} />
      {isActive && canLeave && <XIcon size={16} color={color} />}
    </Pressable>
  );
};

/** Whose feed is shown. The active group's second press leads back to the main feed. */
export const TimelineGroupChooser = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor } = useAppSelector(getDesign);
  const groups = useAppSelector(getFluxUserGroups);
  // Without a chosen group no id matches, and no row is marked as active.
  const activeId = useAppSelector((state) => getFilters(state, FILTER_KEYS.FEED).get(GROUP_FILTER));
  // Kept in the component, so the text is gone once the chooser unmounts, while the chosen group
  // stays in the store.
  const [search, setSearch] = useState('');
  const searchLabel = t('global-user:search.search');
  return (
    <View style={styles.chooser}>
      <TitleWithShowMore title={t('global-user:groups.filter')} color={mainColor} />
      <Text style={styles.count}>{t('global-user:groups.nbrOfGroups', { count: groups.size })}</Text>
      {groups.size > GROUPS_WITHOUT_SEARCH && (
        <SearchInput
          size="medium"
          value={search}
          placeholder={searchLabel}
          accessibilityLabel={searchLabel}
          onChange={setSearch}
          onClear={() => setSearch('')}
        />
      )}
      <ScrollView role="radiogroup" nestedScrollEnabled style={styles.list}>
        {filterGroupsByNameSearch(groups, search).map((group) => {
          // Decides the look of the row and also what its press sends: null takes the group filter
          // away, an id sets it.
          const isActive = group._id === activeId;
          return (
            <GroupItem
              key={group._id}
              group={group}
              isActive={isActive}
              onPress={() =>
                dispatch(
                  updateFilter({
                    filterKey: FILTER_KEYS.FEED,
                    filter: GROUP_FILTER,
                    value: isActive ? null : group._id,
                  }),
                )
              }
            />
          );
        })}
      </ScrollView>
    </View>
  );
};

/**
 * Rows are at least 44 high and stand without a gap, so about six fit into the list's 270 (6 × 44
 * = 264) before it scrolls within the page.
 */
const styles = StyleSheet.create({
  chooser: { gap: 8 },
  count: { ...Look.type.fact, color: Look.color.hint },
  list: { maxHeight: 270 },
  group: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    borderRadius: Look.corner.field,
  },
  pressed: { opacity: 0.6 },
  name: { flex: 1, ...Look.type.text },
});
