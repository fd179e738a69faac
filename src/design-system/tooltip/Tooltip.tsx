import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type LayoutRectangle, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTimeout } from '@/design-system/hooks/useTimeout';
import { useWindowBox, type WindowBox } from '@/design-system/layout/useWindowBox';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';

type Side = 'top' | 'bottom' | 'left' | 'right';

interface TooltipProps {
  readonly children: ReactNode;
  readonly isVisible: boolean;
  readonly content: string | (() => ReactNode);
  readonly position?: Side;
  readonly variant?: 'primary' | 'secondary';
  readonly textSize?: 'small' | 'medium';
  readonly width?: number;
  readonly shouldUsePortal?: boolean;
  readonly shouldRemoveInsets?: boolean;
}

const OFFSET = 10;
/** The bubble is not seen before it has its place. */
const SETTLING = 50;

const place = (
  side: Side,
  anchor: Pick<WindowBox, 'left' | 'top' | 'width' | 'height'>,
  bubble: Pick<LayoutRectangle, 'width' | 'height'>,
): ViewStyle => {
  const centredLeft = anchor.left + (anchor.width - bubble.width) / 2;
  const centredTop = anchor.top + (anchor.height - bubble.height) / 2;
  const places: Readonly<Record<Side, ViewStyle>> = {
    top: { left: centredLeft, top: anchor.top - bubble.height - OFFSET },
    bottom: { left: centredLeft, top: anchor.top + anchor.height + OFFSET },
    left: { left: anchor.left - bubble.width - OFFSET, top: centredTop },
    right: { left: anchor.left + anchor.width + OFFSET, top: centredTop },
  };
  return places[side];
};

/** A small bubble beside its anchor, shown while its owner says so. Every touch passes through it. */
export const Tooltip = ({
  children,
  isVisible,
  content,
  position = 'bottom',
  variant,
  textSize,
  width,
  shouldUsePortal = true,
  shouldRemoveInsets = true,
}: TooltipProps) => {
  const anchor = useRef<View>(null);
  const box = useWindowBox(anchor, isVisible && shouldUsePortal);
  const insets = useSafeAreaInsets();
  const [anchorSize, setAnchorSize] = useState({ width: 0, height: 0 });
  const [bubbleSize, setBubbleSize] = useState({ width: 0, height: 0 });
  const [isReady, setIsReady] = useState(false);
  const { startTimeout, stopTimeout } = useTimeout(SETTLING);
  const timer = useRef({ startTimeout, stopTimeout });
  useEffect(() => {
    setIsReady(false);
    if (isVisible) timer.current.startTimeout(() => setIsReady(true));
    else timer.current.stopTimeout();
  }, [isVisible]);

  const bubble = () => {
    const frame = shouldUsePortal && box ? box : { left: 0, top: 0, ...anchorSize };
    const { left, top } = place(position, frame, bubbleSize);
    const inset = shouldUsePortal && !shouldRemoveInsets ? insets : { top: 0, left: 0 };
    return (
      <View
        onLayout={({ nativeEvent }) => setBubbleSize(nativeEvent.layout)}
        style={[
          styles.bubble,
          variant === 'primary' ? styles.dark : styles.light,
          { width, opacity: isReady ? 1 : 0, left: Number(left) - inset.left, top: Number(top) - inset.top },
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
  dark: { borderRadius: Tokens.radius.xs, backgroundColor: Tokens.color.background.neutral.solid.default },
  light: { borderRadius: Tokens.radius.sm, backgroundColor: 'white', ...Tokens.shadow.medium },
});
