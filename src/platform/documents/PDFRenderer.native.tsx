/*
 * Downloads the PDF to a file of its own in the cache and shows it from there. Each new `source`
 * starts the effect again: its cleanup takes the old path out of the state and removes the old
 * file. Failures of the download and of the viewer both go through `fail`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import PdfView from 'react-native-pdf';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { CACHE_DIR, downloadFile, removeFile } from '@/platform/files/files';
import { joinPath } from '@/platform/files/joinPath';
import { createClientId } from '@/platform/identifiers/identifiers';
import type { PDFRendererProps } from './types';

const LARGEST_ZOOM = 5;
const PAGE_GAP = 16;

/** Keeps the file only as long as it is shown. */
export const PDFRenderer = ({ source, waiting, style, onPageChange, onError }: PDFRendererProps) => {
  const [localPath, setLocalPath] = useState<string>();
  // As an effect event it calls the newest `onError` without being a dependency, so a new callback
  // from the parent starts no second download.
  const fail = useEffectEvent((error: unknown) => {
    captureException(error);
    onError?.(error);
  });

  useEffect(() => {
    // A fresh name for each run keeps the cleanup of one document from removing the file of the
    // next.
    const path = joinPath(CACHE_DIR, `${createClientId()}.pdf`);
    let isShown = true;
    downloadFile(source, path)
      .then(() => {
        if (isShown) setLocalPath(path);
      })
      .catch((error: unknown) => {
        if (isShown) fail(error);
      });
    return () => {
      isShown = false;
      setLocalPath(undefined);
      removeFile(path).catch(captureException);
    };
  }, [source]);

  // After a failed download `waiting` stays on the screen; the parent learns of the failure
  // through `onError`.
  if (!localPath) {
    return <View style={[styles.waiting, style]}>{waiting}</View>;
  }
  return (
    <PdfView
      source={{ uri: localPath }}
      spacing={PAGE_GAP}
      maxScale={LARGEST_ZOOM}
      trustAllCerts={false}
      onPageChanged={onPageChange}
      onError={(error) => fail(error)}
      style={[styles.document, style]}
    />
  );
};

const styles = StyleSheet.create({
  document: { flex: 1 },
  waiting: { flex: 1, justifyContent: 'center' },
});
