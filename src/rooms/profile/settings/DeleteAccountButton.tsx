/*
 * Offers the deletion of the account behind a warning dialog. Confirming sends the deactivation
 * request; success brings a farewell toast and then the logout, failure an error toast. Two flags
 * steer the dialog: one for whether it is open, one for whether the request is running.
 */
import { useState } from 'react';
import { logout } from '@/common/session/sessionThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { deactivateAccount } from '@/core/learner-api/profile/userSettings';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { AppWarningModal } from '@/design-system/modals/AppConfirmModal';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * Thirty seconds, so that the message can still be read after the logout has changed the screen.
 */
const FAREWELL_MS = 30_000;

export const DeleteAccountButton = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const [isAsking, setIsAsking] = useState(false);
  const [isSending, setIsSending] = useState(false);

  const remove = (): void => {
    setIsSending(true);
    dispatch(deactivateAccount()).subscribe({
      // `isSending` stays true here, so the dialog keeps its loading state while the logout is
      // under way and does not invite a second confirmation.
      next: () => {
        defaultSuccessToast({
          text: t('global-user:parameters.deleteAccountSuccess'),
          duration: FAREWELL_MS,
        });
        dispatch(logout());
      },
      error: () => {
        // Only the loading state ends. `isAsking` is left alone, so the dialog stays open for
        // another try or for closing.
        setIsSending(false);
        defaultErrorToast({ text: t('global-user:parameters.deleteAccountFailure') });
      },
    });
  };

  const title = t('global-user:parameters.deleteAccount');
  return (
    <>
      <APPLabelButtonDWQ
        size="large"
        variant="ghost-danger"
        color={mainColor}
        label={title}
        onPress={() => setIsAsking(true)}
      />
      <AppWarningModal
        isVisible={isAsking}
        title={title}
        isLoading={isSending}
        onConfirm={remove}
        onClose={() => setIsAsking(false)}
      />
    </>
  );
};
