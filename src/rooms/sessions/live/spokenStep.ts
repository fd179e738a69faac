/*
 * Puts the current live step into one sentence of plain text, from the view, the session and the
 * lesson.
 */
import { getPlainText } from '@/common/content/rich-text/plainText';
import { getContentPageName } from '@/core/model/chapter/contentPages';
import {
  getAllLessonContentsAndQuestionsForLive,
  getContentDataIndex,
  isPaused,
} from '@/core/model/session/live';
import { canPlayAllContents } from '@/core/model/session/rules';
import { translate } from '@/i18n/translator';
import type { LiveScreenProps } from '../screen/types';
import type { LiveView } from './liveView';

/**
 * Typed over all of LiveView, so a new view won't compile until it has a status. Two signature
 * views share one text.
 */
const STATUSES: Readonly<Record<LiveView, string>> = {
  wait: 'wait',
  question: 'question',
  'content-page': 'content-page',
  result: 'result',
  ranking: 'ranking',
  'signature-list': 'signature',
  'user-signature': 'signature',
  'presenter-signature': 'signature-validation',
  finish: 'finished',
};

/** What has come on the screens, for those who don't see it. */
export const describeStep = (view: LiveView, { session, lesson, isPresenter }: LiveScreenProps): string => {
  // A pause replaces the view's own status, though a question or content page still gets its
  // position.
  const status = translate(`global-user:live.statuses.${isPaused(session) ? 'pause' : STATUSES[view]}`);
  if (view !== 'question' && view !== 'content-page') return status;
  const items = getAllLessonContentsAndQuestionsForLive(lesson, Boolean(canPlayAllContents(session)));
  const index = getContentDataIndex({ session, lesson });
  const { question, contentPage } = items[index] ?? {};
  // Learners are brought to the question itself when its time begins.
  const text = question ? isPresenter && getPlainText(question.title) : getContentPageName(contentPage);
  // Index 2 of 10 items gives "status 3/10. text". A learner's question has false for text, which
  // the filter drops together with its separator.
  return [`${status} ${index + 1}/${items.length}`, text].filter(Boolean).join('. ');
};
