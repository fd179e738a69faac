/*
 * Lets a manager recommend one lesson to whole groups or to single learners of a chosen group. The
 * active tab decides which of the two becomes the list of targets, a shape that a row can show
 * without knowing its kind, and also which request a press sends. Whether a target already has the
 * lesson is read from the store, while each row keeps its own sending state. The search text
 * applies to groups and learners alike, and learners are loaded for the chosen group only.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import type { Observable } from 'rxjs';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { PillTabs } from '@/common/page/tabs/PillTabs';
import { useRefreshes } from '@/common/page/useRefreshes';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getMainColor } from '@/core/context/design/designSelectors';
import {
  distributeContentToUser,
  distributeContentToUserGroup,
} from '@/core/learner-api/distribution/requests';
import {
  selectDistributedContentIdsByGroup,
  selectDistributedContentIdsByUser,
} from '@/core/model/learner/distributedContent';
import { LESSON_DISTRIBUTED_CONTENT_TABS as TABS } from '@/core/model/lesson/vocabularies';
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { ManagedUser } from '@/core/model/records/people';
import { getUserName } from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { RssSimpleIcon } from '@/design-system/icons/general/RssSimpleIcon';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { useIsKeyboardCrowding } from '@/design-system/layout/layerRoom';
import { Look } from '@/design-system/tokens/look';
import { matchSearchValue } from '@/i18n/searchHelpers';
import { useTranslate } from '@/i18n/useTranslate';
import { FilterChips } from '../cards/FilterChips';
import { getLearnerId } from '../learnerId';
import { areManagedUsersKnown, getManagedGroupList, getManagedUsersByGroupId } from '../managerSelectors';
import { refreshManagedUserGroupUsers } from '../requests/refreshes';
import { sortByUsername } from '../userLists';

/**
 * What a group and a learner have in common for a row.
 */
interface Target {
  readonly id: Id;
  readonly name?: string;
  /**
   * Set for learners only; its presence brings the profile picture into the row.
   */
  readonly user?: ManagedUser;
  /**
   * True once the store lists the lesson among the target's distributed content. The button is
   * then disabled.
   */
  readonly isDistributed: boolean;
}

interface TargetRowProps {
  readonly target: Target;
  /**
   * Makes the request anew for each press, so a retry after a failure does not reuse the old one.
   */
  readonly distribute: () => Thunk<Observable<unknown>>;
}

/** Somebody to recommend the capsule to. After a failure the button is there again. */
const TargetRow = ({ target: { name, user, isDistributed }, distribute }: TargetRowProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // Belongs to the row, so several targets can be sent to at once, each with its own loading
  // button.
  const [isSending, setIsSending] = useState(false);
  const label = t(
    `global-user:modal.distributeLesson.iconLabel.${isDistributed ? 'distributed' : 'distribute'}`,
  );
  // The flag goes up before the subscription. If the answer came synchronously, setting it
  // afterwards would leave the button loading for good.
  const press = (): void => {
    setIsSending(true);
    dispatch(distribute()).subscribe({
      // An observable that fails never completes, so the flag has to be lowered here as well as in
      // complete.
      error: (failure) => {
        setIsSending(false);
        showRequestFailure(failure);
      },
      // Only ends the loading. That the button turns to distributed depends on the store, through
      // isDistributed.
      complete: () => setIsSending(false),
    });
  };
  return (
    <View style={styles.row}>
      {user && <ProfilePictureButton profile={user} size={40} fallbackToAvatar disableAccessibility />}
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <APPLabelButtonDWQ
        size="small"
        variant={isDistributed ? 'secondary-default' : 'primary-default'}
        color={mainColor}
        LeadingIcon={isDistributed ? CheckCircleIcon : RssSimpleIcon}
        label={label}
        accessibilityLabel={`${label}: ${name}`}
        isDisabled={isDistributed}
        isLoading={isSending}
        onPress={press}
      />
    </View>
  );
};

interface DistributeLessonModalProps {
  readonly lesson: Lesson;
  readonly onClose: () => void;
}

