import { ListMessage } from '@/common/page/messages/ListMessage';
import { LostLessons } from '@/common/page/messages/LostLessons';
import { isCatalogModuleEnabled } from '@/core/context/configuration/memberConfig';
import {
  areLessonsAwaited,
  areLessonsLost,
  hasFetchCatalogLessons,
  hasFetchMainLessons,
} from '@/core/model/learner/loading';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import { useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { useTranslate } from '@/i18n/useTranslate';

/** Undefined while there are lessons, or may still be. */
const whyNoLessons = (state: AppState): 'none' | 'failed' | undefined => {
  if (areLessonsLost(state)) return 'failed';
  if (areLessonsAwaited(state) || !getAllAvailableLessons(state).isEmpty()) return undefined;
  const hasAsked =
    hasFetchMainLessons(state) && (hasFetchCatalogLessons(state) || !isCatalogModuleEnabled(state));
  return hasAsked ? 'none' : undefined;
};

/** Whoever has been given nothing to learn yet reads so, instead of wondering whether the page is still loading. */
export const NoLessonsMessage = () => {
  const t = useTranslate();
  const reason = useAppSelector(whyNoLessons);
  if (reason === 'failed') return <LostLessons />;
  return reason ? <ListMessage Icon={TvlCapsuleIcon} title={t('global-user:search.noCapsuleNow')} /> : null;
};
