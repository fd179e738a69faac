import { useEffect } from 'react';

/** Fetches the pages that discussions open on ahead: whoever loses the line can still read and answer. */
export const usePreloadedPages = (): void => {
  useEffect(() => {
    for (const page of [import('./DiscussionListRoot'), import('./DiscussionCommentsList')])
      page.catch(() => {});
  }, []);
};
