/*
 * Fills the room of a question with a centred activity indicator in the main colour from the
 * store; flex: 1 needs a parent that has a height to share.
 */
import { StyleSheet, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';

export const QuestionLoading = () => {
  const mainColor = useAppSelector(getMainColor);
  return (
    <View style={styles.area}>
      <ActivityIndicator color={mainColor} />
    </View>
  );
};

const styles = StyleSheet.create({ area: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
