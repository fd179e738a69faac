/*
 * Lays out a sign-in page on a phone as one column: the gradient wrapper with the logo, the header
 * and the content of the step, then the footer. The room for the keyboard becomes the bottom
 * margin of the whole column, so the footer moves up together with the content. Props that the
 * component doesn't name go on to the footer alone.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useKeyboardRoom } from '@/design-system/hooks/useKeyboardRoom';
import { Look } from '@/design-system/tokens/look';
import type { Logo } from './LoginLogo';
import { LoginViewsLinearGradientWrapper } from './LoginViewsLinearGradientWrapper';
import { WrapperFooter, type WrapperFooterProps } from './WrapperFooter';

export interface WrapperSmallProps
  extends Pick<
    WrapperFooterProps,
    'mainColor' | 'displayCguLink' | 'showAppVersion' | 'displaySupportEmail'
  > {
  readonly logo?: Logo;
  readonly children: ReactNode;
  readonly onGoBack?: () => void;
  readonly wrapperStyle?: StyleProp<ViewStyle>;
  readonly showGoBackBtn?: boolean;
  readonly HeaderComponent?: ReactNode;
  readonly innerWrapperStyle?: StyleProp<ViewStyle>;
  readonly useSmallLogoZone?: boolean;
  readonly step?: string;
}

/** The sign-in pages on phones. */
export const WrapperSmall = ({
  logo,
  children,
  onGoBack,
  mainColor,
  wrapperStyle,
  showGoBackBtn,
  HeaderComponent,
  innerWrapperStyle,
  useSmallLogoZone,
  step,
  ...footerProps
}: WrapperSmallProps) => {
  // Stands last in the style list of the page, so a marginBottom in wrapperStyle can't replace it.
  const marginBottom = useKeyboardRoom();
  return (
    <View style={[styles.page, wrapperStyle, { marginBottom }]}>
      <LoginViewsLinearGradientWrapper
        logo={logo}
        mainColor={mainColor}
        onGoBackPress={onGoBack}
        showGoBackBtn={showGoBackBtn}
        HeaderComponent={HeaderComponent}
        useSmallLogoZone={useSmallLogoZone}
        step={step}
        childrenWrapperStyle={[styles.content, innerWrapperStyle]}
      >
        {children}
      </LoginViewsLinearGradientWrapper>
      <WrapperFooter {...footerProps} mainColor={mainColor} containerStyle={styles.footer} />
    </View>
  );
};

/**
 * The footer is pulled up over the content by Look.corner.field, and the content's bottom padding
 * is 24 plus that same amount, so 24 stay free above the footer. Change both together. An
 * innerWrapperStyle with its own paddingBottom has to count the overlap in.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    padding: 24,
    paddingBottom: 24 + Look.corner.field,
  },
  // The panel goes on behind the round corners.
  footer: {
    marginTop: -Look.corner.field,
    borderTopLeftRadius: Look.corner.field,
    borderTopRightRadius: Look.corner.field,
    paddingVertical: 8,
    paddingHorizontal: 24,
  },
});
