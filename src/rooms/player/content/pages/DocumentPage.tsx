/*
 * Shows a document inside a FilledPage and picks the reader by the kind of file, by what the
 * device can do and by what has failed so far. A PDF goes to the device's reader where there is
 * one; other types go straight to the service's web reader. When the device's reader fails, the
 * line is checked: with a line the web reader takes over, without one a failure message waits for
 * a retry or for the line to return.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getDocsReaderUrl } from '@/common/links/docsReader';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { useLineReturn } from '@/common/page/useLineReturn';
import { WebPage } from '@/common/page/WebPage';
import { getContentPageName } from '@/core/model/chapter/contentPages';
import { useAppSelector } from '@/core/store/hooks';
import { hasLine } from '@/core/store/request/line';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { canReadPdf } from '@/platform/documents/canReadPdf';
import { PDFRenderer } from '@/platform/documents/PDFRenderer';
import { UpdateNotice } from '@/rooms/player/questions/UpdateNotice';
import type { ContentPageProps } from '../contentPageProps';
import { FilledPage } from './FilledPage';

/** A document, by the device's own reader where it has one, else by the service's. */
export const DocumentPage = ({ contentPage }: Pick<ContentPageProps, 'contentPage'>) => {
  const accessToken = useAppSelector(({ userProfile }) => userProfile.token);
  // Only the PDF renderer sets this. 'line' is cleared by retry, which mounts the renderer anew;
  // 'reader' stays for as long as the page is mounted.
  const [trouble, setTrouble] = useState<'line' | 'reader'>();
  const retry = (): void => setTrouble(undefined);
  useLineReturn(trouble === 'line', retry);
  const document = contentPage.documentContent;
  const url = document?.file?.url;
  if (!url) return <UpdateNotice />;

  const title = getContentPageName(contentPage);
  // The order counts: a PDF that failed without a line must show the message, not be handed to the
  // web reader, which needs the line as well.
  const drawDocument = () => {
    if (trouble === 'line') return <LoadFailure isOffline onRetry={retry} />;
    if (trouble === 'reader' || document.type !== 'pdf' || !canReadPdf())
      return (
        <WebPage uri={getDocsReaderUrl({ docUrl: url, accessToken })} title={title} style={styles.frame} />
      );
    return (
      <PDFRenderer
        source={url}
        waiting={<ActivityIndicator size="large" />}
        onError={async () => setTrouble((await hasLine()) ? 'reader' : 'line')}
      />
    );
  };
  return (
    <FilledPage title={title} browserUrl={url}>
      {drawDocument()}
    </FilledPage>
  );
};

const styles = StyleSheet.create({ frame: { flex: 1 } });
