import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { PORTAL_Z_INDEX } from '@/design-system/provider/GlobalPortal';

/** Most modals are there before an eye could follow. */
const PATIENCE = 300;

/** Stands where a modal will be: what lies behind it can't be used any more, and shows why. */
export const ModalLoading = () => {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setIsLate, PATIENCE, true);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={[styles.area, isLate && styles.dimmed]}>
      {isLate && <ActivityIndicator size="large" color="white" />}
    </View>
  );
};

const styles = StyleSheet.create({
  area: {
    ...StyleSheet.absoluteFill,
    zIndex: PORTAL_Z_INDEX + 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: { backgroundColor: 'rgba(0,0,0,0.6)' },
});
