/*
 * Asks for the password of a new account, under a heading that shows the address it will belong
 * to. The password field, the error and the button come from NewPasswordStep; this component adds
 * the title and, for shop accounts, two more fields. All the values live in the flow, whose goOn
 * creates the account.
 */
import { StyleSheet } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { useInk } from '../ink';
import type { LegacySettings } from '../legacySettings';
import { PanelField } from '../PanelField';
import type { LegacyLogin } from '../useLegacyLogin';
import { NewPasswordStep } from './NewPasswordStep';

interface CreateAccountStepProps {
  readonly flow: LegacyLogin;
  readonly settings: LegacySettings;
}

/**
 * Without a shop account the children are null, which lets NewPasswordStep submit from the
 * keyboard. With the two shop fields present, the password field no longer submits, so the user
 * can reach them first.
 */
export const CreateAccountStep = ({ flow, settings }: CreateAccountStepProps) => {
  const t = useTranslate();
  const color = useInk();
  return (
    <NewPasswordStep
      flow={flow}
      settings={settings}
      buttonText={t('global-user:login.createAccount')}
      title={
        <Body type="regular-2" role="heading" style={[styles.title, { color }]}>
          {t('global-user:login.accountCreateMessage')}
          {'\n'}
          <Body style={styles.email}>{flow.email}</Body>
        </Body>
      }
    >
      {flow.isShopAccount ? (
        <>
          <PanelField
            label={t('global-user:login.shopLogin')}
            value={flow.parentLogin}
            onChange={flow.changeParentLogin}
            autoComplete="off"
            returnKeyType="send"
          />
          <PanelField
            label={t('global-user:login.shopPassword')}
            value={flow.parentPassword}
            onChange={flow.changeParentPassword}
            autoComplete="off"
            returnKeyType="send"
            isPassword
          />
        </>
      ) : null}
    </NewPasswordStep>
  );
};

const styles = StyleSheet.create({
  title: Look.type.title,
  email: { fontWeight: 'bold' },
});
