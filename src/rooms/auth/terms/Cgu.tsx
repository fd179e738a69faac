/*
 * Puts the terms panel into the frame that fits the window: a card on a large page, or a gradient
 * wrapper otherwise. The store gives the window size, the design and the locale, while a colour or
 * background passed as a prop goes before that of the design. Props that the frame doesn't pick
 * out travel on to CguPanel, which shows the text and deals with the answers.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isLargeScreen, isSmallScreen } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { fallbackDesign } from '@/core/context/design/fallbackDesign';
import { getInterfaceLocale, getPreferedLocale } from '@/core/language/localeSelectors';
import { useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { langCodes } from '@/i18n/langCodes';
import { FALLBACK_LANGUAGE } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';
import { CommonWrapperHeader } from '@/rooms/auth/login/frame/CommonWrapperHeader';
import { LargePage } from '@/rooms/auth/login/frame/LargePage';
import type { Logo } from '@/rooms/auth/login/frame/LoginLogo';
import { LoginViewsLinearGradientWrapper } from '@/rooms/auth/login/frame/LoginViewsLinearGradientWrapper';
import { CguPanel } from './CguPanel';

/**
 * Whatever Cgu doesn't take out by name is spread onto CguPanel, so a prop added here for the
 * panel needs no further wiring in between.
 */
interface CguProps {
  readonly step?: number;
  readonly nbrSteps?: number;
  readonly hideTabs?: boolean;
  readonly readonly?: boolean;
  readonly cguAreAccepted?: boolean;
  readonly mainColor?: string;
  readonly backgroundImage?: string;
  /** In large windows. */
  readonly appLogo?: Logo;
  readonly onCugAccepted?: (cguVersion: number) => void;
  readonly onCguRefused?: () => void;
  /** Of the card in large windows. */
  readonly customInnerContainerStyle?: StyleProp<ViewStyle>;
}

/**
 * The first one that isn't empty wins. Because of ||, an empty string counts as missing just as
 * undefined does.
 */
const getTermsLocale = (state: AppState) =>
  getPreferedLocale(state) || getInterfaceLocale(state) || FALLBACK_LANGUAGE;

/**
 * Looks for the whole locale, then for the part before the hyphen, then for English: fr-CA without
 * an entry of its own is named by that of fr. The second name follows in brackets only where it
 * differs from the native one. If even English has no entry, the locale itself is returned.
 */
const getLanguageName = (locale: string): string => {
  const names = langCodes[locale] ?? langCodes[locale.split('-')[0] ?? ''] ?? langCodes.en;
  if (!names) return locale;
  return names.name === names.native ? names.native : `${names.native} (${names.name})`;
};

/** The organisation's terms of use: to accept, or only to read. */
export const Cgu = ({
  step = 1,
  nbrSteps,
  hideTabs = false,
  mainColor,
  backgroundImage,
  appLogo,
  customInnerContainerStyle,
  ...panelProps
}: CguProps) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const isLarge = useAppSelector(isLargeScreen);
  const isSmall = useAppSelector(isSmallScreen);
  const locale = useAppSelector(getTermsLocale);
  const color = mainColor ?? design.mainColor ?? fallbackDesign.mainColor;
  // Read-only terms hide the tabs whatever hideTabs says. The flag is read from panelProps, and
  // not taken out of them, because the panel needs it as well.
  const headerProps = {
    label: t('global-user:login.terms.title'),
    mainColor: color,
    hideTabs: hideTabs || panelProps.readonly,
    currentStep: step,
    nbrSteps,
  };
  // Built in one place for both frames. These are different component types, so a window that
  // crosses the size limit mounts the panel anew, and the ticks and the reading progress start
  // over.
  const panel = (
    <View style={styles.panel}>
      <CguPanel
        {...panelProps}
        locale={locale}
        languageName={getLanguageName(locale)}
        mainColor={color}
        isSmallMode={isSmall}
      />
    </View>
  );

  return isLarge ? (
    <LargePage
      mainColor={color}
      cornerLogo={appLogo}
      backgroundImage={backgroundImage ?? design.backgroundImageUrl}
      useDesktopMode={false}
      wrapperStyle={[styles.card, customInnerContainerStyle]}
    >
      <CommonWrapperHeader {...headerProps} switchTabsColor />
      {panel}
    </LargePage>
  ) : (
    <LoginViewsLinearGradientWrapper
      mainColor={color}
      HeaderComponent={<CommonWrapperHeader {...headerProps} />}
    >
      {panel}
    </LoginViewsLinearGradientWrapper>
  );
};

const styles = StyleSheet.create({
  // Higher than the other cards: the text, what to agree to and the answer are seen together.
  card: { maxHeight: 760 },
  panel: { flexGrow: 1, width: '100%', maxWidth: 680, alignSelf: 'center', padding: 20 },
});
