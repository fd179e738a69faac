/*
 * Shows a document in one of two readers. A PDF goes to PDFRenderer when the device can read it;
 * other types, and a PDF whose renderer reported an error, go to a web frame whose address is
 * built from the document's url and the user's token.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getDocsReaderUrl } from '@/app/links/docsReader';
import { getContentPageName } from '@/model/chapter/contentPages';
import { canReadPdf } from '@/platform/documents/canReadPdf';
import { PDFRenderer } from '@/platform/documents/PDFRenderer';
import { WebFrame } from '@/platform/webFrame/WebFrame';
import { UpdateNotice } from '@/player/questions/UpdateNotice';
import { useAppSelector } from '@/store/hooks';
import type { ContentPageProps } from '../ChapterContentPage';
import { FilledPage } from './FilledPage';

/** A document, by the device's own reader where it has one, else by the service's. */
export const DocumentPage = ({ contentPage }: ContentPageProps) => {
  const accessToken = useAppSelector(({ userProfile }) => userProfile.token);
  // One error is enough: it makes isReadHere false, and the web frame takes over while the page
  // stays mounted.
  const [hasFailed, setHasFailed] = useState(false);
  const document = contentPage.documentContent;
  const url = document?.file?.url;
  // Hooks must stay above this early return, since React needs the same ones in the same order at
  // each render.
  if (!url) return <UpdateNotice />;

  const title = getContentPageName(contentPage);
  const isReadHere = document.type === 'pdf' && canReadPdf() && !hasFailed;
  return (
    <FilledPage title={title} browserUrl={url}>
      {isReadHere ? (
        <PDFRenderer source={url} onError={() => setHasFailed(true)} />
      ) : (
        <WebFrame uri={getDocsReaderUrl({ docUrl: url, accessToken })} title={title} style={styles.frame} />
      )}
    </FilledPage>
  );
};

const styles = StyleSheet.create({ frame: { flex: 1 } });
