/*
 * Lets the user make up a password, with a strength bar, an advice dialog and room for further
 * fields. The caller supplies the title, the button text and the extra fields; the password, the
 * error and the loading state come from the flow. The button calls goOn, whose effect depends on
 * the flow's step: it creates an account or sends a recovery e-mail. Either way the flow first
 * checks the password against the same passwordPolicy that the bar is given here.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { QuestionIcon } from '@/design-system/icons/general/QuestionIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { PasswordBarStrength } from '@/rooms/auth/password/PasswordBarStrength';
import { useInk } from '../ink';
import type { LegacySettings } from '../legacySettings';
import { PanelButton } from '../PanelButton';
import { PanelError } from '../PanelError';
import { PanelField } from '../PanelField';
import type { LegacyLogin } from '../useLegacyLogin';
import { PasswordAdvice } from './PasswordAdvice';

interface NewPasswordStepProps {
  readonly flow: LegacyLogin;
  readonly settings: LegacySettings;
  readonly buttonText: string;
  /** What the password is for. */
  readonly title: ReactNode;
  /** Other fields of the same step. */
  readonly children?: ReactNode;
}

/** A password is made up: for a new account, or in place of a forgotten one. */
export const NewPasswordStep = ({ flow, settings, buttonText, title, children }: NewPasswordStepProps) => {
  const t = useTranslate();
  const ink = useInk();
  // Kept here and not in the flow: opening or closing the advice touches neither the password nor
  // the step.
  const [isAdviceOpen, setIsAdviceOpen] = useState(false);
  const { passwordPolicy, colors } = settings;
  return (
    <>
      {title}
      <View style={styles.password}>
        <PanelField
          label={t('global-user:login.passwordChoosePlaceholder')}
          value={flow.password}
          onChange={(text) => flow.changePassword(text.trimStart())}
          onSubmitEditing={children ? undefined : flow.goOn}
          autoComplete="new-password"
          returnKeyType="send"
          isPassword
          isFirst
        />
        <View style={styles.row}>
          {flow.password ? (
            <PasswordBarStrength
              password={flow.password}
              passwordPolicy={passwordPolicy}
              style={styles.strength}
            />
          ) : null}
          <AccessibleTouchable
            accessibilityRole="button"
            accessibilityLabel={t('global-user:login.passwordStrength.explanation.title')}
            onPress={() => setIsAdviceOpen(true)}
            customWrapperStyle={styles.advice}
          >
            <QuestionIcon size={26} color={ink} />
          </AccessibleTouchable>
        </View>
      </View>
      {children}
      <PanelError text={flow.passwordError} />
      <PanelButton text={buttonText} isLoading={flow.isLoading} onPress={flow.goOn} />
      {isAdviceOpen && (
        <PasswordAdvice
          minChar={passwordPolicy.minPasswordLength}
          mainColor={colors.login}
          onClose={() => setIsAdviceOpen(false)}
        />
      )}
    </>
  );
};

/**
 * The bar is absent while the password is empty, so the advice button needs its automatic start
 * margin to stay at the far end of the row.
 */
const styles = StyleSheet.create({
  password: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  strength: {
    flex: 1,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: Look.corner.chip,
    backgroundColor: 'white',
  },
  advice: { marginStart: 'auto', alignItems: 'center', justifyContent: 'center' },
});
