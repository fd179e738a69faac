/*
 * Puts the inline discussion of a feed item under its card, with a count above that leads to the
 * full list. `timelineActionCommonId` is the key throughout: it selects the threads, names the
 * place of the discussion and is the target of the link. Nothing is rendered when comments are not
 * allowed or the item has no such id.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { goToDiscussionListTimeline } from '@/common/navigation/navigationThunks';
import { areCommentsAllowed } from '@/core/context/configuration/socialLearning';
import { selectThreads } from '@/core/model/discussion/discussionSelectors';
import { getNbDiscussions } from '@/core/model/discussion/entries';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useNumberWithUnits } from '@/i18n/numbers';
import { useTranslate } from '@/i18n/useTranslate';
import { InlineDiscussions } from '@/rooms/social/discussions/InlineDiscussions';
import { useIsWrittenInPlace } from '@/rooms/social/discussions/writtenInPlace';

interface ItemCommentsProps {
  readonly timelineActionCommonId?: string;
  /** Something above says how many there are. */
  readonly isCountHidden?: boolean;
}

/** What people say about an item of the feed. */
export const ItemComments = ({ timelineActionCommonId, isCountHidden = false }: ItemCommentsProps) => {
  const t = useTranslate();
  const formatNumberWithUnits = useNumberWithUnits();
  const dispatch = useAppDispatch();
  const isAllowed = useAppSelector(areCommentsAllowed);
  // When comments are written in place, the count stays as plain text: it has no button role and
  // its presses are disabled.
  const isInPlace = useIsWrittenInPlace();
  const place = { timelineActionCommonId };
  // The raw number picks the form of the word, while the text shows it formatted. At 0 the line is
  // left out, but the discussion below stays.
  const count = useAppSelector((state) => getNbDiscussions(selectThreads(state, place)));
  // Stays after the hooks, whose order must not change between renders; past this line the id is
  // known to be present.
  if (!isAllowed || !timelineActionCommonId) return null;
  return (
    <>
      {!isCountHidden && count > 0 && (
        <Pressable
          role={isInPlace ? undefined : 'button'}
          disabled={isInPlace}
          hitSlop={12}
          onPress={() => dispatch(goToDiscussionListTimeline(timelineActionCommonId))}
          style={styles.count}
        >
          <Text style={styles.countText}>
            {formatNumberWithUnits({ num: count })} {t('global-user:chat.comment', { count }).toLowerCase()}
          </Text>
        </Pressable>
      )}
      <View style={styles.comments}>
        <InlineDiscussions place={place} placeholder={t('global-user:chat.commentInputPlaceholders.post')} />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  count: { alignSelf: 'flex-end' },
  countText: { ...Look.type.fact, color: Look.color.hint },
  comments: { paddingTop: 14, borderTopWidth: 1, borderTopColor: Look.color.softLine },
});
