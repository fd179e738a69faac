/*
 * Ends a lesson with a way to comment on it, in one of two forms. On a phone it is a single button
 * that leads to the lesson's discussion page. Elsewhere it is an input that dispatches what is
 * written to the lesson's place, with LessonComments below to show and open what is there.
 */
import { StyleSheet, View } from 'react-native';
import { goToDiscussionListLesson } from '@/common/navigation/navigationThunks';
import { isMobileScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TvlCommentIcon } from '@/design-system/icons/product/TvlCommentIcon';
import { defaultSuccessToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { DiscussionPostInput } from '../composer/DiscussionPostInput';
import { writeDiscussion } from '../discussionThunks';
import { usePreloadedPages } from '../pages/usePreloadedPages';
import { getPeopleSearch } from '../peopleSearch';
import { useFocusedDiscussionRoom } from '../useDiscussionRoom';
import LessonComments, { type LessonCommentsProps } from './LessonComments';

/** A word for the next learners, and what others left. Phones have no room to write here: they open the page for it. */
export default function LessonCommentField({ lessonId }: LessonCommentsProps) {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isMobile = useAppSelector(isMobileScreen);
  const mainColor = useAppSelector(getMainColor);
  // The lesson alone makes the place. Turned into JSON it is also the draft's key, so lesson l1
  // keeps its unsent words under {"_lessonId":"l1"}, apart from those of l2.
  const place = { _lessonId: lessonId };
  useFocusedDiscussionRoom(place);
  usePreloadedPages();
  // The hooks stand above this return because React needs the same hooks in the same order on each
  // render, and isMobile may change between two of them. A phone doesn't mount LessonComments, so
  // the fetch made there doesn't start here.
  if (isMobile)
    return (
      <APPLabelButtonDWQ
        size="large"
        variant="secondary-default"
        color={mainColor}
        LeadingIcon={TvlCommentIcon}
        label={t('global-user:lesson.finish.commentLabel')}
        containerStyle={styles.column}
        onPress={() => dispatch(goToDiscussionListLesson(lessonId))}
      />
    );
  return (
    <View style={styles.column}>
      <DiscussionPostInput
        draftKey={JSON.stringify(place)}
        placeholder={t('global-user:lesson.finish.commentPlaceholder')}
        hasLinkButtons={false}
        searchPeople={getPeopleSearch(place)}
        onSend={(text) => {
          dispatch(writeDiscussion(place, text));
          defaultSuccessToast({ text: t('global-user:lesson.finish.commentSuccessToast') });
        }}
      />
      <LessonComments lessonId={lessonId} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', gap: 14 },
});
