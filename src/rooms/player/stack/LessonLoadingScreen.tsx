import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { PageHeader } from '@/common/page/PageHeader';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';

/** While a lesson's chapters are on their way. */
export const LessonLoadingScreen = ({ title }: { readonly title?: string }) => {
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  return (
    <View style={styles.page}>
      <PageHeader title={title} onBackPress={() => dispatch(closeLesson())} />
      <View style={styles.content}>
        <ActivityIndicator size="large" color={mainColor} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
