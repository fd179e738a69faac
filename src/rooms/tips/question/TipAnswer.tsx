/*
 * Draws one answer with its message, votes and replies, and lets the creator of the question mark
 * it as the chosen one. The mark is not switched locally: it is read from the answer passed in, so
 * a press only sends the choice, and the border and tick follow when that answer changes. An
 * answer still flagged `toCreate` gets no checkbox, though it can be read like the others.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { setOrUnsetChosenAnswerForTipsQuestion } from '@/core/learner-api/tips/requests';
import type { Thread } from '@/core/model/discussion/discussionSelectors';
import type { Tip } from '@/core/model/records/tips';
import { getUserId } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { DiscussionCommentList } from '@/rooms/social/discussions/DiscussionCommentList';
import { DiscussionItemMessage } from '@/rooms/social/discussions/messages/DiscussionItemMessage';
import { AnswerVotes } from './AnswerVotes';

interface TipAnswerProps {
  readonly tip: Tip;
  readonly answer: Thread;
  /**
   * Absent for an answer without a heading, which `getAnswerLabel` decides by position and choice.
   */
  readonly label?: string;
}

const CHOSEN = Look.color.success;

/** One answer to a question. Who asked can say which one helped most. */
export const TipAnswer = ({ tip, answer, label }: TipAnswerProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isOwnQuestion = useAppSelector(getUserId) === tip._creatorId;
  // The flag can be missing, while `aria-checked` needs a definite true or false.
  const isChosen = Boolean(answer.isSelectedDiscussion);

  const choose = (): void => {
    // The request names the tip by its `_id`: without one a press sends nothing and shows no
    // toast.
    if (!tip._id) return;
    const choice = { tipsId: tip._id, tipsCid: tip.cid, discussionId: answer._id };
    // The toasts wait for the outcome, success in `next` and failure in `error`. Neither touches
    // the answer, so a failed request leaves nothing to undo here.
    dispatch(setOrUnsetChosenAnswerForTipsQuestion(choice)).subscribe({
      next: () => defaultSuccessToast({ text: t('global-user:comment.goodAnswer') }),
      error: () => defaultErrorToast(),
    });
  };
  return (
    <View style={styles.answer}>
      {label && <Text style={styles.label}>{label}</Text>}
      <View style={isChosen && styles.chosen}>
        <DiscussionItemMessage discussion={answer} showCheckedIcon={isChosen} canReport={false} />
      </View>
      <View style={styles.bar}>
        <AnswerVotes answer={answer} />
        {isOwnQuestion && !answer.toCreate && (
          <Pressable
            role="checkbox"
            aria-checked={isChosen}
            aria-label={t('global-user:comment.chooseAnswer')}
            hitSlop={6}
            onPress={choose}
            style={({ pressed }) => [styles.check, pressed && styles.pressed]}
          >
            <CheckCircleIcon
              size={30}
              color={isChosen ? CHOSEN : Look.color.hint}
              weight={isChosen ? 'fill' : 'regular'}
            />
          </Pressable>
        )}
      </View>
      {answer.replies.length > 0 && (
        <View style={styles.replies}>
          <DiscussionCommentList comments={answer.replies} canReport={false} />
        </View>
      )}
    </View>
  );
};

/**
 * `check` is 34 by 34 like the vote buttons beside it, which keeps the bar even. Borders and
 * margins are set on the start side, so they change sides in languages written from right to left.
 */
const styles = StyleSheet.create({
  answer: { gap: 8 },
  label: { ...Look.type.hint, color: Look.color.hint },
  chosen: { borderStartWidth: 5, borderStartColor: CHOSEN, borderRadius: Look.corner.field },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 12 },
  check: { width: 34, height: 34, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  replies: { marginStart: 28 },
});
