/*
 * Shows a white pill with an icon and a label that leads back, and gives its press handler to the
 * way-back hook as well. The large variant is the same link with a bigger icon and larger text; it
 * accepts only the handler and the colour, so the other defaults hold there.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useWayBack } from '@/common/navigation/useWayBack';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { ArrowLeftIcon } from '@/design-system/icons/general/ArrowLeftIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';

interface LoginBackLinkProps {
  readonly onPress: () => void;
  readonly mainColor: string;
  /**
   * Without it the translated "prev" text is used.
   */
  readonly linkLabel?: string;
  readonly LinkIcon?: IconComponent;
  readonly iconSize?: number;
  /**
   * Comes last in the label's style list, so it can override even the colour set from mainColor.
   */
  readonly hyperlinkStyle?: StyleProp<TextStyle>;
  /**
   * Applied after the touch area's own style, and so wins over its centring.
   */
  readonly customContainer?: StyleProp<ViewStyle>;
}

export const LoginBackLink = ({
  onPress,
  mainColor,
  linkLabel,
  LinkIcon = ArrowLeftIcon,
  iconSize = 10,
  hyperlinkStyle,
  customContainer,
}: LoginBackLinkProps) => {
  const t = useTranslate();
  // Only a missing label falls back: an empty string would be kept, and would be the accessibility
  // label too.
  const label = linkLabel ?? t('global-user:prev');
  // The handler has two users, this hook and the touchable, so it must not rely on how it was
  // called.
  useWayBack(onPress, true);
  return (
    <AccessibleTouchable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      customWrapperStyle={[styles.touchArea, customContainer]}
    >
      <View style={styles.pill}>
        <LinkIcon size={iconSize} color={mainColor} />
        <Body type="regular-2" style={[styles.label, { color: mainColor }, hyperlinkStyle]}>
          {label}
        </Body>
      </View>
    </AccessibleTouchable>
  );
};

/** As the large views show it. */
export const LargeBackLink = (props: Pick<LoginBackLinkProps, 'onPress' | 'mainColor'>) => (
  <LoginBackLink {...props} iconSize={12} hyperlinkStyle={styles.largeLabel} />
);

const styles = StyleSheet.create({
  touchArea: { alignSelf: 'center', justifyContent: 'center' },
  pill: {
    minHeight: 23,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
  },
  label: { ...Look.type.fact, fontWeight: 'bold' },
  largeLabel: Look.type.text,
});
