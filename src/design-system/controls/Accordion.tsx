/*
 * Draws a bordered box whose content slides open and shut below a pressable header. The owner
 * passes `isExpanded` and changes it in `onToggle`; the box itself keeps only what the movement
 * needs. Layout comes first: the content is measured in the normal flow, its height goes into
 * state, and from then on an effect drives the animated height of the clipping area towards that
 * number or 0. The first placement is set without movement, and later changes run over `DURATION`.
 * The children stay mounted while the box is closed.
 */
import { type ComponentType, type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { useInert } from '@/design-system/accessibility/useInert';
import { timing } from '@/design-system/hooks/motion';
import { useAnimationValue } from '@/design-system/hooks/useAnimationValue';
import { CaretDownIcon } from '@/design-system/icons/general/CaretDownIcon';
import { CaretUpIcon } from '@/design-system/icons/general/CaretUpIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Spacer } from '@/design-system/layout/Spacer';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { Label } from '@/design-system/typography/Label';

const { background, border, icon, text } = Tokens.color;

const DURATION = 300;

interface AccordionHeaderProps {
  readonly title?: string;
  readonly description?: string;
  readonly Icon?: IconComponent;
  readonly isDisabled?: boolean;
}

/**
 * A disabled header changes only its colours. `!!description` turns an empty string into false, so
 * that neither a gap nor a bare string lands in the View.
 */
const AccordionHeader = ({ title, description, Icon, isDisabled = false }: AccordionHeaderProps) => (
  <View>
    <View style={styles.titleRow}>
      {Icon && (
        <>
          <Icon size={Tokens.size.icon.md} color={isDisabled ? icon.disabled : icon.neutral.secondary} />
          <Spacer horizontal />
        </>
      )}
      <Label type="medium-1" color={isDisabled ? text.disabled : text.neutral.primary}>
        {title}
      </Label>
    </View>
    {!!description && (
      <>
        <Spacer size="xs" />
        <Body type="regular-2" color={isDisabled ? text.disabled : text.neutral.secondary}>
          {description}
        </Body>
      </>
    )}
  </View>
);

interface AccordionProps extends AccordionHeaderProps {
  readonly children?: ReactNode;
  readonly isExpanded: boolean;
  readonly onToggle: () => void;
  readonly backgroundColor?: string;
  /** Replaces the title area. */
  readonly HeaderComponent?: ComponentType | ReactNode;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

/**
 * A function or class is rendered as a component; every other value is taken for a finished node
 * and put out as it is.
 */
const drawHeader = (Header: ComponentType | ReactNode): ReactNode =>
  typeof Header === 'function' ? <Header /> : Header;

/** A box that opens under its header. The owner holds whether it is open. */
export const Accordion = ({
  children,
  isExpanded,
  onToggle,
  isDisabled = false,
  backgroundColor = background.white,
  HeaderComponent,
  containerStyle,
  ...headerProps
}: AccordionProps) => {
  const height = useAnimationValue();
  // 0 means not yet measured. Until then the area has no animated height: an open box takes its
  // natural height and a closed one is held at 0 by `styles.closed`.
  const [contentHeight, setContentHeight] = useState(0);
  const area = useRef<ViewInstance>(null);
  const isShownBefore = useRef(false);
  const Caret = isExpanded ? CaretUpIcon : CaretDownIcon;

  // Closed content is still mounted below the clipped edge, so hiding it from sight alone would
  // leave its controls in the tree.
  useInert(area, !isExpanded);
  useEffect(() => {
    if (!contentHeight) return;
    const toValue = isExpanded ? contentHeight : 0;
    // The first run with a known height jumps to its place. Without this, a box that is open from
    // the start would play its opening on mount.
    if (!isShownBefore.current) {
      isShownBefore.current = true;
      height.setValue(toValue);
      return;
    }
    // Height is a layout property, which the native driver of Animated cannot move.
    const animation = timing(height, { toValue, duration: DURATION, useNativeDriver: false });
    animation.start();
    // A toggle halfway stops the running movement, and the next one starts from the height reached
    // so far.
    return () => animation.stop();
  }, [height, isExpanded, contentHeight]);

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const measured = nativeEvent.layout.height;
    // A repeated report of the same height must not reach `setValue` below, which would cut an
    // opening short by jumping to its end.
    if (measured === contentHeight) return;
    setContentHeight(measured);
    // Open content that grows from 120 to 180 gets its room at once instead of being clipped while
    // the box catches up. The effect then runs too, but from 180 to 180.
    if (isExpanded) height.setValue(measured);
  };

  // `styles.disabled` stands last, so its background wins over `backgroundColor` and
  // `containerStyle`. Only the header row is pressable; a press on the content does not toggle the
  // box.
  return (
    <View style={[styles.box, { backgroundColor }, containerStyle, isDisabled && styles.disabled]}>
      <Pressable
        role="button"
        aria-expanded={isExpanded}
        disabled={isDisabled}
        onPress={onToggle}
        style={styles.header}
      >
        <View style={styles.title}>
          {HeaderComponent ? (
            drawHeader(HeaderComponent)
          ) : (
            <AccordionHeader {...headerProps} isDisabled={isDisabled} />
          )}
        </View>
        <Caret size={Tokens.size.icon.md} color={isDisabled ? icon.disabled : icon.neutral.primary} />
      </Pressable>
      <Animated.View
        ref={area}
        aria-hidden={!isExpanded}
        style={[styles.area, contentHeight > 0 ? { height } : !isExpanded && styles.closed]}
      >
        <View onLayout={measure} style={[styles.content, contentHeight > 0 && styles.measured]}>
          {children}
        </View>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    flex: 1,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: border.neutral.default,
    borderRadius: Tokens.radius.sm,
  },
  disabled: { backgroundColor: background.disabled },
  header: { flexDirection: 'row', alignItems: 'center', padding: Tokens.spacing.lg },
  title: { flex: 1 },
  titleRow: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  area: { overflow: 'hidden' },
  // A closed box must not flash its content while that is measured.
  closed: { height: 0 },
  content: { padding: Tokens.spacing.lg, paddingTop: 0 },
  // Out of the flow, so that the animated height never squeezes what it was measured from.
  measured: { position: 'absolute', top: 0, left: 0, right: 0 },
});
