/*
 * Gives a message's components ready functions for copying, translating, removing, reporting and
 * opening the author's profile. The three that call the service go through run, which turns the
 * outcome into toasts; copying handles its own.
 */
import { setStringAsync } from 'expo-clipboard';
import type { Observable } from 'rxjs';
import { pushUserProfilePage } from '@/common/navigation/navigationThunks';
import { areProfilePagesEnabled } from '@/core/context/design/designSelectors';
import { removeComment, reportComment } from '@/core/learner-api/discussions/requests';
import { isThread, type Message } from '@/core/model/discussion/discussionSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { CommentReference } from '@/core/store/state/social';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import type { KnownKey } from '@/i18n/textKeys';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { translateComment } from '../discussionThunks';

const SHORT = 300;

/**
 * A thread is named by its own id, a reply by its id and its thread's: thread d1 gives {
 * discussionId: 'd1' }, reply r1 in it gives { commentId: 'r1', discussionId: 'd1' }.
 */
const refer = (message: Message): CommentReference =>
  isThread(message)
    ? { discussionId: message._id }
    : { commentId: message._id, discussionId: message._discussionId };

/** What a reader can do with a message. */
export const useMessageActions = (message: Message) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const hasProfilePages = useAppSelector(areProfilePagesEnabled);
  const profileId = message.user?._userId ?? message.user?._id;

  // The success toast waits for completion, not for a value. Translating passes no doneKey and so
  // succeeds silently, while a failure is reported and shown in each case.
  const run = (request: Observable<unknown>, doneKey?: KnownKey): void => {
    request.subscribe({
      complete: () => doneKey && defaultSuccessToast({ text: t(doneKey) }),
      error: (error) => {
        captureException(error);
        defaultErrorToast();
      },
    });
  };
  const copy = async (): Promise<void> => {
    // A thread's title goes before its body; a missing or empty one falls back to the body.
    const text = (isThread(message) && message.title) || message.body;
    // Some browsers refuse without a word.
    if (await setStringAsync(text))
      defaultSuccessToast({ text: t('global-user:chat.commentActions.copied'), duration: SHORT });
  };

  return {
    // A rejected copy ends here quietly, without an unhandled rejection.
    copy: () => void copy().catch(() => undefined),
    translate: () => run(dispatch(translateComment(message))),
    remove: () =>
      run(dispatch(removeComment(refer(message))), 'global-user:chat.commentActions.deleteMessage'),
    report: () =>
      run(dispatch(reportComment(refer(message))), 'global-user:chat.commentActions.reportMessage'),
    openProfile:
      hasProfilePages && profileId ? () => dispatch(pushUserProfilePage({ profileId })) : undefined,
  };
};
