import { closeTipsEdition, goToDrawerTipsEditListPage } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { deleteTips } from '@/core/learner-api/tips-writing/deleteTips';
import { finishEditing } from '@/core/learner-api/tips-writing/editTipActions';
import { isPublication } from '@/core/learner-api/tips-writing/saveTip';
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

/** What shall become of the changes? A published tip keeps them; a draft can be thrown away. */
export const QuitModal = ({ tip, onClose }: QuitModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isPublished = tip.status === 'completed' || isPublication(tip);

  const save = (): void => {
    dispatch(finishEditing(tip.cid, isPublication(tip) ? '_canBePublished' : '_canBeSaved'));
    onClose();
    dispatch(goToDrawerTipsEditListPage());
  };
  const remove = (): void => {
    onClose();
    dispatch(closeTipsEdition());
    dispatch(deleteTips([tip])).subscribe({ error: () => defaultErrorToast() });
  };
  const texts = isPublished ? 'quitPublishedTips' : 'quitUnpublishedTips';
  return (
    <AppConfirmModal
      isVisible
      mainColor={mainColor}
      title={t(`global-user:tipsEdit.popupMenu.${texts}Title`)}
      description={t(`global-user:tipsEdit.popupMenu.${texts}Msg`)}
      confirmBtnLabel={t(isPublished ? 'global-user:quit' : 'global-user:tipsEdit.popupMenu.saveToDraft')}
      closeBtnLabel={t(isPublished ? 'global-user:cancel' : 'global-user:delete')}
      closeBtnColor={isPublished ? undefined : Tokens.color.text.danger.primary}
      onConfirm={save}
      onCancel={isPublished ? onClose : remove}
      onClose={onClose}
    />
  );
};
