/*
 * Shows the support address as a link that starts a mail to it, with subject and body filled in.
 * If no mail can be written, a warning names the address, so that the user can write from
 * elsewhere. Other failures end in an error toast.
 */
import { StyleSheet, View } from 'react-native';
import { getSupportEmail } from '@/core/context/appInfoSelectors';
import { loadOtherTexts } from '@/core/language/initI18n';
import { useAppSelector } from '@/core/store/hooks';
import { defaultErrorToast, defaultWarningToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { translate } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';
import { writeMail } from '@/platform/mail/mail';

interface SupportContactLinkProps {
  /**
   * Used, like body, as the default for a translation key: a translated text takes its place where
   * there is one.
   */
  readonly subject?: string;
  readonly body?: string;
}

/** Whom to ask when one can't get in. */
export const SupportContactLink = ({ subject = '', body = '' }: SupportContactLinkProps) => {
  const t = useTranslate();
  const supportEmail = useAppSelector(getSupportEmail);

  // Nothing is caught in here: a failure in writing the mail or in loading the texts rejects the
  // promise, and the link's onPress turns that into the error toast.
  const write = async (): Promise<void> => {
    const outcome = await writeMail({
      recipient: supportEmail,
      subject: t('global-user:login.secureAccount.validation.support.subject', { defaultValue: subject }),
      body: t('global-user:login.secureAccount.validation.support.body', { defaultValue: body }),
    });
    // Any other outcome needs no word from here.
    if (outcome !== 'impossible') return;
    // The sign-in comes without this text.
    await loadOtherTexts();
    // Must follow the awaited load, since the message is looked up among the texts that it brings.
    // The address is passed in to be put into the message.
    defaultWarningToast({ text: translate('global-user:menu-bar.support.errorMessage', { supportEmail }) });
  };

  return (
    <View style={styles.line}>
      <Body type="regular-2" numberOfLines={2} style={styles.text}>
        {t('global-user:login.secureAccount.validation.support.contactSupport')}
        <Body role="link" onPress={() => write().catch(() => defaultErrorToast())} style={styles.address}>
          {supportEmail}
        </Body>
      </Body>
    </View>
  );
};

const styles = StyleSheet.create({
  line: { width: '100%', padding: 10, alignItems: 'center', backgroundColor: 'white' },
  text: { ...Look.type.fact, textAlign: 'center', color: 'black' },
  address: { fontWeight: 'bold', textDecorationLine: 'underline' },
});
