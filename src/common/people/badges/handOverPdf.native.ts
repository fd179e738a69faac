import { File, Paths } from 'expo-file-system';
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { translate } from '@/i18n/translator';
import { captureException } from '@/platform/crashReporting/crashReporting';

const tellFailure = (): void =>
  defaultErrorToast({ text: translate('global-user:certificates.pdf.shareError') });

/** Offers to save a file or to hand it to another app. */
export const handOverPdf = async (content: ArrayBuffer, fileName: string): Promise<void> => {
  if (!(await isAvailableAsync())) {
    tellFailure();
    return;
  }
  try {
    // The name was typed by somebody: it must not lead into another folder.
    const file = new File(Paths.cache, fileName.replace(/[\\/:*?"<>|]/g, '-'));
    file.create({ overwrite: true });
    file.write(new Uint8Array(content));
    await shareAsync(file.uri, {
      mimeType: 'application/pdf',
      dialogTitle: translate('global-user:certificates.pdf.title'),
      UTI: 'com.adobe.pdf',
    });
    defaultSuccessToast({ text: translate('global-user:certificates.pdf.shareSuccess'), duration: 8000 });
  } catch (error) {
    captureException(error);
    tellFailure();
  }
};
