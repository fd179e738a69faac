import { translate } from '@/i18n/translator';
import { defaultSuccessToast } from '../toasts/toasts';

const SHORT = 300;

/** Copies a text and says so. */
export const useCopyToClipboard =
  ({ value, onError }: { readonly value: string; readonly onError?: () => void }) =>
  (): void => {
    // Its button stands in the menu, which is there from the start; hardly anybody presses it.
    import('expo-clipboard')
      .then(({ setStringAsync }) => setStringAsync(value))
      .then(() =>
        defaultSuccessToast({
          text: translate('menu-bar.support.successfullyCopiedToClipboard'),
          duration: SHORT,
        }),
      )
      .catch(() => onError?.());
  };
