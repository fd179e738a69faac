/*
 * Lays out a page of logo, title, optional intro and the caller's content in one scrolling column.
 * Whether the screen is large decides nearly all of the look: the large styles stand later in each
 * style list and so override those for the phone. The main colour, thinned to a tenth, then tints
 * the ground behind the white card.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CompanyLogo } from '@/common/page/CompanyLogo';
import { KeyboardScrollView } from '@/common/page/KeyboardScrollView';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { alpha } from '@/design-system/design/colorRules';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';

interface GatePageProps {
  readonly title: string;
  /** Says under the title what this is about. */
  readonly intro?: string;
  readonly children: ReactNode;
}

/** What stands before the app: the whole window on a phone, a card in the middle of a large one. */
export const GatePage = ({ title, intro, children }: GatePageProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  // With "handled", a tap on a button works at once while the keyboard is open; otherwise the
  // first tap would only close the keyboard.
  return (
    <KeyboardScrollView
      keyboardShouldPersistTaps="handled"
      style={[styles.page, isLarge && { backgroundColor: alpha(mainColor, 0.1) }]}
      contentContainerStyle={[styles.content, isLarge && styles.largeContent]}
    >
      <CompanyLogo style={[styles.logo, isLarge && styles.largeLogo]} />
      <View style={[styles.column, isLarge && styles.card]}>
        <Body role="heading" aria-level={1} type="bold-1" style={[styles.title, isLarge && styles.centred]}>
          {title}
        </Body>
        {intro ? (
          <Body
            type="regular-1"
            color={Tokens.color.text.neutral.secondary}
            style={isLarge && styles.largeIntro}
          >
            {intro}
          </Body>
        ) : null}
        {children}
      </View>
    </KeyboardScrollView>
  );
};

/**
 * `flexGrow` makes the content at least as high as the window, which gives the card room to be
 * centred, yet lets longer content scroll. The large logo is positioned absolutely, so it does not
 * push the card out of the middle. Padding and border count within the width: a card of 600 leaves
 * 600 - 2 * (40 + 1) = 518 for its content.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    gap: Tokens.spacing.xl,
    paddingHorizontal: 20,
    paddingVertical: 32,
  },
  largeContent: { justifyContent: 'center', paddingVertical: 75 },
  logo: { width: 56, height: 56, alignSelf: 'flex-start' },
  largeLogo: { position: 'absolute', top: 24, left: 24, width: 80, height: 80 },
  column: { width: '100%', maxWidth: 600, gap: Tokens.spacing.lg },
  card: {
    padding: 40,
    borderWidth: 1,
    borderColor: Tokens.color.border.neutral.tertiary,
    borderRadius: Tokens.radius.lg,
    backgroundColor: 'white',
  },
  title: Look.type.headline,
  centred: { textAlign: 'center' },
  largeIntro: { maxWidth: 400, alignSelf: 'center', textAlign: 'center' },
});
