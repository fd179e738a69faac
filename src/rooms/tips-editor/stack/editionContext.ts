import { createContext, use } from 'react';
import type { TipType } from '@/core/model/records/tips';
import { getCurrentEditedTip } from '@/core/model/tip/editTips';
import { useAppSelector } from '@/core/store/hooks';
import type { EditableTip } from '@/core/store/state/tips';

interface TipsEditionRoute {
  readonly tipsCid?: string;
  readonly tipsType?: TipType;
}

/** The params of the open editor, for all its screens. */
export const TipsEditionRouteContext = createContext<TipsEditionRoute>({});

export const useTipsEditionScreenProps = (): TipsEditionRoute => use(TipsEditionRouteContext);

/** Given while the editor shows what its author had changed before they were interrupted. */
export const DropFoundChangesContext = createContext<(() => void) | undefined>(undefined);

/** The tip that is being edited. Screens are drawn only while there is one. */
export const useEditedTip = (): EditableTip => {
  const { tipsCid = '' } = useTipsEditionScreenProps();
  return useAppSelector((state) => getCurrentEditedTip(state, tipsCid)) ?? { cid: tipsCid };
};
