/**
 * Types of the device and session context. `LOGIN`, `LOGOUT` and `CHANGE_LOCALE` have the same values as in the
 * general table: reducers listen on either.
 */
export const SAVE_APP_PARAMS = 'SAVE_APP_PARAMS';
/**
 * Change a value shared with the general table in both places at once, or reducers that compare
 * with the other constant stop hearing the action.
 */
export const LOGIN = 'LOGIN';
export const LOGOUT = 'LOGOUT';
export const FREEZE_DIMENSIONS = 'FREEZE_DIMENSIONS';
/**
 * Two underscores follow the prefix here, one in its neighbours. Compare with the constant instead
 * of putting the string together.
 */
export const SCREEN_BREAK_POINTS_CHANGED = 'tavolen_pro__SCREEN_BREAK_POINTS_CHANGED';
export const GLOBAL_LOADING = 'tavolen_pro_GLOBAL_LOADING';
export const SHOW_PERMISSION_MODAL = 'tavolen_pro_SHOW_PERMISSION_MODAL';
export const HIDE_PERMISSION_MODAL = 'tavolen_pro_HIDE_PERMISSION_MODAL';
export const CHANGE_LOCALE = 'tavolen_pro_CHANGE_LOCALE';
/**
 * Serves as a key in `FieldsOfActions`, as the merge token types do, so it has to keep its literal
 * type: annotated as `string` it would break that interface.
 */
export const CHANGE_PREFERRED_LOCALE = 'tavolen_pro_CHANGE_PREFERRED_LOCALE';
export const LINK_PRESSED = 'tavolen_pro_LINK_PRESSED';
export const UPDATE_REFRESH_KEY = 'tavolen_pro_UPDATE_REFRESH_KEY';
export const ADD_NOTIFICATION = 'tavolen_pro_ADD_NOTIFICATION';
export const REMOVE_NOTIFICATION = 'tavolen_pro_REMOVE_NOTIFICATION';
export const TOGGLE_FULL_SCREEN = 'tavolen_pro_TOGGLE_FULL_SCREEN';
export const SHOW_PORTAL = 'tavolen_pro_SHOW_PORTAL';
export const HIDE_PORTAL = 'tavolen_pro_HIDE_PORTAL';
export const HIDE_CURRENT_PORTAL = 'tavolen_pro_HIDE_CURRENT_PORTAL';
/**
 * With `appState` at 'active', the signal middleware asks the service soon and has the watched
 * lists looked through; other values do neither there.
 */
export const APP_STATE_CHANGE = 'tavolen_pro_APP_STATE_CHANGE';
export const CHANGE_IS_SHARED_DEVICE = 'tavolen_pro_CHANGE_IS_SHARED_DEVICE';
export const TOGGLE_IDENTITY_CHECK_MODAL = 'tavolen_pro_TOGGLE_IDENTITY_CHECK_MODAL';
export const TOGGLE_NEED_LOGIN_MODAL = 'tavolen_pro_TOGGLE_NEED_LOGIN_MODAL';
export const CHANGE_USER_ACTIVITY_STATE = 'tavolen_pro_CHANGE_USER_ACTIVITY_STATE';
export const CHANGE_IS_USING_MEDIA = 'tavolen_pro_CHANGE_IS_USING_MEDIA';
export const UPDATE_FILTER = 'tavolen_pro_UPDATE_FILTER';
export const RESET_FILTERS = 'tavolen_pro_RESET_FILTERS';
export const SAVE_MERGE_TOKEN = 'tavolen_pro_SAVE_MERGE_TOKEN';
export const REMOVE_MERGE_TOKEN = 'tavolen_pro_REMOVE_MERGE_TOKEN';
export const CLOCK_MOVED = 'CLOCK_MOVED';
export const ADD_CLICK_OUTSIDE_DATA = 'tavolen_pro_ADD_CLICK_OUTSIDE_DATA';
export const REMOVE_CLICK_OUTSIDE_DATA = 'tavolen_pro_REMOVE_CLICK_OUTSIDE_DATA';
