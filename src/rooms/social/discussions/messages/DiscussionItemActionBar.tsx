/*
 * Draws the row under a discussion: like, number of likes, reply and number of replies. Both
 * numbers and the reader's own like are derived from the discussion and the store on each render,
 * so a like dispatched here shows once the store has changed. The only local state is whether the
 * list of likers is open. Replying and opening the replies are left to the parent through
 * callbacks.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DiscussionLikes } from '@/common/content/reactions/DiscussionLikes';
import { hasSeeReactionsEnabled } from '@/core/context/configuration/socialLearning';
import { doIlikeDiscussion, type Thread } from '@/core/model/discussion/discussionSelectors';
import { getLikers } from '@/core/model/discussion/entries';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { TvlLikeUpIcon } from '@/design-system/icons/product/TvlLikeUpIcon';
import { Look } from '@/design-system/tokens/look';
import { useNumberWithUnits } from '@/i18n/numbers';
import { useTranslate } from '@/i18n/useTranslate';
import { toggleLike } from '../discussionThunks';

interface DiscussionItemActionBarProps {
  readonly discussion: Thread;
  /**
   * Says only that a reply is wanted; the parent decides where it is written.
   */
  readonly onReply: () => void;
  /** Absent: the replies stand below. */
  readonly onPressNbComments?: () => void;
}

/**
 * Shared by the thumb, the number of likes and the word for liking. The first two wear it whenever
 * there are likes; the word wears it only when the reader's own is among them.
 */
const LIKE_COLOR = Look.kind.cyan;

/** Likes a discussion, or answers it. */
export const DiscussionItemActionBar = ({
  discussion,
  onReply,
  onPressNbComments,
}: DiscussionItemActionBarProps) => {
  const t = useTranslate();
  const formatNumberWithUnits = useNumberWithUnits();
  const dispatch = useAppDispatch();
  const isLiked = useAppSelector((state) => doIlikeDiscussion(state, discussion));
  // Without this right the number of likes stays visible, but its button is disabled and the list
  // of likers can't be opened.
  const canSeeLikers = useAppSelector(hasSeeReactionsEnabled);
  // DiscussionLikes is mounted only while this is true, so closing it unmounts it and the next
  // opening starts it afresh.
  const [isShowingLikes, setIsShowingLikes] = useState(false);
  // Compared with > 0 in the markup and not used as the condition itself: a bare 0 would be handed
  // to React Native as text outside a Text element.
  const nbLikes = getLikers(discussion).length;
  // Formatted for display, but also passed raw as count to the translation. At 0 the whole element
  // is left out; above it, the number remains as plain, disabled text when the parent gives no
  // onPressNbComments.
  const nbReplies = discussion.replies.length;
  // The press areas of the like word and the number beside it reach 4 towards each other. Of the
  // gap of 16 that leaves 8 between them, so a press meant for one doesn't land on the other.
  return (
    <View style={styles.bar}>
      <Pressable
        role="button"
        aria-pressed={isLiked}
        hitSlop={{ top: 12, bottom: 12, left: 8, right: 4 }}
        onPress={() => dispatch(toggleLike(discussion))}
      >
        <Text style={[styles.text, isLiked && styles.liked]}>{t('global-user:chat.like')}</Text>
      </Pressable>
      {nbLikes > 0 && (
        <Pressable
          role="button"
          aria-label={t('global-user:chat.headerLikes.title', { nbOfLikes: nbLikes })}
          disabled={!canSeeLikers}
          hitSlop={{ top: 12, bottom: 12, left: 4, right: 8 }}
          onPress={() => setIsShowingLikes(true)}
          style={styles.count}
        >
          <TvlLikeUpIcon size={14} color={LIKE_COLOR} weight="fill" />
          <Text style={[styles.text, styles.liked]}>{formatNumberWithUnits({ num: nbLikes })}</Text>
        </Pressable>
      )}
      <Pressable role="button" hitSlop={12} onPress={onReply}>
        <Text style={styles.text}>{t('global-user:chat.reply')}</Text>
      </Pressable>
      {nbReplies > 0 && (
        <Pressable
          role={onPressNbComments ? 'button' : undefined}
          disabled={!onPressNbComments}
          hitSlop={12}
          onPress={onPressNbComments}
        >
          <Text style={[styles.text, styles.replies]}>
            {t('global-user:countComments', {
              count: nbReplies,
              nbComments: formatNumberWithUnits({ num: nbReplies }),
            })}
          </Text>
        </Pressable>
      )}
      {isShowingLikes && (
        <DiscussionLikes discussionId={discussion._id} onClose={() => setIsShowingLikes(false)} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 12 },
  text: { ...Look.type.hint, fontWeight: '600', color: Look.color.hint },
  liked: { color: LIKE_COLOR },
  count: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  replies: { fontWeight: '400' },
});
