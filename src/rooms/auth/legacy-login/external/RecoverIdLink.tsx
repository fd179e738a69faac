/*
 * Offers a link that opens the organisation's recovery page in a modal and waits for that page to
 * post a message. readFoundLogin sifts the messages; the first one that holds an identifier goes
 * to onSetLogin and closes the modal. RecoverIdLink owns whether the modal is open, and
 * RecoveryModal owns whether the page has loaded.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { WebFrame } from '@/platform/webFrame/WebFrame';
import { LoginLoader } from '@/rooms/auth/login/frame/LoginLoader';
import { useInk } from '../ink';
import { readFoundLogin } from './foundLogin';

interface RecoverIdLinkProps {
  readonly recoverLinkUrl: string;
  readonly onSetLogin: (login: string) => void;
}

interface RecoveryModalProps extends RecoverIdLinkProps {
  readonly title: string;
  readonly onClose: () => void;
}

const RecoveryModal = ({ recoverLinkUrl, title, onSetLogin, onClose }: RecoveryModalProps) => {
  const t = useTranslate();
  const [isLoaded, setIsLoaded] = useState(false);
  const { width, height } = useWindowDimensions();
  // The share of the window that the card takes, in both directions: on a large screen a window of
  // 1000 by 800 gives 750 by 600, otherwise 900 by 720.
  const share = useAppSelector(isLargeScreen) ? 0.75 : 0.9;
  const size = { width: width * share, height: height * share };
  return (
    <GlobalPortal>
      <SimpleModal onClose={onClose} showCloseBtn containerStyle={[styles.card, size]}>
        {({ closeWithAnimation }) => (
          <View style={styles.page}>
            <WebFrame
              uri={recoverLinkUrl}
              title={title}
              isTrusted
              isPrivate
              onLoad={() => setIsLoaded(true)}
              onFail={() => {
                // A page that fails leaves nothing to use, so the user gets a toast and returns to
                // the form with the identifier as it was.
                defaultErrorToast();
                closeWithAnimation();
              }}
              onMessage={(message) => {
                const login = readFoundLogin(message);
                // Messages without a usable identifier are ignored and the modal stays open, since
                // the page may post others first.
                if (!login) return;
                // The identifier is handed over before the closing starts, so the field behind is
                // already filled when the modal goes.
                onSetLogin(login);
                closeWithAnimation();
              }}
              style={styles.frame}
            />
            {!isLoaded && (
              <LoginLoader label={t('global-user:loadingAuthPage')} wrapperStyle={StyleSheet.absoluteFill} />
            )}
          </View>
        )}
      </SimpleModal>
    </GlobalPortal>
  );
};

/** For whoever has forgotten the identifier: the organisation's own page finds it. */
export const RecoverIdLink = (props: RecoverIdLinkProps) => {
  const t = useTranslate();
  const color = useInk();
  // The modal is mounted only while this is true, so each opening starts with a fresh page and its
  // loader.
  const [isOpen, setIsOpen] = useState(false);
  const title = t('global-user:login.recoverMyId');
  return (
    <>
      <Pressable role="button" onPress={() => setIsOpen(true)} style={styles.link}>
        <Body type="regular-2" style={[styles.linkText, { color }]}>
          {title}
        </Body>
      </Pressable>
      {isOpen && <RecoveryModal {...props} title={title} onClose={() => setIsOpen(false)} />}
    </>
  );
};

const styles = StyleSheet.create({
  link: { minHeight: Tokens.size.pressable, justifyContent: 'center', alignSelf: 'flex-start' },
  linkText: { textDecorationLine: 'underline' },
  card: { maxWidth: '100%', maxHeight: '100%', padding: 0, paddingTop: 48, overflow: 'hidden' },
  page: { flex: 1 },
  frame: { flex: 1, width: '100%', height: '100%' },
});
