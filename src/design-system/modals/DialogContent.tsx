import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewProps, type ViewStyle } from 'react-native';
import { useIsLayerLow } from '@/design-system/layout/layerRoom';
import { useFieldInSight } from './useFieldInSight';

interface DialogContentProps extends Pick<ViewProps, 'role' | 'children'> {
  /** Laid over what scrolls. */
  readonly style?: StyleProp<ViewStyle>;
  /** Buttons that stay in sight below. Where there is little room they come after everything else. */
  readonly foot?: ReactNode;
  /** In a dialog or sheet with a height of its own: takes all of it, so that the foot stands at the lower edge. */
  readonly isStretched?: boolean;
}

/**
 * What a dialog or a sheet holds, where it has no list of its own. It is as high as it needs, and scrolls where the
 * window leaves less: on a phone held sideways, above a keyboard, with large letters.
 */
export const DialogContent = ({
  style,
  foot,
  isStretched = false,
  children,
  ...props
}: DialogContentProps) => {
  const doesFootScroll = useIsLayerLow();
  return (
    <>
      <ScrollView
        {...props}
        {...useFieldInSight()}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        style={isStretched ? styles.stretched : styles.scroller}
        contentContainerStyle={style}
      >
        {children}
        {doesFootScroll && foot}
      </ScrollView>
      {!doesFootScroll && foot}
    </>
  );
};

const styles = StyleSheet.create({
  scroller: { width: '100%', flexGrow: 0, flexShrink: 1 },
  stretched: { flex: 1 },
});
