import { getPasswordPolicy as getBuiltInPolicy } from '@/core/context/appParamsSelectors';
import { DEFAULT_PASSWORD_POLICY, type PasswordPolicy } from '@/core/context/configuration/devices';
import { useAppSelector } from '@/core/store/hooks';
import { isValidPassword } from './passwordRules';

/** What the organisation asks of a password. An incomplete policy is filled up with the usual one. */
export const usePasswordPolicy = (): PasswordPolicy => ({
  ...DEFAULT_PASSWORD_POLICY,
  ...useAppSelector(getBuiltInPolicy),
});

export const useIsValidPassword = (password: string) => isValidPassword(password, usePasswordPolicy());
