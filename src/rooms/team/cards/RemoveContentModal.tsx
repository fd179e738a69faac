/*
 * Asks for confirmation and then takes a capsule back from one learner or from a whole group.
 * Whether a userId is given decides three things together: the request, the texts of the question
 * and the toast. Confirming starts the request and the loading state; success reports and closes,
 * failure reports and unlocks the button.
 */
import { useState } from 'react';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import {
  removeDistributedContentFromUser,
  removeDistributedContentFromUserGroup,
} from '@/core/learner-api/distribution/requests';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch } from '@/core/store/hooks';
import { AppDeleteModal } from '@/design-system/modals/AppConfirmModal';
import { defaultSuccessToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';

interface RemoveContentModalProps {
  readonly lessonId: Id;
  readonly groupId: Id;
  /** The one learner who loses it; without one the whole group does. */
  readonly userId?: Id;
  readonly onClose: () => void;
}

/** Asks before a capsule is taken back. After a failure it stays, to try again. */
export const RemoveContentModal = ({ lessonId, groupId, userId, onClose }: RemoveContentModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const [isRemoving, setIsRemoving] = useState(false);
  // The common beginning of two text keys. With a userId the title is read from
  // "global-user:team.deleteContentModal.to-learner.title".
  const texts = `global-user:team.deleteContentModal.${userId ? 'to-learner' : 'to-group'}`;
  const remove = (): void => {
    if (isRemoving) return;
    setIsRemoving(true);
    // Both requests name the group; the one for a learner adds the userId to it.
    const target = { lessonId, userGroupId: groupId };
    const request = userId
      ? removeDistributedContentFromUser({ ...target, userId })
      : removeDistributedContentFromUserGroup(target);
    // The subscription isn't kept, so nothing here ends the request if the modal is closed early,
    // and its outcome is still reported.
    dispatch(request).subscribe({
      error: (failure) => {
        setIsRemoving(false);
        captureException(failure);
        showRequestFailure(failure);
      },
      // Waits for the end of the stream, so it doesn't matter whether the request emits a value.
      // The loading state stays on, since onClose is meant to take the modal away.
      complete: () => {
        defaultSuccessToast({ text: t(`global-user:team.toast.${userId ? 'learner' : 'group'}.success`) });
        onClose();
      },
    });
  };
  return (
    <AppDeleteModal
      isVisible
      title={t(`${texts}.title`)}
      description={t(`${texts}.description`)}
      confirmBtnLabel={t('global-user:team.deleteContentModal.confirm')}
      isLoading={isRemoving}
      onConfirm={remove}
      onClose={onClose}
    />
  );
};
