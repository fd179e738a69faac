/*
 * Gives the player's screens their lesson, battle and record from two contexts and the store. The
 * lesson stack provides the params, which hold ids only; `useLessonScreenProps` looks up the data
 * for them in the store, so a change there reaches the screens without new params. The chapter
 * stack provides its index through the second context.
 */
import { createContext, use } from 'react';
import type { LessonParams } from '@/common/navigation/lesson/lessonParams';
import { getBattleFromClientId, getUserBattleLessonActive } from '@/core/model/battle/rules';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id } from '@/core/model/records/common';
import type { LessonActive } from '@/core/model/records/progress';
import type { Battle } from '@/core/model/records/tracks';
import { useAppSelector } from '@/core/store/hooks';

/** Whose record of which lesson is being played. */
export const LessonRoutesContext = createContext<LessonParams>({});

export interface LessonScreenProps extends LessonParams {
  readonly lesson?: DecoratedLesson;
  readonly currentBattle?: Battle;
  readonly lessonActive?: LessonActive | null;
  readonly userId?: Id;
}

/** What every screen of the player needs, always the newest. */
export const useLessonScreenProps = (): LessonScreenProps => {
  const params = use(LessonRoutesContext);
  const { lessonId, sessionId, selectedBattleId, reviewedUserId, reviewedLessonActiveId } = params;
  // The signed-in user's id, also while somebody else's record is reviewed.
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  const lesson = useAppSelector((state) =>
    getLessonFromId(state, lessonId, sessionId, reviewedUserId, reviewedLessonActiveId),
  );
  const currentBattle = useAppSelector((state) =>
    selectedBattleId ? getBattleFromClientId(state, selectedBattleId) : undefined,
  );
  // In a battle the record comes from the battle and not from the lesson, so the lesson's own
  // record is never shown in its place, even while the battle's is absent.
  const lessonActive = selectedBattleId
    ? getUserBattleLessonActive(currentBattle, userId)
    : lesson?.lessonActive;
  return { ...params, lesson, currentBattle, lessonActive, userId };
};

/**
 * Outside a chapter's stack the index reads as 0, the first chapter.
 */
export const LessonChapterRoutesContext = createContext<{ readonly chapterIndex: number }>({
  chapterIndex: 0,
});

export const useLessonChapterScreenProps = () => use(LessonChapterRoutesContext);
