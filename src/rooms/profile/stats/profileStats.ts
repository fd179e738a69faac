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

export const USER_PROFILE_TABS = { PROGRESS: 'progress', CONTENT: 'content' } as const;
export type UserProfileTab = (typeof USER_PROFILE_TABS)[keyof typeof USER_PROFILE_TABS];

interface StatLook {
  readonly Icon: IconComponent;
  readonly color: string;
  /** Its owner reads another label. */
  readonly hasOwnLabel?: boolean;
}

const LOOKS: Readonly<Record<string, StatLook>> = {
  nbrOfInteractions: { Icon: HeartIcon, color: Look.kind.brick },
  nbrOfCapsuleDone: { Icon: TvlProgressIcon, color: Look.kind.green },
  nbrOfActiveDays: { Icon: ClockIcon, color: palette.tavolenBlue500 },
  nbrOfPoints: { Icon: TrophyIcon, color: palette.tavolenYellow500 },
  nbrOfCreatedTips: { Icon: TvlTipsIcon, color: palette.tavolenYellow500 },
  nbrOfCreatedLessons: { Icon: TvlCapsuleIcon, color: palette.tavolenBlue500 },
  nbrOfViews: { Icon: EyeIcon, color: Look.kind.green, hasOwnLabel: true },
  nbrOfContentInteractions: { Icon: UsersThreeIcon, color: Look.kind.brick, hasOwnLabel: true },
};

/** Figures that this version of the app doesn't know have none, and are not shown. */
export const getStatLook = (statKey: string): StatLook | undefined =>
  Object.hasOwn(LOOKS, statKey) ? LOOKS[statKey] : undefined;

export const getStatLabelKey = (statKey: string, isOwn: boolean): string =>
  `global-user:userProfile.stats.statsLabels.${statKey}${isOwn && getStatLook(statKey)?.hasOwnLabel ? 'Own' : ''}`;
