/*
 * Works out which status a session takes when its presenter goes one step forward or back. The
 * step functions return only the fields that change, and changeStatusData lays these over the
 * stored status. The current presenter screen picks the branch, while the position of the current
 * item among the playable ones picks the item to go to. Live sessions walk through questions and
 * content pages before closing; other sessions know only the closing screens. Apart from the clock
 * read for a default status, nothing here has effects: sending and storing the result is left to
 * the caller.
 */
import { getQuestionById, isRankingActive } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Design } from '@/core/model/records/organisation';
import type { LessonSession, LiveScreen } from '@/core/model/records/tracks';
import {
  getAllLessonContentsAndQuestionsForLive,
  getContentDataIndex,
  type LiveItem,
} from '@/core/model/session/live';
import {
  canPlayAllContents,
  hasAnyPresenterSignature,
  isLiveLessonSession,
} from '@/core/model/session/rules';
import dayjs from '@/i18n/dates';

export type SessionStatusData = NonNullable<LessonSession['statusData']>;

export interface PresentedSession {
  readonly lesson: DecoratedLesson | undefined;
  readonly session: LessonSession;
  readonly design?: Design;
}

/** What a session without a status counts as: everybody waits. */
export const createDefaultStatusData = (): SessionStatusData => ({
  presenterScreen: 'wait',
  clientScreen: 'wait',
  _currentChapterId: null,
  _currentQuestionId: null,
  _currentContentPageId: null,
  updateTime: dayjs().format(),
});

const getStatusData = ({ statusData }: LessonSession): SessionStatusData =>
  statusData ?? createDefaultStatusData();

/** A break ends with the session: else the learners would wait for ever for it to go on. */
export const changeStatusData = (session: LessonSession, changes: SessionStatusData): SessionStatusData => {
  // Changes win over the stored status, and a field that they leave out keeps its value. A bare
  // change of screen therefore stays on the same question.
  const status = { ...getStatusData(session), ...changes };
  return status.presenterScreen === 'finished' && status.paused ? { ...status, paused: false } : status;
};

export const showToBoth = (screen: LiveScreen): SessionStatusData => ({
  presenterScreen: screen,
  clientScreen: screen,
});

const listItems = ({ lesson, session }: PresentedSession): readonly LiveItem[] =>
  getAllLessonContentsAndQuestionsForLive(lesson, Boolean(canPlayAllContents(session)));

/** Before the first step, the first item is the next one and the last one alike. */
const getNeighbour = (live: PresentedSession, distance: 1 | -1): LiveItem | undefined => {
  // A negative position means that no current item was found, and both directions then give item
  // 0. With three items, position 2 and distance 1 ask for index 3, which gives undefined: the end
  // of the lesson. Position 0 and distance -1 give undefined too: back to the start.
  const position = getContentDataIndex(live);
  return listItems(live)[position < 0 ? 0 : position + distance];
};

/**
 * All three ids are written together, so that none of the item before it survives the merge in
 * changeStatusData.
 */
const placeAt = (item: LiveItem): SessionStatusData => ({
  _currentChapterId: item.chapterId,
  _currentQuestionId: item.questionId,
  _currentContentPageId: item.contentPageId,
});

const moveTo = (item: LiveItem): SessionStatusData => ({
  ...placeAt(item),
  ...showToBoth(item.questionId ? 'question' : 'content-page'),
});

const hasRanking = ({ lesson, design, session }: PresentedSession): boolean =>
  isRankingActive({ lesson, design, liveSession: session });

/** Going back leads to what a step ended with. */
const landOn = (live: PresentedSession, item: LiveItem | undefined): SessionStatusData => {
  if (!item) {
    // The time is taken out, so that merging the start into a status doesn't replace the time it
    // holds.
    const { updateTime: _, ...start } = createDefaultStatusData();
    return start;
  }
  if (!item.questionId) return moveTo(item);
  return { ...placeAt(item), ...showToBoth(hasRanking(live) ? 'ranking' : 'result') };
};

/**
 * A signed session passes through the signature screen first, unless a presenter has already
 * signed.
 */
const end = ({ session }: PresentedSession): SessionStatusData =>
  showToBoth(session.isSignedSession && !hasAnyPresenterSignature(session) ? 'signature' : 'finished');

/**
 * Without anything to play the result is empty, and merging it changes nothing.
 */
export const getFirstStep = (live: PresentedSession): SessionStatusData => {
  const [first] = listItems(live);
  return first ? moveTo(first) : {};
};

const getNextLiveStep = (live: PresentedSession, screen: LiveScreen): SessionStatusData => {
  const next = getNeighbour(live, 1);
  const goOn = (): SessionStatusData => (next ? moveTo(next) : end(live));
  switch (screen) {
    case 'wait':
      return next ? moveTo(next) : showToBoth('finished');
    case 'question':
      // Only the screen changes here: the ids stay, so the result belongs to the question just
      // asked.
      return showToBoth('result');
    case 'result':
      return hasRanking(live) && !getQuestionById(live.lesson, next?.questionId)?.survey
        ? showToBoth('ranking')
        : goOn();
    case 'ranking':
    case 'content-page':
      return goOn();
    case 'signature':
      return showToBoth('signature-validation');
    case 'signature-validation':
      return showToBoth('finished');
    default:
      // Screens without a step of their own, such as finished, stay where they are.
      return showToBoth(screen);
  }
};

const getPreviousLiveStep = (live: PresentedSession, screen: LiveScreen): SessionStatusData => {
  switch (screen) {
    case 'wait':
      return {};
    case 'question':
    case 'content-page':
      return landOn(live, getNeighbour(live, -1));
    case 'result':
      return showToBoth('question');
    case 'ranking':
      return showToBoth('result');
    case 'signature':
    case 'finished':
      // Going back from the closing screens leads to the last item; a lesson without items falls
      // back to the waiting screen.
      return landOn(live, listItems(live).at(-1));
    case 'signature-validation':
      return showToBoth('signature');
    default:
      return showToBoth(screen);
  }
};

/** Without live mode, a session only has its closing steps. */
const getNextClosingStep = ({ session }: PresentedSession, screen: LiveScreen): SessionStatusData => {
  // A signed session goes from wait to signature, signature-validation and finished; an unsigned
  // one goes from wait straight to finished.
  if (screen === 'signature') return showToBoth('signature-validation');
  if (screen === 'signature-validation') return showToBoth('finished');
  return showToBoth(session.isSignedSession ? 'signature' : 'finished');
};

const getPreviousClosingStep = (_live: PresentedSession, screen: LiveScreen): SessionStatusData => {
  if (screen === 'signature') return showToBoth('wait');
  return screen === 'signature-validation' ? showToBoth('signature') : {};
};

const getScreen = ({ session }: PresentedSession): LiveScreen =>
  session.statusData?.presenterScreen ?? 'wait';

/** What the next step changes in the session's status. */
export const getNextStep = (live: PresentedSession): SessionStatusData =>
  (isLiveLessonSession(live.session) ? getNextLiveStep : getNextClosingStep)(live, getScreen(live));

export const getPreviousStep = (live: PresentedSession): SessionStatusData =>
  (isLiveLessonSession(live.session) ? getPreviousLiveStep : getPreviousClosingStep)(live, getScreen(live));
