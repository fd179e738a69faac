import type { Id } from '@/core/model/records/common';
import type { TipType } from '@/core/model/records/tips';
import { getCurrentEditedTip } from '@/core/model/tip/editTips';
import { getTipVideoMetaData } from '@/core/model/tip/getters';
import { createNewTip, type NewTipOptions } from '@/core/model/tip/newTip';
import { CREATE_TIP_LOCAL } from '@/core/store/actions/generalActionTypes';
import type { EditableTip } from '@/core/store/state/tips';
import type { Thunk } from '@/core/store/types';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { drawerNavigate, goBackTo, navigate, navigationRef, pushPage } from './navigationService';
import { getLastIndexOfRoute, getStateUntilRoute, type NavigationStateLike } from './navigationState';
import {
  DRAWER_ROUTES,
  TIPS_EDITION_STACK_ROUTES as EDITION,
  MAIN_STACK_ROUTES as MAIN,
  type RouteName,
  TIPS_EDIT_TABS_ROUTES as STEPS,
} from './routes';

interface EditTipsOptions extends Pick<NewTipOptions, 'notion' | 'context'> {
  /** Absent: a new tip. */
  readonly tipsCid?: string;
  readonly tipsType?: TipType;
  readonly sourceUserGroupId?: Id;
}

/** Its page in the editor, by what it is and has. */
export const getEditionRoute = (tip: EditableTip): RouteName => {
  if (tip.tipsType === 'information') return EDITION.EditTipsInformation;
  if (tip.tipsType === 'question') return EDITION.EditTipsQuestion;
  // A browser begins with a file, and offers to cut it.
  if (isBrowserBuild) return EDITION.AddVideoTimelineWeb;
  return getTipVideoMetaData(tip)?.timeline?.length ? EDITION.EditTipsVideo : EDITION.AddVideoTimeline;
};

/** Opens a tip of the user's own in the editor, at its first step. */
export const goToEditTips =
  ({ tipsCid, tipsType, sourceUserGroupId, notion, context }: EditTipsOptions): Thunk =>
  (dispatch, getState) => {
    let tip = getCurrentEditedTip(getState(), tipsCid);
    if (!tip) {
      const _accessingUserGroupIds = sourceUserGroupId ? [sourceUserGroupId] : [];
      tip = createNewTip({ tipsType, _accessingUserGroupIds, notion, context });
      dispatch({ type: CREATE_TIP_LOCAL, tip });
    }
    const params = { tipsCid: tip.cid, tipsType: tip.tipsType ?? tipsType };
    const screen = getEditionRoute(tip);
    navigate(MAIN.TipsEdit, {
      ...params,
      screen,
      // Recording is one page; everything else goes step by step.
      ...(screen === EDITION.AddVideoTimeline ? {} : { params: { ...params, screen: STEPS.Step1, params } }),
    });
  };

/** Back from one of the film's editors to the film. */
export const goToEditTipsHome =
  (tipsCid: string, markerPosition?: number): Thunk =>
  () =>
    navigate(MAIN.TipsEdit, {
      tipsCid,
      screen: EDITION.EditTipsVideo,
      params: { screen: STEPS.Step1, params: { markerPosition } },
      // The editor from which it comes is left.
      pop: true,
    });

export const pushEditTipsAddTimelinePage =
  (markerPosition?: number): Thunk =>
  () =>
    pushPage(EDITION.AddVideoTimeline, { markerPosition });
export const pushEditVideoTimelinePage =
  (timelinePartId: string, markerPosition?: number): Thunk =>
  () =>
    pushPage(EDITION.EditVideoTimeline, { timelinePartId, markerPosition });
/** Stands in the address of a text that isn't there yet. */
const NEW = 'new';

export const pushEditTipsOverlayPage =
  (overlayId = NEW, markerPosition?: number): Thunk =>
  () =>
    navigate(EDITION.EditVideoOverlay, { overlayId, markerPosition });
export const pushEditTipsInsertPage =
  (insertId = NEW, markerPosition?: number): Thunk =>
  () =>
    navigate(EDITION.EditVideoInsert, { insertId, markerPosition });

/** Back to the page from which the editor was opened. */
export const closeTipsEdition = (): Thunk => () => {
  if (!navigationRef.isReady()) return;
  const routes = getStateUntilRoute(
    navigationRef.getRootState() as NavigationStateLike,
    MAIN.TipsEdit,
  )?.routes;
  // It is closed already.
  if (!routes) return;
  const previous = routes[getLastIndexOfRoute(routes, MAIN.TipsEdit) - 1];
  if (previous) goBackTo(previous);
  // The page was opened by its address.
  else drawerNavigate(DRAWER_ROUTES.TipsEditList);
};
