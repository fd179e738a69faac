/*
 * Holds the appearance of each known profile figure, found by the key under which the figure
 * arrives. `getStatLook` is the way in to the table, and its undefined tells the caller to leave a
 * figure out. A new figure needs an entry here, with its text keys, before it can be shown. The
 * names of the profile's tabs are kept here too.
 */
import { palette } from '@/design-system/earlier/palette';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { EyeIcon } from '@/design-system/icons/general/EyeIcon';
import { HeartIcon } from '@/design-system/icons/general/HeartIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { UsersThreeIcon } from '@/design-system/icons/general/UsersThreeIcon';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { TvlProgressIcon } from '@/design-system/icons/product/TvlProgressIcon';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import type { KnownKey } from '@/i18n/textKeys';

export const USER_PROFILE_TABS = { PROGRESS: 'progress', CONTENT: 'content' } as const;
/**
 * Derived from the object, so it is 'progress' | 'content' and follows when a tab is added there.
 */
export type UserProfileTab = (typeof USER_PROFILE_TABS)[keyof typeof USER_PROFILE_TABS];

export interface StatLook {
  readonly Icon: IconComponent;
  /**
   * Used at full strength for the icon and, thinned to 0.1 by `alpha`, for the tile behind it: it
   * must be a notation that `alpha` can read.
   */
  readonly color: string;
  readonly labelKey: KnownKey;
  /** What its owner reads instead. */
  readonly ownLabelKey?: KnownKey;
}

/**
 * Left without a type annotation on purpose of its literal type: widened to `string`, the keys
 * built from it could no longer be checked against `KnownKey`.
 */
const LABELS = 'global-user:userProfile.stats.statsLabels';

/**
 * The type promises a look for whatever string is asked, which isn't so. Reading through
 * `getStatLook` brings back the undefined, and its `Object.hasOwn` keeps inherited names such as
 * 'toString' from passing as figures.
 */
const LOOKS: Readonly<Record<string, StatLook>> = {
  nbrOfInteractions: { Icon: HeartIcon, color: Look.kind.brick, labelKey: `${LABELS}.nbrOfInteractions` },
  nbrOfCapsuleDone: { Icon: TvlProgressIcon, color: Look.kind.green, labelKey: `${LABELS}.nbrOfCapsuleDone` },
  nbrOfActiveDays: { Icon: ClockIcon, color: palette.tavolenBlue500, labelKey: `${LABELS}.nbrOfActiveDays` },
  nbrOfPoints: { Icon: TrophyIcon, color: palette.tavolenYellow500, labelKey: `${LABELS}.nbrOfPoints` },
  nbrOfCreatedTips: {
    Icon: TvlTipsIcon,
    color: palette.tavolenYellow500,
    labelKey: `${LABELS}.nbrOfCreatedTips`,
  },
  nbrOfCreatedLessons: {
    Icon: TvlCapsuleIcon,
    color: palette.tavolenBlue500,
    labelKey: `${LABELS}.nbrOfCreatedLessons`,
  },
  nbrOfViews: {
    Icon: EyeIcon,
    color: Look.kind.green,
    labelKey: `${LABELS}.nbrOfViews`,
    ownLabelKey: `${LABELS}.nbrOfViewsOwn`,
  },
  nbrOfContentInteractions: {
    Icon: UsersThreeIcon,
    color: Look.kind.brick,
    labelKey: `${LABELS}.nbrOfContentInteractions`,
    ownLabelKey: `${LABELS}.nbrOfContentInteractionsOwn`,
  },
};

/** Figures that this version of the app doesn't know have none, and are not shown. */
export const getStatLook = (statKey: string): StatLook | undefined =>
  Object.hasOwn(LOOKS, statKey) ? LOOKS[statKey] : undefined;
