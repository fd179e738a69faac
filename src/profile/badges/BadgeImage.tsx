/*
 * Picks the picture of a badge in a fixed order: an image by its address, then an SVG, then a
 * medal icon. Whether the badge is active is taken into account for all three.
 */
import { MedalIcon } from '@/design-system/icons/general/MedalIcon';
import { CachedImage } from '@/design-system/media/CachedImage';
import { SvgFromXml } from '@/design-system/media/SvgFromXml';
import type { BadgeRule } from '@/model/records/organisation';
import { getBadgeImageFromCondition, getBadgeSvgFromCondition } from './badgeRules';

interface BadgeImageProps {
  readonly badge: BadgeRule;
  readonly isActive: boolean;
  readonly size: number;
}

/** A badge as it looks won, or still to be won. */
export const BadgeImage = ({ badge, isActive, size }: BadgeImageProps) => {
  const url = getBadgeImageFromCondition(badge, isActive);
  const box = { width: size, height: size };
  // Half the size as radius makes a circle: 40 gives 20.
  if (url) return <CachedImage url={url} resizeMode="contain" style={{ ...box, borderRadius: size / 2 }} />;
  // Serves twice: when there is no SVG, and as the fallback handed to the SVG component.
  const fallback = <MedalIcon size={size} color={isActive ? '#d89a00' : '#9a98a6'} weight="fill" />;
  const svg = getBadgeSvgFromCondition(badge, isActive);
  return svg ? <SvgFromXml xml={svg} style={box} fallback={fallback} /> : fallback;
};
