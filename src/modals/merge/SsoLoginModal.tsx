/*
 * Fills the window with a coloured header and, below it, either the sign-in or a failure notice.
 * Addresses and colours come from the store, while one local flag chooses between the two views.
 * An error reported by the sign-in sets the flag and the retry button clears it. The close button
 * hides the portal in the store, whichever view is showing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getSSOLoginUrl, getWebAppUrl } from '@/app/context/appParamsSelectors';
import { SsoSignOn } from '@/auth/login/modes/SsoSignOn';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { RoundedButton } from '@/design-system/base/RoundedButton';
import { getDesign } from '@/design-system/design/designSelectors';
import { fallbackDesign } from '@/design-system/design/fallbackDesign';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { WholeWindow } from '@/modals/account/WholeWindow';
import { hidePortal, PORTALS } from '@/modals/portals/portals';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** The organisation's own sign-in, over the app: whoever comes back from it is signed in with that account. */
export const SsoLoginModal = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // Each fallback colour steps in by itself when the design leaves that colour undefined; a null
  // would pass through.
  const { mainColor = fallbackDesign.mainColor, mainColorText = fallbackDesign.mainColorText } =
    useAppSelector(getDesign);
  const ssoLoginUrl = useAppSelector(getSSOLoginUrl);
  const webAppUrl = useAppSelector(getWebAppUrl);
  // A failure takes `SsoSignOn` out of the tree, so clearing the flag mounts a new one with fresh
  // state. That is how a retry starts over; keeping the component mounted behind the notice would
  // lose this.
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <WholeWindow>
      <View style={[styles.header, { backgroundColor: mainColor }]}>
        <Body type="regular-2" role="heading" style={[styles.title, { color: mainColorText }]}>
          {t('global-user:ssoLoginModal.headerTitle')}
        </Body>
        <AccessibleTouchable
          accessibilityRole="button"
          accessibilityLabel={t('global-user:close')}
          onPress={() => dispatch(hidePortal(PORTALS.SSO_LOGIN))}
          customWrapperStyle={styles.close}
        >
          <XIcon size={17} color={mainColorText} />
        </AccessibleTouchable>
      </View>
      {hasFailed ? (
        <View role="alert" style={styles.failure}>
          <Body type="regular-2" style={styles.message}>
            {t('global-user:ssoLoginModal.errorMessage')}
          </Body>
          <RoundedButton
            text={t('global-user:retry')}
            bgColor={mainColor}
            textColor={mainColorText}
            btnStyle={styles.retry}
            onPress={() => setHasFailed(false)}
          />
        </View>
      ) : (
        <SsoSignOn
          mainColor={mainColor}
          webAppUrl={webAppUrl}
          ssoLoginUrl={ssoLoginUrl ?? ''}
          onError={() => setHasFailed(true)}
        />
      )}
    </WholeWindow>
  );
};

/**
 * `close` is positioned absolutely, so the title stays centred in the header whatever the width of
 * the button. `end` follows the writing direction: right in a left-to-right layout, left in a
 * right-to-left one.
 */
const styles = StyleSheet.create({
  header: { height: 45, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 18, lineHeight: 24 },
  close: { position: 'absolute', end: 0, alignItems: 'center', justifyContent: 'center' },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  message: { maxWidth: 290, textAlign: 'center' },
  retry: { minWidth: 140, height: 44 },
});
