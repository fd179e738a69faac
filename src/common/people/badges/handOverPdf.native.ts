/*
 * Writes a PDF into a momentary folder and opens the system's share dialog for it. The dialog
 * needs the address of a file, so the bytes cannot be passed on directly.
 */
import { Directory, File } from 'expo-file-system';
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { translate } from '@/i18n/translator';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { getMomentaryFolder } from '@/platform/ownFiles/ownFiles.native';

const tellFailure = (): void =>
  defaultErrorToast({ text: translate('global-user:certificates.pdf.shareError') });

/** Offers to save a file or to hand it to another app. */
export const handOverPdf = async (content: ArrayBuffer, fileName: string): Promise<void> => {
  // Checked before anything is written, so that no file is left behind where sharing is
  // impossible.
  if (!(await isAvailableAsync())) {
    tellFailure();
    return;
  }
  try {
    // The name was typed by somebody: it must not lead into another folder.
    const folder = new Directory(getMomentaryFolder('certificates'));
    // The folder may exist from an earlier certificate; idempotent keeps that from being an error.
    folder.create({ intermediates: true, idempotent: true });
    // A name like "Level 1/2.pdf" becomes "Level 1-2.pdf". Names that end up the same share one
    // file, and the later certificate overwrites the earlier.
    const file = new File(folder, fileName.replace(/[\\/:*?"<>|]/g, '-'));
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
