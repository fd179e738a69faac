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

export const USER_PROFILE_TABS = { PROGRESS: 'progress', CONTENT: 'content' } as const;
export type UserProfileTab = (typeof USER_PROFILE_TABS)[keyof typeof USER_PROFILE_TABS];

interface Look {
  readonly Icon: IconComponent;
  readonly color: string;
  /** Its owner reads another label. */
  readonly hasOwnLabel?: boolean;
}

const LOOKS: Readonly<Record<string, Look>> = {
  nbrOfInteractions: { Icon: HeartIcon, color: '#E96768' },
  nbrOfCapsuleDone: { Icon: TvlProgressIcon, color: '#4BB543' },
  nbrOfActiveDays: { Icon: ClockIcon, color: palette.tavolenBlue500 },
  nbrOfPoints: { Icon: TrophyIcon, color: palette.tavolenYellow500 },
  nbrOfCreatedTips: { Icon: TvlTipsIcon, color: palette.tavolenYellow500 },
  nbrOfCreatedLessons: { Icon: TvlCapsuleIcon, color: palette.tavolenBlue500 },
  nbrOfViews: { Icon: EyeIcon, color: '#4BB543', hasOwnLabel: true },
  nbrOfContentInteractions: { Icon: UsersThreeIcon, color: '#E96768', hasOwnLabel: true },
};

/** Figures that this version of the app doesn't know have none, and are not shown. */
export const getStatLook = (statKey: string): Look | undefined =>
  Object.hasOwn(LOOKS, statKey) ? LOOKS[statKey] : undefined;

export const getStatLabelKey = (statKey: string, isOwn: boolean): string =>
  `global-user:userProfile.stats.statsLabels.${statKey}${isOwn && getStatLook(statKey)?.hasOwnLabel ? 'Own' : ''}`;
