import { type PropsWithChildren, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useIsSigningOut } from '@/common/session/signingOut';
import { useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { useInert } from '@/design-system/accessibility/useInert';
import { getCurrentModal } from './globalModals';

const hasModal = (state: AppState): boolean => getCurrentModal(state) !== null;

/** The screens of the app. While a global modal lies over them neither keyboard nor screen reader gets to them. */
export const CoverableScreens = ({ children }: PropsWithChildren) => {
  const isSigningOut = useIsSigningOut();
  const isCovered = useAppSelector(hasModal) || isSigningOut;
  const screens = useRef<ViewInstance>(null);
  useInert(screens, isCovered);
  return (
    <View ref={screens} aria-hidden={isCovered} style={styles.screens}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ screens: { flex: 1 } });
