/*
 * Turns the route's parameters into a place and shows one discussion of it. If they make no place,
 * DiscussionPage gets isKnown as false and leads back.
 */
import { useNavigation } from '@react-navigation/native';
import type { ScreenProps } from '@/common/navigation/screenParams';
import { getPlaceFromParams } from '@/core/model/discussion/places';
import { DiscussionThread } from '../DiscussionThread';
import { DiscussionPage } from './DiscussionPage';

/** One discussion about a content, with its replies. */
export default function DiscussionCommentsList({
  route: { params = {} },
}: ScreenProps<'DiscussionCommentsList'>) {
  const navigation = useNavigation();
  const place = getPlaceFromParams(params);
  // Once the discussion is removed, goes back only if this page is still in front and has one
  // before it, so a reader who has moved on isn't pulled away.
  const leave = (): void => {
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
  };
  return (
    <DiscussionPage isKnown={Boolean(place)}>
      {place && (
        <DiscussionThread
          // A notification may lead from one discussion to another.
          key={params.discussionId}
          discussionId={params.discussionId ?? ''}
          place={place}
          onRemoved={leave}
        />
      )}
    </DiscussionPage>
  );
}
