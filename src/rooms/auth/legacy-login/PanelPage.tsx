/*
 * Draws one full-size page of the sign-in on a given colour: logo or name, form, footer and a way
 * back. An ink is derived from the colour and goes to the header and the footer as a prop, and to
 * whatever the children hold through InkContext. Several such pages can be mounted over one
 * another, and isInFront tells which one may be used. The keyboard changes the layout too: while
 * it is shown, the parts around the form shrink or go away.
 */
import { type ReactNode, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type ViewInstance } from 'react-native';
import { goToCgus } from '@/common/navigation/navigationThunks';
import { getAppParamsAppVersion, getLoginConfig } from '@/core/context/appParamsSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useInert } from '@/design-system/accessibility/useInert';
import { useKeyboardStatus } from '@/design-system/hooks/useKeyboardStatus';
import { useFieldInSight } from '@/design-system/modals/useFieldInSight';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { BackButton } from '@/rooms/auth/login/frame/BackButton';
import { BrandHeader } from '@/rooms/auth/login/frame/BrandHeader';
import { LoginLogo, type Logo } from '@/rooms/auth/login/frame/LoginLogo';
import { getInk, InkContext } from './ink';

interface PanelPageProps {
  readonly color: string;
  /** False while another panel lies over it. */
  readonly isInFront: boolean;
  readonly logo?: Logo;
  readonly isLogoSmall?: boolean;
  /** The organisation's name stands where there is no logo, unless it stands beside the panels. */
  readonly hasName?: boolean;
  /**
   * Its presence alone decides whether there is a back button.
   */
  readonly onBack?: () => void;
  /** Behind what is written. */
  readonly backdrop?: ReactNode;
  readonly children: ReactNode;
}

const PanelFooter = ({ ink }: { readonly ink: string }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const appVersion = useAppSelector(getAppParamsAppVersion);
  // The link to the terms depends on the config, while the version stands there either way; an
  // unknown version leaves just "V.".
  const hasTerms = useAppSelector(getLoginConfig)?.cguOnLoginPage;
  return (
    <View style={styles.footer}>
      {hasTerms ? (
        <Pressable role="link" onPress={() => dispatch(goToCgus())} style={styles.terms}>
          <Body type="regular-3" style={[styles.termsText, { color: ink }]}>
            {t('global-user:cguLink')}
          </Body>
        </Pressable>
      ) : null}
      <Body type="regular-3" style={{ color: ink }}>{`V.${appVersion ?? ''}`}</Body>
    </View>
  );
};

/** One step of the sign-in, on a colour of its own. */
export const PanelPage = ({
  color,
  isInFront,
  logo,
  isLogoSmall = false,
  hasName = true,
  onBack,
  backdrop,
  children,
}: PanelPageProps) => {
  const page = useRef<ViewInstance>(null);
  // While this is true the logo is small, the name and the footer are gone and the content starts
  // at the top, which leaves the room to the form.
  const isKeyboardShown = useKeyboardStatus();
  const ink = getInk(color);
  // A covered page stays mounted, so its fields and buttons have to be shut off, or the focus
  // could move to something that can't be seen. aria-hidden below does the same for screen
  // readers.
  useInert(page, !isInFront);
  // The backdrop is drawn before the scroll view and so lies beneath it; the back button comes
  // last and stays on top while the content scrolls. Taps are persisted as "handled", so a button
  // works at the first press even with the keyboard open, where otherwise that press would only
  // close it.
  return (
    <InkContext value={ink}>
      <View ref={page} aria-hidden={!isInFront} style={[styles.page, { backgroundColor: color }]}>
        {backdrop}
        <ScrollView
          {...useFieldInSight()}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, isKeyboardShown && styles.atTop]}
        >
          {logo ? (
            <LoginLogo logo={logo} smallSize={isLogoSmall || isKeyboardShown} />
          ) : (
            hasName && !isKeyboardShown && <BrandHeader color={ink} />
          )}
          <View style={styles.form}>{children}</View>
        </ScrollView>
        {!isKeyboardShown && <PanelFooter ink={ink} />}
        {onBack ? (
          <BackButton
            onPress={onBack}
            color="rgba(255, 255, 255, 0.75)"
            arrowColor={Look.color.hint}
            arrowSize={14}
            style={styles.back}
          />
        ) : null}
      </View>
    </InkContext>
  );
};

/**
 * Each page fills the box around it, which is what lets them cover one another. flexGrow stretches
 * the content to at least the height of the page, so a short form can be centred while a long one
 * still scrolls. atTop comes after content in the style array and so overrides the centring.
 */
const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: 24,
    paddingTop: 56,
    paddingBottom: 24,
  },
  atTop: { justifyContent: 'flex-start' },
  form: { width: '100%', maxWidth: 400, alignSelf: 'center', gap: Tokens.spacing.xl },
  footer: { alignItems: 'center', paddingBottom: 12 },
  terms: { minHeight: Tokens.size.pressable, justifyContent: 'center', paddingHorizontal: 12 },
  termsText: { textDecorationLine: 'underline' },
  back: { top: 8, start: 8 },
});
