import type { Subscription } from 'rxjs';
import { fetchUser } from '@/core/learner-api/profile/requests';
import type { NotificationHistoryItem } from '@/core/model/records/social';
import type { Thunk } from '@/core/store/types';
import type { PushMessage } from '@/platform/pushMessages/types';
import { openHistoryItem } from './openHistoryItem';

type Data = NonNullable<NotificationHistoryItem['data']>;
type Parameters = readonly [first?: string, second?: string, third?: string];

interface Category {
  /** The destination of the history that it leads to, if that has another name. */
  readonly type?: string;
  readonly read?: (parameters: Parameters) => Data;
  /** The second parameter is the content's own id. */
  readonly hasDestination?: boolean;
}

const session: Category = {
  type: 'session-will-start',
  read: ([_lessonId, _lessonSessionId]) => ({ _lessonId, _lessonSessionId }),
};
const team: Category = { read: ([userGroupId]) => ({ userGroupId }) };
const coaching: Category = { read: ([userGroupId, targetUserId]) => ({ userGroupId, targetUserId }) };
const tip: Category = { read: ([, tipsCid]) => ({ tipsCid }) };

/** What the service writes into a push message, told apart by case from what it writes into the history. */
const CATEGORIES: Readonly<Record<string, Category>> = {
  SESSION: session,
  'session-will-start': session,
  'added-to-lesson-session': session,
  'added-as-manager': team,
  'manager-multiple-users-deactivation': team,
  'manager-user-deactivation': team,
  'manager-user-request-reactivation': team,
  BATTLE: { read: ([, battleId]) => ({ battleId }) },
  'create-milestone': coaching,
  'new-discussion-coaching': coaching,
  default: {},
  'new-discussion-lesson': { read: ([, _lessonId]) => ({ _lessonId }) },
  'new-discussion-lesson-content': { read: ([, _lessonId, _notionId]) => ({ _lessonId, _notionId }) },
  'new-discussion-timeline': { read: ([, timelineActionCommonId]) => ({ timelineActionCommonId }) },
  'discussion-lesson-comment': { read: ([_discussionId, _lessonId]) => ({ _discussionId, _lessonId }) },
  'discussion-timeline-comment': {
    read: ([_discussionId, timelineActionCommonId]) => ({ _discussionId, timelineActionCommonId }),
  },
  flux: {},
  LESSON: { type: 'lesson', hasDestination: true },
  MEMORIZE: { type: 'memorize' },
  'new-discussion-tips': tip,
  tips: tip,
  'new-lessons': {},
  newLoginAndMerge: { read: ([mergeToken]) => ({ mergeToken }) },
  RANKING: { type: 'ranking' },
  TRACK: { type: 'track', hasDestination: true },
};

/** A message says where it leads as "category.parameter.parameter.parameter". */
const readPushMessage = ({ title, body, data }: PushMessage): NotificationHistoryItem | undefined => {
  const extra = data?.extra;
  if (typeof extra !== 'string') return undefined;
  const [name = '', ...given] = extra.split('.');
  const category = Object.hasOwn(CATEGORIES, name) ? CATEGORIES[name] : undefined;
  if (!category) return undefined;
  const parameters = given.slice(0, 3).map((parameter) => parameter || undefined) as unknown as Parameters;
  return {
    _id: extra,
    title,
    body,
    destination: {
      type: category.type ?? name,
      destinationId: category.hasDestination ? parameters[1] : undefined,
    },
    data: category.read?.(parameters),
  };
};

/** Opens what a message is about. Gives what is still being looked for. */
export const handleNotificationOpen =
  (message: PushMessage): Thunk<Subscription | undefined> =>
  (dispatch) => {
    const item = readPushMessage(message);
    if (!item) return undefined;
    if (item.destination?.type !== 'newLoginAndMerge') return dispatch(openHistoryItem(item));
    // Whether there is something to join stands in the user's record as it is now.
    return dispatch(fetchUser()).subscribe({
      complete: () => dispatch(openHistoryItem(item)),
      error: () => {},
    });
  };
