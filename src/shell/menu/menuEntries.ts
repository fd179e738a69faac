/*
 * Decides what the side menu holds and what a press on an entry does. getMenuEntries turns the
 * configured items, or the default ones, into entries: fixed ones from a table, custom ones built
 * on the spot. It does not apply isShown, which needs the state; the side menu does that and
 * matches the answers to the entries by index, so both must come from the same list. openMenuEntry
 * then closes the drawer and follows the entry's own action or its drawer route.
 */
import { completeAddress } from '@/common/content/rich-text/webAddress';
import { openUrl } from '@/common/links/openUrl';
import { closeDrawer, drawerNavigate, navigate } from '@/common/navigation/navigationService';
import { goToDefaultHomeRoute } from '@/common/navigation/navigationThunks';
import { DRAWER_ROUTES, isTestPageRegistered, MAIN_STACK_ROUTES } from '@/common/navigation/routes';
import {
  isLiveModuleEnabled,
  isRankingActive,
  isSuggestQuizzActive,
} from '@/core/context/configuration/memberConfig';
import { buildDefaultMenuItems, type MenuItemConfig } from '@/core/context/configuration/menuItems';
import { canUserPostAnyTipsGlobally } from '@/core/context/configuration/socialLearning';
import { getDesign } from '@/core/context/design/designSelectors';
import { linkPressed } from '@/core/context/linkActions';
import { hasCoachingGroups, isManagerOfGroups } from '@/core/model/user/managedGroups';
import type { MenuCounts } from '@/core/model/user/menuCounts';
import type { AppState } from '@/core/store/state/AppState';
import type { AppDispatch } from '@/core/store/types';
import { ArrowSquareOutIcon } from '@/design-system/icons/general/ArrowSquareOutIcon';
import { ChatsCircleIcon } from '@/design-system/icons/general/ChatsCircleIcon';
import { HandshakeIcon } from '@/design-system/icons/general/HandshakeIcon';
import { TvlBattleIcon } from '@/design-system/icons/product/TvlBattleIcon';
import { TvlContributorsIcon } from '@/design-system/icons/product/TvlContributorsIcon';
import { TvlHomeIcon } from '@/design-system/icons/product/TvlHomeIcon';
import { TvlNotificationIcon } from '@/design-system/icons/product/TvlNotificationIcon';
import { TvlProgressIcon } from '@/design-system/icons/product/TvlProgressIcon';
import { TvlQrCodeIcon } from '@/design-system/icons/product/TvlQrCodeIcon';
import { TvlRankingIcon } from '@/design-system/icons/product/TvlRankingIcon';
import { TvlSessionsIcon } from '@/design-system/icons/product/TvlSessionsIcon';
import { TvlSettingsIcon } from '@/design-system/icons/product/TvlSettingsIcon';
import { TvlSuggestionIcon } from '@/design-system/icons/product/TvlSuggestionIcon';
import { TvlTeamIcon } from '@/design-system/icons/product/TvlTeamIcon';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { memo } from '@/helpers/memo';

/**
 * Ties the table below to drawer routes that exist: a wrong start name does not compile.
 */
type DrawerStart = keyof typeof DRAWER_ROUTES;

/** Where each page of the menu lies. */
export const MENU_PAGE_ROUTES: Readonly<Record<string, DrawerStart>> = {
  AppHomePage: 'Home',
  Rankings: 'Rankings',
  Settings: 'Settings',
  Profile: 'UserProfile',
  Notifications: 'NotificationsList',
  AuthorList: 'AuthorList',
  TipsEditListMenu: 'TipsEditList',
  BattleList: 'BattleList',
  SuggestContent: 'SuggestContent',
  LiveNavigator: 'SessionList',
  TeamManagement: 'TeamManagement',
  Coaching: 'Coaching',
  Scanner: 'Scanner',
  ChatBot: 'ChatBot',
};

export interface MenuEntry {
  /** Page name: it finds the drawer route and tells the entries apart. */
  readonly name: string;
  /**
   * For a custom entry this may come from the configuration; the rest use the app's own icons.
   */
  readonly Icon: IconComponent;
  /**
   * The row falls back to 25 when this is absent.
   */
  readonly iconSize?: number;
  /** Key under the menu's labels. */
  readonly labelKey?: string;
  /** A text that the organisation wrote: shown as it is. */
  readonly label?: string;
  readonly isLarge?: boolean;
  /**
   * Draws a line above a taller row. The side menu then leaves out the gap between groups, as the
   * line already parts them.
   */
  readonly isSeparated?: boolean;
  /**
   * Absent means shown to everybody. It runs inside a store selector, so it must only read the
   * state.
   */
  readonly isShown?: (state: AppState) => boolean;
  /**
   * Which of the user's counts goes on the badge; without it the row gets 0 and shows none.
   */
  readonly count?: keyof MenuCounts;
  /**
   * Replaces the way through MENU_PAGE_ROUTES; the drawer is closed in either case.
   */
  readonly onPress?: (dispatch: AppDispatch) => void;
}

/**
 * The keys are the names that a configuration uses, while the name inside is the page. They often
 * differ: 'Forum' gives the page 'Notifications', and 'Progression' gives 'Profile'. Look up by
 * key here, and by name in MENU_PAGE_ROUTES.
 */