/** Recommends a capsule to whole groups, or to single learners of a group. */
export const DistributeLessonModal = ({ lesson, onClose }: DistributeLessonModalProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const lessonId = lesson._id;
  const [searchText, setSearchText] = useState('');
  const [tab, setTab] = useState<string>(TABS.GROUPS);
  const allGroups = useAppSelector(getManagedGroupList);
  // Starts with the first group in alphabetical order, or undefined if the manager has none.
  const [groupId, setGroupId] = useState(allGroups[0]?._id);
  const usersById = useAppSelector((state) => getManagedUsersByGroupId(state, groupId));
  // Needed to leave the manager out of the learners offered below.
  const ownId = useAppSelector(({ userProfile }) => userProfile._id);
  const ofGroups = useAppSelector(selectDistributedContentIdsByGroup);
  const ofUsers = useAppSelector(selectDistributedContentIdsByUser);
  const areUsersKnown = useAppSelector((state) => areManagedUsersKnown(state, groupId));
  // Without a group there is nothing to ask for, hence the empty list of requests.
  const { hasFailed, isOffline, retry } = useRefreshes('team', groupId ?? '', () =>
    groupId ? [refreshManagedUserGroupUsers({ userGroupId: groupId })] : [],
  );

  // Both lists are filtered whichever tab is open, because the tabs show both counts. The groups
  // also feed the chips of the learners' tab, which fall back to all groups when no title matches;
  // otherwise a search for a learner's name would take the chips away.
  const groups = allGroups.filter((obj) => matchSearchValue({ obj, keyName: 'title', searchText }));
  // The person's id is compared, not the entry's: an entry with _id 'e1' and _userId 'u1' belongs
  // to the manager if ownId is 'u1'.
  const users = sortByUsername([...usersById.values()]).filter(
    (user) =>
      getLearnerId(user) !== ownId && matchSearchValue({ obj: user, keyName: 'userName', searchText }),
  );
  const isForGroups = tab === TABS.GROUPS;
  // A target with no entry in the distributed content gives undefined, which Boolean turns into
  // false.
  const targets: readonly Target[] = isForGroups
    ? groups.map(({ _id, title }) => ({
        id: _id,
        name: title,
        isDistributed: Boolean(ofGroups.get(_id)?.includes(lessonId)),
      }))
    : users.map((user) => {
        // The same id serves the lookup, the list key and the request, so they can't disagree
        // about who is meant.
        const id = getLearnerId(user);
        return {
          id,
          name: getUserName(user),
          user,
          isDistributed: Boolean(ofUsers.get(id)?.includes(lessonId)),
        };
      });
  // Follows the active tab, as the ids in the list are either all of groups or all of learners.
  // The fallback for groupId only satisfies the type: without a group there are no learners, so no
  // row could send it.
  const distribute = (id: Id) =>
    isForGroups
      ? distributeContentToUserGroup({ lessonId, userGroupId: id })
      : distributeContentToUser({ lessonId, userGroupId: groupId ?? '', userId: id });

  // When the keyboard leaves little room, the title, tabs, chips and close button give way, and
  // the search field and the results remain.
  const isCrowded = useIsKeyboardCrowding();
  // Shortens the keys of this modal. The count matters for the tab titles and is left undefined
  // elsewhere.
  const text = (key: string, nb?: number): string => t(`global-user:modal.distributeLesson.${key}`, { nb });
  // Tells an empty result from one that is not there yet, so the search advice appears only when
  // there was something to search.
  const renderEmpty = () => {
    // The groups come straight from the store with no request made here, so for them an empty list
    // is final at once. Learners need their group's list to be known.
    if (isForGroups || areUsersKnown)
      return (
        <ListMessage
          Icon={MagnifyingGlassIcon}
          title={text(`emptyList.noResultTitle.${tab}`)}
          text={`${text('emptyList.searchAdviceTitle')}\n${text('emptyList.searchAdviceText')}`}
        />
      );
    // Comes after the check for known learners, so a failed refresh does not hide a list that was
    // loaded before.
    if (hasFailed) return <LoadFailure isOffline={isOffline} onRetry={retry} />;
    return <ActivityIndicator size="large" color={mainColor} style={styles.loader} />;
  };
  return (
    <SimpleModal showCloseBtn={!isCrowded} onClose={onClose} containerStyle={styles.card}>
      {!isCrowded && (
        <Text role="heading" aria-level={2} style={styles.title}>
          {text('title')}
        </Text>
      )}
      <SearchInput
        value={searchText}
        onChange={setSearchText}
        onClear={() => setSearchText('')}
        placeholder={text(`placeholder.${tab}`)}
        accessibilityLabel={text(`placeholder.${tab}`)}
      />
      {!isCrowded && (
        <PillTabs
          tabs={[
            { key: TABS.GROUPS, title: text('tabs.groups', groups.length) },
            { key: TABS.LEARNERS, title: text('tabs.learners', users.length) },
          ]}
          activeKey={tab}
          onChange={setTab}
        />
      )}
      {!isForGroups && !isCrowded && (
        <FilterChips
          items={(groups.length ? groups : allGroups).map(({ _id, title = '' }) => ({
            id: _id,
            label: title,
          }))}
          active={groupId}
          isRequired
          onChange={setGroupId}
          edge={CARD_PADDING}
        />
      )}
      <FlatList
        data={targets}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        windowSize={7}
        style={styles.list}
        renderItem={({ item }) => <TargetRow target={item} distribute={() => distribute(item.id)} />}
        ListEmptyComponent={renderEmpty()}
      />
    </SimpleModal>
  );
};

/**
 * Shared by the card and by the chips, whose edge has to match the card's padding. The component
 * above can use it because its body runs only after the module has been evaluated.
 */
const CARD_PADDING = 20;

/**
 * The fixed height keeps the card from jumping as the search shortens the list, and flex: 1 gives
 * the list whatever the other parts leave.
 */
const styles = StyleSheet.create({
  card: {
    width: '92%',
    height: 680,
    maxHeight: 680,
    justifyContent: 'flex-start',
    gap: 12,
    padding: CARD_PADDING,
  },
  title: { paddingEnd: 32, ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  list: { flex: 1 },
  loader: { height: 160 },
  // On a narrow phone the button comes under the name.
  row: { minHeight: 60, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  name: {
    flexGrow: 1,
    flexShrink: 1,
    minWidth: 110,
    flexBasis: 110,
    ...Look.type.text,
    fontWeight: '600',
    color: Look.color.text,
  },
});
