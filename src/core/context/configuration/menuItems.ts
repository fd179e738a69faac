/*
 * Names the entries of the side menu and builds their default list in its fixed order. Three
 * optional entries are let in by flags, and the list without them is also kept as a constant.
 */
import type { Design } from '@/core/model/records/organisation';
import type { IconComponent } from '@/design-system/icons/types';

/** Entries of the side menu. */
export const MENU_ITEMS = {
  MAIN: 'main',
  AUTHOR_LIST: 'AuthorList',
  FORUM: 'Forum',
  TIPS: 'TipsEditList',
  SETTINGS: 'Settings',
  LIVE: 'LiveSessionList',
  SUGGEST_CONTENT: 'SuggestContent',
  SCANNER: 'Scanner',
  RANKINGS: 'Rankings',
  LOGOUT: 'Logout',
  TEAM: 'TeamManagement',
  CUSTOM: 'custom',
  PROGRESSION: 'Progression',
  COACHING: 'Coaching',
  BATTLE_LIST: 'BattleList',
  CHATBOT: 'ChatBot',
} as const;

/**
 * Derived from the type of the design's own menu, so that default and configured entries have one
 * shape.
 */
export type MenuItemConfig = NonNullable<Design['menuItems']>[number] & {
  /** A drawing of the app for a link of the organisation. */
  readonly icon?: IconComponent;
};

/**
 * A flag that is off leaves false in the array, which flatMap drops. The length therefore runs
 * from 11 to 14.
 */
export const buildDefaultMenuItems = (
  hasTips = false,
  hasLive = false,
  hasChatbot = false,
): readonly MenuItemConfig[] =>
  [
    MENU_ITEMS.MAIN,
    MENU_ITEMS.RANKINGS,
    MENU_ITEMS.PROGRESSION,
    MENU_ITEMS.TEAM,
    MENU_ITEMS.COACHING,
    hasTips && MENU_ITEMS.TIPS,
    hasLive && MENU_ITEMS.LIVE,
    hasChatbot && MENU_ITEMS.CHATBOT,
    MENU_ITEMS.FORUM,
    MENU_ITEMS.BATTLE_LIST,
    MENU_ITEMS.AUTHOR_LIST,
    MENU_ITEMS.SUGGEST_CONTENT,
    MENU_ITEMS.SETTINGS,
    MENU_ITEMS.SCANNER,
  ].flatMap((name) => (name ? { name, hidden: false } : []));

/**
 * Built once without flags, so tips, live sessions and chatbot are not in it.
 */
export const DEFAULT_MENU_ITEMS = buildDefaultMenuItems();

export default DEFAULT_MENU_ITEMS;