const MENU_ENTRIES: Readonly<Record<string, MenuEntry>> = {
  main: {
    name: 'AppHomePage',
    Icon: TvlHomeIcon,
    labelKey: 'home',
    isLarge: true,
    // The thunk picks the home route. The page still stands in MENU_PAGE_ROUTES, because the side
    // menu marks the active row from there.
    onPress: (dispatch) => dispatch(goToDefaultHomeRoute()),
  },
  Rankings: { name: 'Rankings', Icon: TvlRankingIcon, labelKey: 'ranking', isShown: isRankingActive },
  Progression: { name: 'Profile', Icon: TvlProgressIcon, labelKey: 'progress', count: 'badges' },
  Forum: { name: 'Notifications', Icon: TvlNotificationIcon, labelKey: 'forum', count: 'notifications' },
  BattleList: { name: 'BattleList', Icon: TvlBattleIcon, labelKey: 'battle', count: 'battles' },
  AuthorList: {
    name: 'AuthorList',
    Icon: TvlContributorsIcon,
    labelKey: 'author',
    isShown: (state) => Boolean(getDesign(state).displayLessonAuthor),
  },
  TipsEditList: {
    name: 'TipsEditListMenu',
    Icon: TvlTipsIcon,
    labelKey: 'tips',
    isShown: (state) => Boolean(canUserPostAnyTipsGlobally(state)),
  },
  SuggestContent: {
    name: 'SuggestContent',
    Icon: TvlSuggestionIcon,
    labelKey: 'suggestContent',
    isShown: isSuggestQuizzActive,
  },
  LiveSessionList: {
    name: 'LiveNavigator',
    Icon: TvlSessionsIcon,
    labelKey: 'session',
    isShown: (state) => Boolean(isLiveModuleEnabled(state)),
  },
  Settings: { name: 'Settings', Icon: TvlSettingsIcon, labelKey: 'settings' },
  Scanner: { name: 'Scanner', Icon: TvlQrCodeIcon, labelKey: 'searchByCode', isSeparated: true },
  TeamManagement: {
    name: 'TeamManagement',
    Icon: TvlTeamIcon,
    labelKey: 'teamManagement',
    isShown: isManagerOfGroups,
  },
  ChatBot: { name: 'ChatBot', Icon: ChatsCircleIcon, labelKey: 'chatBot' },
  Coaching: {
    name: 'Coaching',
    Icon: HandshakeIcon,
    iconSize: 30,
    labelKey: 'coaching',
    isShown: hasCoachingGroups,
  },
  TestPage: {
    name: 'TestPage',
    Icon: TvlSettingsIcon,
    label: 'Test Page',
    isLarge: true,
    // Lies on the main stack, not in the drawer, so it has no drawer start and its row is not
    // marked as active.
    onPress: () => navigate(MAIN_STACK_ROUTES.TestPage),
  },
};

/**
 * All custom entries share one name, which has no drawer route: they are not marked as active, and
 * need their place in the list as part of a key. Without a label the link itself is shown.
 */
const buildCustomEntry = ({ label, link = '', _blank, icon }: MenuItemConfig): MenuEntry => ({
  name: 'custom',
  // A stored configuration can't hold a drawing: whatever stands there then is none.
  Icon: typeof icon === 'function' ? icon : ArrowSquareOutIcon,
  label: label || link,
  // The address is trimmed and completed only at the press; the label keeps the link as it was
  // written.
  onPress: (dispatch) => {
    const address = completeAddress(link.trim());
    // With _blank the address is opened directly; otherwise an action goes through the store,
    // which decides what follows.
    if (_blank) openUrl(address);
    else dispatch(linkPressed(address));
  },
});

/** The menu as the organisation arranged it, else the default one. Names that the menu does not know give nothing. */
export const getMenuEntries = memo(
  (configured: readonly MenuItemConfig[] | undefined): readonly MenuEntry[] => {
    // An empty list counts as no configuration, so the organisation can't end up with an empty
    // menu that way.
    const items = configured?.length ? configured : buildDefaultMenuItems();
    // Each item gives one entry or none, so the order stays and an item named twice appears twice.
    const entries = items.flatMap((item) => {
      if (item.hidden) return [];
      // A custom item carries its own text and link, so it can't come from the table. An unknown
      // name finds undefined there, though the type of the table does not say so; the check below
      // drops it.
      const entry = item.name === 'custom' ? buildCustomEntry(item) : MENU_ENTRIES[item.name ?? ''];
      return entry ? [entry] : [];
    });
    // Comes last, whatever the organisation configured.
    return isTestPageRegistered && MENU_ENTRIES.TestPage ? [...entries, MENU_ENTRIES.TestPage] : entries;
  },
);

export const openMenuEntry =
  ({ name, onPress }: MenuEntry) =>
  (dispatch: AppDispatch): void => {
    // Choosing the page that is open already moves nothing, but the menu has to go.
    closeDrawer();
    // For 'Notifications' this is 'NotificationsList'. A custom entry finds nothing here and
    // relies on its onPress.
    const start = MENU_PAGE_ROUTES[name];
    // The entry's own action goes first: the home page has both and must use its thunk. With
    // neither, the press only closes the drawer.
    if (onPress) onPress(dispatch);
    else if (start) drawerNavigate(DRAWER_ROUTES[start]);
  };
