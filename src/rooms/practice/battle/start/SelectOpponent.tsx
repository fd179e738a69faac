/*
 * Lets the learner pick an opponent by dice or by name, then starts the battle and hands it to the
 * parent. Both ways end in `choose`, which stores the person under a growing number. That number
 * remounts the scene and makes `useRandomOpponent` fetch the next candidate, so the dice and the
 * hook are tied together by it. Once there is a choice the page offers the start button, and
 * `start` lets one press through until the screen gains focus again.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { SearchUserModal } from '@/common/dialogs/sharing/SearchUserModal';
import { startBattle } from '@/core/learner-api/battles/requests';
import { fetchLessonUsers } from '@/core/learner-api/lessons/requests';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Person } from '@/core/model/records/people';
import type { Battle } from '@/core/model/records/tracks';
import { getUserDisplayName } from '@/core/model/user/names';
import { getOwnPlayer } from '@/core/model/user/ownPlayer';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { announce } from '@/design-system/accessibility/screenReader';
import { useNewStep } from '@/design-system/hooks/useNewStep';
import { DiceThreeIcon } from '@/design-system/icons/general/DiceThreeIcon';
import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { useTranslate } from '@/i18n/useTranslate';
import { onNextFrame } from '@/platform/scheduler/scheduler';
import { BattleButton } from '../BattleButton';
import { BattlePageLayout } from '../BattlePageLayout';
import { PulseWithUsers } from '../scene/PulseWithUsers';
import { useRandomOpponent } from './useRandomOpponent';

interface SelectOpponentProps {
  readonly lesson: DecoratedLesson;
  readonly onBattleSelected: (battle: Battle) => void;
}

/**
 * One state object, so that the person, the way of choosing and the number change in the same
 * render. `isByName` decides which button for choosing again is shown beside the start.
 */
interface Choice {
  readonly opponent: Person;
  readonly isByName: boolean;
  /** Counts the choices: the dice may show the same person twice, and must be seen to fall. */
  readonly number: number;
}

/** Somebody to play against, by chance or by name. */
export const SelectOpponent = ({ lesson, onBattleSelected }: SelectOpponentProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const user = useAppSelector(getOwnPlayer);
  const [choice, setChoice] = useState<Choice>();
  const [isSearching, setIsSearching] = useState(false);
  // A ref and not state: a second press can arrive before the next render, and must already see
  // the new value.
  const hasStarted = useRef(false);
  const isFocused = useIsFocused();
  // Coming back from a battle frees the start button. Without this a screen that stayed mounted
  // would ignore every later press.
  useEffect(() => {
    if (isFocused) hasStarted.current = false;
  }, [isFocused]);
  // Zero before the first choice, then 1, 2 and so on. A first roll takes it from 0 to 1: the
  // scene gets the key 1 and mounts afresh, and the hook's effect runs again.
  const number = choice?.number ?? 0;
  useNewStep(Boolean(choice));
  // The previous candidate stays until another arrives, so a quick second roll may choose the same
  // person, still under a new number.
  const { candidate, isLoading } = useRandomOpponent(lesson._id, number);

  const choose = (opponent: Person, isByName: boolean): void => {
    setChoice({ opponent, isByName, number: number + 1 });
    setIsSearching(false);
  };
  // The name is read from `candidate`, as `choice` changes only with the next render.
  const rollDice = (): void => {
    if (!candidate) return;
    choose(candidate, false);
    announce(getUserDisplayName(candidate));
  };
  const start = (): void => {
    // A second press comes before the lesson opens.
    if (!choice || hasStarted.current) return;
    // Set before the dispatch, so that the guard above already holds while the battle is being
    // made.
    hasStarted.current = true;
    const battle = dispatch(startBattle(lesson, choice.opponent));
    onNextFrame(() => onBattleSelected(battle));
  };

  const text = (name: string): string => t(`global-user:lesson.battle.findOpponent.${name}`);
  // Disabled when the request has ended with nobody to offer; while it still runs, the button is
  // shown as loading instead.
  const dice = { isLoading, isDisabled: !isLoading && !candidate, onPress: rollDice };
  const search = { onPress: () => setIsSearching(true) };
  return (
    <>
      <BattlePageLayout
        title={text('label')}
        buttonTitle={choice && text('btnContainerLabel')}
        scene={
          <PulseWithUsers
            key={number}
            state={choice ? 'starting' : 'idle'}
            user={user}
            opponent={choice?.opponent}
          />
        }
        buttons={
          choice ? (
            <>
              {choice.isByName ? (
                <BattleButton {...search} isSecondary label={text('reByName')} />
              ) : (
                <BattleButton {...dice} isSecondary label={text('reRandom')} Icon={DiceThreeIcon} />
              )}
              <BattleButton label={t('global-user:lesson.startPage.battle.startBattle')} onPress={start} />
            </>
          ) : (
            <>
              <BattleButton {...dice} label={text('random')} Icon={DiceThreeIcon} />
              <BattleButton {...search} label={text('byName')} Icon={MagnifyingGlassIcon} />
            </>
          )
        }
      />
      {isSearching && (
        <GlobalPortal>
          <SearchUserModal
            isBattle
            fetchUserFunction={(typed) => dispatch(fetchLessonUsers(lesson._id, typed))}
            onUserChoosed={(person) => choose(person, true)}
            onClose={() => setIsSearching(false)}
          />
        </GlobalPortal>
      )}
    </>
  );
};
