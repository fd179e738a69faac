/*
 * Asks on quitting whether changes are kept, dropped or deleted along with the tip. Which dialog
 * is shown depends on two things: whether readers have the tip or will get it, and whether it is
 * complete. Each answer runs one of three functions, which close the dialog, act on the store and
 * leave the editor. The checks are made in order, and each relies on those before it having
 * returned.
 */
import { closeTipsEdition, goToDrawerTipsEditListPage } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { deleteTips } from '@/core/learner-api/tips-writing/deleteTips';
import { keepChanges } from '@/core/learner-api/tips-writing/editTipActions';
import { dropTipChanges } from '@/core/learner-api/tips-writing/tipChoices';
import { isTipComplete } from '@/core/model/tip/completeness';
import { getPlanWhenDone, isReadByOthers } from '@/core/model/tip/marks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { EditableTip } from '@/core/store/state/tips';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface QuitModalProps {
  readonly tip: EditableTip;
  readonly onClose: () => void;
}

/** What shall become of the changes? Readers get those of a published tip; a draft's can be thrown away. */
export const QuitModal = ({ tip, onClose }: QuitModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // True if the tip was saved here or is among the member's tips in the store. It decides whether
  // there is an earlier state to go back to.
  const isSaved = useAppSelector(({ memberTips }) => Boolean(tip.savedHere) || memberTips.tips.has(tip.cid));
  // A tip that is planned to be published when done is treated like one that is already read.
  const isPublished = isReadByOthers(tip) || getPlanWhenDone(tip) === 'publish';

  // Leads to the list of edited tips, while the other two close the editor.
  const save = (): void => {
    dispatch(keepChanges(tip.cid));
    onClose();
    dispatch(goToDrawerTipsEditListPage());
  };
  const drop = (): void => {
    onClose();
    dispatch(dropTipChanges(tip.cid));
    dispatch(closeTipsEdition());
  };
  // Nothing ends the subscription when the dialog unmounts, so a failed deletion still shows its
  // toast after the editor is closed.
  const remove = (): void => {
    onClose();
    dispatch(closeTipsEdition());
    dispatch(deleteTips([tip])).subscribe({ error: () => defaultErrorToast() });
  };
  const shared = { isVisible: true, mainColor, onClose };
  // An incomplete tip is not offered for saving here, as its gaps would reach the readers. The
  // author can discard the changes or stay.
  if (isPublished && !isTipComplete(tip))
    return (
      <AppConfirmModal
        {...shared}
        title={t('global-user:milestones.warningModal.title')}
        description={t('global-user:milestones.warningModal.subtitle')}
        confirmBtnLabel={t('global-user:copies.discard')}
        onConfirm={drop}
      />
    );
  // The tip is complete at this point. Confirming saves, and there is no way to discard in this
  // dialog.
  if (isPublished)
    return (
      <AppConfirmModal
        {...shared}
        title={t('global-user:tipsEdit.popupMenu.quitPublishedTipsTitle')}
        description={t('global-user:tipsEdit.popupMenu.quitPublishedTipsMsg')}
        confirmBtnLabel={t('global-user:quit')}
        closeBtnLabel={t('global-user:cancel')}
        onConfirm={save}
      />
    );
  // A draft can be kept or given up. For a new tip, neither savedHere nor in the store's list, the
  // second button says delete and removes it whole; for one saved before, it says discard and
  // drops just the changes.
  return (
    <AppConfirmModal
      {...shared}
      title={t('global-user:tipsEdit.popupMenu.quitUnpublishedTipsTitle')}
      description={t('global-user:tipsEdit.popupMenu.quitUnpublishedTipsMsg')}
      confirmBtnLabel={t('global-user:tipsEdit.popupMenu.saveToDraft')}
      // What was saved before stays.
      closeBtnLabel={t(isSaved ? 'global-user:copies.discard' : 'global-user:delete')}
      closeBtnColor={Tokens.color.text.danger.primary}
      onConfirm={save}
      onCancel={isSaved ? drop : remove}
    />
  );
};
