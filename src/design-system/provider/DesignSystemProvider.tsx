import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { Dimensions, Platform, StatusBar, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  initialWindowMetrics,
  type Metrics,
  SafeAreaProvider,
  SafeAreaView,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { getContrastRatio } from '@/design-system/design/colorRules';
import { PressOutsideProvider } from '@/design-system/press-outside/pressOutside';
import english from '@/design-system/strings/tables/en.json';
import { insist } from '@/helpers/insist';
import { addBundle } from '@/i18n/translator';
import { fetchFonts } from '@/platform/fonts';
import { GlobalPortalHost, PORTAL_Z_INDEX } from './GlobalPortal';
import { useSafeAreaBackgroundColor } from './safeAreaTheme';
import { ToastHost } from './ToastHost';

/** The browser measures its insets after the first frame; until then the app fills the window. */
const getFirstMetrics = (): Metrics => {
  const { width, height } = Dimensions.get('window');
  return (
    initialWindowMetrics ?? {
      insets: { top: 0, right: 0, bottom: 0, left: 0 },
      frame: { x: 0, y: 0, width, height },
    }
  );
};

/** Signs, unlike words, need no more. */
const LEAST_CONTRAST = 3;

interface LayerProps {
  readonly zIndex: number;
  readonly children: ReactNode;
}

/** Covers the safe area above the app, and lets through every touch that meets nothing of its own. */
const Layer = ({ zIndex, children }: LayerProps) => {
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.layer, Platform.OS === 'web' ? insets : StyleSheet.absoluteFill, { zIndex }]}>
      {children}
    </View>
  );
};

const SafeArea = ({ children }: { readonly children: ReactNode }) => {
  const backgroundColor = useSafeAreaBackgroundColor();
  const isDark = getContrastRatio(backgroundColor, '#fff') > LEAST_CONTRAST;
  return (
    <SafeAreaView style={[styles.fill, { backgroundColor }]}>
      {/* Clock and battery stand on this colour. A screen that draws its own bar goes before. */}
      <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />
      {/* What is placed absolutely heeds no padding: without a view in it, whole pages would begin under the clock. */}
      <View style={styles.fill}>
        {children}
        <Layer zIndex={PORTAL_Z_INDEX}>
          <GlobalPortalHost />
        </Layer>
        <Layer zIndex={2 * PORTAL_Z_INDEX}>
          <ToastHost />
        </Layer>
      </View>
    </SafeAreaView>
  );
};

interface DesignSystemProviderProps {
  readonly children: ReactNode;
  /** The languages whose texts the controls get; all of them when absent. */
  readonly allowedLocales?: readonly string[];
}

/** Wraps the whole app once: safe area, layer above the screens, toasts above all, texts of the controls. */
export const DesignSystemProvider = ({ children, allowedLocales }: DesignSystemProviderProps) => {
  const registerTexts = useEffectEvent(async () => {
    const { initCommonI18nBundle } = await insist(
      () => import('@/design-system/strings/initCommonI18nBundle'),
    );
    initCommonI18nBundle({ onlyLocales: allowedLocales });
  });
  // The first screen does not wait for all languages: until they are there English stands in, so that no key is ever seen.
  useLayoutEffect(() => addBundle('en', 'design-system', english), []);
  useEffect(() => void registerTexts(), []);
  useEffect(fetchFonts, []);

  return (
    <PressOutsideProvider>
      <SafeAreaProvider initialMetrics={getFirstMetrics()} style={styles.fill}>
        <SafeArea>{children}</SafeArea>
      </SafeAreaProvider>
    </PressOutsideProvider>
  );
};

// In the browser every view makes a stacking context of its own, which would hold the layer below the app's.
const unstacked = Platform.OS === 'web' ? ({ zIndex: 'unset' } as unknown as ViewStyle) : undefined;

const styles = StyleSheet.create({
  fill: { flex: 1, height: '100%', ...unstacked },
  layer: {
    position: Platform.OS === 'web' ? ('fixed' as 'absolute') : 'absolute',
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
});
