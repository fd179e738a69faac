/*
 * Pairs each modal that can cover the app with a lazily loaded component, and works out from the
 * store which single one is due. getCurrentModal asks the ordered system rules first, then looks
 * at the portal a screen has raised, and last at the avatar evolution. It only reads state and
 * returns a key of GLOBAL_MODALS, so the component still has to be looked up there.
 * preloadUrgentModals stands apart from that choice and fetches a few entries ahead of need.
 */
import { lazyModal, lazyPortal } from '@/common/dialogs/lazyModal';
import {
  canShowAvatarEvolutionPortal,
  canShowChooseDeviceTypePortal,
  canShowMergeAccountDoneModal,
  canShowMergeAccountErrorModal,
  canShowMergeAccountMailValidationModal,
  getCurrentPortal,
} from '@/common/dialogs/portals/modalSelectors';
import { PORTALS } from '@/common/dialogs/portals/portals';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { canUseNewLogin } from '@/core/context/configuration/newLogin';
import type { AppState } from '@/core/store/state/AppState';
import { insist } from '@/helpers/insist';
import { areTermsDue, mustValidateAccount } from './account/accountRules';
import { EmptyWindow } from './account/EmptyWindow';

/**
 * These loaders are functions, so no import starts until one is called. Entries that name the same
 * loader share one module: once the terms page has been fetched, the account validation page is
 * there too. The string next to a loader in the map has to match an export of that module.
 */
const loadAccountPages = () => import('./account/AccountPages');
const loadSharedDevice = () => import('./shared-device/SharedDeviceModals');
const loadMerge = () => import('@/rooms/auth/merge/MergeModals');
const loadSsoLogin = () => import('@/rooms/auth/merge/SsoLoginModal');
const loadPermissions = () => import('@/common/dialogs/permissions/PermissionModal');
const loadSharing = () => import('@/common/dialogs/sharing/ShareModals');
const loadDistribution = () => import('@/rooms/team/modals/DistributeLessonModal');
const loadUserFields = () => import('@/rooms/team/modals/TeamUserFieldsModal');
const loadUserDeactivation = () => import('@/rooms/team/modals/TeamUserDeactivateModal');
/**
 * Serves both the confirmation and the deletion dialog, so preloading the first brings the code of
 * the second along.
 */
const loadConfirmations = () => import('@/common/dialogs/BaseConfirmModal');
const loadAvatarEvolution = () => import('@/common/people/avatar/AvatarEvolutionModal');
const loadAvatars = () => import('@/common/people/avatar/AvatarsModal');
const loadSessionCreation = () => import('@/rooms/sessions/creation/CreateSessionLiveModal');
const loadChoosers = () => import('@/common/dialogs/choosers/ElementChoosers');
const loadCategories = () => import('@/common/dialogs/choosers/CategoryPickerModal');
const loadFilters = () => import('@/common/cards/filters/FilterModal');
const loadPlaylists = () => import('@/common/cards/lessons/AddToPlaylistModal');
const loadWaiting = () => import('@/common/dialogs/LoadingModal');
const loadScanner = () => import('@/rooms/catalog/search/code/ScanModal');
const loadCourseClosing = () => import('@/rooms/player/content/packages/ChapterScormCloseModal');
const loadMemberSelection = () => import('./organisation/AppMemberSelection');

/** Every modal that can lie over the whole app. Those that screens raise go by the name of their portal. */
export const GLOBAL_MODALS = {
  // Nobody else's home may be seen meanwhile.
  [PORTALS.OTHER_ACCOUNT]: lazyScreen(() => import('@/rooms/auth/OtherAccountPage'), EmptyWindow),
  'need-login': lazyModal(loadSharedDevice, 'NeedLoginModal'),
  'identity-check': lazyModal(loadSharedDevice, 'CheckIdentityModal'),
  'device-type': lazyModal(loadSharedDevice, 'ChooseDeviceTypeModal'),
  permissions: lazyModal(loadPermissions, 'PermissionModal'),
  'account-validation': lazyModal(loadAccountPages, 'AccountValidationPage'),
  terms: lazyModal(loadAccountPages, 'TermsPage'),
  'merge-done': lazyModal(loadMerge, 'MergeAccountDoneModal'),
  'merge-error': lazyModal(loadMerge, 'MergeAccountErrorModal'),
  'merge-validation': lazyModal(loadMerge, 'MergeAccountMailValidationModal'),
  [PORTALS.MERGE_ACCOUNT_RECONNECT]: lazyPortal(loadMerge, 'MergeAccountReconnectModal'),
  [PORTALS.SSO_LOGIN]: lazyPortal(loadSsoLogin, 'SsoLoginModal'),
  [PORTALS.APP_MEMBER_SELECTION]: lazyModal(loadMemberSelection, 'AppMemberSelectionWithProps'),
  [PORTALS.AVATAR_EVOLUTION]: lazyModal(loadAvatarEvolution, 'AvatarEvolutionModal'),
  [PORTALS.AVATARS_MODAL]: lazyPortal(loadAvatars, 'AvatarsModal'),
  [PORTALS.LESSON_SHARE_MODAL]: lazyPortal(loadSharing, 'LessonShareModal'),
  [PORTALS.TIPS_SHARE_MODAL]: lazyPortal(loadSharing, 'TipsShareModal'),
  [PORTALS.SESSION_LIVE_CREATION_MODAL]: lazyPortal(loadSessionCreation, 'CreateSessionLiveModal'),
  [PORTALS.LESSON_DISTRIBUTE_MODAL]: lazyPortal(loadDistribution, 'DistributeLessonModal'),
  [PORTALS.TEAM_USER_FIELDS_MODAL]: lazyPortal(loadUserFields, 'TeamUserFieldsModal'),
  [PORTALS.TEAM_USER_DELETE_MODAL]: lazyPortal(loadUserDeactivation, 'TeamUserDeactivateModal'),
  [PORTALS.CONFIRM_MODAL]: lazyPortal(loadConfirmations, 'ConfirmModal'),
  [PORTALS.DELETION_MODAL]: lazyPortal(loadConfirmations, 'DeletionModal'),
  [PORTALS.ELEMENT_CHOOSER]: lazyPortal(loadChoosers, 'ElementChooserModal'),
  [PORTALS.MANAGER_GROUPS_MODAL]: lazyPortal(loadChoosers, 'ManagerGroupsModal'),
  [PORTALS.CATEGORY_CHOOSER]: lazyPortal(loadCategories, 'CategoryPickerModal'),
  [PORTALS.FILTERS_CHOOSER]: lazyPortal(loadFilters, 'FilterModal'),
  [PORTALS.ADD_TO_PLAYLIST]: lazyPortal(loadPlaylists, 'AddToPlaylistModal'),
  [PORTALS.LOADING_MODAL]: lazyPortal(loadWaiting, 'LoadingModal'),
  [PORTALS.SCAN_MODAL]: lazyPortal(loadScanner, 'ScanModal'),
  [PORTALS.SCORM_CLOSE_MODAL]: lazyPortal(loadCourseClosing, 'ChapterScormCloseModal'),
} as const;

