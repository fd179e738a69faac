import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { closeTipsEdition } from '@/common/navigation/navigationThunks';
import { getTipAssets } from '@/core/model/tip/timeline';
import { useAppDispatch } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { useEditedTip } from '../stack/editionContext';
import { fetchMissingFilms } from './fetchMissingFilms';
import { ProcessingOverlay } from './ProcessingOverlay';

/** Films that are here already are found within this time: nothing is worth a look meanwhile. */
const PATIENCE = 300;

interface FilmPreparationProps {
  /** Another device has not sent one of the films yet. */
  readonly isFileElsewhere: boolean;
  readonly children: ReactNode;
}

/** The films of a tip that was made on another device come first: they are cut without a line. */
export const FilmPreparation = ({ isFileElsewhere, children }: FilmPreparationProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const tip = useEditedTip();
  const hasFilms = tip.tipsType === 'tips' && getTipAssets(tip).length > 0;
  const [progress, setProgress] = useState(hasFilms ? 0 : 100);

  const [isSlow, setIsSlow] = useState(false);

  // The editor stays once it is there, also when a film arrives later.
  const advance = (next: number): void => setProgress((before) => Math.max(before, next));
  const start = useEffectEvent(() => dispatch(fetchMissingFilms(tip)).subscribe(advance));
  // biome-ignore lint/correctness/useExhaustiveDependencies: what another device has sent meanwhile is fetched then.
  useEffect(() => {
    const work = start();
    return () => work.unsubscribe();
  }, [isFileElsewhere]);

  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  if (progress >= 100) return children;
  if (!isSlow) return null;
  return (
    <ProcessingOverlay
      text={t('global-user:tipsEdit.loadTips')}
      progress={progress}
      onClose={() => dispatch(closeTipsEdition())}
    />
  );
};
