import { getApiUrl } from '@/core/store/request/apiClient';

interface DocsReaderOptions {
  readonly docUrl: string;
  readonly accessToken: string | undefined;
}

/** A page of the service that shows a document to devices which can't read it themselves. */
export const getDocsReaderUrl = ({ docUrl, accessToken = '' }: DocsReaderOptions): string =>
  `${getApiUrl()}/user/docs-reader?docUrl=${encodeURIComponent(docUrl)}&access_token=${accessToken}`;
