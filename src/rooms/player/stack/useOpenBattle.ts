import { useEffect } from 'react';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { setMonitoringData } from '@/core/activity/monitoring/monitoringScope';
import { fetchBattle, pollOnBattle } from '@/core/learner-api/battles/requests';
import { getBattleFromClientId, isBattleConcluded } from '@/core/model/battle/rules';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { translate } from '@/i18n/translator';

export const BattleEndScreen = lazyScreen(() => import('@/rooms/practice/battle/end/BattleEndScreen'));

/**
 * While a battle is played, the opponent's progress comes in. Says whether the battle itself must be waited for: the service's
 * list names those of the last days, and an address may lead to an older one.
 */
export const useOpenBattle = (battleId: string | undefined): boolean => {
  const dispatch = useAppDispatch();
  const isMissing = useAppSelector((state) => Boolean(battleId) && !getBattleFromClientId(state, battleId));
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
    if (!battleId || !isMissing) return undefined;
    const fetching = dispatch(fetchBattle(battleId))
      .pipe(retryLost())
      .subscribe({
        error: () => {
          defaultErrorToast({ text: translate('global-user:track.loadingInacessibleTitle') });
          dispatch(closeLesson());
        },
      });
    return () => fetching.unsubscribe();
  }, [battleId, isMissing, dispatch]);
  useEffect(() => {
    if (!battleId || !isRunning) return undefined;
    const polling = dispatch(pollOnBattle(battleId))
      .pipe(retryLost())
      .subscribe({ error: () => {} });
    return () => polling.unsubscribe();
  }, [battleId, isRunning, dispatch]);
  return isMissing;
};
