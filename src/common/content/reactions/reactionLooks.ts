import { MOODS } from '@/core/model/tip/moods';
import { TvlLikeUpIcon } from '@/design-system/icons/product/TvlLikeUpIcon';
import { TvlUsefullIcon } from '@/design-system/icons/product/TvlUsefullIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';

interface ReactionLook {
  readonly Icon: IconComponent;
  readonly color: string;
}

export const REACTION_LOOKS = {
  [MOODS.LIKE]: { Icon: TvlLikeUpIcon, color: Look.kind.cyan },
  [MOODS.USEFULL]: { Icon: TvlUsefullIcon, color: Look.kind.green },
} as const satisfies Record<string, ReactionLook>;

/** Of a reaction as the service names it: it may know more than this version of the app. */
export const getReactionLook = (type: string): ReactionLook | undefined =>
  Object.hasOwn(REACTION_LOOKS, type) ? REACTION_LOOKS[type as keyof typeof REACTION_LOOKS] : undefined;
