/*
 * Leaves a signed-in store full of work that still waits for the service, by sending it one action
 * after another, some plain and some through the app's own request functions. Later steps lean on
 * earlier ones: they name the attempt, the tip, the discussion or the revision that was made
 * before, so the order matters. Only the fetch of the member's tips is awaited, because a tip is
 * picked from the state right after it. The client ids are fixed words, which makes the kept
 * records easy to recognise.
 */
import { lastValueFrom } from 'rxjs';
import { markBadgeAsRead } from '@/core/learner-api/badges/requests';
import { startBattle } from '@/core/learner-api/battles/requests';
import { addLessonRating } from '@/core/learner-api/lessons/rating';
import { addTipsMetricsAction } from '@/core/learner-api/tips/metrics';
import { updateActiveTips } from '@/core/learner-api/tips/requests';
import { editNotion, finishEditing } from '@/core/learner-api/tips-writing/editTipActions';
import { fetchEditTips } from '@/core/learner-api/tips-writing/requests';
import type { LessonActive } from '@/core/model/records/progress';
import { createNewTip } from '@/core/model/tip/newTip';
import { findChanges } from '@/core/model/uniting/changes';
import {
  ARCHIVE_ACTIVE_LESSON,
  CREATE_ACTIVE_LESSON,
  CREATE_LESSON_SUGGESTION,
  CREATE_NEW_COMMENT,
  CREATE_NEW_DISCUSSION,
  CREATE_REVISION_SESSION,
  CREATE_TIP_LOCAL,
  FINISH_REVISION_SESSION,
  KEEP_COMMENT_DRAFT,
  KEEP_FORM_DRAFT,
  REMOVE_COMMENT,
  REPORT_COMMENT,
  SAVE_TOTAL_TIME_SPENT,
  SHARE_LESSON,
  SHARE_TIPS,
  UPDATE_BATTLE_ACTIVE_LESSON,
} from '@/core/store/actions/generalActionTypes';
import { UPDATE_USER_PROFILE } from '@/core/store/actions/memberActionTypes';
import type { AppStore } from '@/core/store/store';
import { toDraft } from '@/rooms/coaching/milestones/milestonePlan';
import { id } from '../../../../../demo-service/content/ids';

/**
 * The ids come from the demo service's own helper, so the same kind and number give the same id
 * here as there.
 */
const LESSON = id('lesson', 1);
const SAM = id('person', 3);
const TIP = id('tip', 1);

/**
 * Something of each kind that waits to be sent, as somebody leaves it who has no line. What a new kind needs comes here,
 * too: no device is kept without it.
 */
