import { MOODS } from '@/core/model/tip/moods';
import { TvlLikeUpIcon } from '@/design-system/icons/product/TvlLikeUpIcon';
import { TvlUsefullIcon } from '@/design-system/icons/product/TvlUsefullIcon';
import type { IconComponent } from '@/design-system/icons/types';

interface ReactionLook {
  readonly Icon: IconComponent;
  readonly color: string;
}

export const REACTION_LOOKS = {
  [MOODS.LIKE]: { Icon: TvlLikeUpIcon, color: '#0c7390' },
  [MOODS.USEFULL]: { Icon: TvlUsefullIcon, color: '#0a7a56' },
} as const satisfies Record<string, ReactionLook>;

/** Of a reaction as the service names it: it may know more than this version of the app. */
export const getReactionLook = (type: string): ReactionLook | undefined =>
  Object.hasOwn(REACTION_LOOKS, type) ? REACTION_LOOKS[type as keyof typeof REACTION_LOOKS] : undefined;