/**
 * Follows the keys of the map, so a rule below that names a modal without an entry does not
 * compile.
 */
type GlobalModalName = keyof typeof GLOBAL_MODALS;

/**
 * Undefined counts as "not due", which lets a rule hand back an optional flag of the state as it
 * is.
 */
type Rule = (state: AppState) => boolean | undefined;

/** What the device and the account ask for, the most urgent first. It goes before anything that a screen raised. */
const SYSTEM_MODALS: readonly (readonly [GlobalModalName, Rule])[] = [
  [PORTALS.OTHER_ACCOUNT, (state) => getCurrentPortal(state)?.type === PORTALS.OTHER_ACCOUNT],
  ['need-login', ({ appContextNatif }) => appContextNatif.showNeedLoginModal],
  ['identity-check', ({ appContextNatif }) => appContextNatif.showIdentityCheckModal],
  ['device-type', canShowChooseDeviceTypePortal],
  ['permissions', ({ appContextNatif }) => appContextNatif.showPermissionModal],
  ['terms', (state) => areTermsDue(state) && !canUseNewLogin(state)],
  ['account-validation', (state) => areTermsDue(state) || mustValidateAccount(state)],
  ['terms', ({ appContext }) => appContext.displayCgus],
  ['merge-done', canShowMergeAccountDoneModal],
  ['merge-error', canShowMergeAccountErrorModal],
  ['merge-validation', canShowMergeAccountMailValidationModal],
];

/**
 * Object.hasOwn ignores inherited keys, so a type such as "toString" does not pass as a modal. The
 * check also narrows a plain string to a key that is fit to index the map.
 */
const isGlobalModal = (name: string): name is GlobalModalName => Object.hasOwn(GLOBAL_MODALS, name);

/** The one modal to show now, or null. */
export const getCurrentModal = (state: AppState): GlobalModalName | null => {
  // The first rule that holds wins and the later ones are not asked, so moving a row changes what
  // the user sees. With terms due and the new login off, the result is "terms"; with the new login
  // on, that row fails and the next one gives "account-validation". "terms" has a second row
  // further down, for when neither of these holds but displayCgus is set.
  const system = SYSTEM_MODALS.find(([, isDue]) => isDue(state));
  // Returning here leaves the raised portal in the store untouched. It is found again on a later
  // call, if it is still the current one when no system rule holds any more.
  if (system) return system[0];
  // Undefined when no portal is raised. OTHER_ACCOUNT does not get this far, because the first
  // system rule has already answered for it.
  const type = getCurrentPortal(state)?.type;
  // It has a rule of its own, whoever raises it.
  if (type && type !== PORTALS.AVATAR_EVOLUTION && isGlobalModal(type)) return type;
  // Reached without a portal, with one that has no entry in the map, and with the avatar evolution
  // portal itself. In all three cases the selector alone decides, so raising that portal is not
  // enough to show it.
  return canShowAvatarEvolutionPortal(state) ? PORTALS.AVATAR_EVOLUTION : null;
};

/**
 * What must answer without a line: the question before something is lost, the lock of a shared device, and the news of a
 * level, which may be reached there.
 */
export const preloadUrgentModals = (): void => {
  // Nobody waits for these downloads: void drops the promises and the function returns at once.
  // Each preload is passed on as a bare function, so it must not rely on "this". Fetching
  // "need-login" also brings the identity check and the device type dialogs, which live in the
  // same module.
  for (const name of ['need-login', PORTALS.CONFIRM_MODAL, PORTALS.AVATAR_EVOLUTION] as const)
    void insist(GLOBAL_MODALS[name].preload);
};
