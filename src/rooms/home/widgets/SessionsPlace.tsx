/*
 * Shows grey rows until the first answer about sessions is in, then hands over to the sessions
 * themselves. The phase moves from before to kept to over and never back, so later requests bring
 * no grey rows.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { GreyRows } from '@/common/page/GreyRows';
import { useAppSelector } from '@/core/store/hooks';
import { areSessionsAwaited, isKnownToHaveNoSessions } from './firstLoad';
import { hasHomeSessions } from './homeSessions';
import { KeptPlace } from './KeptPlace';
import { SessionWidgets } from './SessionWidgets';

interface SessionsPlaceProps {
  readonly margin: number;
  /** To what follows. */
  readonly gap: number;
}

/** The first answer has a place to come to. Later ones change only what is there: nothing opens and closes again. */
export const SessionsPlace = ({ margin, gap }: SessionsPlaceProps) => {
  const isAwaited = useAppSelector(areSessionsAwaited);
  const hasSessions = useAppSelector(hasHomeSessions);
  const hasNone = useAppSelector(isKnownToHaveNoSessions);
  const [phase, setPhase] = useState<'before' | 'kept' | 'over'>(hasNone ? 'over' : 'before');
  // Setting state while rendering makes React render again before it shows anything, so the
  // widgets do not flash up first.
  if (phase === 'before' && isAwaited) setPhase('kept');
  // Sessions take the place at once; without any, onClosed ends the phase.
  if (phase === 'kept' && !isAwaited && hasSessions) setPhase('over');
  if (phase !== 'kept') return <SessionWidgets />;
  return (
    <KeptPlace isAwaited={isAwaited} gap={gap} onClosed={() => setPhase('over')}>
      <View style={{ paddingHorizontal: margin }}>
        <GreyRows count={2} />
      </View>
    </KeptPlace>
  );
};
