/*
 * Puts the sign-in form into a white panel at the start of a row, with the pictures behind and a
 * large greeting beside it when there are none. A narrow window gives its full width to the panel.
 * The name or logo at the head of the form, the greeting and the footer are arranged so that the
 * organisation is named with or without pictures. When the keyboard shows, the head goes and the
 * form moves to the top.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { MOBILE_MAX_WIDTH } from '@/core/context/screenSizes';
import { alpha } from '@/design-system/design/colorRules';
import { useKeyboardRoom } from '@/design-system/hooks/useKeyboardRoom';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { useFieldInSight } from '@/design-system/modals/useFieldInSight';
import { BackgroundImageCarousel } from './BackgroundImageCarousel';
import { BrandHeader } from './BrandHeader';
import { LoginLogo, type Logo } from './LoginLogo';
import { WrapperFooter } from './WrapperFooter';

interface LoginViewsWebWrapperProps {
  readonly logo?: Logo;
  readonly backgroundImage?: string;
  readonly mainColor: string;
  readonly mainColorText: string;
  readonly backgroundImageUrls?: readonly string[];
  readonly showAppVersion?: boolean;
  readonly displayCguLink?: boolean;
  readonly children: ReactNode;
}

/**
 * Takes over from the share of 30% in windows less than about 1067 wide.
 */
const LEAST_PANEL_WIDTH = 320;

/** The sign-in on large screens: the form in a panel beside the organisation's pictures. */
export const LoginViewsWebWrapper = ({
  logo,
  backgroundImage,
  mainColor,
  mainColorText,
  backgroundImageUrls,
  showAppVersion,
  displayCguLink,
  children,
}: LoginViewsWebWrapperProps) => {
  // Centred content would move about as the keyboard takes room, so the form is then held at the
  // top. WrapperFooter listens to the keyboard by itself and disappears too.
  const isKeyboardShown = useKeyboardStatus();
  const marginBottom = useKeyboardRoom();
  // Comes from a hook, so the panel's width and the greeting follow when the window is resized.
  const { width } = useWindowDimensions();
  // A narrow window on a large screen has no room for pictures beside the form.
  const isNarrow = width <= MOBILE_MAX_WIDTH;
  // At 1400 wide the panel gets 420; at 1000 the share would be 300, so it gets 320.
  const panelWidth = isNarrow ? width : Math.max(0.3 * width, LEAST_PANEL_WIDTH);
  // An empty list of addresses counts as no pictures. The narrow case is excluded because the
  // panel leaves no space beside it.
  const isGreeted = !isNarrow && !backgroundImage && !backgroundImageUrls?.length;
  // The organisation's name stands somewhere, whatever it has given.
  const name = isGreeted ? null : <BrandHeader color={mainColor} />;
  // A logo comes before the name. Without one, the head is empty on a greeted page, where the
  // greeting already bears the name; otherwise the small BrandHeader takes the place.
  const head = logo ? <LoginLogo logo={logo} /> : name;

  return (
    <View style={styles.page}>
      <BackgroundImageCarousel
        imageUrl={backgroundImage}
        imagesUrls={backgroundImageUrls}
        mainColor={mainColor}
      />
      <View
        style={[
          styles.panel,
          { marginBottom, width: panelWidth, boxShadow: `0 0 32px ${alpha(mainColor, 0.45)}` },
        ]}
      >
        <ScrollView
          {...useFieldInSight()}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, isKeyboardShown && styles.atTop]}
        >
          <View style={styles.form}>
            {isKeyboardShown ? null : head}
            {children}
          </View>
        </ScrollView>
        <WrapperFooter
          mainColor={mainColor}
          backgroundImage={backgroundImage}
          showAppVersion={showAppVersion}
          displayCguLink={displayCguLink}
          containerStyle={styles.footer}
        />
      </View>
      {isGreeted && (
        <View style={styles.greeting}>
          <BrandHeader color={mainColorText} isLarge />
        </View>
      )}
    </View>
  );
};

/**
 * The form is capped at 400 within side paddings of 32, so a panel of 420 leaves it 356, and one
 * of 320 leaves it 256.
 */
const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  panel: { height: '100%', backgroundColor: 'white' },
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 32, paddingVertical: 40 },
  atTop: { justifyContent: 'flex-start' },
  form: { width: '100%', maxWidth: 400, alignSelf: 'center', gap: 24 },
  footer: { paddingHorizontal: 32, paddingVertical: 16 },
  greeting: { flex: 1, justifyContent: 'center', paddingHorizontal: '6%' },
});
