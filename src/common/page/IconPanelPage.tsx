/*
 * Puts a header over a scrolling page that begins with an icon panel in the organisation's
 * colours. The header stands outside the desktop layout and so keeps the full width, while the
 * content below is centred there. The panel lies within the scroll view and moves away with the
 * content.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardScrollView } from '@/common/page/KeyboardScrollView';
import { isDesktop, isLargeScreen } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { DesktopLayout } from './DesktopLayout';
import { desktopCard } from './desktopLayout';
import { IconPanel } from './IconPanel';
import { PageHeader } from './PageHeader';

interface IconPanelPageProps {
  readonly title?: string;
  readonly Icon: IconComponent;
  readonly children?: ReactNode;
  /**
   * Only stops the scrolling; the content still sits in the same scroll view.
   */
  readonly disableScroll?: boolean;
  readonly showMenuButton?: boolean;
}

/** A simple page under a panel with its icon. */
export const IconPanelPage = ({
  title,
  Icon,
  children,
  disableScroll = false,
  showMenuButton = true,
}: IconPanelPageProps) => {
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // Two sizes are asked for separately: a large screen enlarges the icon and its panel, whereas
  // only a desktop turns the content into a card.
  const isLarge = useAppSelector(isLargeScreen);
  const isCard = useAppSelector(isDesktop);
  // A drag closes the keyboard, and a tap on a control works while it is open.
  return (
    <View style={styles.page}>
      <PageHeader title={title} showMenuButton={showMenuButton} />
      <DesktopLayout>
        <KeyboardScrollView
          scrollEnabled={!disableScroll}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={[styles.content, isCard && desktopCard, isCard && styles.card]}
        >
          <IconPanel
            Icon={Icon}
            iconSize={isLarge ? 90 : 65}
            height={isLarge ? 180 : 120}
            panelColor={mainColor}
            iconColor={mainColorText}
            style={isCard && styles.cardPanel}
          />
          {children}
        </KeyboardScrollView>
      </DesktopLayout>
    </View>
  );
};

/**
 * `card` follows `desktopCard` in the list, so its bottom padding wins. The panel rounds its own
 * upper corners, because its colour would otherwise fill the corners of the card.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, alignItems: 'center', backgroundColor: 'white' },
  card: { paddingBottom: 24 },
  cardPanel: { borderTopLeftRadius: Look.corner.card, borderTopRightRadius: Look.corner.card },
});
