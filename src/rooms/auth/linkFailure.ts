import { filter, take } from 'rxjs';
import { sessionChanges } from '@/core/session/session';
import { removeToast, showToast } from '@/design-system/toasts/toasts';
import { translate } from '@/i18n/translator';
import type { RequestFailure } from '@/platform/network/types';
import { describeFailure, isDeactivated } from './describeFailure';

/** Until somebody closes it: most people who come by a link have no other way in. */
const FOR_AS_LONG_AS_IT_TAKES = 24 * 60 * 60 * 1000;

/** Says on the sign-in page why the link didn't sign in, and offers another try where one may help. */
export const showLinkFailure = (failure: RequestFailure, retry?: () => void): void => {
  if (isDeactivated(failure)) return;
  const remove = (): void => {
    signIn.unsubscribe();
    removeToast(id);
  };
  const id = showToast({
    type: 'error',
    text: describeFailure(failure, 'linkExpired'),
    duration: FOR_AS_LONG_AS_IT_TAKES,
    ...(retry && {
      hasAction: true,
      actionLabel: translate('global-user:retry'),
      onPress: () => {
        remove();
        retry();
      },
    }),
  });
  const signIn = sessionChanges.pipe(filter(Boolean), take(1)).subscribe(remove);
};
