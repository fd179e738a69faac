/*
 * Turns a lesson and its live session into the presenter's list of steps, and tells the state, tag
 * and count of each. The list puts contents first and the two signature steps last, and
 * getCurrentStepIndex counts on that order. The other functions take a single step with the
 * session. None of them keeps state, so callers simply ask again when the session changes.
 */
import { getContentTypeIcon } from '@/core/learner-api/display/contentTypes';
import { getContentPageName } from '@/core/model/chapter/contentPages';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { QuizzQuestion } from '@/core/model/records/questions';
import type { LessonSession } from '@/core/model/records/tracks';
import * as live from '@/core/model/session/live';
import * as rules from '@/core/model/session/rules';
import { TvlQuizzIcon } from '@/design-system/icons/product/TvlQuizzIcon';
import { TvlSignatureIcon } from '@/design-system/icons/product/TvlSignatureIcon';
import type { IconComponent } from '@/design-system/icons/types';
import type { KnownKey } from '@/i18n/textKeys';

/**
 * For a signature step the key is its type. For contents it is the id of the question or page, by
 * which the session is asked about the step.
 */
export interface RemoteStep {
  readonly key: string;
  readonly type: 'question' | 'contentPage' | 'user-signature' | 'presenter-signature';
  readonly Icon: IconComponent;
  /** Of a page. A question is drawn from its own text. */
  readonly name?: string;
  readonly question?: QuizzQuestion;
}

/** The steps that the presenter leads through, in their order. */
export const listRemoteSteps = (lesson: DecoratedLesson, session: LessonSession): readonly RemoteStep[] => {
  const items = live.getAllLessonContentsAndQuestionsForLive(
    lesson,
    Boolean(rules.canPlayAllContents(session)),
  );
  const contents = items.map(({ question, contentPage }, index): RemoteStep => {
    // The id comes first because getStepState and getStepCount look the step up by it. The index
    // only gives the list a key for an item without either id.
    const key = question?._id ?? contentPage?._id ?? String(index);
    // A type without an icon of its own gets the quiz icon, so that Icon is set in each step.
    return question
      ? { key, type: 'question', Icon: getContentTypeIcon(question.type) ?? TvlQuizzIcon, question }
      : {
          key,
          type: 'contentPage',
          Icon: getContentTypeIcon(contentPage?.type) ?? TvlQuizzIcon,
          name: getContentPageName(contentPage),
        };
  });
  // Without signatures the contents are the whole list, and its last two entries are then ordinary
  // steps.
  if (!rules.isSessionWithSignature(session)) return contents;
  // Learners sign before presenters. Swapping the two would make getCurrentStepIndex point at the
  // wrong card.
  const signatures = (['user-signature', 'presenter-signature'] as const).map(
    (type): RemoteStep => ({ key: type, type, Icon: TvlSignatureIcon }),
  );
  return [...contents, ...signatures];
};

/** Where in these steps the session is; below 0 before it starts. */
export const getCurrentStepIndex = (
  steps: readonly RemoteStep[],
  lesson: DecoratedLesson,
  session: LessonSession,
): number => {
  // Counted from the end: with 12 contents the list has 14 steps, so the learners' signature is at
  // 12 and the presenters' at 13. This holds only for a list that listRemoteSteps made for the
  // same session.
  if (live.isSignatureUserScreen(session)) return steps.length - 2;
  if (live.isSignaturePresenterScreen(session)) return steps.length - 1;
  return live.getContentDataIndex({ session, lesson });
};

/**
 * Idle covers steps before and after the current one alike. The other three all belong to the step
 * on the screens.
 */
type StepState = 'idle' | 'current' | 'done' | 'ranked';

/** How far the step on the screens has come. */
export const getStepState = (step: RemoteStep, session: LessonSession): StepState => {
  if (step.type === 'user-signature') {
    // The screen is asked before the signatures, so a step that everybody has signed is idle again
    // once the session shows something else.
    if (!live.isSignatureUserScreen(session)) return 'idle';
    return rules.isSessionSignedByAllUsers(session) ? 'done' : 'current';
  }
  if (step.type === 'presenter-signature') {
    if (!live.isSignaturePresenterScreen(session)) return 'idle';
    return rules.isSessionSigned(session) ? 'done' : 'current';
  }
  // Questions and pages are both matched by id, which is why the step's key has to be that id.
  if (!live.isContentOnScreen(session, { _id: step.key })) return 'idle';
  const screen = session.statusData?.clientScreen;
  if (screen === 'result') return 'done';
  // Any other screen, or none at all, counts as current. A page on the screens is therefore
  // current unless the screen says result or ranking.
  return screen === 'ranking' ? 'ranked' : 'current';
};

/** Text key of the tag over the step on the screens. Pages need none. */
export const getStepTag = (step: RemoteStep, session: LessonSession): KnownKey | undefined => {
  // The signature tags depend on the type alone and a question's tag on the session's screen, so
  // the answer makes sense only for a step that is on the screens.
  if (step.type === 'user-signature') return 'global-user:live.statuses.signature';
  if (step.type === 'presenter-signature') return 'global-user:live.statuses.signature-validation';
  if (step.type === 'contentPage') return undefined;
  if (live.isResultScreen(session)) return 'global-user:live.result';
  return live.isRankingScreen(session) ? 'global-user:live.ranking.title' : 'global-user:live.question';
};

interface StepCount {
  readonly current: number;
  /** 0: nobody knows. */
  readonly maximum: number;
  readonly label: KnownKey;
}

/** How many have answered or signed. */
export const getStepCount = (step: RemoteStep, session: LessonSession): StepCount | undefined => {
  switch (step.type) {
    case 'question': {
      // The maximum uses || so that 0 participants also falls back to the length of the rankings:
      // 0 participants and 8 ranking lines give 8. With neither it stays 0, which the card writes
      // as x.
      const stats = live.getAnswerStatsForQuestion(session, step.key);
      return {
        current: stats?.nbAnswers ?? 0,
        maximum: stats?.nbParticipants || (session.resultData?.rankings?.length ?? 0),
        label: 'global-user:live.numberOfanswers',
      };
    }
    case 'user-signature':
      return {
        current: rules.getSessionNumberOfSignatures(session),
        maximum: rules.getNbrOfSignatureNeeded(session),
        label: 'global-user:live.numberOfSignatures',
      };
    case 'presenter-signature':
      return {
        current: rules.getNbrOfPresenterSignatures(session),
        maximum: rules.getNbrOfPresenters(session),
        label: 'global-user:live.numberOfPresenterSignatures',
      };
    // Pages collect nothing, and undefined leaves the count out of their card.
    default:
      return undefined;
  }
};
