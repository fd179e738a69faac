import { catchError, defer, EMPTY, from, type Observable, switchMap } from 'rxjs';
import { isUserLogged } from '@/core/model/user/users';
import type { AppStore } from '@/core/store/store';
import { getStringHash } from '@/helpers/getStringHash';
import { insist } from '@/helpers/insist';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { deviceStorage } from '@/platform/keyValueStore/keyValueStore';
import { getInitialLink } from '@/platform/links/links';
import { getPageQuery, replacePageQuery } from '@/platform/pageAddress/pageAddress';
import { WAITING_SIGN_IN } from '@/platform/tabStorage/keys';
import { getTabText } from '@/platform/tabStorage/tabStorage';

const TOKEN = 'token=';
const SECRET_KEYS = ['token', 'wechatAssociationToken', 'teamsAssociationToken'];

const LAST_LINK = 'last-opening-link';

/** Notes a link that signs in, and tells whether it is the one that was noted last. Its token is not kept. */
const isNotedLink = async (link: string): Promise<boolean> => {
  const mark = getStringHash(link);
  if ((await deviceStorage.getItem(LAST_LINK)) === mark) return true;
  await deviceStorage.setItem(LAST_LINK, String(mark));
  return false;
};

/**
 * Phones hand an app that was ended the link that once opened it, each time it is started again from the list of recent
 * ones. For somebody who is signed in it has done its work: it would hold up the start, and fail.
 */
const readPhoneLink = async (isSignedIn: boolean): Promise<string | null> => {
  const link = await getInitialLink();
  if (!link?.includes(TOKEN)) return null;
  const isOld = await isNotedLink(link).catch(() => false);
  return isOld && isSignedIn ? null : link;
};

/** The link that opened the app. In the browser the secrets leave the address as soon as they are read. */
const readOpeningLink = async (isSignedIn: boolean): Promise<string | null> => {
  const query = getPageQuery();
  if (!query.token) return readPhoneLink(isSignedIn);
  replacePageQuery(Object.fromEntries(Object.entries(query).filter(([key]) => !SECRET_KEYS.includes(key))));
  const { token, wechatAssociationToken } = query;
  return `?${new URLSearchParams({ token, ...(wechatAssociationToken && { wechatAssociationToken }) })}`;
};

/**
 * Signs in with the token of the link that opened the app, or with what an earlier one has brought to this tab. It may end
 * without a value, and never fails.
 */
export const runLoginStep = ({ dispatch, getState }: AppStore): Observable<unknown> =>
  defer(() => from(readOpeningLink(isUserLogged(getState())))).pipe(
    switchMap((link) => {
      if (!link && !getTabText(WAITING_SIGN_IN)) return EMPTY;
      return from(insist(() => import('@/rooms/auth/offerTokenLogin'))).pipe(
        switchMap(
          ({ tentativelyLogUserFromUrl, resumeSignIn }): Observable<unknown> =>
            dispatch(link ? tentativelyLogUserFromUrl(link) : resumeSignIn()),
        ),
      );
    }),
    catchError((error: unknown) => {
      captureException(error);
      return EMPTY;
    }),
  );
