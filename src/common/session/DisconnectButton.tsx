/*
 * A button in the main colour of the design that signs the user out when pressed.
 */
import type { ComponentProps } from 'react';
import { signOut } from '@/common/session/sessionThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { useTranslate } from '@/i18n/useTranslate';

type ButtonProps = ComponentProps<typeof APPLabelButtonDWQ>;

/**
 * The remaining props are spread last and so win over the values set here: an onPress passed in
 * replaces the sign-out, and a style replaces btnStyle.
 */
interface DisconnectButtonProps extends Partial<ButtonProps> {
  readonly btnStyle?: ButtonProps['style'];
}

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
      onPress={() => dispatch(signOut())}
      {...buttonProps}
    />
  );
};
