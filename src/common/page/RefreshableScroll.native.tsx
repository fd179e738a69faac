import { RefreshControl, ScrollView } from 'react-native';
import type { RefreshableScrollProps } from './refreshableScrollTypes';

/** A page that is refreshed by pulling it down. */
export const RefreshableScroll = ({
  isRefreshing,
  onRefresh,
  color,
  ...scrollProps
}: RefreshableScrollProps) => (
  <ScrollView
    {...scrollProps}
    refreshControl={
      <RefreshControl
        refreshing={isRefreshing}
        colors={color ? [color] : undefined}
        tintColor={color}
        onRefresh={onRefresh}
      />
    }
  />
);
