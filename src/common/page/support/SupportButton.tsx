/*
 * A button that starts a mail to the given address, with a translated subject that names the app.
 * What writeMail answers decides the rest: 'shown' ends it there, while any other answer brings a
 * toast with the address and an action that copies it. If copying fails, an error toast says so.
 */
import type { ComponentProps } from 'react';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { useCopyToClipboard } from '@/design-system/hooks/useCopyToClipboard';
import { defaultErrorToast, defaultNeutralToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { writeMail } from '@/platform/mail/mail';

interface SupportButtonProps
  extends Partial<Pick<ComponentProps<typeof APPLabelButtonDWQ>, 'variant' | 'size'>> {
  readonly text: string;
  readonly address: string;
}

/**
 * Stands in for the display name from the store when that is missing or empty, so the subject
 * always has a name in it.
 */
const APP_NAME = 'Tavolen Training';
const LONG = 10_000;

/** Writes to the organisation's support. Where that is not possible, or not certain, the address can be copied. */
export const SupportButton = ({
  text,
  address,
  variant = 'primary-default',
  size = 'small',
}: SupportButtonProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const appName = useAppSelector(({ appParams }) => appParams.parameters.appConfig?.appDisplayName);
  // Made at each render because it is a hook, but run only from the toast's action.
  const copy = useCopyToClipboard({
    value: address,
    onError: () => defaultErrorToast({ text: t('global-user:menu-bar.support.errorOnCopy') }),
  });

  const write = async (): Promise<void> => {
    const subject = t('global-user:menu-bar.support.subject', { appName: appName || APP_NAME });
    // The answer is awaited, so the toast comes after the attempt and not beside it.
    if ((await writeMail({ recipient: address, subject })) === 'shown') return;
    defaultNeutralToast({
      title: t('global-user:menu-bar.support.errorMessage'),
      text: address,
      duration: LONG,
      hasAction: true,
      actionLabel: t('global-user:menu-bar.support.copyToClipboard'),
      onPress: copy,
    });
  };

  return (
    <APPLabelButtonDWQ
      size={size}
      variant={variant}
      color={mainColor}
      label={text}
      accessibilityLabel={t('global-user:menu-bar.support.buttonLabel')}
      onPress={() => {
        write();
      }}
    />
  );
};
