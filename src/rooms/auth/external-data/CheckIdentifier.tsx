/*
 * Asks for the identifier and leaves its check to the parent. The text and the verdict on it
 * belong to the parent too; this step knows only whether a check is running. The keyboard and the
 * button share one submit.
 */
import { View } from 'react-native';
import { LabelledTextInput } from '@/design-system/selects/inline/LabelledTextInput';
import { useTranslate } from '@/i18n/useTranslate';
import { fieldStyles, getFieldLook } from '@/rooms/auth/fieldStyles';
import { LoginButton } from '@/rooms/auth/login/steps/LoginButton';
import { stepStyles } from '@/rooms/auth/login/steps/stepStyles';
import { useTask } from '@/rooms/auth/useTask';

interface CheckIdentifierProps {
  readonly identifier: string;
  readonly isUnknown: boolean;
  readonly mainColor: string;
  readonly onChange: (identifier: string) => void;
  /**
   * Its promise is handed to useTask, whose flag drives the loading state of the button.
   */
  readonly onValidate: () => Promise<void>;
}

export const CheckIdentifier = ({
  identifier,
  isUnknown,
  mainColor,
  onChange,
  onValidate,
}: CheckIdentifierProps) => {
  const t = useTranslate();
  const [isChecking, check] = useTask();
  const submit = (): void => {
    // Blanks alone count as empty, by the same test that disables the button. Submitting from the
    // keyboard does not pass through the button, so the guard is needed here as well.
    if (identifier.trim()) check(onValidate);
  };
  return (
    <View style={stepStyles.column}>
      <LabelledTextInput
        {...getFieldLook(mainColor)}
        label={t('global-user:login.extData.fieldName')}
        labelStyle={fieldStyles.label}
        placeholder={t('global-user:login.extData.fieldNamePlaceholder')}
        autoComplete="username"
        autoFocus
        value={identifier}
        onChange={onChange}
        onSubmitEditing={submit}
        error={isUnknown}
        errorMessage={t('global-user:login.extDataLoginInvalid')}
      />
      <LoginButton
        label={t('global-user:validate')}
        mainColor={mainColor}
        isDisabled={!identifier.trim()}
        isLoading={isChecking}
        onPress={submit}
      />
    </View>
  );
};
