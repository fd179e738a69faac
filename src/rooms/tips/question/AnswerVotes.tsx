/*
 * Shows the score of an answer between two buttons that dispatch a vote for or against it. Nothing
 * is kept here: the own vote is selected from the store and the score is worked out from the
 * answer passed in, so a press shows only once those have changed.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getOwnUserVoteCount, type Thread } from '@/core/model/discussion/discussionSelectors';
import { getDiscussionVotesNb } from '@/core/model/discussion/entries';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ArrowDownIcon } from '@/design-system/icons/general/ArrowDownIcon';
import { ArrowUpIcon } from '@/design-system/icons/general/ArrowUpIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { downvote, upvote } from '@/rooms/social/discussions/discussionThunks';

const FOR = Look.color.success;
const AGAINST = Look.color.danger;

interface VoteButtonProps {
  readonly Icon: IconComponent;
  /**
   * Read out by screen readers, as the button itself shows only an icon.
   */
  readonly label: string;
  /** Set once the own vote is on this side. */
  readonly color?: string;
  readonly onPress: () => void;
}

/**
 * `color` does three things at once: it tints the icon, marks the button as pressed and disables
 * it, so the same side cannot be pressed twice.
 */
const VoteButton = ({ Icon, label, color, onPress }: VoteButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-pressed={Boolean(color)}
    disabled={Boolean(color)}
    hitSlop={6}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Icon size={16} color={color ?? Look.color.hint} />
  </Pressable>
);

/** Says whether an answer helps. A press on the other side first takes the own vote back. */
export const AnswerVotes = ({ answer }: { readonly answer: Thread }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // The sign tells the side: above 0 is for, below 0 is against, and 0 leaves both buttons open.
  const own = useAppSelector((state) => getOwnUserVoteCount(state, answer));
  const score = getDiscussionVotesNb(answer);
  // A score of 0 gets `AGAINST` here too, which is why the text applies this colour only when the
  // score is not 0.
  const scoreColor = score > 0 ? FOR : AGAINST;
  return (
    <View style={styles.row}>
      <VoteButton
        Icon={ArrowUpIcon}
        label={t('global-user:comment.voteFor')}
        color={own > 0 ? FOR : undefined}
        onPress={() => dispatch(upvote(answer))}
      />
      <Text style={[styles.score, score !== 0 && { color: scoreColor }]}>{score}</Text>
      <VoteButton
        Icon={ArrowDownIcon}
        label={t('global-user:comment.voteAgainst')}
        color={own < 0 ? AGAINST : undefined}
        onPress={() => dispatch(downvote(answer))}
      />
    </View>
  );
};

/**
 * The minimum width and the digits of equal width keep the arrows in place when the score goes
 * from 1 to 2.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  button: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.field,
    backgroundColor: Look.color.page,
  },
  pressed: { opacity: 0.6 },
  score: {
    minWidth: 24,
    ...Look.type.text,
    fontWeight: 'bold',
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
    color: Look.color.text,
  },
});
