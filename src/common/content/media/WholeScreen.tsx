/*
 * Shows its children as a black dialog over the whole screen. Mounting takes the screen and
 * unmounting gives it back, in the opposite order; `onClose` merely asks the owner to take it
 * away.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { StatusBar, StyleSheet, View, type ViewInstance } from 'react-native';
import { useFreeOrientation } from '@/common/page/useFreeOrientation';
import { freezeDimensions, unFreezeDimensions } from '@/core/context/appContextActions';
import { useAppDispatch } from '@/core/store/hooks';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { useChangeSafeAreaBackgroundColor } from '@/design-system/provider/safeAreaTheme';
import { takeWholeScreen } from '@/platform/wholeScreen';

interface WholeScreenProps {
  readonly title: string;
  readonly onClose: () => void;
  /** What it does with keys. */
  readonly keys?: object;
  readonly children: ReactNode;
}

/** Drawn in the layer above the app. What lies behind keeps its layout, whichever way the phone is turned. */
export const WholeScreen = ({ title, onClose, keys, children }: WholeScreenProps) => {
  const dispatch = useAppDispatch();
  const layer = useRef<ViewInstance>(null);
  const changeSafeAreaColor = useChangeSafeAreaBackgroundColor();
  useDialogLayer(layer, onClose);
  useFreeOrientation();
  // Calls the latest `onClose` without being a dependency. Otherwise a new function from the
  // parent would give the screen back and take it again.
  const leave = useEffectEvent(onClose);
  useEffect(() => {
    // Frozen first and released last, so that the changes between don't reach the layout behind.
    dispatch(freezeDimensions());
    StatusBar.setHidden(true);
    changeSafeAreaColor('black');
    const giveBack = takeWholeScreen(() => leave());
    return () => {
      giveBack();
      // White and a visible status bar are set outright, whatever was there before.
      changeSafeAreaColor('white');
      StatusBar.setHidden(false);
      dispatch(unFreezeDimensions());
    };
  }, [dispatch, changeSafeAreaColor]);
  return (
    <View
      {...keys}
      ref={layer}
      tabIndex={-1}
      role="dialog"
      aria-modal
      aria-label={title}
      style={styles.layer}
    >
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, backgroundColor: 'black' } });
