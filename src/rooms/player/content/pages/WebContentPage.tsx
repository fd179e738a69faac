/*
 * Shows a content page that lives at a web address, choosing one of four outcomes in a fixed
 * order. Without an address there is a notice; an address that may not be framed is offered for
 * opening outside; a PDF goes to the document viewer; the rest is embedded. The order matters: a
 * PDF that must open outside leaves before its type is looked at.
 */
import { StyleSheet } from 'react-native';
import { WebPage } from '@/common/page/WebPage';
import { getWebContentUserAgent } from '@/core/learner-api/display/lessonDisplay';
import { getContentPageContent, getContentPageName } from '@/core/model/chapter/contentPages';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { UpdateNotice } from '@/rooms/player/questions/UpdateNotice';
import type { ContentPageProps } from '../contentPageProps';
import { DocumentPage } from './DocumentPage';
import { FilledPage } from './FilledPage';
import { OpenOutside } from './OpenOutside';

/** By this sites know that the app shows them. */
const APP_MARK = 'ZAVAZODEVUVOVU_DIVARA_DUZ';

/** A page of the web, a course of an outside provider or an interactive exercise. */
export const WebContentPage = ({ contentPage }: ContentPageProps) => {
  const { webContentUrl, webContentMetadata, h5pData } = contentPage;
  // `||` lets an empty address fall through to the player of the exercise.
  const url = webContentUrl || h5pData?.contentPlayerUrl;
  // Without metadata these four are undefined, and undefined refuses nothing: a refusal needs an
  // explicit false.
  const { forceExternalBrowser, xframeOptionsAllowed, isSecure, contentType } = webContentMetadata ?? {};
  if (!url) return <UpdateNotice />;
  // A browser refuses them inside another page; phones open them.
  const isRefused = isBrowserBuild && (xframeOptionsAllowed === false || isSecure === false);
  if (forceExternalBrowser || isRefused) {
    return <OpenOutside url={url} text={getContentPageContent(contentPage)} />;
  }
  if (contentType === 'pdf') {
    // The viewer reads a document, so the address is dressed up as one on a copy of the page.
    return <DocumentPage contentPage={{ ...contentPage, documentContent: { type: 'pdf', file: { url } } }} />;
  }
  const title = getContentPageName(contentPage);
  const userAgent = getWebContentUserAgent({ contentPage, suffix: APP_MARK });
  return (
    <FilledPage title={title} browserUrl={h5pData ? undefined : url}>
      <WebPage uri={url} title={title} userAgent={userAgent} style={styles.frame} />
    </FilledPage>
  );
};

const styles = StyleSheet.create({ frame: { flex: 1 } });
