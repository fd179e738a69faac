/*
 * Chooses what stands at the end of a page: nothing, the support contact, or a row with the
 * information link, the language switch and the app's version. The keyboard is asked first, then
 * the support contact, then whether the row would have anything in it. The link to the
 * accessibility statement is picked from the store by the user's language.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getAppParamsAppVersion, getCgusConfig } from '@/core/context/appParamsSelectors';
import { getInterfaceLocale, getPreferedLocale } from '@/core/language/localeSelectors';
import { useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { getOwnLanguageName } from '@/i18n/ownLanguageName';
import { FALLBACK_LANGUAGE } from '@/i18n/translator';
import { LanguageSwitch } from '@/rooms/auth/language/LanguageSwitch';
import { MoreInformationLink } from '@/rooms/auth/terms/MoreInformationLink';
import { SupportContactLink } from './SupportContactLink';

export interface WrapperFooterProps {
  readonly mainColor: string;
  readonly showAppVersion?: boolean;
  readonly displayCguLink?: boolean;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly backgroundImage?: string;
  /**
   * Takes the place of the whole row: with it, neither the link nor the version appears.
   */
  readonly displaySupportEmail?: boolean;
}

/** The organisation's statement in the user's language, else in English, else the first one. */
const getAccessibilityLink = (state: AppState): string | undefined => {
  // Without a configuration the list is empty and the result is undefined.
  const entries = getCgusConfig(state) ?? [];
  const locale = getPreferedLocale(state);
  const own = entries.find(({ lang }) => lang === locale);
  // An entry in the user's language settles the matter even when it holds no address; English
  // isn't tried then.
  if (own) return own.value?.accessibilityUrl;
  const english = entries.find(({ lang }) => lang === 'en');
  // With entries for fr and en and a user who prefers de, the English address is taken. If that is
  // missing or empty, the first entry's is, here the French one.
  return english?.value?.accessibilityUrl || entries[0]?.value?.accessibilityUrl;
};

/** The line at the end of the sign-in pages. It gives way to the keyboard. */
export const WrapperFooter = ({
  mainColor,
  showAppVersion,
  displayCguLink,
  containerStyle,
  backgroundImage,
  displaySupportEmail,
}: WrapperFooterProps) => {
  // The switch names the language the interface is shown in, which is read apart from the
  // preferred one that picks the statement.
  const locale = useAppSelector(getInterfaceLocale) ?? FALLBACK_LANGUAGE;
  const isKeyboardShown = useKeyboardStatus();
  const appVersion = useAppSelector(getAppParamsAppVersion);
  const accessibilityLink = useAppSelector(getAccessibilityLink);
  // Either of the two is enough for MoreInformationLink to be drawn, and it is handed both.
  const hasLink = Boolean(displayCguLink || accessibilityLink);

  // The early returns must stay below the hooks, which have to run in the same order at every
  // render.
  if (isKeyboardShown) return null;
  if (displaySupportEmail) return <SupportContactLink />;
  // Keeps an empty white row from being drawn.
  if (!hasLink && !showAppVersion) return null;
  return (
    <View style={[styles.row, containerStyle]}>
      {hasLink && (
        <MoreInformationLink
          displayCguLink={displayCguLink}
          accessibilityLink={accessibilityLink}
          backgroundImage={backgroundImage}
          mainColor={mainColor}
        />
      )}
      {showAppVersion ? (
        <>
          <LanguageSwitch name={getOwnLanguageName(locale)} mainColor={mainColor} />
          <Body type="regular-3" style={styles.version}>{`V.${appVersion ?? ''}`}</Body>
        </>
      ) : null}
    </View>
  );
};

/**
 * In a narrow panel the parts of the row wrap onto further lines.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: 'white',
  },
  version: { ...Look.type.fact, color: Look.color.hint },
});
