import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainScreenHeader } from '@/common/page/MainScreenHeader';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import type { Refreshing } from '@/common/page/useRefreshes';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';

interface ReportPageProps {
  readonly title: string;
  readonly onSearch?: (text: string) => void;
  readonly searchPlaceholder?: string;
  readonly refreshing: Refreshing;
  /** Nothing before the first answer: what is stored shows while it is refreshed. */
  readonly children?: ReactNode;
}

/** In place of what has not come. */
export const ReportWaiting = ({ isLoading, isOffline, isRefused, retry }: Refreshing) => {
  const mainColor = useAppSelector(getMainColor);
  return isLoading ? (
    <ActivityIndicator size="large" color={mainColor} style={styles.loader} />
  ) : (
    // It failed, or told nothing of what was asked for.
    <LoadFailure isOffline={isOffline} isRefused={isRefused} onRetry={retry} />
  );
};

/** A page under the team's home. */
export const ReportPage = ({ title, onSearch, searchPlaceholder, refreshing, children }: ReportPageProps) => (
  <View style={styles.page}>
    <MainScreenHeader title={title} onSearch={onSearch} searchInputPlaceholder={searchPlaceholder} />
    {children || <ReportWaiting {...refreshing} />}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  loader: { flexGrow: 1 },
});