export const makeUnsentWork = async ({ dispatch, getState }: AppStore): Promise<void> => {
  // Somebody must be signed in already: this id goes into the attempts, the discussion, the
  // comment and the revision, and finds the user's own side of the battle.
  const _userId = getState().userProfile._id ?? '';
  const timestamp = Date.now();
  const results = [{ type: 'choice-ref', value: 1 }] as const;
  // Under 'other', the numbers from 900 on belong to what is made up here: 900 for this question,
  // 901 for the discussion, 902 for its comment, 903 for the form draft. A new item needs a number
  // of its own.
  const answers = [
    { _questionId: id('other', 900), startTimeStamp: timestamp, endTimeStamp: timestamp, results },
  ];
  // The given fields are spread last and win over the defaults: the attempt in class is for lesson
  // 4 and the one left behind for lesson 2, while the plain one keeps lesson 1.
  const makeAttempt = (clientId: string, fields: Partial<LessonActive> = {}): LessonActive => ({
    clientId,
    _userId,
    _lessonId: LESSON,
    startDate: new Date(timestamp).toISOString(),
    answers,
    ...fields,
  });

  dispatch({ type: CREATE_ACTIVE_LESSON, payload: makeAttempt('attempt'), timestamp });
  const ofSession = { _lessonId: id('lesson', 4), _lessonSessionId: id('session', 1) };
  dispatch({ type: CREATE_ACTIVE_LESSON, payload: makeAttempt('attempt-in-class', ofSession), timestamp });
  const left = makeAttempt('left-attempt', { _lessonId: id('lesson', 2) });
  dispatch({ type: ARCHIVE_ACTIVE_LESSON, activeLesson: left, timestamp });
  // The cid is the clientId of the first attempt above; the two must stay the same word.
  dispatch({ type: SAVE_TOTAL_TIME_SPENT, payload: { cid: 'attempt', timeSpent: 60_000 } });
  const battle = dispatch(startBattle({ _id: LESSON }, { _id: SAM }));
  // The battle brings an attempt of its own for this user, and the answers go into a copy of that
  // one. Without such an attempt nothing is sent here, and no error tells of it.
  const played = battle.users?.find((user) => user._userId === _userId)?.lessonActive;
  if (played) dispatch({ type: UPDATE_BATTLE_ACTIVE_LESSON, payload: { ...played, answers }, timestamp });

  // One tip that the service has never seen, and one that it has.
  const tip = createNewTip({
    tipsType: 'information',
    notion: { name: 'New', content: 'Written without a line' },
  });
  dispatch({ type: CREATE_TIP_LOCAL, tip });
  dispatch(finishEditing(tip.cid, '_canBeSaved'));
  // The state is read in the next step, so the fetch has to end first. lastValueFrom also rejects
  // when the fetch fails or ends without a value, which stops the whole run.
  await lastValueFrom(dispatch(fetchEditTips()));
  const known = getState().memberTips.tips.find(({ tipsType }) => tipsType === 'information');
  if (!known) throw new Error('The demo has no such tip.');
  dispatch(editNotion(known.cid, { name: 'Changed without a line' }));
  dispatch(finishEditing(known.cid, '_canBePublished'));

  dispatch(updateActiveTips({ clientId: 'read-tip', _tipsId: TIP, answers: [] }));
  dispatch(
    addTipsMetricsAction({ type: 'ADD_MOOD', moodType: 'like', tipsId: id('tip', 12), tipsCid: 'note-12' }),
  );
  const talk = { _id: id('other', 901), _userId, _lessonId: LESSON, title: 'Which door?', toCreate: true };
  dispatch({
    type: CREATE_NEW_DISCUSSION,
    discussion: { ...talk, comments: [], clientCreationDate: timestamp },
  });
  const entry = {
    _id: id('other', 902),
    _discussionId: talk._id,
    _userId,
    type: 'comment',
    body: 'The left one?',
  };
  // One millisecond after the discussion, so that the comment is never as old as what it belongs
  // to.
  const comment = { ...entry, toCreate: true, clientCreationDate: timestamp + 1 };
  dispatch({ type: CREATE_NEW_COMMENT, comment, discussionId: talk._id });
  const removed = { discussionId: id('discussion', 10) };
  dispatch({ type: REMOVE_COMMENT, originalData: { item: removed, ...removed } });
  const reported = { discussionId: id('discussion', 2) };
  dispatch({ type: REPORT_COMMENT, originalData: { item: reported, ...reported } });
  dispatch({ type: KEEP_COMMENT_DRAFT, draftKey: 'place', draft: { text: 'Half a sen', linked: [] } });

  dispatch({
    type: SHARE_LESSON,
    lessonShared: { clientId: 'lesson-share', _lessonId: LESSON, _userId: SAM },
  });
  dispatch({ type: SHARE_TIPS, tipsShared: { clientId: 'tip-share', _tipsId: TIP, _userId: SAM } });
  dispatch(addLessonRating({ type: 'review', score: 4, _lessonId: LESSON }));
  const suggestion = {
    clientId: 'suggestion',
    _lessonId: LESSON,
    question: { type: 'simple', title: 'Why?' },
  };
  dispatch({ type: CREATE_LESSON_SUGGESTION, lessonSuggestion: suggestion });
  // Finishing repeats this record with the same cid and an end one millisecond after its start, so
  // both actions speak of one revision.
  const revision = { cid: 'revision', startTimeStamp: timestamp, answers: [], _ownerUserId: _userId };
  dispatch({ type: CREATE_REVISION_SESSION, revision });
  dispatch({
    type: FINISH_REVISION_SESSION,
    revision: { ...revision, endTimeStamp: timestamp + 1 },
    pointsWon: 0,
  });
  dispatch(markBadgeAsRead(id('badgeRule', 1)));
  dispatch({ type: UPDATE_USER_PROFILE, payload: { alias: 'Lexi' } });
  const plan = toDraft(undefined);
  // Only what findChanges returns for the two plans is kept, not the whole form. The test that
  // replays held devices takes the first form draft and expects the address 'Room 4' and an id in
  // it, so this text and that expectation change together.
  const typed = findChanges(plan, { ...plan, address: 'Room 4', id: id('other', 903) });
  dispatch({ type: KEEP_FORM_DRAFT, draftKey: 'milestone/group/person/', values: { ...typed } });
};
