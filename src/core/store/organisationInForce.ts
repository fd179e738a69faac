import type { MemberConfig } from '@/core/model/records/organisation';
import type { AppState } from './state/AppState';
import type { AppContextState } from './state/appContext';
import type { AppAction } from './types';

type RootReducer = (state: AppState | undefined, action: AppAction) => AppState;

export const applyConfig = (state: AppContextState, config: MemberConfig | undefined): AppContextState =>
  config
    ? {
        ...state,
        selectedConfigId: config._memberId,
        supportInfos: config.support,
        appsInfos: config.nativeAppsInfos,
      }
    : state;

const findConfig = ({ appContext, memberDesign }: AppState, ownerId: string): MemberConfig | undefined => {
  const isMeant = ({ _memberId }: MemberConfig): boolean => _memberId === ownerId;
  return appContext.allConfigs?.find(isMeant) ?? memberDesign.allDesigns.find(isMeant);
};

/**
 * The organisation whose contents are shown is said in one place, `_ownerMemberId`. Its name, colours, rights and terms follow,
 * however it came into force: a choice, a sign-in, a link, or what the device kept.
 */
export const followOrganisation =
  (reduce: RootReducer): RootReducer =>
  (before, action) => {
    const state = reduce(before, action);
    const { appContext, appContextNatif, memberDesign } = state;
    const isSame =
      appContext === before?.appContext &&
      appContextNatif === before.appContextNatif &&
      memberDesign === before.memberDesign;
    const ownerId = appContextNatif._ownerMemberId;
    const config = isSame || !ownerId ? undefined : findConfig(state, ownerId);
    if (!config || (appContext.selectedConfigId === ownerId && appContext.selectedDesign === config._id))
      return state;
    return { ...state, appContext: applyConfig({ ...appContext, selectedDesign: config._id }, config) };
  };
