/*
 * Shows how many discussions a session has and opens them in one of two ways. On a large screen a
 * press slides in a panel and the session stays in view; on a small one it navigates to the list
 * of discussions instead.
 */
import { useState } from 'react';
import { goToDiscussionListLessonSession } from '@/common/navigation/navigationThunks';
import { AnimatedSidePanel } from '@/common/page/AnimatedSidePanel';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { selectThreads } from '@/core/model/discussion/discussionSelectors';
import { getNbDiscussions } from '@/core/model/discussion/entries';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { CommentCountButton } from '@/rooms/social/discussions/CommentCountButton';
import { DiscussionPanel } from '@/rooms/social/discussions/DiscussionPanel';
import { useFocusedDiscussionRoom } from '@/rooms/social/discussions/useDiscussionRoom';

/** What the people of a session write to each other. On a large screen it stands beside the session, which goes on. */
export default function SessionComments({ sessionId }: { readonly sessionId: Id }) {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isLarge = useAppSelector(isLargeScreen);
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // Set to true on large screens only, so on small ones the panel stays shut.
  const [isOpen, setIsOpen] = useState(false);
  // The count, the room and the panel all get this one place, so they cannot speak of different
  // sessions.
  const place = { _lessonSessionId: sessionId };
  // The selector returns a number, so a change in the threads that leaves the count alone does not
  // by itself redraw the button.
  const count = useAppSelector((state) => getNbDiscussions(selectThreads(state, place)));
  // Called whether or not the panel is open, so the room does not depend on a press.
  useFocusedDiscussionRoom(place);
  return (
    <>
      <CommentCountButton
        count={count}
        ink={mainColorText}
        ground={mainColor}
        hasLabel={isLarge}
        onPress={() => (isLarge ? setIsOpen(true) : dispatch(goToDiscussionListLessonSession(sessionId)))}
      />
      <AnimatedSidePanel
        isVisible={isOpen}
        title={t('global-user:lesson.chapter.header.btnForum')}
        onClose={() => setIsOpen(false)}
      >
        <DiscussionPanel place={place} staysAtEnd />
      </AnimatedSidePanel>
    </>
  );
}
