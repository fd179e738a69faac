/*
 * Draws a round back arrow and ties the same `onPress` to the app's own way back through
 * `useWayBack`. That second route is switched by the store: its flag is true while nobody is
 * signed in and false afterwards, whereas the button itself works in both cases.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useWayBack } from '@/common/navigation/useWayBack';
import { isUserLogged } from '@/core/model/user/users';
import { useAppSelector } from '@/core/store/hooks';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { ArrowLeftIcon } from '@/design-system/icons/general/ArrowLeftIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface BackButtonProps {
  readonly onPress: () => void;
  readonly color: string;
  readonly arrowColor: string;
  readonly arrowSize: number;
  /**
   * Merged after the button's own style, so it can place the button and override the defaults.
   */
  readonly style?: StyleProp<ViewStyle>;
}

/** The round button in the corner of the sign-in pages. */
export const BackButton = ({ onPress, color, arrowColor, arrowSize, style }: BackButtonProps) => {
  const t = useTranslate();
  // Serves as both label and hint, as the arrow has no text a screen reader could read.
  const label = t('global-user:prev');
  // Whoever is signed in would sign out by it, which takes a press of this very button.
  useWayBack(onPress, !useAppSelector(isUserLogged));
  return (
    <AccessibleTouchable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={label}
      accessibilityState={{ disabled: false }}
      onPress={onPress}
      customWrapperStyle={[styles.touchArea, style]}
    >
      <View style={[styles.disc, { backgroundColor: color }]}>
        <ArrowLeftIcon size={arrowSize} color={arrowColor} />
      </View>
    </AccessibleTouchable>
  );
};

/**
 * The touch area is taken out of the layout but has no offsets, so the corner comes from the
 * caller's `style`.
 */
const styles = StyleSheet.create({
  touchArea: { position: 'absolute', zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  disc: { padding: 12, borderRadius: Look.corner.round },
});
