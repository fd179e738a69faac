import { createContext, type ReactNode, useContext } from 'react';
import type { Refreshing } from '@/common/page/useRefreshes';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { LoadFailure } from './LoadFailure';

/** How a page fares with fetching what the lists in its tabs show. */
export const PageRefreshing = createContext<Refreshing | undefined>(undefined);

interface EmptyListProps {
  /** Of a list that is fetched by itself; others go by their page's. */
  readonly refreshing?: Refreshing;
  readonly children: ReactNode;
}

/** In place of a list without rows. That there are none is said once the service has said so. */
export const EmptyList = ({ refreshing: own, children }: EmptyListProps) => {
  const mainColor = useAppSelector(getMainColor);
  const ofPage = useContext(PageRefreshing);
  const refreshing = own ?? ofPage;
  if (refreshing?.isLoading)
    return <ActivityIndicator size="large" color={mainColor} style={{ flexGrow: 1 }} />;
  if (refreshing?.hasFailed)
    return (
      <LoadFailure
        isOffline={refreshing.isOffline}
        isRefused={refreshing.isRefused}
        onRetry={refreshing.retry}
      />
    );
  return children;
};
