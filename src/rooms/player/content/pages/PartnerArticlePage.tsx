/*
 * Asks for an access token when the page opens and adds it to the article's address, which is then
 * offered through a button that opens it outside.
 */
import { useEffect, useState } from 'react';
import { fetchEdflexAccessToken } from '@/core/learner-api/progress/requests';
import { getContentPageContent } from '@/core/model/chapter/contentPages';
import { useAppDispatch } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';
import { isWebPage } from '@/platform/webFrame/isWebPage';
import { UpdateNotice } from '@/rooms/player/questions/UpdateNotice';
import type { ContentPageProps } from '../contentPageProps';
import { OpenOutside } from './OpenOutside';

/**
 * Keeps the other parameters and replaces a token that is already there: ?a=1 with token xyz
 * becomes ?a=1&token=xyz. URL throws on a malformed address.
 */
const addToken = (address: string, token: string): string => {
  const url = new URL(address);
  url.searchParams.set('token', token);
  return url.href;
};

/** Something to read at a partner's, who knows the learner by a token: only so the reading counts. */
export const PartnerArticlePage = ({ contentPage }: ContentPageProps) => {
  const dispatch = useAppDispatch();
  // Undefined means still asking and keeps the button disabled; an empty string means that there
  // is no token, and the plain address is used.
  const [token, setToken] = useState<string>();
  const { url, title } = contentPage.externalContent?.edflexInfos ?? {};

  useEffect(() => {
    const asking = dispatch(fetchEdflexAccessToken())
      .pipe(retryLost())
      .subscribe({
        next: ({ body }) => setToken(body.token ?? ''),
        // The article can be read all the same, after signing in there.
        error: () => setToken(''),
      });
    // Leaving the page ends the request, so a late answer doesn't set state.
    return () => asking.unsubscribe();
  }, [dispatch]);

  if (!url) return <UpdateNotice />;
  const heading = title ? `## ${title}\n\n` : '';
  return (
    <OpenOutside
      url={token && isWebPage(url) ? addToken(url, token) : url}
      isWaiting={token === undefined}
      text={heading + getContentPageContent(contentPage)}
    />
  );
};
