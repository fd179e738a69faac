/*
 * Shows replies up to a limit kept in state, with a link that raises the limit or, when nothing is
 * hidden, one that collapses the list. Replies that are still to be sent lift the limit
 * altogether. As the oldest come first, the hidden ones are the latest, which is where a new reply
 * would land.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { Reply } from '@/core/model/discussion/discussionSelectors';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { DiscussionItemMessage } from './messages/DiscussionItemMessage';

interface DiscussionCommentListProps {
  /** Oldest first. */
  readonly comments: readonly Reply[];
  /** On a page of their own, none is hidden. */
  readonly showsAll?: boolean;
  readonly canReport?: boolean;
  /** What a press on an answer does that the assistant offers. */
  readonly onAnswer?: (text: string) => void;
}

/**
 * Also the bound for collapsing: a list of two replies or fewer gets no link for it.
 */
const FIRST_SHOWN = 2;
const MORE_SHOWN = 3;

const Link = ({ label, onPress }: { readonly label: string; readonly onPress: () => void }) => (
  <Pressable role="button" hitSlop={10} onPress={onPress} style={styles.link}>
    <View style={styles.rule} />
    <Text style={styles.linkText}>{label}</Text>
  </Pressable>
);

/** The replies to a discussion, a few at a time. One's own is never among the hidden. */
export const DiscussionCommentList = ({
  comments,
  showsAll = false,
  canReport,
  onAnswer,
}: DiscussionCommentListProps) => {
  const t = useTranslate();
  // `showsAll` sets the initial limit only; a later change of the prop does not move it.
  const [shown, setShown] = useState(showsAll ? Number.POSITIVE_INFINITY : FIRST_SHOWN);
  // The effect depends on the count rather than on a yes or no, so a second unsent reply (from 1
  // to 2) opens the list again after a collapse.
  const nbUnsent = comments.filter(({ toCreate }) => toCreate).length;
  useEffect(() => {
    if (nbUnsent) setShown(Number.POSITIVE_INFINITY);
  }, [nbUnsent]);

  // With 7 replies, 2 are shown and 5 hidden; one press makes that 5 and 2. The next raises the
  // limit to 8, and `Math.max` turns -1 into 0. Collapsing sets the limit to 0, so all 7 then
  // count as hidden.
  const nbHidden = Math.max(0, comments.length - shown);
  return (
    <View style={styles.list}>
      {comments.slice(0, shown).map((reply) => (
        <DiscussionItemMessage key={reply._id} discussion={reply} canReport={canReport} onAnswer={onAnswer} />
      ))}
      {nbHidden > 0 && (
        <Link
          label={`${t('global-user:showMore')} (${nbHidden})`}
          onPress={() => setShown(shown + MORE_SHOWN)}
        />
      )}
      {!showsAll && nbHidden === 0 && comments.length > FIRST_SHOWN && (
        <Link label={t('global-user:chat.collapse')} onPress={() => setShown(0)} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: 8 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  rule: { width: 20, height: 1, backgroundColor: Look.color.faint },
  linkText: { ...Look.type.hint, fontWeight: '600', color: Look.color.hint },
});
