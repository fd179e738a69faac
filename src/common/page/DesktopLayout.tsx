import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { getColorScale } from '@/design-system/design/colorRules';
import {
  DESKTOP_CONTAINER_PADDING,
  DESKTOP_CONTAINER_WIDTH,
  DESKTOP_SIDEBAR_PADDING,
  DESKTOP_SIDEBAR_TOTAL_WIDTH,
} from './desktopLayout';

interface DesktopLayoutProps {
  readonly children: ReactNode;
  readonly renderSidebar?: ReactNode | (() => ReactNode);
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly contentContainerStyle?: StyleProp<ViewStyle>;
  readonly isDesktopScreen?: boolean;
}

/** Names and filters must stay readable beside the content, which is what gives way. */
const SIDEBAR_MIN_WIDTH = 340;

/**
 * Centres a page, with its sidebar if it has one, in a large browser window. Smaller windows show the page alone. It stays
 * the same page when the window turns, with what was typed there.
 */
export const DesktopLayout = ({
  children,
  renderSidebar,
  containerStyle,
  contentContainerStyle,
  isDesktopScreen = false,
}: DesktopLayoutProps) => {
  const isWide = useAppSelector(isDesktop) || isDesktopScreen;
  const mainColor = useAppSelector(getMainColor);
  const marginHorizontal = renderSidebar
    ? DESKTOP_CONTAINER_PADDING - DESKTOP_SIDEBAR_PADDING
    : DESKTOP_CONTAINER_PADDING;
  const pageStyle = [styles.page, { backgroundColor: getColorScale(mainColor, 3) }, containerStyle];
  return (
    <View style={isWide ? pageStyle : styles.alone}>
      {isWide && renderSidebar && (
        <ScrollView style={styles.sidebar} contentContainerStyle={styles.sidebarContent}>
          {typeof renderSidebar === 'function' ? renderSidebar() : renderSidebar}
        </ScrollView>
      )}
      <View style={isWide ? [styles.content, { marginHorizontal }, contentContainerStyle] : styles.alone}>
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  alone: { flex: 1 },
  page: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  sidebar: {
    height: '100%',
    minWidth: SIDEBAR_MIN_WIDTH,
    maxWidth: DESKTOP_SIDEBAR_TOTAL_WIDTH,
    paddingLeft: DESKTOP_CONTAINER_PADDING - 2 * DESKTOP_SIDEBAR_PADDING,
  },
  sidebarContent: { paddingHorizontal: DESKTOP_SIDEBAR_PADDING, paddingVertical: DESKTOP_CONTAINER_PADDING },
  content: { flexGrow: 1, flexShrink: 1, height: '100%', maxWidth: DESKTOP_CONTAINER_WIDTH },
});
