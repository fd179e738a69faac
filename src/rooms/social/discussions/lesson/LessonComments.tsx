/*
 * Fetches a lesson's discussions and shows their number on a button that leads to them. The fetch
 * result isn't read here: the count and the panel work from the store, through the same place. A
 * press opens a side panel on a desktop layout and navigates to the lesson's discussion page on
 * others.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { goToDiscussionListLesson } from '@/common/navigation/navigationThunks';
import { AnimatedSidePanel } from '@/common/page/AnimatedSidePanel';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { fetchDiscussionsForLesson } from '@/core/learner-api/discussions/requests';
import { selectThreads } from '@/core/model/discussion/discussionSelectors';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TvlCommentIcon } from '@/design-system/icons/product/TvlCommentIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { DiscussionPanel } from '../DiscussionPanel';
import { usePreloadedPages } from '../pages/usePreloadedPages';

export interface LessonCommentsProps {
  readonly lessonId: Id;
}

/** How many discussions a lesson has, and the way to them: beside a wide page, else a page of their own. */
export default function LessonComments({ lessonId }: LessonCommentsProps) {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isWide = useAppSelector(isDesktop);
  const mainColor = useAppSelector(getMainColor);
  // Becomes true only through a press while the layout is wide; elsewhere the same press navigates
  // and leaves this false.
  const [isOpen, setIsOpen] = useState(false);
  const place = { _lessonId: lessonId };
  // Counts the threads selected for the lesson, so a store without any gives 0 and the button
  // still stands, as the way in.
  const count = useAppSelector((state) => selectThreads(state, place).length);

  usePreloadedPages();
  // Runs again when the lesson changes. The empty error handler is needed because RxJS throws an
  // error that no handler takes; with it, a failed fetch just leaves the stored count in place.
  useEffect(() => {
    // What is stored already is shown; the room brings the rest as soon as it is entered.
    const fetching = dispatch(fetchDiscussionsForLesson(lessonId)).subscribe({ error: () => {} });
    // Drops the subscription to the former lesson's request when the lesson changes or the button
    // goes away.
    return () => fetching.unsubscribe();
  }, [dispatch, lessonId]);

  return (
    <>
      <APPLabelButtonDWQ
        size="medium"
        variant="secondary-default"
        color={mainColor}
        LeadingIcon={TvlCommentIcon}
        label={t('global-user:countComments', { count })}
        containerStyle={styles.button}
        onPress={() => (isWide ? setIsOpen(true) : dispatch(goToDiscussionListLesson(lessonId)))}
      />
      <AnimatedSidePanel
        isVisible={isOpen}
        title={t('global-user:chat.headerComments.title')}
        onClose={() => setIsOpen(false)}
      >
        <DiscussionPanel place={place} autoFocus />
      </AnimatedSidePanel>
    </>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start' },
});
