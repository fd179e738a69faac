import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/hooks';
import { useRouteGuard } from '@/rooms/player/guards/useRouteGuard';
import { HeaderMemorisationFollow } from './HeaderMemorisationFollow';
import { MemorizeQuestionView } from './MemorizeQuestionView';
import { goToMemorizeFinish } from './revisionActions';
import { currentRevisionQuizzes } from './revisionSelectors';

export const MemorizeFollowScreen = () => {
  const { questions } = useAppSelector(currentRevisionQuizzes);
  const index = useAppSelector(({ revision }) => revision.currentQuestionIndex);
  const question = questions[index] ?? questions[0];
  const isEmpty = !question;
  useRouteGuard(() => (isEmpty ? goToMemorizeFinish() : undefined), [isEmpty]);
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
