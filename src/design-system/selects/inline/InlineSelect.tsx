/*
 * Draws a select's bar with its placeholder, a count of chosen options and an arrow, and below it
 * whatever children the caller gives while it is toggled. It holds no state: open or closed, the
 * count and the clearing are all the caller's. The clear button is laid over the bar as a sibling,
 * so the widths in the constants and in the styles have to agree.
 */
import type { ReactNode } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { TouchMargin } from '@/design-system/base/TouchMargin';
import { palette } from '@/design-system/earlier/palette';
import { CaretDownIcon } from '@/design-system/icons/general/CaretDownIcon';
import { CaretUpIcon } from '@/design-system/icons/general/CaretUpIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { getPressableStyle } from '@/design-system/pressableStyles';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { PressableIconButton } from './PressableIconButton';
import { MULTI_SELECT_OPTIONS_NB_LABEL, NOOP, SELECT_HEIGHT } from './selectConstants';

interface InlineSelectProps {
  readonly placeholder?: string;
  /**
   * At 0 the count is hidden, and the bar has a thin border and normal weight.
   */
  readonly nbSelected?: number;
  readonly fill?: string;
  readonly isToggled: boolean;
  readonly onToggle?: () => void;
  readonly onClear?: () => void;
  readonly children?: ReactNode;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly barStyle?: StyleProp<ViewStyle>;
  readonly placeholderStyle?: StyleProp<TextStyle>;
  /**
   * Replaces the whole inside of the bar, and the clear button is then not drawn either, even with
   * `onClear` given. The press that toggles still works around it.
   */
  readonly CustomSelectRender?: ReactNode;
}

/**
 * The highest number written out: 99 shows as itself, 100 already shows the fixed label, which
 * keeps the badge narrow.
 */
const MOST_COUNTED = 99;
/**
 * How far the cross stays from the bar's end. There the padding of 8, the arrow of 14 and a border
 * of 1 or 2 take up 23 or 24.
 */
const ARROW_WIDTH = 24;
/**
 * Used twice, as the width of the cross and as the gap before the arrow, so that the text never
 * runs under the cross.
 */
const CROSS_WIDTH = 32;

/** The bar, and the dropdown under it while it is open. */
export const InlineSelect = ({
  placeholder,
  nbSelected = 0,
  fill = palette.darkBlue400,
  isToggled,
  onToggle = NOOP,
  onClear,
  children,
  containerStyle,
  barStyle,
  placeholderStyle,
  CustomSelectRender,
}: InlineSelectProps) => {
  const t = useTranslate();
  // A real boolean, so a count of 0 renders nothing; `nbSelected &&` would try to render the 0
  // itself.
  const hasChoice = nbSelected > 0;
  const Arrow = isToggled ? CaretUpIcon : CaretDownIcon;
  // The container is raised only while open, so that the dropdown lies over what follows it and
  // closed bars do not compete. The touch margin adds half of what the bar lacks to the pressable
  // size on each side. The cross depends on `onClear` and not on the count, so a caller that wants
  // it hidden without a choice must leave the handler out.
  return (
    <View style={[styles.container, isToggled && styles.raised, containerStyle]}>
      <Pressable
        role="button"
        aria-expanded={isToggled}
        aria-label={placeholder}
        onPress={onToggle}
        style={getPressableStyle(false)}
      >
        <TouchMargin size={(Tokens.size.pressable - SELECT_HEIGHT) / 2} />
        {CustomSelectRender ?? (
          <View style={[styles.bar, { borderColor: fill, borderWidth: hasChoice ? 2 : 1 }, barStyle]}>
            <View style={styles.start}>
              <Text
                numberOfLines={1}
                style={[styles.text, { color: fill }, hasChoice && styles.bold, placeholderStyle]}
              >
                {placeholder}
              </Text>
              {hasChoice && (
                <Text style={[styles.count, { backgroundColor: fill }]}>
                  {nbSelected > MOST_COUNTED ? MULTI_SELECT_OPTIONS_NB_LABEL : nbSelected}
                </Text>
              )}
            </View>
            <Arrow size={14} color={fill} style={[styles.arrow, onClear && styles.besideCross]} />
          </View>
        )}
      </Pressable>
      {/* Beside the bar's button, not in it: a button holds no other. */}
      {onClear && !CustomSelectRender && (
        <PressableIconButton
          Icon={XIcon}
          iconSize={10}
          fill={fill}
          onPress={onClear}
          accessibilityLabel={t('clearAll')}
          style={styles.cross}
        />
      )}
      {isToggled && children}
    </View>
  );
};

/**
 * The cross has the bar's height and starts at the container's top, so it is centred on the bar
 * only while both use `SELECT_HEIGHT`. `besideCross` comes after `arrow` in the style list and so
 * replaces its margin of 10 with 32. `overflow: 'hidden'` clips the badge's background to its
 * round corners, and `minWidth` keeps a single digit from making it too slim.
 */
const styles = StyleSheet.create({
  container: { width: '100%' },
  raised: { zIndex: 10 },
  bar: {
    height: SELECT_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
    borderRadius: 8,
  },
  start: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  text: { flexShrink: 1, fontFamily: Tokens.font.family.inter },
  bold: { fontWeight: '700' },
  count: {
    minWidth: 17,
    marginStart: 5,
    paddingVertical: 2,
    paddingHorizontal: 4,
    borderRadius: 8,
    overflow: 'hidden',
    textAlign: 'center',
    letterSpacing: -0.5,
    fontFamily: Tokens.font.family.inter,
    fontSize: 11,
    fontWeight: 'bold',
    color: 'white',
  },
  arrow: { marginStart: 10 },
  besideCross: { marginStart: CROSS_WIDTH },
  cross: {
    position: 'absolute',
    top: 0,
    end: ARROW_WIDTH,
    width: CROSS_WIDTH,
    height: SELECT_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
