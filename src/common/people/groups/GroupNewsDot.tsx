/*
 * Draws a small dot that marks unseen news. NewsDot is only the shape, while GroupNewsDot asks the
 * store whether the current member has seen the latest actions of a feed and draws the shape if
 * not.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { hasSawLastFeedActions } from '@/core/learner-api/feed/selectors';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';

/**
 * The given style comes last in the array, so a caller can place the dot or override its size and
 * colour.
 */
export const NewsDot = ({ style }: { readonly style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.dot, style]} />
);

interface GroupNewsDotProps {
  /** A group, or the main feed. */
  readonly groupId: Id;
  /**
   * Passed on to the dot, and without effect once the feed is seen.
   */
  readonly style?: StyleProp<ViewStyle>;
}

/** There is something in the group's feed that the user has not seen. */
export const GroupNewsDot = ({ groupId, style }: GroupNewsDotProps) => {
  const isSeen = useAppSelector((state) =>
    hasSawLastFeedActions(state, groupId, getCurrentOwnerMemberId(state) ?? ''),
  );
  // Null rather than an invisible dot, so a feed without news takes up no room in the row.
  return isSeen ? null : <NewsDot style={style} />;
};

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: Look.corner.round, backgroundColor: Look.color.danger },
});
