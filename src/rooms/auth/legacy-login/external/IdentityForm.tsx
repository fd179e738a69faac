/*
 * Collects an identifier and a configurable list of text and date fields, then passes them to the
 * flow for log-in. The values live in this component's own state, not in the flow, so they are
 * gone once it unmounts. The flow supplies only the loading state, the error and logInWith. A
 * recovery link, if configured, can fill in the identifier.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LoginConfig } from '@/core/context/build/types';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { BirthDateInput } from '@/rooms/auth/birth-date/BirthDateInput';
import { useInk } from '../ink';
import { PanelButton } from '../PanelButton';
import { PanelError } from '../PanelError';
import { PanelField } from '../PanelField';
import type { LegacyLogin } from '../useLegacyLogin';
import { RecoverIdLink } from './RecoverIdLink';

interface IdentityFormProps {
  readonly flow: LegacyLogin;
  readonly config: LoginConfig;
}

/** An identifier and what else the organisation knows of its people, in place of a password. */
export const IdentityForm = ({ flow, config }: IdentityFormProps) => {
  const t = useTranslate();
  const ink = useInk();
  const [identifier, setIdentifier] = useState('');
  // Keyed by field name. A field that was never edited has no key here, so it is absent from what
  // is sent, though its input shows an empty text.
  const [fields, setFields] = useState<Readonly<Record<string, string>>>({});
  const { validateFields = [], recoverLinkUrl } = config;

  return (
    <>
      <PanelField
        label={t('global-user:loginExtDataFieldName')}
        value={identifier}
        onChange={setIdentifier}
        autoComplete="off"
        returnKeyType="next"
        isFirst
      />
      {recoverLinkUrl ? <RecoverIdLink recoverLinkUrl={recoverLinkUrl} onSetLogin={setIdentifier} /> : null}
      {validateFields.map(({ name, fieldType }) => {
        const label = t(`global-user:${name}`);
        const value = fields[name] ?? '';
        // Builds on the current record, so that two edits before the next render both survive: {a:
        // '1'} with b set to '2' gives {a: '1', b: '2'}.
        const onChange = (text: string): void => setFields((current) => ({ ...current, [name]: text }));
        if (fieldType === 'string')
          return (
            <PanelField key={name} {...{ label, value, onChange }} autoComplete="off" returnKeyType="next" />
          );
        // Only 'string' and 'date' have an input; a field of another type is left out without a
        // message.
        if (fieldType !== 'date') return null;
        return (
          <View key={name} style={styles.date}>
            <Body type="regular-3" aria-hidden style={{ color: ink }}>
              {label}
            </Body>
            <BirthDateInput
              accessibilityLabel={label}
              value={value}
              onChange={onChange}
              format="LL"
              placeholder={`${label} - YYYY-MM-DD`}
              mainColor={ink}
              borderColor={ink}
            />
          </View>
        );
      })}
      <PanelError text={flow.passwordError} />
      <PanelButton
        text={t('global-user:login.connect')}
        isLoading={flow.isLoading}
        onPress={() => flow.logInWith(identifier.trim(), fields)}
      />
    </>
  );
};

const styles = StyleSheet.create({ date: { gap: 6 } });
