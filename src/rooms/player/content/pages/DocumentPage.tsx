import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getDocsReaderUrl } from '@/common/links/docsReader';
import { getContentPageName } from '@/core/model/chapter/contentPages';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { canReadPdf } from '@/platform/documents/canReadPdf';
import { PDFRenderer } from '@/platform/documents/PDFRenderer';
import { WebFrame } from '@/platform/webFrame/WebFrame';
import { UpdateNotice } from '@/rooms/player/questions/UpdateNotice';
import type { ContentPageProps } from '../contentPageProps';
import { FilledPage } from './FilledPage';

/** A document, by the device's own reader where it has one, else by the service's. */
export const DocumentPage = ({ contentPage }: Pick<ContentPageProps, 'contentPage'>) => {
  const accessToken = useAppSelector(({ userProfile }) => userProfile.token);
  const [hasFailed, setHasFailed] = useState(false);
  const document = contentPage.documentContent;
  const url = document?.file?.url;
  if (!url) return <UpdateNotice />;

  const title = getContentPageName(contentPage);
  const isReadHere = document.type === 'pdf' && canReadPdf() && !hasFailed;
  return (
    <FilledPage title={title} browserUrl={url}>
      {isReadHere ? (
        <PDFRenderer
          source={url}
          waiting={<ActivityIndicator size="large" />}
          onError={() => setHasFailed(true)}
        />
      ) : (
        <WebFrame uri={getDocsReaderUrl({ docUrl: url, accessToken })} title={title} style={styles.frame} />
      )}
    </FilledPage>
  );
};

const styles = StyleSheet.create({ frame: { flex: 1 } });
