import type { Id, Images } from '@/core/model/records/common';
import {
  CHANGE_PREFERED_LOCALE,
  EXPORT_RGPD_PDF,
  FETCH_USER_PROFILE,
  UPDATE_EMAIL,
  UPDATE_PROFILE_MERGE_NEEDED,
} from '@/core/store/actions/generalActionTypes';
import { SYNC_UPDATE_USER_PROFILE, UPDATE_USER_PROFILE } from '@/core/store/actions/memberActionTypes';
import { type RequestThunk, requestAction } from '@/core/store/request/requestAction';
import type { UrlBuilder } from '@/core/store/request/types';
import { get, post } from '@/core/store/request/urlBuilder';
import type { AppAction, Thunk } from '@/core/store/types';
import type { BackOfficeState, MemberProfile } from '../backOfficeState';
import { memberUrl } from './memberUrl';

// The account of the member who is signed in, and what the service does for people who are not.

const ME = ['users', 'me'] as const;

export const fetchUserUrl = (): UrlBuilder => memberUrl('GET', ME, { isOwn: true });
export const fetchMemberProfile = () => requestAction(fetchUserUrl(), FETCH_USER_PROFILE);
export const updateMemberProfileUrl = (profile: MemberProfile | undefined): UrlBuilder =>
  memberUrl('PUT', ME, { body: profile, isOwn: true });
export const updateMemberProfile = (profile: MemberProfile | undefined) =>
  requestAction(updateMemberProfileUrl(profile), SYNC_UPDATE_USER_PROFILE);

interface Locales {
  readonly preferedLocale: string;
  readonly interfaceLocale: string;
}
export const changePreferedLocalUrl = ({ preferedLocale, interfaceLocale }: Locales): UrlBuilder =>
  memberUrl('PUT', ['me', 'locale'], { body: { preferedLocale, interfaceLocale }, isOwn: true });
export const changePreferedLocaleInProfile = (locales: Locales) =>
  requestAction(changePreferedLocalUrl(locales), CHANGE_PREFERED_LOCALE, locales);

export const exportRgpdData = (userId: Id) =>
  requestAction(memberUrl('GET', ['users', userId, 'rgpd.pdf']), EXPORT_RGPD_PDF);
export const updateMergeNeeded = (userId: Id): UrlBuilder =>
  memberUrl('PUT', ['users', userId, 'need-merge']);
export const updateUserMergeNeeded = (userId: Id) =>
  requestAction(updateMergeNeeded(userId), UPDATE_PROFILE_MERGE_NEEDED);

// Edits that wait until the profile is sent

const getProfile = (state: unknown): MemberProfile =>
  (state as BackOfficeState).memberUserProfile.profile ?? {};

export const sendUpdateGlobalProfile = (): RequestThunk<unknown> => (dispatch, getState) =>
  dispatch(updateMemberProfile(getProfile(getState())));

export const updateEmail = (email: string): AppAction => ({ type: UPDATE_EMAIL, email });
export const updateProfile = (user: MemberProfile): AppAction => ({ type: UPDATE_USER_PROFILE, user });

const change =
  <Field extends keyof MemberProfile>(field: Field) =>
  (value: MemberProfile[Field]): Thunk<AppAction> =>
  (dispatch, getState) =>
    dispatch(updateProfile({ ...getProfile(getState()), [field]: value }));

export const updateFirstName = change('firstname');
export const updateLastName = change('lastname');
export const updateLocale = change('locale');
export const updateImage: (images: Images) => Thunk<AppAction> = change('img');

export const updateJobTitle =
  ({ jobTitle, _ownerId }: { readonly jobTitle: string; readonly _ownerId: Id }): Thunk<AppAction> =>
  (dispatch, getState) => {
    const profile = getProfile(getState());
    const entries = profile.dataForMember ?? [];
    const known = entries.findIndex((entry) => entry._ownerId === _ownerId);
    const dataForMember =
      known < 0
        ? [...entries, { job: jobTitle, _ownerId }]
        : entries.map((entry, index) => (index === known ? { ...entry, job: jobTitle } : entry));
    return dispatch(updateProfile({ ...profile, dataForMember }));
  };

// Without a token

const PUBLIC = { isPublic: true } as const;

export const createUserUrl = (login: string, password: string): UrlBuilder =>
  post(() => ['public', 'users', ''], { ...PUBLIC, body: { login, password } });
export const createUserBackofficeUrl = (login: string, password: string): UrlBuilder =>
  post(() => ['public', 'users-bo', ''], { ...PUBLIC, body: { login, password } });
export const sendPasswordUrl = (email: string, password: string): UrlBuilder =>
  post(() => ['public', 'mobile', 'change-password'], { ...PUBLIC, query: { email }, form: { password } });
export const changeExtDataPasswordUrl = ({
  identifier,
  password,
}: {
  readonly identifier: string;
  readonly password: string;
}): UrlBuilder =>
  post(() => ['public', 'users', 'change-password-extdata'], { ...PUBLIC, body: { password, identifier } });
export const fetchHiddenEmailForLmsLearnerIdUrl = (learnerId: Id): UrlBuilder =>
  get(() => ['public', 'users', 'infos', learnerId, 'email'], PUBLIC);
export const acceptTosVersionUrl = (tosVersion: number): UrlBuilder =>
  memberUrl('PUT', ['users', 'tos', 'accept'], { body: { tosVersion }, isOwn: true });
