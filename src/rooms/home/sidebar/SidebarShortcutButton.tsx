/*
 * Draws a wide button with an icon in the main colour, a one-line title and, if given, a subtitle
 * of up to two lines. Hover state comes from useHover and press state from Pressable; both lead to
 * the same highlighted background. What a press does is left to the caller.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { useHover } from '@/design-system/hooks/useHover';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';

interface SidebarShortcutButtonProps {
  readonly title: string;
  /**
   * Left out when undefined or empty. The ternary gives null then, because a bare empty string
   * inside a View is not allowed in React Native.
   */
  readonly subtitle?: string;
  readonly Icon: IconComponent;
  readonly onPress: () => void;
}

export const SidebarShortcutButton = ({ title, subtitle, Icon, onPress }: SidebarShortcutButtonProps) => {
  const mainColor = useAppSelector(getMainColor);
  // A finger has no hover, so the style below also reacts to being pressed.
  const { isHover, onMouseEnter, onMouseLeave } = useHover();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      onHoverIn={onMouseEnter}
      onHoverOut={onMouseLeave}
      style={({ pressed }) => [styles.button, (isHover || pressed) && styles.hovered]}
    >
      <Icon size={30} color={mainColor} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {subtitle ? (
          <Text numberOfLines={2} style={styles.subtitle}>
            {subtitle}
          </Text>
        ) : null}
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 24,
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  hovered: { backgroundColor: Look.color.touched },
  texts: { flex: 1, gap: 2 },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  subtitle: { ...Look.type.hint, color: Look.color.hint },
});
