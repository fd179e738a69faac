/*
 * Draws a pill that shows a loader, its children, or an icon with text, in that order of
 * precedence. A press passes through the loading and disabled checks and then a press limit that
 * lives as long as the mounted button. One background colour is worked out first, and the hovered
 * and disabled looks are faded from it unless the caller gives their own.
 */
import { type ComponentType, memo, type ReactNode, useState } from 'react';
import {
  type GestureResponderEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { LoadingDots } from '@/design-system/buttons/LoadingDots';
import { alpha } from '@/design-system/design/colorRules';
import { useHover } from '@/design-system/hooks/useHover';
import type { IconComponent } from '@/design-system/icons/types';
import { canUseHover } from '@/design-system/platformCapabilities';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { Tokens } from '@/design-system/tokens/tokens';
import { createPressLimit } from './limitPresses';
import { TouchMargin } from './TouchMargin';

interface LoaderProps {
  readonly size: number;
  readonly color?: string;
  readonly style?: StyleProp<ViewStyle>;
}

interface RoundedButtonProps {
  readonly text?: string;
  readonly textColor?: string;
  readonly textStyle?: StyleProp<TextStyle>;
  readonly textNbOfLines?: number;
  readonly bgColor?: string;
  readonly bgHoveredColor?: string;
  readonly btnStyle?: StyleProp<ViewStyle>;
  readonly variant?: 'outlined';
  readonly Icon?: IconComponent;
  readonly iconPosition?: 'left' | 'right';
  readonly iconStyle?: StyleProp<ViewStyle>;
  readonly iconColor?: string;
  readonly iconSecondaryColor?: string;
  readonly disabled?: boolean;
  readonly disabledStyle?: StyleProp<ViewStyle>;
  readonly disableHover?: boolean;
  readonly onPress?: (event: GestureResponderEvent) => void;
  readonly onLongPress?: () => void;
  readonly delayLongPress?: number;
  readonly onHoverEvent?: () => void;
  /**
   * When this is set, throttleTime is ignored. Presses at 0, 300 and 600 with a debounce of 500
   * let only the first through, since each dropped press starts the wait anew; a throttle of 500
   * lets the one at 600 through too, as it counts from the last handled press.
   */
  readonly debounceTime?: number;
  readonly throttleTime?: number;
  readonly isLoading?: boolean;
  readonly loadingText?: string;
  readonly Loader?: ComponentType<LoaderProps>;
  readonly loaderColor?: string;
  readonly loaderSize?: number;
  readonly loaderStyle?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
  /**
   * Falls back to text, so a button with only an icon or children needs its own label to have a
   * name.
   */
  readonly accessibilityLabel?: string;
}

const ICON_SIZE = 15;
/** The pill is lower than what a finger needs. */
const TOUCH_MARGIN = 5;

/**
 * These are CSS transition properties, so the stylesheet below adds them on the web only.
 */
const colorChange = { transitionProperty: 'opacity, background-color', transitionDuration: '200ms' };

/** The pill of the first screens. */
export const RoundedButton = memo(
  ({
    text,
    textColor,
    textStyle,
    textNbOfLines = 1,
    bgColor,
    btnStyle,
    bgHoveredColor,
    variant,
    Icon,
    iconPosition = 'left',
    iconStyle,
    iconColor = textColor,
    iconSecondaryColor,
    disabled = false,
    disabledStyle,
    disableHover = false,
    onPress,
    onLongPress,
    delayLongPress = 0,
    onHoverEvent,
    debounceTime,
    throttleTime,
    isLoading = false,
    loadingText,
    Loader = LoadingDots,
    loaderColor = '#ffffff',
    loaderSize = 25,
    loaderStyle,
    children,
    accessibilityLabel = text,
  }: RoundedButtonProps) => {
    // The limit remembers the last press in a closure, so it has to be created once for each
    // mounted button. Created on every render, it would forget that press and let a double tap
    // through.
    const [isPressAllowed] = useState(createPressLimit);
    const { isHover, onMouseEnter, onMouseLeave } = useHover({
      disableHover: !canUseHover || disabled || disableHover,
    });
    // A colour in btnStyle wins over bgColor, as it does in the style list, so that the fades
    // start from the colour that is really seen. An empty string counts as no colour.
    const background =
      (StyleSheet.flatten(btnStyle)?.backgroundColor as string | undefined) || bgColor || 'white';
    // A transparent background stays as it is, since there is no colour to fade.
    const fade = (opacity: number) =>
      background === 'transparent' ? background : alpha(background, opacity);

    // The limit is asked last because asking it also records the press: a tap during loading must
    // not delay the first one after it.
    const press = (event: GestureResponderEvent) => {
      if (!isLoading && !disabled && isPressAllowed({ debounceTime, throttleTime })) onPress?.(event);
    };
    // Serves both entering and leaving, so onHoverEvent runs twice for one pass of the mouse.
    const hover = (change?: () => void) => () => {
      change?.();
      onHoverEvent?.();
    };

    // Hidden from screen readers because the button's aria-label already speaks for it. textColor
    // comes after textStyle and wins over a colour there.
    const label = (content: string | undefined) =>
      content ? (
        <Text
          aria-hidden
          numberOfLines={textNbOfLines}
          style={[styles.text, textStyle, textColor ? { color: textColor } : undefined]}
        >
          {content}
        </Text>
      ) : null;
    const icon = (side: 'left' | 'right') =>
      Icon && iconPosition === side ? (
        <Icon size={ICON_SIZE} color={iconColor} secondaryColor={iconSecondaryColor} style={iconStyle} />
      ) : null;

    // Later styles win: hovering covers the colour from btnStyle, and the disabled look covers
    // both. A given disabledStyle replaces the fade to 0.35 altogether, so without a
    // backgroundColor in it the pill keeps its full colour.
    return (
      <TouchableOpacity
        accessible
        role="button"
        aria-label={accessibilityLabel}
        aria-disabled={disabled}
        aria-busy={isLoading}
        disabled={disabled}
        onPress={press}
        onLongPress={onLongPress}
        delayLongPress={delayLongPress}
        hitSlop={TOUCH_MARGIN}
        {...(!disabled &&
          !disableHover && { onMouseEnter: hover(onMouseEnter), onMouseLeave: hover(onMouseLeave) })}
        style={[
          styles.button,
          getPressableStyle(disabled),
          variant === 'outlined' && { borderWidth: 1, borderColor: textColor },
          { backgroundColor: background },
          btnStyle,
          isHover && { backgroundColor: bgHoveredColor ?? fade(0.75) },
          disabled && (disabledStyle ?? { backgroundColor: fade(0.35) }),
        ]}
      >
        <TouchMargin size={TOUCH_MARGIN} />
        {isLoading ? (
          <>
            <Loader size={loaderSize} color={loaderColor} style={loaderStyle} />
            {label(loadingText)}
          </>
        ) : (
          (children ?? (
            <>
              {icon('left')}
              {label(text)}
              {icon('right')}
            </>
          ))
        )}
      </TouchableOpacity>
    );
  },
);

export default RoundedButton;

const styles = StyleSheet.create({
  button: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 30,
    ...(Platform.OS === 'web' && (colorChange as ViewStyle)),
  },
  text: { fontFamily: Tokens.font.family.inter, fontSize: 15 },
});
