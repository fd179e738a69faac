/*
 * Shows the current question of the session under its header. The questions and the index come
 * from the store, so moving on is a change of the index there. With no questions left to show, it
 * ends the lost session and sends the learner back to the start.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useRouteGuard } from '@/rooms/player/guards/useRouteGuard';
import { HeaderMemorisationFollow } from './HeaderMemorisationFollow';
import { MemorizeQuestionView } from './MemorizeQuestionView';
import { endLostRevisions, goToMemorizeStart } from './revisionActions';
import { currentRevisionQuizzes } from './revisionSelectors';

export const MemorizeFollowScreen = () => {
  const { questions } = useAppSelector(currentRevisionQuizzes);
  const index = useAppSelector(({ revision }) => revision.currentQuestionIndex);
  // An index beyond the list falls back to the first question, so `question` is missing only when
  // the list is empty.
  const question = questions[index] ?? questions[0];
  const isEmpty = !question;
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (isEmpty) dispatch(endLostRevisions());
  }, [isEmpty, dispatch]);
  useRouteGuard(() => (isEmpty ? goToMemorizeStart() : undefined), [isEmpty]);
  return (
    <View style={styles.page}>
      <HeaderMemorisationFollow question={question} />
      {question && (
        <MemorizeQuestionView key={question._id} question={question} numberOfQuestions={questions.length} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
