/*
 * Gives each type of tip its icon.
 */
import type { TipType } from '@/core/model/records/tips';
import { BarcodeIcon } from '@/design-system/icons/general/BarcodeIcon';
import { TvlPodcastIcon } from '@/design-system/icons/product/TvlPodcastIcon';
import { TvlTipsInfoIcon } from '@/design-system/icons/product/TvlTipsInfoIcon';
import { TvlTipsQuestionIcon } from '@/design-system/icons/product/TvlTipsQuestionIcon';
import { TvlTipsVideoIcon } from '@/design-system/icons/product/TvlTipsVideoIcon';
import type { IconComponent } from '@/design-system/icons/types';

/**
 * The Record over TipType makes the compiler ask for an icon when a type is added, so a lookup by
 * a valid type needs no fallback.
 */
export const TIP_TYPE_ICONS: Readonly<Record<TipType, IconComponent>> = {
  tips: TvlTipsVideoIcon,
  information: TvlTipsInfoIcon,
  question: TvlTipsQuestionIcon,
  podcast: TvlPodcastIcon,
  'product-sheet': BarcodeIcon,
};
