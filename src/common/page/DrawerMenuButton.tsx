/*
 * Draws the button that toggles the drawer and lays a badge with one total over its icon. The
 * total is added up from the menu counts in the store and feeds both the badge and the
 * accessibility props of the button, so that what is seen and what is spoken come from one number.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { toggleDrawer } from '@/common/navigation/navigationService';
import type { Design } from '@/core/model/records/organisation';
import { getMenuCounts } from '@/core/model/user/menuCounts';
import { useAppSelector } from '@/core/store/hooks';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { ListIcon } from '@/design-system/icons/general/ListIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { NumberBadge } from './NumberBadge';
import { useSpokenCount } from './useSpokenCount';

interface DrawerMenuButtonProps {
  readonly design: Design;
  readonly style?: StyleProp<ViewStyle>;
  readonly pastilleStyle?: StyleProp<ViewStyle>;
  /**
   * For a bar filled with the main colour: the icon then takes the colour meant for text on it.
   */
  readonly invertedColors?: boolean;
}

/** Opens the side menu, and tells how much waits there. */
export const DrawerMenuButton = ({
  design,
  style,
  pastilleStyle,
  invertedColors = false,
}: DrawerMenuButtonProps) => {
  const t = useTranslate();
  const { badges, battles, notifications } = useAppSelector(getMenuCounts);
  // Three counts become one number: 2 badges, 1 battle and 3 notifications show as 6. At 0 the
  // badge is not drawn.
  const count = badges + battles + notifications;
  const { badgeId, spokenCount } = useSpokenCount(count);
  // `spokenCount` is spread after the accessibility props, so it wins where both set the same one.
  return (
    <AccessibleTouchable
      onPress={toggleDrawer}
      accessibilityRole="button"
      accessibilityLabel={t('global-user:menu-bar.accessibleLabel')}
      accessibilityHint={t('global-user:menu-bar.accessibleLabel')}
      accessibilityState={{ disabled: false }}
      {...spokenCount}
      customWrapperStyle={[styles.button, style]}
    >
      <View>
        <ListIcon size={26} color={invertedColors ? design.mainColorText : design.mainColor} />
        {count > 0 && (
          <NumberBadge
            id={badgeId}
            color={Look.color.danger}
            textColor="white"
            number={count}
            style={[styles.badge, pastilleStyle]}
          />
        )}
      </View>
    </AccessibleTouchable>
  );
};

/**
 * The badge hangs over the icon's corner and takes no room in the layout. Its automatic width with
 * a minimum of 18 lets it grow with longer numbers.
 */
const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: -4,
    right: -8,
    width: 'auto',
    minWidth: 18,
    height: 18,
    borderRadius: Look.corner.round,
    paddingHorizontal: 4,
  },
});
