import { useEffect } from 'react';
import { goBack } from '@/common/navigation/navigationService';
import { isBattle } from '@/core/model/lesson/getters';
import { useRouteGuard } from '@/rooms/player/guards/useRouteGuard';
import { useLessonScreenProps } from '@/rooms/player/stack/lessonContext';
import { preloadLessonScreens } from '@/rooms/player/stack/lessonScreens';
import { BattleEndScreen } from '@/rooms/player/stack/useOpenBattle';
import { BattleModeSelection } from './BattleModeSelection';

/** Where a battle on a lesson begins. Other lessons have no such place. */
export default function BattleStartRoot() {
  const { lesson } = useLessonScreenProps();
  const isAllowed = isBattle(lesson);
  // A battle is played to its end though the line has gone.
  const chapters = lesson?.chapters;
  useEffect(() => {
    BattleEndScreen.preload().catch(() => {});
    if (chapters) preloadLessonScreens(chapters);
  }, [chapters]);
  useRouteGuard(() => (lesson && !isAllowed ? goBack : undefined), [lesson?._id, isAllowed]);
  return lesson && isAllowed ? <BattleModeSelection lesson={lesson} /> : null;
}
