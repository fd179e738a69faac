/*
 * Props of a scroll area that can be refreshed; onRefresh returns nothing, so only isRefreshing
 * tells when that is over.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface RefreshableScrollProps {
  readonly isRefreshing: boolean;
  readonly onRefresh: () => void;
  readonly color?: string;
  readonly contentContainerStyle?: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}
