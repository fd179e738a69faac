import { useEffect, useEffectEvent } from 'react';
import { ConfirmModal } from '@/common/dialogs/BaseConfirmModal';
import { getSession } from '@/core/session/session';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { hasWorkLeft } from '@/core/synchronisation/synchronisation';
import { useTranslate } from '@/i18n/useTranslate';
import { setSigningOut } from './signingOut';

interface UnsentWorkQuestionProps {
  readonly onLeave: () => void;
}

const stay = (): void => setSigningOut(undefined);

/** Asks who leaves before their work could be sent. There is nothing to ask once it is sent after all, or nobody is signed in. */
export const UnsentWorkQuestion = ({ onLeave }: UnsentWorkQuestionProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isWaiting = useAppSelector(() => dispatch(hasWorkLeft()));
  const finish = useEffectEvent(() => (getSession() ? onLeave() : stay()));
  useEffect(() => {
    if (!isWaiting) finish();
  }, [isWaiting]);
  return (
    <ConfirmModal
      text={t('global-user:parameters.unsentWorkAtLogout')}
      confirmBtnText={t('global-user:parameters.disconnect')}
      onConfirm={onLeave}
      onClose={stay}
    />
  );
};
