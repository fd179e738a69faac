import { ListMessage } from '@/common/page/messages/ListMessage';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { isCatalogModuleEnabled } from '@/core/context/configuration/memberConfig';
import { fetchAll } from '@/core/learner-api/fetchAll';
import { hasFetchCatalogLessons, hasFetchMainLessons } from '@/core/model/learner/loading';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { areLessonsAwaited } from './firstLoad';

/** Undefined while there are lessons, or may still be. */
const whyNoLessons = (state: AppState): 'none' | 'failed' | undefined => {
  if (areLessonsAwaited(state) || !getAllAvailableLessons(state).isEmpty()) return undefined;
  if (state.loadingStatus.lessons === 'loading-error') return 'failed';
  const hasAsked =
    hasFetchMainLessons(state) && (hasFetchCatalogLessons(state) || !isCatalogModuleEnabled(state));
  return hasAsked ? 'none' : undefined;
};

/** Whoever has been given nothing to learn yet reads so, instead of wondering whether the page is still loading. */
export const NoLessonsMessage = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const reason = useAppSelector(whyNoLessons);
  if (reason === 'failed')
    return <LoadFailure onRetry={() => dispatch(fetchAll()).subscribe({ error: () => {} })} />;
  return reason ? <ListMessage Icon={TvlCapsuleIcon} title={t('global-user:search.noCapsuleNow')} /> : null;
};
