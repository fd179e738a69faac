/*
 * Shows a count of the discussions about one part of a lesson and opens them in a side panel. The
 * ids and the kind from the props become one place object, which the count, the discussion room
 * and the panel share, so that they speak of the same discussions. Whether the panel is open is
 * local state: the button sets it, closing the panel clears it.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AnimatedSidePanel } from '@/common/page/AnimatedSidePanel';
import { getDesign } from '@/core/context/design/designSelectors';
import { selectThreads } from '@/core/model/discussion/discussionSelectors';
import { getNbDiscussions } from '@/core/model/discussion/entries';
import type { DiscussionPlace } from '@/core/model/discussion/places';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { CommentCountButton } from '../CommentCountButton';
import { DiscussionPanel } from '../DiscussionPanel';
import { useDiscussionRoom } from '../useDiscussionRoom';

export interface ActivityCommentsProps {
  readonly lessonId: Id;
  readonly chapterId: Id;
  readonly activityId: Id;
  readonly activityKind: 'entry-quizz' | 'content' | 'end-quizz';
  /**
   * Absent or empty, it leaves the panel's intro with its subtitle alone.
   */
  readonly activityName?: string;
  /** Stands on the organisation's colour, with its name. */
  readonly isLarge: boolean;
}

/** What learners say about one page or question of a lesson: how much there is, and a panel to read and write it. */
export default function ActivityComments({
  lessonId,
  chapterId,
  activityId,
  activityKind,
  activityName,
  isLarge,
}: ActivityCommentsProps) {
  const t = useTranslate();
  // The two colours trade roles with isLarge: the large button writes mainColorText on mainColor,
  // the small one mainColor on mainColorText.
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const [isOpen, setIsOpen] = useState(false);
  // The chapter id goes in as _notionId, while the activity's kind and id together form the
  // context. A new kind has to be one that DiscussionPlace accepts as a context type.
  const place: DiscussionPlace = {
    _lessonId: lessonId,
    _notionId: chapterId,
    context: { type: activityKind, _id: activityId },
  };
  const count = useAppSelector((state) => getNbDiscussions(selectThreads(state, place)));
  // Called with the panel closed too, since the button shows its count then.
  useDiscussionRoom(place);

  return (
    <>
      <CommentCountButton
        count={count}
        ink={isLarge ? mainColorText : mainColor}
        ground={isLarge ? mainColor : mainColorText}
        hasLabel={isLarge}
        onPress={() => setIsOpen(true)}
      />
      <AnimatedSidePanel
        isVisible={isOpen}
        title={t('global-user:chat.lessonContentPage.title')}
        onClose={() => setIsOpen(false)}
      >
        <DiscussionPanel
          key={activityId}
          place={place}
          header={
            <View style={styles.intro}>
              <Text style={styles.text}>{t('global-user:chat.lessonContentPage.subTitle')}</Text>
              {activityName ? (
                <Text numberOfLines={2} style={styles.name}>
                  {activityName}
                </Text>
              ) : null}
            </View>
          }
        />
      </AnimatedSidePanel>
    </>
  );
}

const styles = StyleSheet.create({
  intro: { gap: 8 },
  text: { ...Look.type.hint, color: Look.color.hint },
  name: { ...Look.type.hint, fontWeight: 'bold', color: Look.color.text },
});
