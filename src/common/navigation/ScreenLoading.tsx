import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';

/** Most screens are there before an eye could follow: a sign of waiting would only flicker. */
const PATIENCE = 300;

export const ScreenLoading = () => {
  const mainColor = useAppSelector(getMainColor);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setIsLate, PATIENCE, true);
    return () => clearTimeout(timer);
  }, []);

  return <View style={styles.page}>{isLate && <ActivityIndicator size="large" color={mainColor} />}</View>;
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
});
