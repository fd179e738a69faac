import { hasLineTo } from '@/platform/network/line';
import { getApiUrl } from './apiClient';

/** Tells a lost line from a file or page that can't be had. Before anything was asked of the service there is no telling. */
export const hasLine = async (): Promise<boolean> => {
  const address = getApiUrl();
  return address === undefined || hasLineTo(address);
};
