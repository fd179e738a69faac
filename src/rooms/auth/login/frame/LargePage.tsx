/*
 * Lays out a page around the sign-in in layers: the pictures at the back, then a corner logo, the
 * white box with the content, and a greeting where nothing else shows the organisation. The box is
 * a full-height panel at the start edge or a centred card, and that one choice steers the page's,
 * the box's and the content's styles. Content scrolls inside the box, while the back button and
 * the footer stay outside the scrolling part. The keyboard shortens the page and moves the layout
 * to the top.
 */
import type { ReactNode } from 'react';
import { Image, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { createElevationStyle } from '@/common/page/elevation';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { fallbackDesign } from '@/core/context/design/fallbackDesign';
import { isLandscape } from '@/core/context/screenSizes';
import { useAppSelector } from '@/core/store/hooks';
import { lightbrighten } from '@/design-system/design/colorRules';
import { useKeyboardRoom } from '@/design-system/hooks/useKeyboardRoom';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { useFieldInSight } from '@/design-system/modals/useFieldInSight';
import { Look } from '@/design-system/tokens/look';
import { BackButton } from './BackButton';
import { BackgroundImageCarousel } from './BackgroundImageCarousel';
import { BrandHeader } from './BrandHeader';
import { getImageSource, LoginLogo, type Logo } from './LoginLogo';

export interface LargePageProps {
  readonly mainColor: string;
  readonly backgroundImage?: string;
  /** Below the content, at the end of the box. */
  readonly footer?: ReactNode;
  /**
   * Stands at the head of the scrolling content. Giving one also turns the greeting off.
   */
  readonly logo?: Logo;
  /** Over the pictures, at the page's upper corner. */
  readonly cornerLogo?: Logo;
  /**
   * The back button needs this as well as showGoBackBtn, which is true by default; without a
   * handler no button is drawn.
   */
  readonly onGoBack?: () => void;
  readonly children: ReactNode;
  /**
   * Applied last to the box, so it can override the panel's or card's measures.
   */
  readonly wrapperStyle?: StyleProp<ViewStyle>;
  readonly logoWrapperStyle?: StyleProp<ViewStyle>;
  readonly showGoBackBtn?: boolean;
  readonly backgroundImageUrls?: readonly string[];
  /** A card, also on desktops, when false. */
  readonly useDesktopMode?: boolean;
}

/** The pages around the sign-in on large screens: a card over the organisation's pictures, on desktops a panel beside them. */
export const LargePage = ({
  logo,
  cornerLogo,
  onGoBack,
  children,
  mainColor,
  wrapperStyle,
  logoWrapperStyle,
  showGoBackBtn = true,
  backgroundImage,
  backgroundImageUrls,
  useDesktopMode = true,
  footer,
}: LargePageProps) => {
  // Both must hold: a large screen that is no desktop gets a card, and so does a desktop when the
  // caller passes useDesktopMode as false.
  const isPanel = useAppSelector(isDesktop) && useDesktopMode;
  const isKeyboardShown = useKeyboardStatus();
  // The page fills its parent by flex, so this margin takes height from it, and the box, sized in
  // percent, shrinks along with it.
  const marginBottom = useKeyboardRoom();
  // With the keyboard up in landscape little height is left: the logo takes its small size and the
  // content starts at the top in place of the middle.
  const isLow = isKeyboardShown && isLandscape();
  const { mainColorText } = useAppSelector(getDesign);
  // The greeting fills the free side of a panel page, so a card never has it. A logo or any
  // picture turns it off; an empty list of addresses counts as no picture, since its length is 0.
  // The corner logo has no say in this.
  const isGreeted = isPanel && !logo && !backgroundImage && !backgroundImageUrls?.length;
  // Order in the tree is the order of painting: the carousel has to come first to lie behind the
  // rest. The greeting's colour falls back with ||, so an empty text colour is replaced as well as
  // a missing one.
  return (
    <View
      style={[
        styles.page,
        { marginBottom },
        { backgroundColor: lightbrighten(mainColor) },
        isPanel ? styles.panelPage : styles.cardPage,
        isKeyboardShown && styles.atTop,
      ]}
    >
      <BackgroundImageCarousel
        imageUrl={backgroundImage}
        imagesUrls={backgroundImageUrls}
        mainColor={mainColor}
      />
      {cornerLogo ? (
        <Image
          source={getImageSource(cornerLogo)}
          resizeMode="contain"
          accessibilityIgnoresInvertColors
          style={styles.cornerLogo}
        />
      ) : null}
      <View style={[styles.box, createElevationStyle(3), isPanel ? styles.panel : styles.card, wrapperStyle]}>
        <ScrollView
          {...useFieldInSight()}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[
            styles.content,
            isPanel ? styles.panelContent : styles.cardContent,
            isLow && styles.atTop,
          ]}
        >
          {logo ? (
            <LoginLogo
              logo={logo}
              smallSize={isLow}
              logoImageStyle={styles.logo}
              logoStyle={[styles.logoZone, logoWrapperStyle]}
            />
          ) : null}
          {children}
        </ScrollView>
        {showGoBackBtn && onGoBack ? (
          <BackButton
            onPress={onGoBack}
            color={mainColor}
            arrowColor="white"
            arrowSize={11}
            style={styles.back}
          />
        ) : null}
        {footer}
      </View>
      {isGreeted && (
        <View style={styles.greeting}>
          <BrandHeader color={mainColorText || fallbackDesign.mainColorText} isLarge />
        </View>
      )}
    </View>
  );
};

/**
 * The panel's width and the greeting's start belong together: in a window 1200 wide the panel ends
 * at 360 and the greeting begins at 432. Whoever widens the panel must move the greeting too. It
 * lies over the page, so pointerEvents lets touches through to what is beneath.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  panelPage: { alignItems: 'flex-start' },
  cardPage: { alignItems: 'center', padding: 20 },
  atTop: { justifyContent: 'flex-start' },
  // Where the picture would be, if the organisation had given one.
  greeting: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: '36%',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  box: { backgroundColor: 'white', overflow: 'hidden' },
  panel: { width: '30%', minWidth: 320, height: '100%' },
  card: { width: '100%', maxWidth: 470, height: '100%', maxHeight: 650, borderRadius: Look.corner.card },
  content: { flexGrow: 1, justifyContent: 'center' },
  panelContent: {
    width: '100%',
    maxWidth: 464,
    alignSelf: 'center',
    paddingVertical: 40,
    paddingHorizontal: 32,
  },
  cardContent: { paddingVertical: 30, paddingHorizontal: 20 },
  logoZone: { marginBottom: 20 },
  logo: { maxHeight: 80 },
  cornerLogo: { position: 'absolute', top: 24, start: 24, width: 80, height: 80 },
  back: { top: 6, start: 6 },
});
