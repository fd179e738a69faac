/*
 * Draws a button that logs the user out, in the main colour of the current design.
 */
import type { ComponentProps } from 'react';
import { logout } from '@/app/context/sessionThunks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { getMainColor } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

type ButtonProps = ComponentProps<typeof APPLabelButtonDWQ>;

interface DisconnectButtonProps extends Partial<ButtonProps> {
  readonly btnStyle?: ButtonProps['style'];
}

/**
 * The caller's properties are spread last and replace the defaults: another label or size wins,
 * and an onPress of the caller's own runs instead of the logout. A style passed that way would
 * likewise win over btnStyle.
 */
export const DisconnectButton = ({
  btnStyle,
  variant = 'primary-default',
  ...buttonProps
}: DisconnectButtonProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const color = useAppSelector(getMainColor);
  return (
    <APPLabelButtonDWQ
      size="medium"
      color={color}
      variant={variant}
      label={t('global-user:parameters.disconnect')}
      style={btnStyle}
      onPress={() => dispatch(logout())}
      {...buttonProps}
    />
  );
};
