import type { Id } from '@/model/records/common';
import { DiscussionLikes } from './DiscussionLikes';
import { TipReactions } from './TipReactions';

export const ContentType = { COMMENTS: 'comments', TIPS: 'tips' } as const;

interface ReactionsWrapperProps {
  /** A discussion's or a tip's. */
  readonly contentId: Id;
  readonly contentType: (typeof ContentType)[keyof typeof ContentType];
  readonly onClose: () => void;
}

/** Who reacted to a content? Draw it to open it, and stop drawing it in `onClose`. */
export const ReactionsWrapper = ({ contentId, contentType, onClose }: ReactionsWrapperProps) =>
  contentType === ContentType.TIPS ? (
    <TipReactions tipId={contentId} onClose={onClose} />
  ) : (
    <DiscussionLikes discussionId={contentId} onClose={onClose} />
  );
