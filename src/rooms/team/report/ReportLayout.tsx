import { type ReactNode, useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { DESKTOP_CONTAINER_WIDTH, desktopCard } from '@/common/page/desktopLayout';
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

const Pages = ({ parts }: { readonly parts: readonly ReportPart[] }) => {
  const { width } = useWindowDimensions();
  const [index, setIndex] = useState(0);
  const findIndex = (key: string): number => parts.findIndex((part) => part.key === key);
  return (
    <TabView
      navigationState={{ index, routes: parts.map(({ key, title }) => ({ key, title })) }}
      onIndexChange={setIndex}
      initialLayout={{ width }}
      lazy
      swipeEnabled={Platform.OS !== 'web'}
      renderTabBar={({ jumpTo }) => (
        <View style={styles.tabs}>
          <PillTabs tabs={parts} activeKey={parts[index]?.key ?? ''} onChange={jumpTo} />
        </View>
      )}
      renderScene={({ route }) => parts[findIndex(route.key)]?.render()}
    />
  );
};

/** A report: pages side by side on a phone, a summary with its details in a large window. */
export const ReportLayout = ({ summary, details, hasDetailsFirst = false }: ReportLayoutProps) => {
  const isWide = useAppSelector(isDesktop);
  if (!isWide)
    return (
      <View style={styles.column}>
        <Pages parts={hasDetailsFirst ? [...details, summary] : [summary, ...details]} />
      </View>
    );
  const [detail] = details;
  return (
    <DesktopLayout renderSidebar={summary.render}>
      {details.length === 1 && detail?.hasCards ? (
        detail.render()
      ) : (
        <View style={[desktopCard, styles.card]}>
          {details.length > 1 ? <Pages parts={details} /> : detail?.render()}
        </View>
      )}
    </DesktopLayout>
  );
};

const styles = StyleSheet.create({
  column: { flex: 1, width: '100%', maxWidth: DESKTOP_CONTAINER_WIDTH, alignSelf: 'center' },
  tabs: { paddingVertical: 12, paddingHorizontal: 16, backgroundColor: 'white' },
  card: { flexShrink: 1, minHeight: 400, overflow: 'hidden' },
});
