/*
 * Puts the organisation's sign-on over the app, in a card or over the whole window depending on
 * the room there is. Both frames hold the same page: a coloured header with a close button, and
 * below it either the sign-on or a failure message. An error from the sign-on switches to the
 * message, and Retry switches back. Leaving hides the portal, which is all the modal itself
 * changes in the store.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hidePortal, PORTALS } from '@/common/dialogs/portals/portals';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { WholeWindow } from '@/common/dialogs/WholeWindow';
import { getSSOLoginUrl, getWebAppUrl } from '@/core/context/appParamsSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { fallbackDesign } from '@/core/context/design/fallbackDesign';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { RoundedButton } from '@/design-system/base/RoundedButton';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { useHasLargeFrame } from '@/rooms/auth/login/frame/CommonLoginViewsWrapper';
import { SsoSignOn } from '@/rooms/auth/login/modes/SsoSignOn';

/**
 * The frame decides what onClose does: the card passes its animated closing, the whole window
 * hides the portal directly. The header stays in place after a failure, so there is a way out
 * besides Retry.
 */
const SignOnPage = ({ onClose }: { readonly onClose: () => void }) => {
  const t = useTranslate();
  // These defaults stand in only for undefined; any other value of the design is used as it is.
  const { mainColor = fallbackDesign.mainColor, mainColorText = fallbackDesign.mainColorText } =
    useAppSelector(getDesign);
  const ssoLoginUrl = useAppSelector(getSSOLoginUrl);
  const webAppUrl = useAppSelector(getWebAppUrl);
  // While this is true SsoSignOn is not mounted. Retry therefore mounts a new one, which begins
  // the sign-on from the start with no state left from the failed try.
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <>
      <View style={[styles.header, { backgroundColor: mainColor }]}>
        <Body type="regular-2" role="heading" style={[styles.title, { color: mainColorText }]}>
          {t('global-user:ssoLoginModal.headerTitle')}
        </Body>
        <AccessibleTouchable
          accessibilityRole="button"
          accessibilityLabel={t('global-user:close')}
          onPress={onClose}
          customWrapperStyle={styles.close}
        >
          <XIcon size={20} color={mainColorText} />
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
    </>
  );
};

/**
 * The organisation's own sign-in, over the app: whoever comes back from it is signed in with that account. It fills a
 * phone, and is a card on larger screens.
 */
export const SsoLoginModal = () => {
  const dispatch = useAppDispatch();
  // Should this change while the modal is open, React mounts the page anew in the other frame, and
  // both a failure message and a sign-on under way are lost.
  const isCard = useHasLargeFrame();
  const close = (): void => {
    dispatch(hidePortal(PORTALS.SSO_LOGIN));
  };
  return isCard ? (
    <SimpleModal onClose={close} containerStyle={styles.card}>
      {({ closeWithAnimation }) => <SignOnPage onClose={closeWithAnimation} />}
    </SimpleModal>
  ) : (
    <WholeWindow onLeave={close}>
      <SignOnPage onClose={close} />
    </WholeWindow>
  );
};

/**
 * The card has a fixed height so that the page's flexible parts have something to fill, and it
 * cuts off whatever reaches over its edge, such as the coloured header. The close button is
 * positioned absolutely, which leaves the title centred across the full width.
 */
const styles = StyleSheet.create({
  card: { maxWidth: 420, height: 720, maxHeight: 720, padding: 0, overflow: 'hidden' },
  header: { height: 45, alignItems: 'center', justifyContent: 'center' },
  title: Look.type.title,
  close: { position: 'absolute', end: 0, alignItems: 'center', justifyContent: 'center' },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  message: { maxWidth: 290, textAlign: 'center' },
  retry: { minWidth: 140, height: 44 },
});
