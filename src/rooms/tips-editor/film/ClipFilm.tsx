/*
 * Plays a single file in a film view without controls, starting on its own.
 */
import { FilmView } from '@/common/content/media/FilmView';
import { getWholeFile } from '@/common/content/media/mediaParts';
import { useFilm } from '@/common/content/media/useFilm';
import { useTranslate } from '@/i18n/useTranslate';

/** A clip that was just filmed. It plays at once. */
export const ClipFilm = ({ address }: { readonly address: string }) => {
  const t = useTranslate();
  // The parts depend on the film's length, so they are given as a function that receives the
  // duration.
  const film = useFilm({ autoplay: true, getParts: (duration) => getWholeFile(address, duration) });
  return <FilmView film={film} title={t('global-user:tipsEdit.videoActionBar.video')} hasControls={false} />;
};
