/*
 * Shows the answer that sorts first for a question, followed by a link to the rest when there are
 * others. The threads come from the store, selected by the tip's `_tipsId`; pressing the block or
 * the link opens the tip's own page. A question without answers renders nothing.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { goToViewTip } from '@/common/navigation/navigationThunks';
import { selectThreads } from '@/core/model/discussion/discussionSelectors';
import { getNbDiscussions, sortQuestionDiscussions } from '@/core/model/discussion/entries';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { DiscussionItemMessage } from '@/rooms/social/discussions/messages/DiscussionItemMessage';
import { useFocusedDiscussionRoom } from '@/rooms/social/discussions/useDiscussionRoom';

interface FirstAnswerProps {
  readonly tipId: Id;
  /**
   * Used for navigation alone; the answers are found by `tipId`.
   */
  readonly tipCid: string;
}

/** The best answer to a question, and the way to the others. */
export const FirstAnswer = ({ tipId, tipCid }: FirstAnswerProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const place = { _tipsId: tipId };
  const answers = useAppSelector((state) => selectThreads(state, place));
  // Runs before the early return below, so it is also called while there is no answer to show.
  useFocusedDiscussionRoom(place);

  const [first] = sortQuestionDiscussions(answers);
  // The answer shown is taken off the count: 4 gives 3 in the link, 1 gives 0 and no link. An
  // empty list has no `first`, so its result is never displayed.
  const nbOthers = getNbDiscussions(answers) - 1;
  if (!first) return null;
  const openAll = (): void => dispatch(goToViewTip(tipCid));
  return (
    // The tip itself and the link below lead there by keyboard.
    <Pressable accessible={false} tabIndex={-1} onPress={openAll} style={styles.answers}>
      <DiscussionItemMessage
        discussion={first}
        showCheckedIcon={first.isSelectedDiscussion}
        canReport={false}
      />
      {nbOthers > 0 && (
        <Pressable role="button" hitSlop={10} onPress={openAll}>
          <Text style={styles.more}>
            {t('global-user:chat.seeComments.seeAllAnswers', { count: nbOthers })}
          </Text>
        </Pressable>
      )}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  answers: { gap: 10 },
  more: {
    ...Look.type.hint,
    fontWeight: 'bold',
    textAlign: 'center',
    textDecorationLine: 'underline',
    color: Look.color.hint,
  },
});
