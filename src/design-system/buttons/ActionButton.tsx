/*
 * Shows a round button that opens a list over a dark veil, with one animated value, progress,
 * driving the veil, the list's fade and the turn of the button. Opening mounts the list first and
 * then runs progress to 1; closing runs it back to 0 and only then unmounts the list and reports
 * the chosen value. The usePortal prop decides where this is drawn: in a portal, in place, or
 * split, with the button in the page and a second copy with the list in a portal.
 */
import { type ComponentType, type ReactNode, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { canUseNativeDriver } from '@/design-system/hooks/animations';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { PlusIcon } from '@/design-system/icons/general/PlusIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { useWindowBox } from '@/design-system/layout/useWindowBox';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { ownLayer } from '@/design-system/tokens/ownLayer';
import { type ActionItem, ActionItems, type ActionItemsProps } from './ActionItems';
import { FloatingIconButton } from './FloatingIconButton';

interface ActionButtonProps<Value extends string> {
  readonly design: { readonly mainColor?: string; readonly mainColorText?: string };
  readonly items: readonly ActionItem<Value>[];
  /** Called when the list has closed. */
  readonly onItemPress: (value: Value) => void;
  readonly accessibilityLabel: string;
  readonly BtnIcon?: IconComponent;
  /** Drawn beneath the button, open or not. */
  readonly leadingCard?: ReactNode;
  readonly ItemComponent?: ComponentType<ActionItemsProps<Value>>;
  /** Where the button stands. */
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly btnStyle?: StyleProp<ViewStyle>;
  /** "when-open": the button belongs to its page, its list and the veil lie over everything. */
  readonly usePortal?: boolean | 'when-open';
}

/**
 * Milliseconds; closing is a little quicker than opening.
 */
const OPENING = 250;
const CLOSING = 225;

/**
 * A component of its own so that useDialogLayer runs just while the list is mounted. The tabIndex
 * of -1 lets code put the focus on the container without making it a stop for the Tab key.
 */
const OpenList = ({ onLeave, children }: { readonly onLeave: () => void; readonly children: ReactNode }) => {
  const container = useRef<ViewInstance>(null);
  useDialogLayer(container, onLeave, true);
  return (
    <View ref={container} tabIndex={-1} role="dialog" style={styles.list}>
      {children}
    </View>
  );
};

/** A round button that opens a list of things to do over a dark veil. */
export const ActionButton = <Value extends string>({
  design,
  items,
  onItemPress,
  accessibilityLabel,
  BtnIcon = PlusIcon,
  leadingCard,
  ItemComponent = ActionItems,
  containerStyle,
  btnStyle,
  usePortal = true,
}: ActionButtonProps<Value>) => {
  // Stays true until the closing animation has ended, since the list must remain mounted to fade
  // out.
  const [isOpen, setIsOpen] = useState(false);
  const progress = useAnimationValue(0);

  // Both directions drive the same value, so a new move takes over from where the last one stands.
  // The onEnd callback is skipped when an animation is stopped before its end.
  const move = (toValue: number, duration: number, easing: (value: number) => number, onEnd?: () => void) =>
    timing(progress, { toValue, duration, easing, useNativeDriver: canUseNativeDriver }).start(
      ({ finished }) => finished && onEnd?.(),
    );
  const open = (): void => {
    setIsOpen(true);
    move(1, OPENING, Easing.inOut(Easing.quad));
  };
  // The callback waits for the list to be gone, so whatever onItemPress opens does not appear
  // under a veil that is still fading.
  const close = (onClosed?: () => void): void =>
    move(0, CLOSING, Easing.out(Easing.quad), () => {
      setIsOpen(false);
      onClosed?.();
    });

  // Halfway, at 0.5, the veil has an opacity of 0.325 and the button has turned by 22.5 degrees.
  // At the end the default plus icon stands as a cross.
  const opacity = progress.interpolate({ inputRange: [0, 1], outputRange: [0, 0.65] });
  const rotate = progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '45deg'] });
  const anchor = useRef<ViewInstance>(null);
  const isRaised = usePortal === 'when-open';
  // Width and height as one string, such as "390 844": an equal layout gives an equal string, and
  // React then skips the render that a fresh object would cause.
  const [size, setSize] = useState('');
  const box = useWindowBox(anchor, isRaised && isOpen, size);

  // The veil closes the list on a press but is no stop for the keyboard or a screen reader. The
  // arrow function matters: with close passed directly, the press event would arrive as onClosed
  // and be called as a function.
  const veil = (
    <Animated.View style={[styles.veil, { opacity }]}>
      <Pressable accessible={false} tabIndex={-1} onPress={() => close()} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
  const renderColumn = (hasList: boolean) => (
    <>
      {leadingCard}
      <View style={[styles.column, containerStyle]}>
        {hasList && (
          <OpenList onLeave={() => close()}>
            <Animated.View style={[styles.items, { opacity: progress }]}>
              <ItemComponent items={items} onItemPress={(value) => close(() => onItemPress(value))} />
            </Animated.View>
          </OpenList>
        )}
        <Animated.View style={{ transform: [{ rotate }] }}>
          <FloatingIconButton
            Icon={BtnIcon}
            btnColor={design.mainColor}
            iconColor={design.mainColorText}
            aria-label={accessibilityLabel}
            aria-expanded={isOpen}
            onPress={() => (isOpen ? close() : open())}
            style={btnStyle}
          />
        </Animated.View>
      </View>
    </>
  );
  // The page keeps its button without the list, and the anchor around it is what gets measured;
  // collapsable is false because Android may otherwise drop a plain view from the native tree.
  // Once there is a box, the portal draws the column again inside it, with the same offsets and
  // the same progress.
  if (isRaised)
    return (
      <>
        <View
          ref={anchor}
          collapsable={false}
          onLayout={({ nativeEvent: { layout } }) => setSize(`${layout.width} ${layout.height}`)}
          style={styles.layer}
        >
          {renderColumn(false)}
        </View>
        {box && (
          <GlobalPortal>
            <View style={styles.layer}>
              {veil}
              <View style={[styles.place, box]}>{renderColumn(true)}</View>
            </View>
          </GlobalPortal>
        )}
      </>
    );
  const layer = (
    <View style={styles.layer}>
      {isOpen && veil}
      {renderColumn(isOpen)}
    </View>
  );
  return usePortal ? <GlobalPortal>{layer}</GlobalPortal> : layer;
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'black', ...ownLayer },
  place: { position: 'absolute', pointerEvents: 'box-none' },
  column: {
    position: 'absolute',
    end: 16,
    bottom: 16,
    alignItems: 'flex-end',
    gap: 12,
    pointerEvents: 'box-none',
  },
  list: { outlineStyle: 'solid', outlineWidth: 0 },
  items: { alignItems: 'flex-end', gap: 12 },
});
