import { useEffect } from 'react';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { setMonitoringData } from '@/core/activity/monitoring/monitoringScope';
import { pollOnBattle } from '@/core/learner-api/battles/requests';
import { isBattleConcluded } from '@/core/model/battle/rules';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';

export const BattleEndScreen = lazyScreen(() => import('@/rooms/practice/battle/end/BattleEndScreen'));

/** While a battle is played, the opponent's progress comes in. */
export const useOpenBattle = (battleId: string | undefined): void => {
  const dispatch = useAppDispatch();
  // Until a new battle has been sent nobody else knows it, and once both have played it stands still.
  const isRunning = useAppSelector(({ battles }) => {
    const known = battleId ? battles.battles.get(battleId) : undefined;
    return Boolean(known) && !isBattleConcluded(known);
  });

  useEffect(() => {
    // Its end must open at once, also when the line has gone meanwhile.
    if (battleId) BattleEndScreen.preload().catch(() => {});
    setMonitoringData('selectedBattleId', battleId);
    return () => setMonitoringData('selectedBattleId', undefined);
  }, [battleId]);
  useEffect(() => {
    if (!battleId || !isRunning) return undefined;
    const polling = dispatch(pollOnBattle(battleId))
      .pipe(retryLost())
      .subscribe({ error: () => {} });
    return () => polling.unsubscribe();
  }, [battleId, isRunning, dispatch]);
};
