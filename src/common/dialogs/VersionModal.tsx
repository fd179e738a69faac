/*
 * Turns the two buttons of a confirm dialog into an answer: confirming gives 'theirs' and
 * cancelling gives 'mine'. Cancel is therefore a real choice here and not a way out. Leaving
 * without an answer is what `onClose` is for, and it is handed on untouched.
 */
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { useTranslate } from '@/i18n/useTranslate';

interface VersionModalProps {
  readonly onChoose: (version: 'mine' | 'theirs') => void;
  readonly onClose: () => void;
}

/** The same words were changed here and elsewhere: nobody but their author can say which count. */
export const VersionModal = ({ onChoose, onClose }: VersionModalProps) => {
  const t = useTranslate();
  return (
    <AppConfirmModal
      isVisible
      mainColor={useAppSelector(getMainColor)}
      title={t('global-user:copies.changed')}
      description={t('global-user:copies.which')}
      confirmBtnLabel={t('global-user:copies.theirs')}
      closeBtnLabel={t('global-user:copies.mine')}
      onConfirm={() => onChoose('theirs')}
      onCancel={() => onChoose('mine')}
      onClose={onClose}
    />
  );
};
