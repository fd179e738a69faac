/*
 * Asks the user to confirm their e-mail address, with one button to check again and one to send
 * the message. The check fetches the user anew, and HomeNotices stops rendering this notice once
 * the store says that the account is secured. If it is still here after a completed check, the
 * local flag switches it to the more urgent wording. Both requests share one useMergeStep, so each
 * button is disabled while the other's runs.
 */
import { useState } from 'react';
import { tap } from 'rxjs';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { getMainColor } from '@/core/context/design/designSelectors';
import { fetchUser } from '@/core/learner-api/profile/requests';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { LockKeyIcon } from '@/design-system/icons/general/LockKeyIcon';
import { defaultSuccessToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { useMergeStep } from '@/rooms/auth/merge/useMergeStep';
import { sendSecureAccountEmail } from '@/rooms/auth/validation/validationRequests';
import { Notice } from './Notice';

/** The organisation wants to be sure of the user's e-mail address. Once it is, this goes by itself. */
export const SecureAccountNotice = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // Kept here only, so it starts as false again whenever the notice is mounted anew.
  const [isStillNotSecured, setIsStillNotSecured] = useState(false);
  const { runningStep, run } = useMergeStep<'check' | 'send'>();
  const text = (key: string): string => t(`global-user:secureAccountMsg.${key}`);
  return (
    <Notice
      Icon={LockKeyIcon}
      title={isStillNotSecured ? text('stillNotSecuredImportantText') : undefined}
      text={text(isStillNotSecured ? 'stillNotSecuredText' : 'needSecureAccountText')}
      color={Look.color.text}
      background={Tokens.color.background.warning.default}
    >
      <APPLabelButtonDWQ
        variant="primary-default"
        size="medium"
        color={mainColor}
        label={text('validateAccount')}
        isLoading={runningStep === 'check'}
        isDisabled={runningStep === 'send'}
        onPress={() => {
          // Without an answer nobody knows.
          const answer = { error: showRequestFailure, complete: () => setIsStillNotSecured(true) };
          // The flag is set on completion whatever the fetched user says: for a secured account
          // the notice is no longer shown, so the wording isn't seen. On an error "complete"
          // doesn't fire, and the text stays as it was.
          run('check', dispatch(fetchUser()).pipe(tap(answer)));
        }}
      />
      <APPLabelButtonDWQ
        variant="ghost-default"
        size="medium"
        color={mainColor}
        label={text('sendMail')}
        isLoading={runningStep === 'send'}
        isDisabled={runningStep === 'check'}
        onPress={() =>
          run(
            'send',
            dispatch(sendSecureAccountEmail()).pipe(
              tap({
                error: showRequestFailure,
                // A new message gives the user something to act on, so the wording goes back to
                // the first request. A failure to send leaves it alone.
                complete: () => {
                  setIsStillNotSecured(false);
                  defaultSuccessToast();
                },
              }),
            ),
          )
        }
      />
    </Notice>
  );
};
