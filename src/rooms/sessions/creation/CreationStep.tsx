/*
 * Lays out one step of the creation as a scrolling column with a title, a description and the
 * step's own fields, above a footer that stays in place while the column scrolls.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardScrollView } from '@/common/page/KeyboardScrollView';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Body } from '@/design-system/typography/Body';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';
import { SessionFooterContainer } from '../screen/SessionFooter';

interface CreationStepProps {
  /** Where its title and description are. */
  readonly texts: string;
  /**
   * Rendered in the footer outside the scroll view, so they stay in reach however long the step
   * is.
   */
  readonly buttons: ReactNode;
  readonly children: ReactNode;
}

/** One step towards a new session, with the way on at its foot. */
export const CreationStep = ({ texts, buttons, children }: CreationStepProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  // With taps handled, a button or field in the column reacts at the first touch even while the
  // keyboard is open, instead of that touch only closing it.
  return (
    <View style={styles.fill}>
      <KeyboardScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, isLarge && styles.largeContent]}
      >
        <Heading namespace="Vedo" level={isLarge ? 2 : 4}>
          {t(`${texts}.title`)}
        </Heading>
        <Body type={isLarge ? 'regular-1' : 'regular-2'}>{t(`${texts}.description`)}</Body>
        {children}
      </KeyboardScrollView>
      <SessionFooterContainer>{buttons}</SessionFooterContainer>
    </View>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { width: '100%', maxWidth: 612, alignSelf: 'center', gap: 12, padding: 16 },
  largeContent: { paddingVertical: 40 },
});
