/*
 * Draws a round picture for one line of the ranking, at the size its caller asks for.
 */
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { ProfileAvatarImage } from '@/common/people/avatar/ProfileAvatarImage';
import { getImageUrlWithType } from '@/core/model/images';
import type { LiveRanking } from '@/core/model/session/live';

/** A participant's own picture, or the avatar that their points have reached. */
export const LivePicture = ({ line, size }: { readonly line: LiveRanking; readonly size: number }) => {
  // userImg goes before img; without a url the avatar is chosen by points, or by the score if
  // points are missing.
  const url = getImageUrlWithType(line.userImg ?? line.img, 'mobile');
  // Half the size as radius makes a circle: 38 gives 19.
  const style = { width: size, height: size, borderRadius: size / 2 };
  return url ? (
    <CachedImage url={url} style={style} />
  ) : (
    <ProfileAvatarImage profile={{ points: line.points ?? line.score }} style={style} />
  );
};
