import { translate } from '@/i18n/translator';
import { defaultInfoToast } from '../toasts/toasts';

/** Copies a text and says so. */
export const useCopyToClipboard =
  ({ value, onError }: { readonly value: string; readonly onError?: () => void }) =>
  (): void => {
    // Its button stands in the menu, which is there from the start; hardly anybody presses it.
    import('expo-clipboard')
      .then(({ setStringAsync }) => setStringAsync(value))
      .then(() =>
        defaultInfoToast({ title: translate('menu-bar.support.successfullyCopiedToClipboard'), text: value }),
      )
      .catch(() => onError?.());
  };
