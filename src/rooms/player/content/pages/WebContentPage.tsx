import { StyleSheet } from 'react-native';
import { getContentPageContent, getContentPageName } from '@/core/model/chapter/contentPages';
import { WebFrame } from '@/platform/webFrame/WebFrame';
import { UpdateNotice } from '@/rooms/player/questions/UpdateNotice';
import type { ContentPageProps } from '../contentPageProps';
import { FilledPage } from './FilledPage';
import { OpenOutside } from './OpenOutside';

/** A page of the web, a course of an outside provider or an interactive exercise. */
export const WebContentPage = ({ contentPage }: ContentPageProps) => {
  const { webContentUrl, webContentMetadata, h5pData } = contentPage;
  const url = webContentUrl || h5pData?.contentPlayerUrl;
  const { forceExternalBrowser, xframeOptionsAllowed } = webContentMetadata ?? {};
  if (!url) return <UpdateNotice />;
  if (forceExternalBrowser || xframeOptionsAllowed === false) {
    return <OpenOutside url={url} text={getContentPageContent(contentPage)} />;
  }
  const title = getContentPageName(contentPage);
  return (
    <FilledPage title={title} browserUrl={h5pData ? undefined : url}>
      <WebFrame uri={url} title={title} style={styles.frame} />
    </FilledPage>
  );
};

const styles = StyleSheet.create({ frame: { flex: 1 } });
