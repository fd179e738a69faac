import {
  doLoginCrossKn,
  doLoginExtData,
  doLoginMobile,
  doLoginWbt,
  doLoginZORQ2,
  type ExternalDataLogin,
} from '@/core/learner-api/sign-in/requests';
import { LOGIN_TYPES, type LoginType } from '@/rooms/auth/login/loginTypes';
import { type SignIn, sendSoon } from '@/rooms/auth/login/signInThunks';

interface Ways {
  /** The build's own way. */
  readonly type: string;
  /** The one behind the button that was pressed, if there were buttons. */
  readonly chosenType?: string;
  /** With e-mail and password, though the organisation's people come in by another way. */
  readonly isOutsider: boolean;
}

/** Which of the service's entries takes the credentials. */
export const findEntry = ({ type, chosenType, isOutsider }: Ways): LoginType => {
  const isOneOf = (...types: readonly LoginType[]): boolean =>
    types.some((known) => known === type || known === chosenType);
  if (isOutsider) return LOGIN_TYPES.DEFAULT;
  // Its form asks for other things than a password: no other entry could take them.
  if (chosenType === LOGIN_TYPES.EXT_DATA) return LOGIN_TYPES.EXT_DATA;
  if (isOneOf(LOGIN_TYPES.WBT_LDAP, LOGIN_TYPES.WBT_SOAP)) return LOGIN_TYPES.WBT_LDAP;
  if (chosenType === LOGIN_TYPES.CROSS_KN) return LOGIN_TYPES.CROSS_KN;
  return isOneOf(LOGIN_TYPES.ZORQ) ? LOGIN_TYPES.ZORQ : LOGIN_TYPES.DEFAULT;
};

interface Credentials extends Pick<ExternalDataLogin, 'fields'> {
  readonly entry: LoginType;
  readonly ownerId: string;
  readonly login: string;
  readonly password: string;
}

export const signInBy =
  ({ entry, ownerId, login, password, fields }: Credentials): SignIn =>
  (dispatch) =>
    sendSoon(() => {
      switch (entry) {
        case LOGIN_TYPES.WBT_LDAP:
          return dispatch(doLoginWbt(ownerId, login, password));
        case LOGIN_TYPES.CROSS_KN:
          return dispatch(doLoginCrossKn(ownerId, login, password));
        case LOGIN_TYPES.ZORQ:
          return dispatch(doLoginZORQ2(ownerId, login, password));
        case LOGIN_TYPES.EXT_DATA:
          return dispatch(doLoginExtData({ ownerId, identifier: login, fields }));
        default:
          return dispatch(doLoginMobile(login, password));
      }
    });

interface ShopAccount {
  readonly ownerId: string;
  readonly email: string;
  readonly password: string;
  readonly parentLogin: string;
  readonly parentPassword: string;
}

/** An account under the one of a shop, which vouches for it. */
export const createShopAccount =
  ({ ownerId, email, password, parentLogin, parentPassword }: ShopAccount): SignIn =>
  (dispatch) =>
    sendSoon(() => dispatch(doLoginZORQ2(ownerId, email, password, parentLogin, parentPassword)));
