/*
 * Draws the one screen that fits the session's current step, for presenters and learners alike.
 * chooseLiveView names the view, the table below turns that name into a screen, and useSessionStep
 * is told of the step together with its spoken description. A status without a view draws nothing.
 */
import type { ReactNode } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { FocusRest } from '@/design-system/accessibility/useAccessibilityFocus';
import { LessonSessionPresenterSignatureScreen } from '../screen/signature/LessonSessionPresenterSignatureScreen';
import { LessonSessionUserSignatureScreen } from '../screen/signature/LessonSessionUserSignatureScreen';
import type { LiveScreenProps } from '../screen/types';
import { LessonSessionSignatureUserList } from '../screen/users/LessonSessionSignatureUserList';
import { LessonSessionPresenterWait } from '../screen/waiting/LessonSessionPresenterWait';
import { useSessionStep } from '../useSessionStep';
import { chooseLiveView, type LiveView } from './liveView';
import { LiveRankingScreen } from './ranking/LiveRankingScreen';
import { LiveContentPageScreen } from './screens/LiveContentPageScreen';
import { LiveFinishScreen } from './screens/LiveFinishScreen';
import { LiveQuestionScreen } from './screens/LiveQuestionScreen';
import { LiveResultsScreen } from './screens/LiveResultsScreen';
import { LiveUserWaitScreen } from './screens/LiveUserWaitScreen';
import { describeStep } from './spokenStep';

/**
 * The Record type demands an entry for each LiveView, so a name added there fails the type check
 * until it has a screen here. Entries get the same props and are plain functions, not components:
 * they must not call hooks themselves.
 */
const views: Readonly<Record<LiveView, (props: LiveScreenProps) => ReactNode>> = {
  // The one entry that differs by role; the other views are split by role in chooseLiveView, or by
  // the screens themselves.
  wait: (props) =>
    props.isPresenter ? <LessonSessionPresenterWait {...props} /> : <LiveUserWaitScreen {...props} />,
  question: (props) => <LiveQuestionScreen {...props} />,
  'content-page': (props) => <LiveContentPageScreen {...props} />,
  result: (props) => <LiveResultsScreen {...props} />,
  ranking: (props) => <LiveRankingScreen {...props} />,
  'signature-list': (props) => <LessonSessionSignatureUserList {...props} />,
  'user-signature': (props) => <LessonSessionUserSignatureScreen {...props} />,
  'presenter-signature': (props) => <LessonSessionPresenterSignatureScreen {...props} />,
  finish: (props) => <LiveFinishScreen {...props} />,
};

/** What the presenter has put on the screens. */
export const LiveCapsuleManager = (props: LiveScreenProps) => {
  const { session, isPresenter, lesson } = props;
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  // The learner's own lessonActive goes in because a signature recorded there can change the view
  // from signing to the finish.
  const view = chooseLiveView({ session, isPresenter, lessonActive: lesson.lessonActive, userId });
  // Each command stamps the status anew.
  useSessionStep(`${view} ${session.statusData?.updateTime}`, view ? describeStep(view, props) : '');
  // Has to stay below the hooks: React needs them called in the same order on every render, and
  // the view can become undefined while this is mounted.
  if (!view) return null;
  // Presenters stay at their buttons.
  return <FocusRest value={isPresenter}>{views[view](props)}</FocusRest>;
};
