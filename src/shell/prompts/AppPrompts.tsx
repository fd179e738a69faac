/*
 * Draws up to two dark cards at the bottom of the page: one opens the installed app, the other
 * leads to its store page. AppPrompts takes the two settings as starting values and keeps a flag
 * for each card. Closing a card clears its own flag only, and once both are cleared nothing is
 * drawn. Each prompt reads what it shows from the store and passes it as children to PromptCard,
 * which adds the frame and the close button.
 */
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CloseButton } from '@/common/page/CloseButton';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { getApplicationDisplayName, getStoreUrl } from '@/core/context/appInfoSelectors';
import { canUseAppStoreUrlPopUp, canUseOpenInAppPopUp } from '@/core/context/configuration/memberConfig';
import { getImagePopUpUrlStore } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ArrowSquareOutIcon } from '@/design-system/icons/general/ArrowSquareOutIcon';
import type { IconProps } from '@/design-system/icons/types';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { openLink } from '@/platform/links/links';
import { getMobileBrowser } from '@/platform/mobileBrowser/mobileBrowser';

interface PromptProps {
  readonly onClose: () => void;
}

/**
 * The colours are turned round here: the card has the text colour as its background, so its texts
 * and close button are white. The buttons are white too, which is why their label and icon go back
 * to the dark colour.
 */
const WHITE = 'white';
const DARK = Look.color.text;
const closeLook = { mainColor: WHITE };

/**
 * The colour stands after the spread, so it wins over the one the button passes in. Kept outside
 * the prompt, the component stays the same one between renders and its icon is not mounted anew.
 */
const OpenIcon = (props: IconProps) => <ArrowSquareOutIcon {...props} color={DARK} />;

/**
 * The content takes the free width and the close button keeps its own beside it, aligned to the
 * top however tall the content grows.
 */
const PromptCard = ({ onClose, children }: PromptProps & { readonly children: ReactNode }) => {
  const t = useTranslate();
  return (
    <View style={styles.card}>
      <View style={styles.content}>{children}</View>
      <CloseButton design={closeLook} accessibilityLabel={t('global-user:close')} onPress={onClose} />
    </View>
  );
};

/** Opens the phone's app with the same user signed in. */
const OpenInAppPrompt = ({ onClose }: PromptProps) => {
  const t = useTranslate();
  const appName = useAppSelector(getApplicationDisplayName);
  const ownerId = useAppSelector(getCurrentOwnerMemberId);
  const token = useAppSelector(({ userProfile }) => userProfile.token);
  const open = (): void => {
    const query = new URLSearchParams({ userId: ownerId ?? '', token: token ?? '' });
    window.location.assign(`vivezadovo:///logged/home?${query}`);
  };
  return (
    <PromptCard onClose={onClose}>
      <Body type="bold-1" color={WHITE}>
        {t('global-user:openInAppPopUp.title', { appName })}
      </Body>
      <Body type="regular-3" color={WHITE}>
        {t('global-user:openInAppPopUp.subtitle', { appName })}
      </Body>
      <APPLabelButtonDWQ
        size="medium"
        variant="primary-default"
        color={WHITE}
        labelStyle={styles.darkLabel}
        LeadingIcon={OpenIcon}
        label={t('global-user:openInAppPopUp.openInApp')}
        onPress={open}
      />
    </PromptCard>
  );
};

/** Leads to the app's page in the store of the phone. */
const OpenStorePrompt = ({ onClose }: PromptProps) => {
  const t = useTranslate();
  const appName = useAppSelector(getApplicationDisplayName);
  const logo = useAppSelector(getImagePopUpUrlStore);
  // The store has to be chosen even when no mobile browser is recognised: Android's then stands
  // in.
  const storeUrl = useAppSelector((state) => getStoreUrl(state, getMobileBrowser() ?? 'android'));
  return (
    <PromptCard onClose={onClose}>
      <View style={styles.row}>
        <Image source={{ uri: logo }} resizeMode="contain" style={styles.logo} />
        <Body type="bold-1" numberOfLines={1} color={WHITE} style={styles.name}>
          {appName}
        </Body>
        <APPLabelButtonDWQ
          size="medium"
          variant="primary-default"
          color={WHITE}
          labelStyle={styles.darkLabel}
          label={t('global-user:downloadApp')}
          onPress={() => {
            // The card closes only after the link has opened. If that fails, a toast says so and
            // the card stays, so that the button can be pressed again.
            openLink(storeUrl).then(onClose, () => defaultErrorToast());
          }}
        />
      </View>
    </PromptCard>
  );
};

/** Tells who learns in a phone's browser of the app. What is closed stays closed until the next start. */
export default function AppPrompts() {
  const isOpenInAppWanted = useAppSelector(canUseOpenInAppPopUp);
  const isStoreWanted = useAppSelector(canUseAppStoreUrlPopUp);
  // The setting counts only at the first render. A later change of it neither brings back a closed
  // card nor adds a new one.
  const [hasOpenInApp, setHasOpenInApp] = useState(isOpenInAppWanted);
  const [hasStore, setHasStore] = useState(isStoreWanted);
  if (!hasOpenInApp && !hasStore) return null;
  return (
    <GlobalPortal>
      <View style={styles.prompts}>
        {hasOpenInApp && <OpenInAppPrompt onClose={() => setHasOpenInApp(false)} />}
        {hasStore && <OpenStorePrompt onClose={() => setHasStore(false)} />}
      </View>
    </GlobalPortal>
  );
}

/**
 * A start of 2.5% and a width of 95% leave the same margin on both sides. With box-none the
 * container itself takes no presses, so the page can still be used in the gap between the cards.
 */
const styles = StyleSheet.create({
  prompts: {
    position: 'absolute',
    bottom: 16,
    start: '2.5%',
    width: '95%',
    gap: Tokens.spacing.sm,
    pointerEvents: 'box-none',
  },
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    padding: Tokens.spacing.md,
    borderRadius: Tokens.radius.lg,
    backgroundColor: DARK,
    boxShadow: '0 6px 20px rgba(0, 0, 0, 0.3)',
  },
  content: { flex: 1, justifyContent: 'center', gap: Tokens.spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: Tokens.spacing.sm },
  logo: { width: 48, height: 48, borderRadius: Tokens.radius.sm, backgroundColor: 'white' },
  name: { flex: 1 },
  darkLabel: { color: DARK },
});
