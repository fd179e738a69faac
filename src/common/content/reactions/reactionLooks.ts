import { TvlLikeUpIcon } from '@/design-system/icons/product/TvlLikeUpIcon';
import { TvlUsefullIcon } from '@/design-system/icons/product/TvlUsefullIcon';
import type { IconComponent } from '@/design-system/icons/types';

interface ReactionLook {
  readonly Icon: IconComponent;
  readonly color: string;
}

export const REACTION_LOOKS: Readonly<Record<string, ReactionLook>> = {
  like: { Icon: TvlLikeUpIcon, color: '#0c7390' },
  usefull: { Icon: TvlUsefullIcon, color: '#0a7a56' },
};
