import { catchError, defer, EMPTY, from, type Observable, switchMap } from 'rxjs';
import type { AppStore } from '@/core/store/store';
import { insist } from '@/helpers/insist';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { getInitialLink } from '@/platform/links/links';
import { getPageQuery, replacePageQuery } from '@/platform/pageAddress/pageAddress';

const SECRET_KEYS = ['token', 'wechatAssociationToken', 'teamsAssociationToken'];

/** The link that opened the app. In the browser the secrets leave the address as soon as they are read. */
const readOpeningLink = async (): Promise<string | null> => {
  const query = getPageQuery();
  if (!query.token) return getInitialLink();
  replacePageQuery(Object.fromEntries(Object.entries(query).filter(([key]) => !SECRET_KEYS.includes(key))));
  const { token, wechatAssociationToken } = query;
  return `?${new URLSearchParams({ token, ...(wechatAssociationToken && { wechatAssociationToken }) })}`;
};

/** Signs in with the token of the link that opened the app. It may end without a value, and never fails. */
export const runLoginStep = ({ dispatch }: AppStore): Observable<unknown> =>
  defer(() => from(readOpeningLink())).pipe(
    switchMap((link) => {
      if (!link?.includes('token=')) return EMPTY;
      return from(insist(() => import('@/rooms/auth/offerTokenLogin'))).pipe(
        switchMap(
          ({ tentativelyLogUserFromUrl }) => dispatch(tentativelyLogUserFromUrl(link)) as Observable<unknown>,
        ),
      );
    }),
    catchError((error: unknown) => {
      captureException(error);
      return EMPTY;
    }),
  );
