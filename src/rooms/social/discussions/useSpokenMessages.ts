/*
 * Compares the ids of the current messages with those of the last run and announces the ones that
 * were added.
 */
import { useEffect, useRef } from 'react';
import { getPlainText } from '@/common/content/rich-text/plainText';
import type { Thread } from '@/core/model/discussion/discussionSelectors';
import { getUserDisplayName } from '@/core/model/user/names';
import { announce } from '@/design-system/accessibility/screenReader';
import { splitMessage } from './messages/messageParts';

/** In a talk each new message of somebody else is read aloud. */
export const useSpokenMessages = (messages: readonly Thread[], isListening: boolean): void => {
  const known = useRef<ReadonlySet<string>>(undefined);
  useEffect(() => {
    if (!isListening) return;
    const before = known.current;
    known.current = new Set(messages.map(({ _id }) => _id));
    // The first list heard only fills the set, so opening a talk with twenty old messages reads
    // out none of them.
    if (!before) return;
    for (const { _id, isMyDiscussion, userConversationRole, user, body } of messages) {
      // An assistant's answer is read even when it is marked as the user's own discussion.
      if (before.has(_id) || (isMyDiscussion && userConversationRole !== 'assistant')) continue;
      announce([getUserDisplayName(user), getPlainText(splitMessage(body).text)].filter(Boolean).join(': '));
    }
  }, [messages, isListening]);
};
