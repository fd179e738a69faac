import { CHANGE_IS_SHARED_DEVICE } from '@/core/store/actions/appActionTypes';
import type { AppStore } from '@/core/store/store';
import { hearOtherTabs, tellOtherTabs } from '@/platform/tabs/tabs';

/**
 * The pages of one browser stand on one device: whether others use it is said in one of them, and counts in all. Whatever
 * another one saves would else take it back.
 */
export const shareDeviceChoice = ({
  dispatch,
  getState,
  subscribe,
}: Pick<AppStore, 'dispatch' | 'getState' | 'subscribe'>): void => {
  const read = (): boolean | null => getState().appContextNatif.isSharedDevice;
  let known = read();
  hearOtherTabs((message) => {
    if (message.about !== 'device') return;
    known = message.isShared;
    dispatch({ type: CHANGE_IS_SHARED_DEVICE, isSharedDevice: known });
  });
  subscribe(() => {
    if (read() === known) return;
    known = read();
    tellOtherTabs({ about: 'device', isShared: known });
  });
};
