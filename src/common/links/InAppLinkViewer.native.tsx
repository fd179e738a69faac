/*
 * Covers the app with a page that shows one link, and picks the way to show it by platform and
 * file type. On Android a PDF goes to the PDF renderer and an office document to a reader address
 * that wraps the link; everything else, and every link on other platforms, loads directly in the
 * web page. The window's shape decides between a bar on top and a single floating close button.
 * Closing goes through the store, not through local state.
 */
import { useEffect, useRef, useState } from 'react';
import {
  Platform,
  Pressable,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewInstance,
} from 'react-native';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { useCoverScreen } from '@/common/page/screenInFront';
import { useFreeOrientation } from '@/common/page/useFreeOrientation';
import { WebPage } from '@/common/page/WebPage';
import { getDesign } from '@/core/context/design/designSelectors';
import { linkUnPressed } from '@/core/context/linkActions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { ArrowSquareOutIcon } from '@/design-system/icons/general/ArrowSquareOutIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { PDFRenderer } from '@/platform/documents/PDFRenderer';
import { canOpenLink, openLink } from '@/platform/links/links';
import { getDocsReaderUrl } from './docsReader';

/**
 * Finds ".pdf" anywhere in the link and in any case, so both "a.PDF" and "get?file=a.pdf&x=1"
 * count, but "a.pdfx" doesn't. The document test below is stricter: its ending must be followed by
 * "?", "#" or the end of the link.
 */
const isPdf = (link: string): boolean => /\.pdf\b/i.test(link);
/** What the web view of Android can't show. */
const isDocument = (link: string): boolean => /\.(docx?|xlsx?|pptx?|od[tsp]|rtf)(\?|#|$)/i.test(link);

/** Shows what content links to without leaving the app. */
export const InAppLinkViewer = ({ link }: { readonly link: string }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor } = useAppSelector(getDesign);
  const accessToken = useAppSelector(({ userProfile }) => userProfile.token);
  // Read on each render, so turning the device swaps the bar for the floating button. A square
  // window counts as upright, and exactly one of the two is shown.
  const { width, height } = useWindowDimensions();
  // Starts as true, so the button for the browser is there until the check says otherwise.
  const [canOpenOutside, setCanOpenOutside] = useState(true);
  // Set only by the PDF renderer. While it is true the renderer is unmounted, so a retry mounts a
  // new one, which begins loading afresh.
  const [hasFailed, setHasFailed] = useState(false);
  useFreeOrientation();
  useCoverScreen();
  const page = useRef<ViewInstance>(null);
  const close = () => dispatch(linkUnPressed());
  // Else the back button would leave the lesson underneath.
  useDialogLayer(page, close);
  useEffect(() => {
    // A check that fails is reported and leaves the button as it was.
    canOpenLink(link).then(setCanOpenOutside, captureException);
  }, [link]);

  const isAndroid = Platform.OS === 'android';
  // Built once and placed in either the bar or the floating corner, so both layouts close in the
  // same way.
  const closeButton = (
    <Pressable role="button" aria-label={t('global-user:close')} onPress={close} style={styles.button}>
      <XIcon size={24} color="white" />
    </Pressable>
  );
  return (
    <GlobalPortal>
      <View ref={page} style={styles.page}>
        {width <= height && (
          <View style={[styles.bar, { backgroundColor: mainColor }]}>
            {closeButton}
            <Text numberOfLines={1} style={styles.link}>
              {link}
            </Text>
            {canOpenOutside && (
              <Pressable
                role="button"
                aria-label={t('global-user:lesson.externalContent.openInBrowser')}
                onPress={() => {
                  openLink(link).catch(captureException);
                }}
                style={styles.button}
              >
                <ArrowSquareOutIcon size={24} color="white" />
              </Pressable>
            )}
          </View>
        )}
        {hasFailed && <LoadFailure onRetry={() => setHasFailed(false)} />}
        {!hasFailed && isAndroid && isPdf(link) && (
          <PDFRenderer
            source={link}
            waiting={<ActivityIndicator size="large" />}
            onError={() => setHasFailed(true)}
          />
        )}
        {!(isAndroid && isPdf(link)) && (
          <WebPage
            uri={isAndroid && isDocument(link) ? getDocsReaderUrl({ docUrl: link, accessToken }) : link}
            title={link}
            style={styles.frame}
          />
        )}
        {/* Held sideways, the page has the whole height. The way out stays: not everybody can turn their phone. */}
        {width > height && (
          <View style={[styles.floating, { backgroundColor: mainColor }]}>{closeButton}</View>
        )}
      </View>
    </GlobalPortal>
  );
};

/**
 * The floating button lies over the page and takes no height from it; "end" puts it on the left in
 * right-to-left languages. In the bar, the link's flex of 1 pushes the browser button to the far
 * side.
 */
const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
  bar: { minHeight: 50, flexDirection: 'row', alignItems: 'center' },
  button: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  floating: { position: 'absolute', top: 12, end: 12, borderRadius: Look.corner.round, opacity: 0.9 },
  link: { flex: 1, ...Look.type.hint, color: 'white' },
  frame: { flex: 1 },
});
