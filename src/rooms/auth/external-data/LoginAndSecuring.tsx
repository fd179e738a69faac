/*
 * Collects the answers to the configured questions and, where the identifier check asks for it, an
 * e-mail and a password to secure the account. The account belongs to the parent and is changed
 * part by part; only the choice whether to secure is kept here. The button waits until what is
 * asked for is complete.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { isSmallScreen } from '@/core/context/appContextSelectors';
import { getLoginConfig } from '@/core/context/appParamsSelectors';
import type { LmsAccountCheck } from '@/core/learner-api/sign-in/requests';
import { useAppSelector } from '@/core/store/hooks';
import { Switch } from '@/design-system/controls/Switch';
import { isValidEmail } from '@/helpers/isValidEmail';
import { useTranslate } from '@/i18n/useTranslate';
import { HEIGHT_WITH_RULES, useHasRoomForPictures } from '@/rooms/auth/login/frame/useWindowRoom';
import { AsteriskIcon } from '@/rooms/auth/login/steps/AsteriskIcon';
import { LoginButton } from '@/rooms/auth/login/steps/LoginButton';
import { stepStyles } from '@/rooms/auth/login/steps/stepStyles';
import { useIsValidPassword } from '@/rooms/auth/password/passwordPolicy';
import { PASSWORD_STATUS } from '@/rooms/auth/password/passwordRules';
import { IdentityFieldInput } from './IdentityFieldInput';
import { SecuringFields } from './SecuringFields';
import type { DirectoryAccount } from './useDirectoryLogin';

interface LoginAndSecuringProps extends LmsAccountCheck {
  readonly account: DirectoryAccount;
  readonly mainColor: string;
  /**
   * A part names only what changes. The answers count as one part, which is why an edit below
   * passes the whole map with one entry replaced.
   */
  readonly onChange: (part: Partial<DirectoryAccount>) => void;
  readonly onValidate: () => void;
}

/** For an identifier without a password: what proves who it is and, where the organisation wants it, how to secure it. */
export const LoginAndSecuring = ({
  account,
  askToSecureAccount = false,
  isSecureRequired = false,
  askToValidateCgu = false,
  mainColor,
  onChange,
  onValidate,
}: LoginAndSecuringProps) => {
  const t = useTranslate();
  const hasRoom = useHasRoomForPictures(HEIGHT_WITH_RULES);
  const isSmall = useAppSelector(isSmallScreen);
  // Without a configuration the list is empty, and every() is true for an empty list, so no
  // question holds the button back.
  const identityFields = useAppSelector(getLoginConfig)?.validateFields ?? [];
  // There are three cases: required shows the fields without a switch, merely asked adds the
  // switch, and neither leaves both out.
  const canSecure = askToSecureAccount || isSecureRequired;
  // Begins switched on wherever securing is offered, so going without it takes a deliberate press.
  // Later changes of the props do not reset it.
  const [isSecuring, setIsSecuring] = useState(canSecure);
  const isPasswordGood = useIsValidPassword(account.password).status === PASSWORD_STATUS.GOOD;

  const { fields, email } = account;
  // An empty answer counts as missing. With the birth date '1990-05-17' given and securing off,
  // the form is ready whatever the password; with securing on, a weak password or a malformed
  // e-mail holds it back.
  const isReady =
    identityFields.every(({ name }) => fields[name]) &&
    (!isSecuring || (isPasswordGood && isValidEmail(email)));

  return (
    <View style={stepStyles.column}>
      {hasRoom && !isSmall && <AsteriskIcon fill={mainColor} style={stepStyles.passwordPicto} />}
      {identityFields.map((field) => (
        <IdentityFieldInput
          key={field.name}
          field={field}
          value={fields[field.name]}
          onChange={(value) => onChange({ fields: { ...fields, [field.name]: value } })}
          mainColor={mainColor}
        />
      ))}
      {canSecure && !isSecureRequired && (
        <Switch
          label={t('global-user:login.extData.secureAccount.toggleLabel')}
          labelPosition="right"
          isChecked={isSecuring}
          onChange={() => {
            setIsSecuring(!isSecuring);
            // Cleared on switching either way, so that an e-mail or password typed earlier does
            // not linger in the account once its fields are off.
            onChange({ email: '', password: '' });
          }}
        />
      )}
      {canSecure && (
        <SecuringFields
          account={account}
          isEnabled={isSecuring}
          isPasswordGood={isPasswordGood}
          mainColor={mainColor}
          onChange={onChange}
        />
      )}
      <LoginButton
        label={t(askToValidateCgu ? 'global-user:login.createAccount' : 'global-user:validate')}
        mainColor={mainColor}
        isDisabled={!isReady}
        onPress={onValidate}
      />
    </View>
  );
};
