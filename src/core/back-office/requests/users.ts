import { EMPTY, expand, type Observable } from 'rxjs';
import type { Id, Iso } from '@/core/model/records/common';
import type { Person } from '@/core/model/records/people';
import { FORCE_WBT_SYNC } from '@/core/store/actions/generalActionTypes';
import {
  CHECK_EXTERNAL_ACCOUNT_BY_EMAIL,
  CHECK_INTERNAL_ACCOUNT_BY_EMAIL,
  CREATE_USER_FOR_MEMBER,
  CREATE_USERS_FOR_MEMBER,
  DISABLE_USER,
  DISABLE_USER_MULTI,
  ENABLE_USER,
  FETCH_SINGLE_USER,
  FETCH_SINGLE_USER_NO_GLOBAL_MODIFICATIONS,
  FETCH_USERS_DATA_FOR_MEMBER_VALUES,
  FETCH_USERS_LIST,
  FETCH_USERS_LIST_NO_GLOBAL_UPDATE,
  IMPORT_USERS_IN_GROUP,
  INVITE_USER_TO_JOIN_PLATFORM,
  PREPARE_IMPORT_FILE,
  SEND_FREE_EMAIL_USER,
  UNSET_USER_DEACTIVATION_DATE,
  UPDATE_USER_DEACTIVATION_DATE,
} from '@/core/store/actions/memberActionTypes';
import { FSARefreshCreator, RefreshCreator } from '@/core/store/request/refreshThrottles';
import { plainRequestAction, type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import type { UrlBuilder } from '@/core/store/request/types';
import type { Thunk } from '@/core/store/types';
import type { HttpResponse } from '@/platform/network/types';
import { getActingAuthorisationId } from '../configuration/interfaceContextSelectors';
import { memberUrl } from './memberUrl';

// An organisation's users, as its administrators see them. These paths are the same in a preview.

type Fields = Readonly<Record<string, unknown>>;
type Users = readonly Person[];

const users = (...rest: readonly string[]) => ['users', ...rest];

type Options = Parameters<typeof memberUrl>[2];
const get = <Answer>(path: readonly string[], options?: Options) => memberUrl<Answer>('GET', path, options);
const post = <Answer>(path: readonly string[], options?: Options) => memberUrl<Answer>('POST', path, options);
const put = <Answer>(path: readonly string[], options?: Options) => memberUrl<Answer>('PUT', path, options);

/** Left out of the query rather than sent as "false". */
const onlyTrue = (flag: boolean | undefined): true | undefined => flag || undefined;

// Lists

interface UsersFilter {
  readonly searchFilter?: string;
  readonly includeDisabledUsers?: boolean;
  readonly userGroupIds?: readonly Id[];
}
interface UsersPage extends UsersFilter {
  /** The last user of the page before. */
  readonly fromId?: Id;
  readonly limit?: number;
}

const listUsers = (
  { includeDisabledUsers, userGroupIds, fromId, limit }: UsersPage,
  search: Readonly<Record<string, string | undefined>>,
): UrlBuilder<Users> =>
  get(users('list'), {
    query: {
      includeDisabledUsers: onlyTrue(includeDisabledUsers),
      ...search,
      userGroupIds,
      fromId: fromId || undefined,
      limit: limit || undefined,
    },
  });

export const fetchUsersList = (page: UsersPage = {}): RequestThunk<Users> =>
  requestAction(listUsers(page, { search: page.searchFilter || undefined }), FETCH_USERS_LIST);

export const fetchUsersListNoGlobalUpdate = ({
  searchFilter,
  includeDisabledUsers,
  userGroupIds,
}: UsersFilter = {}): RequestThunk<Users> =>
  requestAction(
    listUsers({ includeDisabledUsers, userGroupIds }, { 'search[any]': searchFilter || undefined }),
    FETCH_USERS_LIST_NO_GLOBAL_UPDATE,
  );

export const usersDisabledList = (search?: string): UrlBuilder<Users> =>
  get(users('list'), { query: { search: search || undefined, disabledOnly: true } });

const FIVE_MINUTES = { timeInSeconds: 300 };
const refreshList = FSARefreshCreator(FIVE_MINUTES);
const refreshView = RefreshCreator(FIVE_MINUTES);

type UsersAnswer = Observable<HttpResponse<Users>>;

export const refreshUsersList =
  (page: UsersPage = {}): Thunk<UsersAnswer> =>
  (dispatch, getState) =>
    dispatch(
      refreshList({
        func: () => dispatch(fetchUsersList(page)),
        cacheKey: { ...page, authorisationId: getActingAuthorisationId(getState()) },
        needData: true,
      }),
    ) as UsersAnswer;

const LARGEST_PAGE = 100_000;

/** Everybody, page by page. */
export const refreshUsersListBatch =
  (filter: UsersFilter): Thunk<UsersAnswer> =>
  (dispatch) => {
    const fetchFrom = (fromId?: Id) => dispatch(refreshUsersList({ ...filter, limit: LARGEST_PAGE, fromId }));
    return fetchFrom().pipe(
      expand(({ body }) => (body?.length === LARGEST_PAGE ? fetchFrom(body.at(-1)?._id) : EMPTY)),
    );
  };

interface FilterView {
  readonly groupIds?: readonly Id[];
  readonly creatorGroupId?: Id;
  readonly includeDisabledUsers?: boolean;
  readonly onlyOwnGroups?: boolean;
}

export const fetchUserFilterView = ({
  groupIds,
  creatorGroupId,
  includeDisabledUsers,
  onlyOwnGroups,
}: FilterView): RequestThunk<unknown> =>
  plainRequestAction(
    get(users('filters'), {
      query: {
        creatorGroupId,
        groupIds,
        includeDisabledUsers: onlyTrue(includeDisabledUsers),
        onlyOwnGroups: onlyTrue(onlyOwnGroups),
      },
    }),
  );

export const refreshUserFilterView =
  ({
    customCacheKey,
    ...view
  }: FilterView & { readonly customCacheKey?: Fields }): Thunk<Observable<unknown>> =>
  (dispatch) =>
    refreshView({
      func: () => dispatch(fetchUserFilterView(view)),
      cacheKey: { ...view, ...customCacheKey },
      needData: true,
    });

// One user

const singleUser = (userId: Id): UrlBuilder<Person> => get(users('single'), { query: { userId } });

export const fetchSingleUser = (userId: Id): RequestThunk<Person> =>
  requestAction(singleUser(userId), FETCH_SINGLE_USER);
export const fetchSingleUserNoGlobalListModification = (userId: Id): RequestThunk<Person> =>
  requestAction(singleUser(userId), FETCH_SINGLE_USER_NO_GLOBAL_MODIFICATIONS);

export const checkInternalAccountByEmail = (email: string): RequestThunk<unknown> =>
  requestAction(get(users('internal-account', email, 'check')), CHECK_INTERNAL_ACCOUNT_BY_EMAIL);
export const checkExternalAccountByMatricule = (matricule: string): RequestThunk<unknown> =>
  requestAction(get(users('external-account', matricule, 'check')), CHECK_EXTERNAL_ACCOUNT_BY_EMAIL);

export const forceWbtSynchronisation = (userId: Id): RequestThunk<unknown> =>
  requestAction(post(users(userId, 'force-wbt-synchronisation'), { body: { userId } }), FORCE_WBT_SYNC);
export const fetchUsersDataForMemberValues = (): RequestThunk<unknown> =>
  requestAction(get(users('data-for-member-values')), FETCH_USERS_DATA_FOR_MEMBER_VALUES);

// New users

export const createUser = (userData: Fields, shouldSendEmail?: boolean): RequestThunk<Person> =>
  requestAction(
    post(users(), { query: { sendEmail: onlyTrue(shouldSendEmail) }, body: userData }),
    CREATE_USER_FOR_MEMBER,
  );

export const prepareImportFile = (file: Blob): RequestThunk<unknown> => {
  const form = new FormData();
  form.append('file', file);
  const endpoint = post(users('import'));
  return requestAction((...moment) => ({ ...endpoint(...moment), body: form }), PREPARE_IMPORT_FILE);
};

interface Import {
  readonly importedUsers: readonly Fields[];
  readonly importedUsersConfig: Fields;
}
export const validateImport = ({ importedUsers, importedUsersConfig }: Import): RequestThunk<unknown> =>
  requestAction(
    post(users('import-validation'), { body: { importedUsers, importedUsersConfig } }),
    CREATE_USERS_FOR_MEMBER,
  );
export const launchImport = ({
  importedUsers,
  importedUsersConfig,
  groupId,
}: Import & { readonly groupId: Id }): RequestThunk<unknown> =>
  requestAction(
    post(users('import-launch'), { body: { importedUsers, importedUsersConfig, groupId } }),
    IMPORT_USERS_IN_GROUP,
  );

// Their accounts

export const disableUser = (userId: Id): RequestThunk<unknown> =>
  requestAction(put(users(userId, 'disable')), DISABLE_USER);
export const enableUser = (userId: Id): RequestThunk<unknown> =>
  requestAction(put(users(userId, 'enable')), ENABLE_USER);

interface SeveralUsers {
  readonly userIds: readonly Id[];
}
export const disableMultiUsers = ({
  userIds,
  userGroupId,
}: SeveralUsers & { readonly userGroupId?: Id }): RequestThunk<unknown> =>
  requestAction(
    put(users('mass-disable'), { query: { userGroupId }, body: { userIds } }),
    DISABLE_USER_MULTI,
    { userGroupId, userIds },
  );
export const updateDeactivationDate = ({
  userIds,
  deactivationDate,
}: SeveralUsers & { readonly deactivationDate: Iso }): RequestThunk<unknown> =>
  requestAction(
    put(users('mass-update-deactivation-date'), { body: { userIds, deactivationDate } }),
    UPDATE_USER_DEACTIVATION_DATE,
  );
export const unsetDeactivationDate = ({ userIds }: SeveralUsers): RequestThunk<unknown> =>
  requestAction(
    put(users('mass-unset-deactivation-date'), { body: { userIds } }),
    UNSET_USER_DEACTIVATION_DATE,
  );

// Messages to them

export const sendUserInvitation = (userIds: readonly Id[]): RequestThunk<unknown> =>
  requestAction(post(users('invitation-join-platform'), { body: { userIds } }), INVITE_USER_TO_JOIN_PLATFORM);
export const sendFreeEmailUser = (userIds: readonly Id[], emailContent: unknown): RequestThunk<unknown> =>
  requestAction(
    post(users('send-free-email-user'), { body: { userIds, emailContent } }),
    SEND_FREE_EMAIL_USER,
  );
