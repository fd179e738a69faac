import { useEffect } from 'react';
import { replace } from '@/common/navigation/navigationService';
import { goToDiscussionCommentsList } from '@/common/navigation/navigationThunks';
import { MAIN_STACK_ROUTES } from '@/common/navigation/routes';
import type { ScreenProps } from '@/common/navigation/screenParams';
import { DISCUSSION_LIST_TYPE } from '@/core/model/discussion/listTypes';
import { getPlaceFromParams } from '@/core/model/discussion/places';
import { useAppDispatch } from '@/core/store/hooks';
import { useRouteGuard } from '@/rooms/player/guards/useRouteGuard';
import { DiscussionPanel } from '../DiscussionPanel';
import { DiscussionPage } from './DiscussionPage';

/** All that is said about a content. */
export default function DiscussionListRoot({ route: { params = {} } }: ScreenProps<'DiscussionList'>) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    // Whoever loses the line on the way can still answer.
    import('./DiscussionCommentsList').catch(() => {});
  }, []);
  const { type, contentId, subContentId } = params;
  const place = getPlaceFromParams({ type, contentId, subContentId });
  // Coaches and learners talk beside what they have in common.
  const isCoaching = type === DISCUSSION_LIST_TYPE.COACHING;
  useRouteGuard(() => (isCoaching ? () => replace(MAIN_STACK_ROUTES.Coaching) : undefined), [isCoaching]);
  return (
    <DiscussionPage isKnown={Boolean(place) || isCoaching}>
      {place && (
        <DiscussionPanel
          // A notification may lead from one content to another.
          key={`${type} ${contentId} ${subContentId}`}
          place={place}
          autoFocus
          isReversed={type === DISCUSSION_LIST_TYPE.TIMELINE}
          staysAtEnd={type === DISCUSSION_LIST_TYPE.LESSON_SESSION}
          onOpenDiscussion={(discussionId) =>
            dispatch(goToDiscussionCommentsList({ type, contentId, subContentId, discussionId }))
          }
        />
      )}
    </DiscussionPage>
  );
}
