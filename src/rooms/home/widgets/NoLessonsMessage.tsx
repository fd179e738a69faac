import { ListMessage } from '@/common/page/messages/ListMessage';
import { isCatalogModuleEnabled } from '@/core/context/configuration/memberConfig';
import { hasFetchCatalogLessons, hasFetchMainLessons } from '@/core/model/learner/loading';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import { useAppSelector } from '@/core/store/hooks';
import type { AppState } from '@/core/store/state/AppState';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { useTranslate } from '@/i18n/useTranslate';

const isKnownToHaveNoLessons = (state: AppState): boolean =>
  getAllAvailableLessons(state).isEmpty() &&
  hasFetchMainLessons(state) &&
  (hasFetchCatalogLessons(state) || !isCatalogModuleEnabled(state));

/** Whoever has been given nothing to learn yet reads so, instead of wondering whether the page is still loading. */
export const NoLessonsMessage = () => {
  const t = useTranslate();
  return useAppSelector(isKnownToHaveNoLessons) ? (
    <ListMessage Icon={TvlCapsuleIcon} title={t('global-user:search.noCapsuleNow')} />
  ) : null;
};
