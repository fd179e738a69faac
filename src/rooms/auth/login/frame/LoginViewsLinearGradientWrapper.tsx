/*
 * Builds a page from a coloured zone with a header or logo, and a white panel with rounded upper
 * corners that takes the remaining height and scrolls. While it is mounted it also colours the
 * safe area to match the zone. The back button is drawn last, over the coloured zone, which keeps
 * a least height for it.
 */
import { type ReactNode, useEffect } from 'react';
import { type ImageStyle, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isSmallScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { useFieldInSight } from '@/design-system/modals/useFieldInSight';
import { useChangeSafeAreaBackgroundColor } from '@/design-system/provider/safeAreaTheme';
import { Look } from '@/design-system/tokens/look';
import { BackButton } from './BackButton';
import { LoginLogo, type Logo } from './LoginLogo';
import { useIsLowWindow } from './useWindowRoom';

interface LoginViewsLinearGradientWrapperProps {
  readonly logo?: Logo;
  readonly children: ReactNode;
  readonly logoStyle?: StyleProp<ViewStyle>;
  readonly mainColor: string;
  readonly onGoBackPress?: () => void;
  readonly logoImageStyle?: StyleProp<ImageStyle>;
  /** Stands in the coloured zone in place of the logo. */
  readonly HeaderComponent?: ReactNode;
  readonly showGoBackBtn?: boolean;
  /**
   * Applied before the low window's padding, so in a low window the top padding is 12 whatever
   * stands here.
   */
  readonly childrenWrapperStyle?: StyleProp<ViewStyle>;
  readonly useSmallLogoZone?: boolean;
  /** Differs from one step to the next: each begins at its top. */
  readonly step?: string;
}

/** Body of a phone's sign-in page: a coloured zone, and under it the panel with the form. */
export const LoginViewsLinearGradientWrapper = ({
  logo,
  children,
  logoStyle,
  mainColor,
  onGoBackPress,
  logoImageStyle,
  HeaderComponent,
  showGoBackBtn = true,
  childrenWrapperStyle,
  useSmallLogoZone = false,
  step,
}: LoginViewsLinearGradientWrapperProps) => {
  // A small screen alone doesn't shrink the logo: it takes the keyboard as well. A low window or
  // useSmallLogoZone is enough by itself.
  const isSmall = useAppSelector(isSmallScreen);
  const isLow = useIsLowWindow();
  const isKeyboardShown = useKeyboardStatus();
  const changeSafeAreaColor = useChangeSafeAreaBackgroundColor();
  // The safe area belongs to the whole app, so the page gives it back as white when it leaves.
  // When mainColor changes, the cleanup runs first and the new colour is set right after it.
  useEffect(() => {
    changeSafeAreaColor(mainColor);
    return () => changeSafeAreaColor('white');
  }, [changeSafeAreaColor, mainColor]);

  // Decides both the button and the zone's least height, so no space is held for a button that
  // isn't there.
  const hasBackButton = showGoBackBtn && onGoBackPress !== undefined;
  // A HeaderComponent wins over the logo. Null counts as not given and lets the logo through; with
  // neither, the zone is empty.
  const header =
    HeaderComponent ??
    (logo ? (
      <LoginLogo
        logo={logo}
        logoStyle={logoStyle}
        logoImageStyle={logoImageStyle}
        smallSize={useSmallLogoZone || isLow || (isSmall && isKeyboardShown)}
      />
    ) : null);

  // A new step changes the ScrollView's key, which mounts it anew: it starts scrolled to the top,
  // but the children also lose whatever state they hold. A step must therefore stay the same while
  // somebody is typing. The header stands outside and is kept.
  return (
    <View style={[styles.page, { backgroundColor: mainColor }]}>
      <View style={hasBackButton && styles.headerBesideButton}>{header}</View>
      <View style={styles.panel}>
        <ScrollView
          key={step}
          {...useFieldInSight()}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, childrenWrapperStyle, isLow && styles.lowContent]}
        >
          {children}
        </ScrollView>
      </View>
      {hasBackButton ? (
        <BackButton
          onPress={onGoBackPress}
          color="white"
          arrowColor={mainColor}
          arrowSize={12}
          style={styles.back}
        />
      ) : null}
    </View>
  );
};

/**
 * The least height of 56 holds the coloured zone open beside the button even when the header is
 * empty or lower than that.
 */
const styles = StyleSheet.create({
  page: { flex: 1, width: '100%' },
  panel: {
    flex: 1,
    overflow: 'hidden',
    backgroundColor: 'white',
    borderTopLeftRadius: Look.corner.card,
    borderTopRightRadius: Look.corner.card,
  },
  content: { flexGrow: 1 },
  lowContent: { paddingTop: 12 },
  // A white button could not be seen on the white panel.
  headerBesideButton: { minHeight: 56, justifyContent: 'center' },
  back: { top: 4, start: 4 },
});
