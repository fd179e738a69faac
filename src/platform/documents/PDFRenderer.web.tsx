/*
 * Fetches the PDF into memory and shows it in a frame through an object URL. A new `source` or an
 * unmount runs the cleanup, which ends the fetch and gives the URL back.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PDFRendererProps } from './types';

const PDF = 'application/pdf';

/**
 * The browser's own reader. The file is handed over as the document that it claims to be: whatever else it holds is not
 * run.
 */
export const PDFRenderer = ({ source, waiting, style, onError }: PDFRendererProps) => {
  const [localUrl, setLocalUrl] = useState<string>();
  const fail = useEffectEvent((error: unknown) => onError?.(error));

  useEffect(() => {
    const download = new AbortController();
    let url: string | undefined;
    fetch(source, { signal: download.signal })
      .then(async (answer) => {
        // `fetch` resolves for a 404 as well, and the error page would else be shown as a
        // document.
        if (!answer.ok) throw new Error(`The document answers ${answer.status}.`);
        // The type is set here and not taken from the answer's headers.
        url = URL.createObjectURL(new Blob([await answer.arrayBuffer()], { type: PDF }));
        setLocalUrl(url);
      })
      .catch((error: unknown) => {
        // The cleanup's own abort also rejects the fetch, and is no failure to tell the parent.
        if (!download.signal.aborted) fail(error);
      });
    return () => {
      download.abort();
      setLocalUrl(undefined);
      // The browser keeps the bytes in memory until the URL is revoked.
      if (url) URL.revokeObjectURL(url);
    };
  }, [source]);

  return (
    <View style={[styles.document, style]}>
      {localUrl ? (
        <iframe src={localUrl} title={source.split('/').at(-1)} style={{ flex: 1, border: 0 }} />
      ) : (
        waiting
      )}
    </View>
  );
};

const styles = StyleSheet.create({ document: { flex: 1, justifyContent: 'center' } });
