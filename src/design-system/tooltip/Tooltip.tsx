/*
 * Draws its children in an anchor view and, while `isVisible`, a bubble beside them, either in the
 * global portal or inside the anchor itself. Both views report their sizes on layout, and each
 * report renders again with a better place. Through the portal, the anchor's box in the window
 * leads to a place kept within the layer; inline, the place is relative to the anchor and isn't
 * kept within anything. The bubble has to be mounted to be measured, so it stays transparent until
 * a short timeout is over.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTimeout } from '@/design-system/hooks/useTimeout';
import { LAYER_MARGIN, useLayerSize } from '@/design-system/layout/layerRoom';
import { useWindowBox } from '@/design-system/layout/useWindowBox';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { getBubblePlace, getSeenPlace, type Side } from './bubblePlace';

interface TooltipProps {
  readonly children: ReactNode;
  readonly isVisible: boolean;
  /**
   * A function draws the whole inside itself, so `textSize` and the text colour of `variant` apply
   * to a string only.
   */
  readonly content: string | (() => ReactNode);
  readonly position?: Side;
  /**
   * Without it the bubble is light, as with "secondary".
   */
  readonly variant?: 'primary' | 'secondary';
  readonly textSize?: 'small' | 'medium';
  readonly width?: number;
  /** Absent: every touch passes through it. Else the pointer may go there to read. */
  readonly onHover?: (isUnderPointer: boolean) => void;
  readonly shouldUsePortal?: boolean;
  /**
   * Matters only with the portal. It is `false` that takes the safe-area insets off the place.
   */
  readonly shouldRemoveInsets?: boolean;
}

/** The bubble is not seen before it has its place. */
const SETTLING = 50;

/** A small bubble beside its anchor, shown while its owner says so. */
export const Tooltip = ({
  children,
  isVisible,
  content,
  position = 'bottom',
  variant,
  textSize,
  width,
  onHover,
  shouldUsePortal = true,
  shouldRemoveInsets = true,
}: TooltipProps) => {
  const anchor = useRef<ViewInstance>(null);
  // Measured only for an open bubble in the portal; inline, the anchor's own size is enough.
  const box = useWindowBox(anchor, isVisible && shouldUsePortal);
  const layer = useLayerSize();
  const insets = useSafeAreaInsets();
  const [anchorSize, setAnchorSize] = useState({ width: 0, height: 0 });
  const [bubbleSize, setBubbleSize] = useState({ width: 0, height: 0 });
  const [isReady, setIsReady] = useState(false);
  const { startTimeout, stopTimeout } = useTimeout(SETTLING);
  // Keeps the functions of the first render, so that the effect can depend on `isVisible` alone.
  const timer = useRef({ startTimeout, stopTimeout });
  useEffect(() => {
    // Each opening starts transparent again, because the place may be out of date. Closing stops
    // the timeout, so a late one can't mark a closed bubble as ready.
    setIsReady(false);
    if (isVisible) timer.current.startTimeout(() => setIsReady(true));
    else timer.current.stopTimeout();
  }, [isVisible]);

  const bubble = () => {
    // Without a box the anchor counts as standing at 0, 0. That is right inline, where the bubble
    // is positioned inside the anchor's view; in the portal it only bridges the time until the box
    // is there.
    const { left, top } = box
      ? getSeenPlace(position, box, bubbleSize, layer)
      : getBubblePlace(position, { left: 0, top: 0, ...anchorSize }, bubbleSize);
    // With a top inset of 44, a bubble meant for 350 is drawn at 306.
    const inset = shouldUsePortal && !shouldRemoveInsets ? insets : { top: 0, left: 0 };
    return (
      <View
        onLayout={({ nativeEvent }) => setBubbleSize(nativeEvent.layout)}
        {...(onHover && { onMouseEnter: () => onHover(true), onMouseLeave: () => onHover(false) })}
        style={[
          styles.bubble,
          onHover && styles.open,
          variant === 'primary' ? styles.dark : styles.light,
          shouldUsePortal && { maxWidth: layer.width - 2 * LAYER_MARGIN },
          { width, opacity: isReady ? 1 : 0, left: left - inset.left, top: top - inset.top },
        ]}
      >
        {typeof content === 'function' ? (
          content()
        ) : (
          <Body
            type={textSize === 'small' ? 'medium-3' : 'medium-2'}
            color={variant === 'primary' ? Tokens.color.text.white : Tokens.color.text.neutral.primary}
          >
            {content}
          </Body>
        )}
      </View>
    );
  };

  // `collapsable={false}` keeps Android from dropping this plain view, which has to exist natively
  // to be measured. Inline, the anchor is raised so that the bubble lies over the siblings that
  // follow.
  return (
    <View
      ref={anchor}
      collapsable={false}
      onLayout={({ nativeEvent }) => setAnchorSize(nativeEvent.layout)}
      style={isVisible && !shouldUsePortal && styles.raised}
    >
      {children}
      {isVisible && (shouldUsePortal ? <GlobalPortal>{bubble()}</GlobalPortal> : bubble())}
    </View>
  );
};

/**
 * `open` has to come after `bubble` in the style list, as it turns the pointer events back on.
 */
const styles = StyleSheet.create({
  raised: { zIndex: 11 },
  bubble: {
    position: 'absolute',
    zIndex: 11,
    padding: Tokens.spacing.sm,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  open: { pointerEvents: 'auto' },
  dark: { borderRadius: Tokens.radius.xs, backgroundColor: Tokens.color.background.neutral.solid.default },
  light: { borderRadius: Tokens.radius.sm, backgroundColor: 'white', ...Tokens.shadow.medium },
});
