import { getContentPageContent } from '@/core/model/chapter/contentPages';
import { UpdateNotice } from '@/rooms/player/questions/UpdateNotice';
import type { ContentPageProps } from '../contentPageProps';
import { OpenOutside } from './OpenOutside';

/** Something to read at a partner's. */
export const PartnerArticlePage = ({ contentPage }: ContentPageProps) => {
  const { url, title } = contentPage.externalContent?.edflexInfos ?? {};
  if (!url) return <UpdateNotice />;
  const heading = title ? `## ${title}\n\n` : '';
  return <OpenOutside url={url} text={heading + getContentPageContent(contentPage)} />;
};
