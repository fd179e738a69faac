/*
 * Joins the large-screen sign-in page to its footer. Three props are split off for the footer
 * alone, and the rest goes to LargePage unchanged. mainColor and backgroundImage stay in that rest
 * and are read from it a second time, so page and footer get the same look.
 */
import { StyleSheet } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import { LargePage, type LargePageProps } from './LargePage';
import { WrapperFooter, type WrapperFooterProps } from './WrapperFooter';

/**
 * 'footer' is left out because the component fills that slot itself.
 */
export interface WrapperLargeProps
  extends Omit<LargePageProps, 'footer'>,
    Pick<WrapperFooterProps, 'displayCguLink' | 'showAppVersion' | 'displaySupportEmail'> {}

/** The pages around the sign-in on large screens, with the line that ends them. */
export const WrapperLarge = ({
  displayCguLink,
  showAppVersion,
  displaySupportEmail,
  ...pageProps
}: WrapperLargeProps) => (
  <LargePage
    {...pageProps}
    footer={
      <WrapperFooter
        displayCguLink={displayCguLink}
        showAppVersion={showAppVersion}
        displaySupportEmail={displaySupportEmail}
        mainColor={pageProps.mainColor}
        backgroundImage={pageProps.backgroundImage}
        containerStyle={styles.footer}
      />
    }
  />
);

const styles = StyleSheet.create({
  footer: { marginHorizontal: 20, paddingVertical: 15, borderRadius: Look.corner.card },
});
