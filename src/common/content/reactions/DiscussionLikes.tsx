/*
 * Lists the people who like a discussion in a ReactionsPanel, with their number in the heading.
 * The discussion is read from the store by its id and the list is derived while rendering, so a
 * changed discussion shows while the panel is open. No state is kept here.
 */
import { StyleSheet, Text } from 'react-native';
import { getLikers } from '@/core/model/discussion/entries';
import type { Id } from '@/core/model/records/common';
import { getUserDisplayName } from '@/core/model/user/names';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { ReactionsPanel } from './ReactionsPanel';

interface DiscussionLikesProps {
  readonly discussionId: Id;
  readonly onClose: () => void;
}

/** Those who like a discussion; the own like stands among them before it is sent. */
export const DiscussionLikes = ({ discussionId, onClose }: DiscussionLikesProps) => {
  const t = useTranslate();
  // Selects the stored discussion itself and leaves the list to be built outside, so the hook
  // compares a stored object and not a derived one.
  const discussion = useAppSelector(({ comment }) => comment.discussions.get(discussionId));
  // An id without a discussion gives an empty list and a count of 0. For a liker with toCreate
  // set, the label below starts from userName; for others that name is the fallback.
  const likers = discussion ? getLikers(discussion) : [];
  return (
    <ReactionsPanel
      usersReactions={likers.map(({ _userId = '', user, userName, toCreate }) => ({
        userId: _userId,
        label: (toCreate ? userName : getUserDisplayName(user)) || userName || '',
        type: 'like',
        user,
      }))}
      header={
        <Text role="heading" aria-level={2} style={styles.title}>
          {t('global-user:chat.headerLikes.title', { nbOfLikes: likers.length })}
        </Text>
      }
      onClose={onClose}
    />
  );
};

const styles = StyleSheet.create({
  title: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
});
