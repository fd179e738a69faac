/*
 * Holds the pill with which a user picks a group, in two layers. The inner button only shows what
 * it is given and reports a choice through onChange; its one piece of state is whether the dialog
 * is open. The timeline's button connects it to the store: it reads groups, filter and news, and
 * writes each choice back as the feed's group filter. The new selection thus returns through the
 * store rather than being kept here.
 */
import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { getCurrentOwnerMemberId, getFilters } from '@/core/context/appContextSelectors';
import { type GroupsById, getFluxUserGroups } from '@/core/context/configuration/groups';
import { isMasterFeedEnabled } from '@/core/context/configuration/socialLearning';
import { getDesign } from '@/core/context/design/designSelectors';
import { updateFilter } from '@/core/context/filterActions';
import { hasSawLastFeedActions } from '@/core/learner-api/feed/selectors';
import { FILTER_KEYS } from '@/core/learner-api/lists/filterKeys';
import { MAIN_FEED_ID } from '@/core/model/feed/feedItems';
import type { Design, UserGroup } from '@/core/model/records/organisation';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { CaretDownIcon } from '@/design-system/icons/general/CaretDownIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { GroupChooserModal } from './GroupChooserModal';
import { GroupNewsDot, NewsDot } from './GroupNewsDot';

/**
 * Key of the chosen group within the feed's filters; reading and writing must both use it.
 */
export const GROUP_FILTER = 'groupId';

interface GroupChooserButtonInnerProps {
  readonly groups: GroupsById;
  /**
   * Without one, the pill carries the label of the main group and has no cross.
   */
  readonly selectedGroup?: UserGroup;
  /**
   * Called with undefined when the choice is cleared, by the cross or by an empty selection in the
   * dialog.
   */
  readonly onChange: (group: UserGroup | undefined) => void;
  readonly design: Design;
  /**
   * Takes away the cross and is passed on to the dialog, for cases in which a group has to stay
   * chosen.
   */
  readonly disableGroupRemoval?: boolean;
  /** Another group's feed holds something new. */
  readonly hasNews?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** Shows the chosen group, and lets the user take another one or none. */
export const GroupChooserButtonInner = ({
  groups,
  selectedGroup,
  onChange,
  design,
  disableGroupRemoval = false,
  hasNews = false,
  style,
}: GroupChooserButtonInnerProps) => {
  const t = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  // The pill is filled with the main colour, so label, icons and the rims of the dots all take the
  // text colour that belongs to it.
  const { mainColor, mainColorText } = design;
  return (
    <View style={[styles.pill, { backgroundColor: mainColor }, style]}>
      <Pressable
        role="button"
        aria-haspopup="dialog"
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
      >
        <CaretDownIcon size={16} color={mainColorText} />
        <Text numberOfLines={1} style={[styles.label, { color: mainColorText }]}>
          {selectedGroup?.title ?? t('global-user:groups.mainGroup')}
        </Text>
        {hasNews && <NewsDot style={[styles.news, { borderColor: mainColorText }]} />}
      </Pressable>
      {selectedGroup && !disableGroupRemoval && (
        <Pressable
          role="button"
          aria-label={t('global-user:clear')}
          onPress={() => onChange(undefined)}
          style={({ pressed }) => [styles.cross, pressed && styles.pressed]}
        >
          <XIcon size={16} color={mainColorText} />
          {/* The cross leads back to the main feed. */}
          <GroupNewsDot
            groupId={MAIN_FEED_ID}
            style={[styles.news, styles.mainNews, { borderColor: mainColorText }]}
          />
        </Pressable>
      )}
      {isOpen && (
        <GroupChooserModal
          type="select"
          groups={groups}
          selectedGroupIds={selectedGroup ? [selectedGroup._id] : []}
          onChange={([groupId]) => {
            // The dialog reports a list of ids, of which only the first counts here. An empty list
            // means no group, and so does an id that is not among the groups.
            onChange(groupId ? groups.get(groupId) : undefined);
            // One choice is all that is wanted, so the dialog closes with it.
            setIsOpen(false);
          }}
          onClose={() => setIsOpen(false)}
          design={design}
          disableGroupRemoval={disableGroupRemoval}
          showsNews={hasNews}
        />
      )}
    </View>
  );
};

/** Chooses whose feed is shown. Without a group that has one there is nothing to choose. */
export const TimelineGroupChooserBtn = ({ style }: { readonly style?: StyleProp<ViewStyle> }) => {
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  const groups = useAppSelector(getFluxUserGroups);
  // If no group was chosen, this is undefined. The lookup below then searches for the text
  // "undefined", finds no group, and the pill shows the main group.
  const groupId = useAppSelector((state) => getFilters(state, FILTER_KEYS.FEED).get(GROUP_FILTER));
  // Without a main feed there is nothing to go back to once a group is cleared, so removal is
  // disabled then.
  const hasMainFeed = useAppSelector(isMasterFeedEnabled);
  // True if any group other than the one on show has feed actions not yet seen by the current
  // member. The shown group is left out because its news is already in front of the user. The main
  // feed is not asked about here; its dot sits on the cross.
  const hasNews = useAppSelector((state) => {
    const ownerId = getCurrentOwnerMemberId(state) ?? '';
    return groups.some(({ _id }) => _id !== groupId && !hasSawLastFeedActions(state, _id, ownerId));
  });
  // Stands after all the hooks, since React needs them to run in the same order on every render,
  // with or without groups.
  if (groups.isEmpty()) return null;
  return (
    <GroupChooserButtonInner
      groups={groups}
      selectedGroup={groups.get(String(groupId))}
      onChange={(group) =>
        dispatch(updateFilter({ filterKey: FILTER_KEYS.FEED, filter: GROUP_FILTER, value: group?._id }))
      }
      design={design}
      disableGroupRemoval={!hasMainFeed}
      hasNews={hasNews}
      style={style}
    />
  );
};

/**
 * The label may shrink and is cut to one line, so a long title stays within the 290 of the pill
 * and leaves the cross its full width. That width equals the pill's height of 44, which makes the
 * cross a square to press. Clipping keeps the pressed areas within the round ends.
 */
const styles = StyleSheet.create({
  pill: {
    maxWidth: 290,
    height: 44,
    flexDirection: 'row',
    alignSelf: 'center',
    borderRadius: Look.corner.round,
    overflow: 'hidden',
    ...Tokens.shadow.soft,
  },
  choice: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  pressed: { opacity: 0.7 },
  label: { flexShrink: 1, ...Look.type.text, fontWeight: '600' },
  // The pill may have any colour, also the dot's own.
  news: { width: 10, height: 10, borderWidth: 1 },
  mainNews: { position: 'absolute', top: 8, end: 8 },
  cross: { width: 44, alignItems: 'center', justifyContent: 'center' },
});
