import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/core/store/hooks';
import { defaultSuccessToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { DiscussionPostInput } from '../composer/DiscussionPostInput';
import { writeDiscussion } from '../discussionThunks';
import { getPeopleSearch } from '../peopleSearch';
import LessonComments, { type LessonCommentsProps } from './LessonComments';

/** A word for the next learners, and what others left. */
export default function LessonCommentField({ lessonId }: LessonCommentsProps) {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const place = { _lessonId: lessonId };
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
