import { setStringAsync } from 'expo-clipboard';
import { translate } from '@/i18n/translator';
import { defaultSuccessToast } from '../toasts/toasts';

const SHORT = 300;

/** Copies a text and says so. */
export const useCopyToClipboard =
  ({ value, onError }: { readonly value: string; readonly onError?: () => void }) =>
  (): void => {
    setStringAsync(value)
      .then(() =>
        defaultSuccessToast({
          text: translate('menu-bar.support.successfullyCopiedToClipboard'),
          duration: SHORT,
        }),
      )
      .catch(() => onError?.());
  };
