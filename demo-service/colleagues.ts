/*
 * Plays the other side of a conversation: a colleague who comments on a discussion and an
 * assistant who answers a chat. Both work with timers from `data.later`, keep their result as a
 * discussion and announce it through `events`. The assistant's answer is fixed at the start; the
 * timers just show more and more of it before the finished discussion follows.
 */
import { id, newId } from './content/ids';
import type { Data, Fields, Stored } from './data';
import type { Events } from './events';
import { findLesson } from './lessons';
import { showPersonById } from './people';

interface Context {
  readonly data: Data;
  readonly events: Events;
}

const MIA = id('person', 6);
const REPLY_AFTER = 5000;
const STREAM_STEPS = 5;
const STREAM_PAUSE = 200;

const REPLIES = ['Good question, I had the same one.', 'Thank you, that helps.', 'I do it like that too.'];

/** Somebody reads what is written, and answers. */
export const planReply = ({ data, events }: Context, discussionId: string): void =>
  data.later(REPLY_AFTER, () => {
    const discussion = data.find('discussion', discussionId);
    const user = showPersonById(data, MIA);
    // The discussion is looked up after the wait, as it may be gone by then; in that case nobody
    // replies.
    if (!discussion || !user) return;
    const creationDate = data.now();
    const reply = {
      _id: newId(),
      _discussionId: discussionId,
      type: 'comment',
      body: REPLIES[String(discussion.title).length % REPLIES.length],
      lang: 'en',
      _userId: MIA,
      user,
      userName: user.userName,
      clientCreationDate: Date.now(),
      creationDate,
      lastUpdate: creationDate,
    };
    const comments = [...(discussion.comments as readonly Fields[]), reply];
    data.keep('discussion', discussionId, { comments, lastUpdate: creationDate });
    // The event carries the new reply first and the earlier comments after it, while the kept
    // record has it at the end.
    events.sendDiscussion({ ...discussion, comments: [reply, ...comments.slice(0, -1)] });
  });

/** A lesson whose title shares a word with the question. */
const findRelated = (question: string, lessons: readonly string[]) => {
  // Words under four letters are left out, since they would match nearly everything. “What about
  // fire?” gives what, about and fire, and a title matches if it contains one of them, even inside
  // a longer word.
  const words = question.toLowerCase().match(/\p{Letter}{4,}/gu) ?? [];
  return lessons
    .map((lessonId) => findLesson(lessonId))
    .find((lesson) => words.some((word) => lesson?.title.en.toLowerCase().includes(word)));
};

/** The assistant thinks, writes bit by bit, and has answered in the end. */
export const answerChat = ({ data, events }: Context, chat: Stored, lessons: readonly string[]): void => {
  const question = String(chat.title ?? '');
  const lesson = findRelated(question, lessons);
  const hint = lesson
    ? `Have a look at [${lesson.title.en}](lesson-${lesson._id}).`
    : 'I know no lesson about it yet.';
  const answer = `You asked: “${question}” ${hint}`;
  const stream = {
    roomId: `chatbot-${chat._receiverId}`,
    context: chat.context,
    isStreamed: true,
    userConversationRole: 'assistant',
  };
  events.sendStream(chat, { ...stream, isThinking: true, body: '' });
  for (let step = 1; step <= STREAM_STEPS; step += 1) {
    // Each piece holds the text from its beginning, not just what is new. Rounding up makes 101
    // characters grow as 21, 41, 61, 81 and 101, so the last step is complete.
    const body = answer.slice(0, Math.ceil((answer.length * step) / STREAM_STEPS));
    data.later(step * STREAM_PAUSE, () => events.sendStream(chat, { ...stream, isThinking: false, body }));
  }
  // The last piece goes out after 1000 ms and this follows at 1200 ms, so the finished answer does
  // not overtake the stream.
  data.later((STREAM_STEPS + 1) * STREAM_PAUSE, () => {
    const creationDate = data.now();
    // The id and the name of the person who asked are taken out; the other fields of the chat
    // stay, so that the answer belongs to the same conversation.
    const { _id: _question, user: _user, userName: _name, ...keys } = chat;
    const reply = {
      ...keys,
      title: lesson ? answer : `${answer}\n\n@[tavolen-chat-button](What about fire?)`,
      comments: [],
      userConversationRole: 'assistant',
      creationDate,
      lastUpdate: creationDate,
    };
    const _id = newId();
    events.sendDiscussion(data.keep('discussion', _id, { ...reply, _id }));
  });
};
