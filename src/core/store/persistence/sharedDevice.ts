import { getSession } from '@/core/session/session';
import { CHANGE_IS_SHARED_DEVICE } from '@/core/store/actions/appActionTypes';
import type { AppStore } from '@/core/store/store';
import { notePresence } from '@/platform/lastPresence/lastPresence';
import { hearOtherTabs, tellOtherTabs } from '@/platform/tabs/tabs';

const NOW = 10_000;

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
    // What that page has noted of the user may come later than its message. A page that slept hears of it hours later.
    const session = getSession();
    if (session && Date.now() - (message.saidAt ?? 0) < NOW) notePresence(session.startedAt);
    dispatch({ type: CHANGE_IS_SHARED_DEVICE, isSharedDevice: known });
  });
  subscribe(() => {
    if (read() === known) return;
    known = read();
    tellOtherTabs({ about: 'device', isShared: known, saidAt: Date.now() });
  });
};
