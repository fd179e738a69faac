import { CachedImage } from '@/common/content/pictures/CachedImage';
import type { BadgeRule } from '@/core/model/records/organisation';
import { getBadgeImageFromCondition, getBadgeSvgFromCondition } from '@/core/model/user/badgeRules';
import { MedalIcon } from '@/design-system/icons/general/MedalIcon';
import { SvgFromXml } from '@/design-system/media/SvgFromXml';

interface BadgeImageProps {
  readonly badge: BadgeRule;
  readonly isActive: boolean;
  readonly size: number;
}

/** A badge as it looks won, or still to be won. */
export const BadgeImage = ({ badge, isActive, size }: BadgeImageProps) => {
  const url = getBadgeImageFromCondition(badge, isActive);
  const box = { width: size, height: size };
  if (url) return <CachedImage url={url} resizeMode="contain" style={{ ...box, borderRadius: size / 2 }} />;
  const fallback = <MedalIcon size={size} color={isActive ? '#d89a00' : '#9a98a6'} weight="fill" />;
  const svg = getBadgeSvgFromCondition(badge, isActive);
  return svg ? <SvgFromXml xml={svg} style={box} fallback={fallback} /> : fallback;
};
