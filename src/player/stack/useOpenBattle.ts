import { useEffect } from 'react';
import { lazyScreen } from '@/app/navigation/lazyScreen';
import { pollOnBattle } from '@/learner-api/battles/requests';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { retryLost } from '@/store/request/retryLost';

export const BattleEndScreen = lazyScreen(() => import('@/practice/battle/end/BattleEndScreen'));

/** While a battle is played, the opponent's progress comes in. */
export const useOpenBattle = (battleId: string | undefined): void => {
  const dispatch = useAppDispatch();
  // Until a new battle has been sent, nobody else knows it.
  const isKnown = useAppSelector(({ battles }) => Boolean(battleId && battles.battles.has(battleId)));

  useEffect(() => {
    // Its end must open at once, also when the line has gone meanwhile.
    if (battleId) BattleEndScreen.preload().catch(() => {});
  }, [battleId]);
  useEffect(() => {
    if (!battleId || !isKnown) return undefined;
    const polling = dispatch(pollOnBattle(battleId))
      .pipe(retryLost())
      .subscribe({ error: () => {} });
    return () => polling.unsubscribe();
  }, [battleId, isKnown, dispatch]);
};
