import { useNavigation } from '@react-navigation/native';
import { getPlaceFromParams } from '@/core/model/discussion/places';
import type { Id } from '@/core/model/records/common';
import { DiscussionThread } from '../DiscussionThread';
import { DiscussionPage } from './DiscussionPage';

interface DiscussionCommentsListProps {
  readonly route: {
    readonly params?: {
      readonly type?: string;
      readonly contentId?: Id;
      readonly subContentId?: Id;
      readonly discussionId?: Id;
    };
  };
}

/** One discussion about a content, with its replies. */
export default function DiscussionCommentsList({ route: { params = {} } }: DiscussionCommentsListProps) {
  const navigation = useNavigation();
  const place = getPlaceFromParams(params);
  const leave = (): void => {
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
  };
  return (
    <DiscussionPage isKnown={Boolean(place)}>
      {place && <DiscussionThread discussionId={params.discussionId ?? ''} place={place} onRemoved={leave} />}
    </DiscussionPage>
  );
}
