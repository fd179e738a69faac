/*
 * Picks the picture of a badge from three sources, in this order: an image address, an SVG text,
 * and the app's own drawing. The first two are asked for with isActive, so a rule may look
 * different once it is won.
 */
import { CachedImage } from '@/common/content/pictures/CachedImage';
import type { BadgeRule } from '@/core/model/records/organisation';
import {
  getBadgeImageFromCondition,
  getBadgeSvgFromCondition,
  isCertificationBadge,
} from '@/core/model/user/badgeRules';
import { SvgFromXml } from '@/design-system/media/SvgFromXml';
import { BadgeDrawing } from './BadgeDrawing';

interface BadgeImageProps {
  readonly badge: BadgeRule;
  readonly isActive: boolean;
  readonly size: number;
}

/** A badge as it looks won, or still to be won. */
export const BadgeImage = ({ badge, isActive, size }: BadgeImageProps) => {
  const url = getBadgeImageFromCondition(badge, isActive);
  const box = { width: size, height: size };
  if (url) return <CachedImage url={url} resizeMode="contain" style={box} />;
  // Made before the SVG is looked up because it serves twice: in place of a missing SVG, and as
  // the fallback handed to SvgFromXml.
  const fallback = (
    <BadgeDrawing
      ruleType={badge.ruleType}
      isCertificate={isCertificationBadge(badge)}
      isWon={isActive}
      size={size}
    />
  );
  const svg = getBadgeSvgFromCondition(badge, isActive);
  return svg ? <SvgFromXml xml={svg} style={box} fallback={fallback} /> : fallback;
};
