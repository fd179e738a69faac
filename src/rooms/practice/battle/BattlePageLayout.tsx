/*
 * Lays out a battle page as one scrolling column: title, scene, an optional second title, and the
 * buttons. The screen size decides the heading level, the spacing and whether the buttons stand
 * side by side.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Heading } from '@/design-system/typography/Heading';

interface BattlePageLayoutProps {
  readonly title: string;
  /** Stands over the buttons. */
  readonly buttonTitle?: string;
  readonly scene: ReactNode;
  /**
   * Placed straight into the row or column, so several buttons in a fragment each become a flex
   * child and get the gap between them.
   */
  readonly buttons: ReactNode;
}

/** What a battle is about or how it went, its players, and what can be done. */
export const BattlePageLayout = ({ title, buttonTitle, scene, buttons }: BattlePageLayoutProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.content, isLarge && styles.largeContent]}>
      <Heading namespace="Vedo" level={isLarge ? 3 : 5} aria-live="polite" style={styles.centred}>
        {title}
      </Heading>
      {scene}
      {buttonTitle && (
        <Heading namespace="Vedo" level={4} style={styles.centred}>
          {buttonTitle}
        </Heading>
      )}
      <View style={isLarge ? styles.row : styles.column}>{buttons}</View>
    </ScrollView>
  );
};

/**
 * `largeContent` follows `content` in the style list, so its padding and gap of 24 replace the 16.
 * flexGrow lets short content fill the page while long content still scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, gap: 16, padding: 16 },
  largeContent: { padding: 24, gap: 24, width: '100%', maxWidth: 960, alignSelf: 'center' },
  centred: { textAlign: 'center' },
  column: { gap: 8 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
});
