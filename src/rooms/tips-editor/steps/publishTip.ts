import { lastValueFrom } from 'rxjs';
import { closeTipsEdition } from '@/common/navigation/navigationThunks';
import {
  canUserPostParticularTipsInMasterFeed,
  getFeedUserGroupsWhereUserCanPostParticularTips,
  tipsRequireValidation,
} from '@/core/context/configuration/socialLearning';
import { finishEditing, setOpenTip } from '@/core/learner-api/tips-writing/editTipActions';
import { isMilestoneTips } from '@/core/model/tip/getters';
import { whenJournaled } from '@/core/store/persistence/journal';
import type { AppState } from '@/core/store/state/AppState';
import type { EditableTip } from '@/core/store/state/tips';
import type { Thunk } from '@/core/store/types';
import { syncTempData } from '@/core/synchronisation/synchronisation';
import { defaultInfoToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { translate } from '@/i18n/translator';
import { getTargetGroupIds } from '../preview/targetGroups';

const describePublication = (state: AppState, tip: EditableTip): string => {
  const { tipsType = 'tips', _accessingUserGroupIds = [] } = tip;
  const say = (key: string, values?: Readonly<Record<string, string>>): string =>
    translate(`global-user:tipsEdit.toast.${key}`, values);
  if (isMilestoneTips(tip)) return say('publishToMilestone');
  if (tipsRequireValidation(state, tipsType)) return say('publishedSubmitted');
  const communities = getFeedUserGroupsWhereUserCanPostParticularTips(state, tipsType);
  const titles = _accessingUserGroupIds.flatMap((id) => communities.get(id)?.title ?? []);
  const [userGroup = ''] = titles;
  if (titles.length > 1) return say('publishedMultipleCommunities', { userGroups: titles.join(', ') });
  return titles.length ? say('publishedOneCommunity', { userGroup }) : say('publishedNoCommunity');
};

/** Whoever has published wants a word soon. */
const PATIENCE = 5000;

const pause = (duration: number): Promise<void> => new Promise((done) => setTimeout(done, duration));

/** Has the tip reached the service? A pass that was under way already may have begun without it. */
const sendNow =
  (tipCid: string): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isWaiting = (): boolean => getState().memberTips.tempTips.has(tipCid);
    for (let pass = 0; pass < 2 && isWaiting(); pass += 1)
      await lastValueFrom(dispatch(syncTempData()), { defaultValue: undefined });
    return !isWaiting();
  };

/** Tips that are being published: a second press in the same moment changes nothing. */
const underWay = new Set<string>();

/** The tip goes out as soon as there is a line and its files have arrived. */
export const finishAndPublish =
  (tip: EditableTip): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (underWay.has(tip.cid)) return;
    underWay.add(tip.cid);
    const state = getState();
    const tipsType = tip.tipsType ?? 'tips';
    // The communities that the page shows, also when the author left them as they were.
    const _accessingUserGroupIds = getTargetGroupIds(
      tip,
      getFeedUserGroupsWhereUserCanPostParticularTips(state, tipsType),
      isMilestoneTips(tip) || canUserPostParticularTipsInMasterFeed(state, tipsType),
    );
    dispatch(finishEditing(tip.cid, '_canBePublished', { _accessingUserGroupIds }));
    const text = describePublication(state, { ...tip, _accessingUserGroupIds });
    await whenJournaled();
    underWay.delete(tip.cid);
    dispatch(setOpenTip(null));
    dispatch(closeTipsEdition());
    const hasLeft = await Promise.race([dispatch(sendNow(tip.cid)), pause(PATIENCE).then(() => false)]);
    if (hasLeft) defaultSuccessToast({ text });
    else defaultInfoToast({ text: translate('global-user:shareContent.sharingInProgress') });
  };
