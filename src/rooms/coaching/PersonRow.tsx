/*
 * Draws one person of the list with a badge for what is waiting: unread discussions plus pending
 * milestones. Both counts come from the store by the pair, so a row updates by itself when
 * something is read or evaluated. The row keeps no state; whether it is selected and what a press
 * does are the list's business.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getDesign } from '@/core/context/design/designSelectors';
import { selectUnreadDiscussionIdsArrayInConversation } from '@/core/model/discussion/discussionSelectors';
import type { Person } from '@/core/model/records/people';
import { getUserName } from '@/core/model/user/profileFields';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { countPendingMilestones, getCoachingContext, type Pair } from './coachingSelectors';

interface PersonRowProps {
  readonly pair: Pair;
  readonly person: Person;
  readonly isSelected: boolean;
  readonly onPress: () => void;
}

/**
 * The highest number written out: 9 shows as 9, and 10 as 9+.
 */
const MOST_COUNTED = 9;

/** One of the user's coaches or learners, with how much waits between the two. */
export const PersonRow = ({ pair, person, isSelected, onPress }: PersonRowProps) => {
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // The side is no part of the place. Somebody who is both coach and learner in a group has the
  // same unread count in both lists, while the pending milestones differ by side.
  const place = { _receiverId: pair.personId, context: getCoachingContext(pair.groupId) };
  // Selects the length and not the array, so the row renders again only when the number changes.
  const unread = useAppSelector((state) => selectUnreadDiscussionIdsArrayInConversation(state, place).length);
  const pending = useAppSelector((state) => countPendingMilestones(state, pair));
  // PairView shows the same two numbers apart, one on each tab: 2 unread and 1 pending there make
  // 3 here.
  const count = unread + pending;
  const name = getUserName(person) ?? person.alias;
  // The label leaves out a zero and gives the full number: with 12 waiting it ends in 12, though
  // the badge shows 9+.
  return (
    <Pressable
      role="button"
      aria-label={[name, count || undefined].filter(Boolean).join(', ')}
      aria-current={isSelected}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        isSelected && { backgroundColor: mainColor },
        pressed && styles.pressed,
      ]}
    >
      <ProfilePictureButton profile={person} size={44} fallbackToAvatar disableAccessibility />
      <Body
        type="medium-1"
        numberOfLines={1}
        color={isSelected ? mainColorText : Look.color.text}
        style={styles.name}
      >
        {name}
      </Body>
      {count > 0 && (
        <View style={[styles.badge, isSelected && styles.badgeOfSelected]}>
          <Body type="medium-3" color={isSelected ? Look.color.danger : 'white'}>
            {count > MOST_COUNTED ? `${MOST_COUNTED}+` : String(count)}
          </Body>
        </View>
      )}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 10,
    borderRadius: Look.corner.field,
  },
  pressed: { opacity: 0.6 },
  name: { flex: 1 },
  badge: {
    minWidth: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.danger,
  },
  // The organisation's colour behind it may be red as well.
  badgeOfSelected: { backgroundColor: 'white' },
});
