/*
 * Shows a small icon button that opens a confirmation dialog and, once confirmed, dispatches the
 * request that unregisters the user from the session. Two flags carry the flow: one keeps the
 * dialog open, the other marks the request as under way. Both are cleared when the request ends,
 * and the outcome is then told by a failure message or a success toast.
 */
import { useState } from 'react';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { unregisterUserFromSession } from '@/core/learner-api/sessions/requests';
import type { Id } from '@/core/model/records/common';
import type { Person } from '@/core/model/records/people';
import { getUserDisplayName } from '@/core/model/user/names';
import { useAppDispatch } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { MinusCircleIcon } from '@/design-system/icons/general/MinusCircleIcon';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { defaultSuccessToast } from '@/design-system/toasts/toasts';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface SessionRegistrationRemoveUserButtonProps {
  readonly sessionId: Id;
  readonly user: Person;
}

const WARNING = Tokens.color.text.warning.secondary;

/** Takes somebody out of a session, after asking. */
export const SessionRegistrationRemoveUserButton = ({
  sessionId,
  user,
}: SessionRegistrationRemoveUserButtonProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const [isAsking, setIsAsking] = useState(false);
  // Kept apart from `isAsking`, so that the dialog stays up in its loading state until the request
  // has completed or failed.
  const [isSending, setIsSending] = useState(false);
  // In a list of many it is easy to press beside the name.
  const title = `${t('global-user:session.registrations.unregisterModal.title')}: ${getUserDisplayName(user)}`;

  const remove = (): void => {
    setIsSending(true);
    // Shared by both outcomes: without it a failed request would leave the dialog open and
    // loading.
    const close = (): void => {
      setIsSending(false);
      setIsAsking(false);
    };
    // `_userId` wins when the record has one, and `_id` is used when that is null or undefined: `{
    // _id: 'a', _userId: 'b' }` sends 'b'.
    dispatch(unregisterUserFromSession({ sessionId, userId: user._userId ?? user._id })).subscribe({
      error: (failure) => {
        close();
        showRequestFailure(failure);
      },
      complete: () => {
        close();
        defaultSuccessToast();
      },
    });
  };
  return (
    <>
      <APPIconButtonDWQ
        size="small"
        variant="ghost-danger"
        Icon={MinusCircleIcon}
        accessibilityLabel={title}
        onPress={() => setIsAsking(true)}
      />
      <AppConfirmModal
        isVisible={isAsking}
        mainColor={WARNING}
        title={title}
        description={t('global-user:session.registrations.unregisterModal.description')}
        isLoading={isSending}
        onConfirm={remove}
        onClose={() => setIsAsking(false)}
      />
    </>
  );
};
