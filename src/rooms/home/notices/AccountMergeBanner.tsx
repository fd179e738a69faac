/*
 * Shows a notice with two actions for a pending account merge: check whether it has been
 * validated, or send the e-mail again. Both go through one useMergeStep, whose runningStep tells
 * the buttons which request is under way. The banner doesn't decide whether it should be visible,
 * so that is up to whoever renders it.
 */
import { getAccountMergeTokenId } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { WarningIcon } from '@/design-system/icons/general/WarningIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import {
  checkMergeStatusAndFetchData,
  sendMergeEmailAndUpdateData,
} from '@/rooms/auth/merge/mergeAccountThunks';
import { useMergeStep } from '@/rooms/auth/merge/useMergeStep';
import { Notice } from './Notice';

/** Progress of a second account waits for an e-mail to be answered. */
export default function AccountMergeBanner() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // Makes a missing id an empty string, as the check takes the id as an argument. Sending the
  // e-mail needs none.
  const mergeTokenId = useAppSelector(getAccountMergeTokenId) ?? '';
  // Shared by both buttons on purpose: the running one shows its loader and the other is disabled,
  // so a check and a new e-mail can't be started side by side from here.
  const { runningStep, run } = useMergeStep<'send-email' | 'check-validation'>();
  return (
    <Notice
      Icon={WarningIcon}
      text={t('global-user:mergeAccount.needMergeBanner.body')}
      color="white"
      background={Look.color.text}
    >
      <APPLabelButtonDWQ
        variant="primary-success"
        size="medium"
        label={t('global-user:mergeAccount.validationBtn')}
        isLoading={runningStep === 'check-validation'}
        isDisabled={runningStep === 'send-email'}
        onPress={() => run('check-validation', dispatch(checkMergeStatusAndFetchData({ mergeTokenId })))}
      />
      <APPLabelButtonDWQ
        variant="ghost-default"
        size="medium"
        color="white"
        label={t('global-user:mergeAccount.sendEmailBtn')}
        isLoading={runningStep === 'send-email'}
        isDisabled={runningStep === 'check-validation'}
        onPress={() => run('send-email', dispatch(sendMergeEmailAndUpdateData()))}
      />
    </Notice>
  );
}
