import { type ReactNode, useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { DESKTOP_CONTAINER_WIDTH, desktopListCard } from '@/common/page/desktopLayout';
import { PillTabs } from '@/common/page/tabs/PillTabs';
import { isDesktop } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';

interface ReportPart {
  readonly key: string;
  readonly title: string;
  readonly render: () => ReactNode;
  /** It brings cards of its own, which need none around them. */
  readonly hasCards?: boolean;
}

interface ReportLayoutProps {
  /** Stands beside the others where there is room. */
  readonly summary: ReportPart;
  readonly details: readonly ReportPart[];
  /** Where it is a page of its own: the summary comes last. */
  readonly hasDetailsFirst?: boolean;
}

/** A report: pages side by side on a phone, a summary with its details in a large window. */
export const ReportLayout = ({ summary, details, hasDetailsFirst = false }: ReportLayoutProps) => {
  const isWide = useAppSelector(isDesktop);
  const { width } = useWindowDimensions();
  const [openKey, setOpenKey] = useState<string>();
  const pages = hasDetailsFirst ? [...details, summary] : [summary, ...details];
  const parts = isWide ? details : pages;
  // The summary, which leaves the pages when the window turns, is open again when it turns back.
  const index = Math.max(
    0,
    parts.findIndex(({ key }) => key === openKey),
  );
  const getFrame = () => {
    if (!isWide) return styles.column;
    return details.some(({ hasCards }) => hasCards) ? styles.page : desktopListCard;
  };
  return (
    <DesktopLayout renderSidebar={summary.render}>
      <View style={getFrame()}>
        <TabView
          navigationState={{ index, routes: parts.map(({ key, title }) => ({ key, title })) }}
          onIndexChange={(next) => setOpenKey(parts[next]?.key)}
          initialLayout={{ width }}
          lazy
          swipeEnabled={Platform.OS !== 'web'}
          renderTabBar={({ jumpTo }) =>
            parts.length > 1 && (
              <View style={styles.tabs}>
                <PillTabs tabs={parts} activeKey={parts[index]?.key ?? ''} onChange={jumpTo} />
              </View>
            )
          }
          renderScene={({ route }) => parts.find(({ key }) => key === route.key)?.render()}
        />
      </View>
    </DesktopLayout>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { flex: 1, width: '100%', maxWidth: DESKTOP_CONTAINER_WIDTH, alignSelf: 'center' },
  tabs: { paddingVertical: 12, paddingHorizontal: 16, backgroundColor: 'white' },
});
