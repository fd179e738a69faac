/*
 * Derives what the chatbot screen shows from the discussions and the streaming data in the store.
 * One selector groups stored messages by chat and sums up each group as a title and a time; the
 * other turns the text still being written into a `Thread`, so that it can be listed with the
 * stored ones. Both are memoised, so unchanged inputs give back the same object and cause no new
 * drawing.
 */
import { createSelector } from 'reselect';
import type { Thread } from '@/core/model/discussion/discussionSelectors';
import { getSentAt } from '@/core/model/discussion/entries';
import type { Id } from '@/core/model/records/common';
import { getUserId } from '@/core/model/user/users';
import type { AppState } from '@/core/store/state/AppState';
import type { StoredDiscussion, StreamedData } from '@/core/store/state/social';

/** One talk with the assistant. */
interface ChatbotHistoryEntry {
  readonly contextId: Id;
  readonly title: string;
  readonly lastUpdate: number;
}

/** The talks that the user has had, the latest first. Each is called what the service calls it, or how it began. */
export const selectChats: (state: AppState) => readonly ChatbotHistoryEntry[] = createSelector(
  [({ comment }: AppState) => comment.discussions, getUserId as (state: AppState) => Id | undefined],
  (discussions, userId) => {
    // A group is made with its first message, so none is empty and `Math.max` below has at least
    // one time to compare.
    const chats = new Map<Id, StoredDiscussion[]>();
    for (const discussion of discussions.values()) {
      const { context, _receiverId } = discussion;
      if (context?.type !== 'chatbot' || _receiverId !== userId) continue;
      chats.set(context._id, [...(chats.get(context._id) ?? []), discussion]);
    }
    return [...chats]
      .map(([contextId, messages]) => {
        // `sort` works in place, but on the arrays built above, so the store's own data keeps its
        // order.
        const inOrder = messages.sort((one, other) => getSentAt(one) - getSentAt(other));
        // The oldest message with a `channelName` names the chat. If there is none, the first
        // message does: 'Hi' followed by 'More' gives 'Hi'.
        const named = inOrder.find(({ context }) => context?.channelName);
        return {
          contextId,
          title: named?.context?.channelName ?? inOrder[0]?.title ?? '',
          lastUpdate: Math.max(...inOrder.map(getSentAt)),
        };
      })
      .sort((one, other) => other.lastUpdate - one.lastUpdate);
  },
);

/**
 * Matches a link that runs to the end of the text without its closing parenthesis: '[Gui',
 * '[Guide]' and '[Guide](pa' match, '[Guide](page)' and '[Guide] is' do not.
 */
const UNFINISHED_LINK = /^\[[^\]\n]*(\](\([^)\n]*)?)?$/;

/** A link, or a card under the text, shows once its end has come. */
const withoutUnfinishedLink = (text: string): string => {
  // For 'See @[Ann' this is 5. The tail '[Ann' is unfinished, so 'See @' remains, and the '@'
  // before the bracket goes too, which leaves 'See '.
  const start = text.lastIndexOf('[');
  const isUnfinished = start >= 0 && UNFINISHED_LINK.test(text.slice(start));
  return isUnfinished ? text.slice(0, start).replace(/@$/, '') : text;
};

/**
 * The fixed `_id` serves as the list key, so the same row is updated while the text grows.
 */
const showStream = ({ body = '', isThinking = false }: StreamedData): Thread => ({
  _id: 'stream',
  comments: [],
  replies: [],
  body: withoutUnfinishedLink(body),
  isThinking,
  userConversationRole: 'assistant',
  clientCreationDate: Date.now(),
  translationInProgress: false,
  translationEnabled: false,
  isMyDiscussion: false,
});

/** What the assistant is writing in a chat at this moment. */
export const selectStream: (state: AppState, contextId: Id) => Thread | undefined = createSelector(
  [
    (state: AppState) => state.comment.streamingData.get(`chatbot-${getUserId(state)}`),
    (_state: AppState, contextId: Id) => contextId,
  ],
  (stream, contextId) => {
    const context = stream?.context as { readonly _id?: Id } | undefined;
    return stream && context?._id === contextId ? showStream(stream) : undefined;
  },
);
